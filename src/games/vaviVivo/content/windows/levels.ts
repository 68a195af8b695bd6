import type { ComponentSource } from '#kit';
import {
  card,
  component,
  cover,
  darkText,
  hudButton,
  icon,
  label,
  list,
  picture,
  pinnedCenter,
  pinToCenter,
  place,
  pointingHand,
  primaryButton,
  ribbonTitle,
  SHORTAGE_COLOR,
  text,
} from '#kit';
import { dusk as p } from '../palette.ts';
import { viewByPage, viewPages, views } from '../views/index.ts';

const [WIDTH, HEIGHT] = [380, 274];
const VIEW = { width: WIDTH - 20, height: ((WIDTH - 20) * 720) / 1600 };

/** A pond to choose: what it looks like, its name and how strong one should be, in red for whoever is weaker. */
export const LevelComp: ComponentSource = label('LevelComp', WIDTH, HEIGHT, {
  id: 'r3uky',
  controllers: { mapIndex: viewPages, strength: ['enough', 'short'] },
  parts: [
    cover(card(p), 0, 0, WIDTH, HEIGHT, { index: 0 }),
    picture(views[0]!, { index: 1, x: 10, y: 10, ...VIEW, pages: viewByPage }),
    place(primaryButton('GoFishing', p, 156, 66), {
      name: 'okBtn',
      index: 2,
      x: 208,
      y: 190,
      title: '去钓鱼',
    }),
    text('', { name: 'title', x: 16, y: 178, width: 180, height: 44, ...darkText(p, 32), align: 'left' }),
    picture(icon('noto:flexed-biceps', 34), { x: 16, y: 222 }),
    text('', {
      name: 'power',
      x: 56,
      y: 220,
      width: 140,
      height: 38,
      ...darkText(p, 26),
      align: 'left',
      pages: { strength: { short: { color: SHORTAGE_COLOR } } },
    }),
  ],
});

const GAP = 18;
const LIST = { width: WIDTH * 3 + GAP * 2, height: HEIGHT * 2 + GAP } as const;

export const FishLevelWnd: ComponentSource = component('FishLevelWnd', 1280, 720, {
  parts: [
    place(
      component('LevelGround', 1280, 720, {
        clickThrough: true,
        parts: [
          picture(views[1]!, { x: -160, width: 1600, height: 720 }),
          ...ribbonTitle(p, '去哪儿钓鱼', { x: 420, y: 16, width: 440 }),
        ],
      }),
      { index: 0, ...pinnedCenter },
    ),
    ...pinToCenter([
      list(LevelComp, {
        name: 'list',
        index: 1,
        x: (1280 - LIST.width) / 2,
        y: 122,
        ...LIST,
        layout: 'flow',
        gap: GAP,
        lineGap: GAP,
      }),
    ]),
    place(hudButton('LevelBack', p, 'back', 72), { name: 'backBtn', index: 2, x: 20, y: 18 }),
    place(pointingHand('LevelHand'), { name: 'hand' }),
  ],
});
