/*
 * Lays out the window for selling goods: a scrolling list of cards above a hint. A card consists
 * of a background with the price plate and, on top, the icon, the number, the name and the price.
 * The background has its own controller "has", which follows that of the button, so the plate and
 * the price text appear and vanish together.
 */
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
  priceArea,
  pricePlate,
  text,
  whiteTextOn,
} from '#kit';
import { campusPalette } from '../palette.ts';
import { areaAboveHint, screenBackground, screenCloseButton, screenHint } from './frame.ts';
import { iconItem } from './iconItem.ts';
import { currencyIcons } from './money.ts';

/**
 * Shared by the button and its background, which must cover each other exactly. The icon starts at
 * x = 26, which leaves 148 - 2 * 26 = 96 units for it.
 */
const [WIDTH, HEIGHT] = [148, 190];
/**
 * Used for the plate and again for the text on it, so that the two can't drift apart. The plate
 * spans x = 8 to 140, and the name above it ends at 112 + 32 = 144, just before it begins.
 */
const PRICE = { x: 8, y: 145, width: WIDTH - 16 } as const;

/** The code expects the price at a certain index, so the plate is part of the card behind it. */
const cardWithPricePlate = component('SellItemGround', WIDTH, HEIGHT, {
  clickThrough: true,
  controllers: { has: ['no', 'yes'] },
  parts: [
    cover(card(campusPalette), 0, 0, WIDTH, HEIGHT),
    picture(pricePlate(campusPalette, currencyIcons.cash.art, PRICE.width), {
      x: PRICE.x,
      y: PRICE.y,
      visibleOn: { has: ['yes'] },
    }),
  ],
});

/** Goods in the list. The picture is pale if the player has none of them. */
const sellItem = button('SellItem', WIDTH, HEIGHT, {
  id: 'ap8g1l',
  controllers: { has: ['no', 'yes'] },
  parts: [
    place(cardWithPricePlate, { followsParent: ['has'] }),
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
      ...priceArea(PRICE.x, PRICE.y, PRICE.width),
      ...darkText(campusPalette, 22),
      color: '#a8641a',
      visibleOn: { has: ['yes'] },
    }),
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
