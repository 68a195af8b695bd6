import { closeButton, component, cover, emptySlots, hudPanel, list, place, text, whiteTextOn } from '#kit';
import { camp } from '../../palette.ts';
import { gameGoodsItem } from './gameGoodsItem.ts';

const ROWS = 4;
const GAP = 10;
const WIDTH = ROWS * (gameGoodsItem.width + GAP) + 18;
const HEIGHT = gameGoodsItem.height + 28;

const goods = list(gameGoodsItem, {
  name: 'list',
  index: 2,
  x: 14,
  y: 14,
  width: WIDTH - 28,
  height: gameGoodsItem.height,
  layout: 'row',
  gap: GAP,
  scroll: 'x',
  select: 'none',
});

const ground = component('CrateGround', WIDTH, HEIGHT, {
  clickThrough: true,
  parts: [cover(hudPanel(camp), 0, 0, WIDTH, HEIGHT), emptySlots(hudPanel(camp), goods)],
});

/** What lies in the open crate. A press takes it. */
export const goodsPanel = component('GoodsPanel', WIDTH, HEIGHT, {
  parts: [
    place(ground),
    place(closeButton('CrateClose', 64), { name: 'closeBtn', index: 1, x: WIDTH - 6, y: 10 }),
    goods,
    text('箱子空了', {
      name: 'empty',
      x: 20,
      width: WIDTH - 40,
      height: HEIGHT,
      ...whiteTextOn(camp.hud, 26),
    }),
  ],
});
