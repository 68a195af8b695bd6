/*
 * Builds the window in which a level is chosen and the pictures for its cards. A card's picture is
 * put together from a land, a boss and a foe, then cut to the upper part of a framed card.
 * LevelItem sets a title and four amounts under such a picture, and LevelWnd repeats LevelItem in
 * a row that scrolls sideways. The pictures and the button take their size from VIEW, so they stay
 * in step.
 */
import type { Art } from '#kit';
import {
  art,
  at,
  box,
  button,
  clipped,
  component,
  compose,
  cover,
  darkText,
  figureArt,
  forest,
  inkMountains,
  innerPanel,
  list,
  meadow,
  moved,
  outlined,
  picture,
  pinToCenter,
  place,
  scaled,
  snowfield,
  text,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { dragonLook, foes, lizard, walker } from '../figures.ts';
import { abyss, embers, frost, night, dusk as p } from '../palette.ts';
import { amount, hand } from './parts.ts';

const VIEW = { width: 320, height: 400, art: 240 } as const;
/**
 * The land is halved and shifted left and up, and the clip cuts it to 292 by 240 (320 - 28 wide).
 * Both figures are set at y 232, 8 above the lower edge of the clip. The card's box comes first in
 * the string, because SVG paints later shapes over earlier ones.
 */
const levelView = (name: string, far: Art, boss: Art, foe: Art): Art => {
  const { svg } = compose(at(-190, -78, scaled(0.5, far)), at(206, 232, boss), at(76, 232, foe));
  return art(
    VIEW.width,
    VIEW.height,
    box(3, 3, VIEW.width - 6, VIEW.height - 6, 16, p.card, outlined) +
      moved(14, 14, clipped(name, box(0, 0, VIEW.width - 28, VIEW.art, 10, '#000000'), svg)),
  );
};
const enemy = (look: keyof typeof foes, scale: number) =>
  scaled(scale, figureArt(walker(look), foes[look], { move: 'walk', moment: 0.2 }));

/** "guanqia" and the number of the level. */
export const levelPictures = {
  guanqia1: levelView('view1', meadow(p, 1), enemy('giant', 1.15), enemy('zombie', 0.8)),
  guanqia2: levelView('view2', forest(night, 2), enemy('king', 1.1), enemy('bones', 0.8)),
  guanqia3: levelView(
    'view3',
    inkMountains(embers, 1),
    scaled(1.05, figureArt(lizard, dragonLook)),
    enemy('goblin', 0.8),
  ),
  guanqia4: levelView('view4', snowfield(frost, 3), enemy('bull', 1.1), enemy('yeti', 0.8)),
  guanqia5: levelView('view5', inkMountains(abyss, 4), enemy('lord', 1.05), enemy('shade', 0.8)),
} as const;

const coins = amount('LevelCoins', 96, 38);
/**
 * Narrow enough for three in a row after the coins: 118 + 66 = 184, 184 + 66 = 250, and the last
 * ends at 316 of 320.
 */
const reward = amount('LevelReward', 66, 38);
export const LevelItem = button('LevelItem', VIEW.width, VIEW.height, {
  parts: [
    picture(levelPictures.guanqia1, { name: 'icon', index: 0 }),
    // Coins are named, the others are counted.
    place(coins, { name: 'r0', index: 1, x: 16, y: 326 }),
    ...[118, 184, 250].map((x, i) => place(reward, { name: `r${i + 1}`, index: i + 2, x, y: 326 })),
    text('', {
      name: 'title',
      index: 5,
      x: 14,
      y: 262,
      width: VIEW.width - 28,
      height: 50,
      ...darkText(p, 32),
    }),
  ],
});

const LEVELS = {
  title: '打开城门',
  x: 40,
  y: 100,
  width: 1200,
  height: 540,
  backdrop: meadow(p, 1),
} as const;
export const LevelWnd = component('LevelWnd', 1280, 720, {
  parts: pinToCenter([
    windowBackground('LevelGround', p, LEVELS, [cover(innerPanel(p), 66, 166, 1148, 446)]),
    windowCloseButton(LEVELS, { index: 2 }),
    list(LevelItem, {
      name: 'list',
      index: 3,
      x: 84,
      y: 188,
      // The next one looks in: there are more than three.
      width: 1112,
      height: 404,
      layout: 'row',
      gap: 24,
      scroll: 'x',
      select: 'none',
    }),
    hand,
  ]),
});
