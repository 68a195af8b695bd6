/*
 * Lays out the window for choosing an amount, with the item above and a slider between a minus and
 * a plus button below. The text `num` and the slider both start at 1, and code that changes one
 * has to change the other. On the page `yes` of `warns`, the line `typeLabel` turns from faint to
 * full strength in the shortage colour. The hand starts hidden.
 */
import {
  component,
  darkText,
  icon,
  picture,
  place,
  pointingHand,
  primaryButton,
  roundButton,
  SHORTAGE_COLOR,
  shape,
  slideBar,
  text,
  uiIcon,
  windowFrame,
} from '#kit';
import { camp } from '../palette.ts';
import { pawCoin } from './itemPictures.ts';
import { qualityBackground, qualityController } from './quality.ts';

/**
 * The number, the slider and the confirm button share the middle at x 320, for example 120 + 400 /
 * 2. The round buttons at 74 and 566 lie equally far from it, so a new width means moving all of
 * these.
 */
const [WIDTH, HEIGHT] = [640, 470];
/**
 * Shared by name, price and weight. The price sets its colour after the spread, because an earlier
 * one could be overwritten by `darkText`.
 */
const valueStyle = { height: 38, ...darkText(camp, 28), align: 'left' } as const;

/** Asks how many pieces to buy, sell or pack. */
export const goodsNumWnd = component('GoodsNumWnd', WIDTH, HEIGHT, {
  id: '8spk1k',
  controllers: { ...qualityController, warns: ['no', 'yes'] },
  parts: [
    ...windowFrame(camp, { title: '选择数量', x: 0, y: 40, width: WIDTH, height: HEIGHT - 40 }),
    qualityBackground(40, 112, 200, 120),
    picture(null, { name: 'icon', x: 50, y: 120, width: 180, height: 104 }),
    text('', { name: 'name', x: 262, y: 110, width: 340, ...valueStyle }),
    picture(pawCoin(36), { x: 262, y: 154 }),
    text('', { name: 'price', x: 308, y: 153, width: 290, ...valueStyle, color: '#b0691a' }),
    picture(icon('game-icons:weight', 34, camp.ink), { x: 262, y: 198 }),
    text('', { name: 'weight', x: 308, y: 196, width: 290, ...valueStyle }),
    text('', {
      name: 'typeLabel',
      x: 40,
      y: 236,
      width: WIDTH - 80,
      height: 34,
      ...darkText(camp, 22),
      alpha: 0.8,
      pages: { warns: { yes: { color: SHORTAGE_COLOR, alpha: 1 } } },
    }),
    text('1', { name: 'num', x: 270, y: 268, width: 100, height: 40, ...darkText(camp, 32) }),
    place(roundButton('FewerButton', '#f09a3c', 60, uiIcon('minus', 34)), { name: 'jianBtn', x: 74, y: 330 }),
    place(slideBar('AmountBar', camp, 400, 50), { name: 'bar', x: 120, y: 305, value: 1, max: 100 }),
    shape('none', { name: 'end', x: 485, y: 305, width: 20, height: 50 }),
    place(roundButton('MoreButton', '#55c04a', 60, uiIcon('plus', 34)), { name: 'jiaBtn', x: 566, y: 330 }),
    place(primaryButton('AmountButton', camp, 240, 72), { name: 'okBtn', x: 200, y: 372, title: '确定' }),
    place(pointingHand('AmountHand'), { name: 'hand', visible: false }),
  ],
});
