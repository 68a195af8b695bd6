/*
 * Lays out the window in which the player picks a pond. `pondCard` is the template for the entries
 * of the list, and its two controllers choose the picture and the colour of the power text. The
 * window stacks a full-screen view with the title, then the list, then the back button and the
 * pointing hand. Titles and powers start out empty.
 */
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
import { pondViewByPage, pondViewPages, pondViews } from '../views/index.ts';

const [CARD_WIDTH, CARD_HEIGHT] = [380, 274];
/**
 * Keeps the 1600 by 720 shape of the views: 360 wide gives 162 high. With the offset of 10 the
 * picture ends at 172, just above the title at 178.
 */
const PICTURE_SIZE = { width: CARD_WIDTH - 20, height: ((CARD_WIDTH - 20) * 720) / 1600 };

/** A card with the view, name and recommended power of a pond. The power is red if the player is weaker. */
export const pondCard: ComponentSource = label('LevelComp', CARD_WIDTH, CARD_HEIGHT, {
  id: 'r3uky',
  controllers: { mapIndex: pondViewPages, strength: ['enough', 'short'] },
  parts: [
    cover(card(p), 0, 0, CARD_WIDTH, CARD_HEIGHT, { index: 0 }),
    picture(pondViews[0]!, { index: 1, x: 10, y: 10, ...PICTURE_SIZE, pages: pondViewByPage }),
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

const CARD_GAP = 18;
/**
 * Room for three columns and two rows, 1176 by 566, which matches the six ponds. A seventh card
 * would not fit in this area.
 */
const LIST_SIZE = { width: CARD_WIDTH * 3 + CARD_GAP * 2, height: CARD_HEIGHT * 2 + CARD_GAP } as const;

/**
 * The view is 1600 wide and starts at -160, so it reaches 160 past both sides of the 1280 layout
 * and still covers wider screens. The list is centred at x = (1280 - 1176) / 2 = 52 and ends at y
 * 688, inside the 720 height.
 */
export const FishLevelWnd: ComponentSource = component('FishLevelWnd', 1280, 720, {
  parts: [
    place(
      component('LevelGround', 1280, 720, {
        clickThrough: true,
        parts: [
          picture(pondViews[1]!, { x: -160, width: 1600, height: 720 }),
          ...ribbonTitle(p, '去哪儿钓鱼', { x: 420, y: 16, width: 440 }),
        ],
      }),
      { index: 0, ...pinnedCenter },
    ),
    ...pinToCenter([
      list(pondCard, {
        name: 'list',
        index: 1,
        x: (1280 - LIST_SIZE.width) / 2,
        y: 122,
        ...LIST_SIZE,
        layout: 'flow',
        gap: CARD_GAP,
        lineGap: CARD_GAP,
      }),
    ]),
    place(hudButton('LevelBack', p, 'back', 72), { name: 'backBtn', index: 2, x: 20, y: 18 }),
    place(pointingHand('LevelHand'), { name: 'hand' }),
  ],
});
