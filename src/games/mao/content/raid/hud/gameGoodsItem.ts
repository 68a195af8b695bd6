/*
 * Builds the pressable tile for one item, with a quality background, a picture, a name, a number
 * and a comparison arrow; the picture and texts start empty.
 */
import { button, picture, text, whiteTextOn } from '#kit';
import { comparisonController, outlinedComparisonArrow } from '../../goods/comparison.ts';
import { qualityBackground, qualityController } from '../../goods/quality.ts';

/**
 * The drug list and the crate panel take their measurements from this size: 4.3 columns of 150 +
 * 10, plus 18, make the panel 706 wide. The icon ends at y 70, exactly where the title begins.
 */
const [WIDTH, HEIGHT] = [150, 108];
const OUTLINE_COLOR = '#5b6470';

/** An item in an open crate or in the list of drugs. A press picks it up or uses it. */
export const gameGoodsItem = button('GameGoodsItem', WIDTH, HEIGHT, {
  id: '8spkcm',
  controllers: { ...qualityController, ...comparisonController, c1: ['closed'] },
  parts: [
    qualityBackground(0, 0, WIDTH, HEIGHT),
    picture(null, { name: 'icon', index: 1, x: 12, y: 8, width: WIDTH - 24, height: 62, fit: 'contain' }),
    text('', {
      name: 'title',
      index: 2,
      x: 6,
      y: HEIGHT - 38,
      width: WIDTH - 12,
      height: 32,
      ...whiteTextOn(OUTLINE_COLOR, 22),
    }),
    text('', {
      name: 'num',
      index: 4,
      x: 10,
      y: 4,
      width: WIDTH - 20,
      height: 28,
      ...whiteTextOn(OUTLINE_COLOR, 22),
      align: 'right',
    }),
    outlinedComparisonArrow(6, 4),
  ],
});
