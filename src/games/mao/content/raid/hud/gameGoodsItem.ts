import { button, picture, text, whiteTextOn } from '#kit';
import { quality, qualityField } from '../../goods/quality.ts';
import { than, thanMark } from '../../goods/than.ts';

const [WIDTH, HEIGHT] = [150, 108];
const INK = '#5b6470';

/** Goods that are taken or used at a press: in a crate, and among the drugs. */
export const gameGoodsItem = button('GameGoodsItem', WIDTH, HEIGHT, {
  id: '8spkcm',
  controllers: { ...quality, ...than, c1: ['closed'] },
  parts: [
    qualityField(0, 0, WIDTH, HEIGHT),
    picture(null, { name: 'icon', index: 1, x: 12, y: 8, width: WIDTH - 24, height: 62, fit: 'contain' }),
    text('', {
      name: 'title',
      index: 2,
      x: 6,
      y: HEIGHT - 38,
      width: WIDTH - 12,
      height: 32,
      ...whiteTextOn(INK, 22),
    }),
    text('', {
      name: 'num',
      index: 4,
      x: 10,
      y: 4,
      width: WIDTH - 20,
      height: 28,
      ...whiteTextOn(INK, 22),
      align: 'right',
    }),
    thanMark(6, 4),
  ],
});
