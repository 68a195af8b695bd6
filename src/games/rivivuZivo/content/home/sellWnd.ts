import {
  button,
  card,
  component,
  cover,
  darkText,
  list,
  picture,
  pinToCenter,
  place,
  text,
  whiteTextOn,
} from '#kit';
import { campusPalette } from '../palette.ts';
import { areaAboveHint, screenBackground, screenCloseButton, screenHint } from './frame.ts';
import { iconItem } from './iconItem.ts';
import { currencyIcons } from './money.ts';

const [WIDTH, HEIGHT] = [148, 190];

/** Goods in the list. The picture is pale if the player has none of them. */
const sellItem = button('SellItem', WIDTH, HEIGHT, {
  id: 'ap8g1l',
  controllers: { has: ['no', 'yes'] },
  parts: [
    cover(card(campusPalette), 0, 0, WIDTH, HEIGHT),
    place(iconItem, {
      name: 'Icon',
      index: 1,
      x: 26,
      y: 12,
      alpha: 0.4,
      pages: { has: { yes: { alpha: 1 } } },
    }),
    text('', {
      name: 'num',
      x: 60,
      y: 78,
      width: 66,
      height: 30,
      ...whiteTextOn('#5b6470', 24),
      align: 'right',
    }),
    text('', {
      name: 'name',
      index: 3,
      x: 4,
      y: 112,
      width: WIDTH - 8,
      height: 32,
      ...darkText(campusPalette, 22),
    }),
    text('0', {
      name: 'price',
      index: 4,
      x: 44,
      y: 146,
      width: 98,
      height: 32,
      ...darkText(campusPalette, 22),
      color: '#a8641a',
      align: 'left',
      visibleOn: { has: ['yes'] },
    }),
    picture(currencyIcons.cash.art, { x: 12, y: 147, width: 30, height: 30, visibleOn: { has: ['yes'] } }),
  ],
});

/** Lists all goods. Pressing goods sells them. */
export const sellWnd = component('SellWnd', 1280, 720, {
  parts: pinToCenter([
    screenBackground('SellGround', '卖出宝物', [screenHint('亮着的宝物在背包里，点一下就换成现金')]),
    list(sellItem, {
      name: 'list',
      index: 1,
      ...areaAboveHint,
      layout: 'flow',
      gap: 12,
      lineGap: 12,
      select: 'none',
    }),
    screenCloseButton(2),
  ]),
});
