/*
 * Builds a list row that opens downwards. Everything but the two buttons fits in the closed
 * height; the buttons start below it and are cut off by `clipsContent` until the row grows. The
 * card is pinned to stretch vertically, so its background follows the new height.
 */
import { button, card, cover, darkText, picture, place, primaryButton, subtleButton, text } from '#kit';
import { camp } from '../palette.ts';
import { comparisonArrow, comparisonColors, comparisonController } from './comparison.ts';
import { qualityBackground, qualityController } from './quality.ts';

/**
 * The two buttons fill this width: 14 to 247 and 263 to 496, with 16 between them and 14 left at
 * the right edge.
 */
const WIDTH = 510;
/** Height without the buttons. The code makes the selected item 170 px high, so that they are visible. */
const HEIGHT = 92;
/**
 * 92 + 4 = 96, below the closed row and therefore clipped. With their height of 62 the buttons end
 * at 158, which leaves 12 of the 170 px of an open row. A taller button or a larger offset needs a
 * larger open height too.
 */
const buttonPosition = { y: HEIGHT + 4 } as const;
const BUTTON_SIZE = [233, 62] as const;

/** An item of the raid package during a raid. "eqBtn" equips it, "dqBtn" drops it. */
export const bagGoodsItem = button('BagGoodsItem', WIDTH, HEIGHT, {
  clipsContent: true,
  button: { pressEffect: 'none' },
  controllers: { ...qualityController, ...comparisonController, c1: ['closed', 'open'] },
  parts: [
    { ...cover(card(camp), 0, 0, WIDTH, HEIGHT), pin: ['start', 'stretch'] },
    qualityBackground(8, 8, 150, HEIGHT - 22),
    picture(null, { name: 'icon', index: 2, x: 14, y: 12, width: 138, height: HEIGHT - 30 }),
    place(subtleButton('BagDropButton', camp, ...BUTTON_SIZE), {
      name: 'dqBtn',
      index: 3,
      x: 14,
      title: '丢弃',
      ...buttonPosition,
    }),
    place(primaryButton('BagWearButton', camp, ...BUTTON_SIZE), {
      name: 'eqBtn',
      index: 4,
      x: 263,
      title: '装备',
      ...buttonPosition,
    }),
    text('', {
      name: 'title',
      index: 5,
      x: 168,
      y: 6,
      width: 330,
      height: 38,
      ...darkText(camp, 24),
      align: 'left',
    }),
    text('', {
      name: 'num',
      index: 6,
      x: 206,
      y: 44,
      width: 80,
      height: 32,
      ...darkText(camp, 24),
      align: 'left',
    }),
    text('', {
      name: 'about',
      x: 290,
      y: 44,
      width: 180,
      height: 32,
      ...darkText(camp, 22),
      align: 'right',
      pages: comparisonColors,
    }),
    comparisonArrow(472, 44),
    text('×', { x: 168, y: 44, width: 34, height: 32, ...darkText(camp, 24) }),
  ],
});
