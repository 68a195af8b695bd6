/*
 * Draws five level cards and the window that lists them. Scenery, boss and monster are composed
 * into one clipped picture, levelPictures keeps the results by key, and LevelItem shows a picture
 * above its title and rewards. LevelWnd then takes LevelItem as the item of its list. All of this
 * runs once, when the module loads, so a const must stay above the ones that use it.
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
  innerPanel,
  list,
  meadow,
  mistyMountainsWithTrees,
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
import { dragonBody, dragonLook, monsterBody, monsterLooks } from '../figures.ts';
import { abyss, embers, frost, night, dusk as p } from '../palette.ts';
import { amountLabel, hintHand } from './parts.ts';

/**
 * `artHeight` is only the clipped part of the card. It runs from y 14 to 254, which leaves room
 * for the title at 262 and the rewards at 326.
 */
const LEVEL_CARD = { width: 320, height: 400, artHeight: 240 } as const;
const levelCardPicture = (name: string, background: Art, boss: Art, monster: Art): Art => {
  const { svg } = compose(at(-190, -78, scaled(0.5, background)), at(206, 232, boss), at(76, 232, monster));
  return art(
    LEVEL_CARD.width,
    LEVEL_CARD.height,
    box(3, 3, LEVEL_CARD.width - 6, LEVEL_CARD.height - 6, 16, p.card, outlined) +
      moved(
        14,
        14,
        clipped(name, box(0, 0, LEVEL_CARD.width - 28, LEVEL_CARD.artHeight, 10, '#000000'), svg),
      ),
  );
};
/**
 * One key picks both the body and the look, so the two can't be mismatched. The dragon's body and
 * look are separate constants, so `guanqia3` calls figureArt directly.
 */
const monsterArt = (look: keyof typeof monsterLooks, scale: number) =>
  scaled(scale, figureArt(monsterBody(look), monsterLooks[look], { move: 'walk', moment: 0.2 }));

/** Pictures for the list of levels. The game finds them by "guanqia" (level) and the level's id. */
export const levelPictures = {
  guanqia1: levelCardPicture('view1', meadow(p, 1), monsterArt('giant', 1.15), monsterArt('zombie', 0.8)),
  guanqia2: levelCardPicture('view2', forest(night, 2), monsterArt('king', 1.1), monsterArt('bones', 0.8)),
  guanqia3: levelCardPicture(
    'view3',
    mistyMountainsWithTrees(embers, 1),
    scaled(1.05, figureArt(dragonBody, dragonLook)),
    monsterArt('goblin', 0.8),
  ),
  guanqia4: levelCardPicture('view4', snowfield(frost, 3), monsterArt('bull', 1.1), monsterArt('yeti', 0.8)),
  guanqia5: levelCardPicture(
    'view5',
    mistyMountainsWithTrees(abyss, 4),
    monsterArt('lord', 1.05),
    monsterArt('shade', 0.8),
  ),
} as const;

const coinsAmountLabel = amountLabel('LevelCoins', 96, 38);
const rewardAmountLabel = amountLabel('LevelReward', 66, 38);
/**
 * The indexes run from 0 to 5 without a gap: i = 0 gives `r1` at index 2, i = 2 gives `r3` at
 * index 4, and the title follows at 5. Another reward would have to move the title's index too.
 */
export const LevelItem = button('LevelItem', LEVEL_CARD.width, LEVEL_CARD.height, {
  parts: [
    picture(levelPictures.guanqia1, { name: 'icon', index: 0 }),
    // The first reward is wider, because it says "金锭" (coins) instead of a number.
    place(coinsAmountLabel, { name: 'r0', index: 1, x: 16, y: 326 }),
    ...[118, 184, 250].map((x, i) =>
      place(rewardAmountLabel, { name: `r${i + 1}`, index: i + 2, x, y: 326 }),
    ),
    text('', {
      name: 'title',
      index: 5,
      x: 14,
      y: 262,
      width: LEVEL_CARD.width - 28,
      height: 50,
      ...darkText(p, 32),
    }),
  ],
});

const LEVEL_WINDOW = {
  title: '打开城门',
  x: 40,
  y: 100,
  width: 1200,
  height: 540,
  backdrop: meadow(p, 1),
} as const;
/**
 * Three cards and two gaps take 3 * 320 + 2 * 24 = 1008 of the list's 1112 px. After one more gap,
 * the next card starts at 1032 and shows 80 px.
 */
export const LevelWnd = component('LevelWnd', 1280, 720, {
  parts: pinToCenter([
    windowBackground('LevelGround', p, LEVEL_WINDOW, [cover(innerPanel(p), 66, 166, 1148, 446)]),
    windowCloseButton(LEVEL_WINDOW, { index: 2 }),
    list(LevelItem, {
      name: 'list',
      index: 3,
      x: 84,
      y: 188,
      // Part of the fourth level is visible, so that players notice that they can scroll.
      width: 1112,
      height: 404,
      layout: 'row',
      gap: 24,
      scroll: 'x',
      select: 'none',
    }),
    hintHand,
  ]),
});
