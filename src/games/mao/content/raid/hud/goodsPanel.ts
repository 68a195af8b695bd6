import { closeButton, component, cover, emptySlots, hudPanel, list, place, text, whiteTextOn } from '#kit';
import { camp } from '../../palette.ts';
import { gameGoodsItem } from './gameGoodsItem.ts';

/** The last column is cut off, so that the player notices that the list can be scrolled. */
const VISIBLE_COLUMNS = 4.3;
const COLUMN_GAP = 10;
const WIDTH = VISIBLE_COLUMNS * (gameGoodsItem.width + COLUMN_GAP) + 18;
const HEIGHT = gameGoodsItem.height + 28;

const goodsList = list(gameGoodsItem, {
  name: 'list',
  index: 2,
  x: 14,
  y: 14,
  width: WIDTH - 28,
  height: gameGoodsItem.height,
  layout: 'row',
  gap: COLUMN_GAP,
  scroll: 'x',
  select: 'none',
});

const panelBackground = component('CrateGround', WIDTH, HEIGHT, {
  clickThrough: true,
  parts: [cover(hudPanel(camp), 0, 0, WIDTH, HEIGHT), emptySlots(hudPanel(camp), goodsList)],
});

/** The contents of the open crate. A press on an item picks it up. */
export const goodsPanel = component('GoodsPanel', WIDTH, HEIGHT, {
  parts: [
    place(panelBackground),
    place(closeButton('CrateClose'), { name: 'closeBtn', index: 1, x: WIDTH - 6, y: 10 }),
    goodsList,
    text('箱子空了', {
      name: 'empty',
      x: 20,
      width: WIDTH - 40,
      height: HEIGHT,
      ...whiteTextOn(camp.hud, 26),
    }),
  ],
});
