import {
  button,
  card,
  colorPanel,
  component,
  cover,
  darkText,
  list,
  picture,
  pinToCenter,
  place,
  priceArea,
  pricePlate,
  SHORTAGE_COLOR,
  text,
  whiteTextOn,
} from '#kit';
import { campusPalette } from '../palette.ts';
import { areaAboveHint, screenBackground, screenCloseButton, screenHint } from './frame.ts';
import { iconItem } from './iconItem.ts';
import { currencyIcons } from './money.ts';

/** Two rows and the top of a third one fit into the list. This shows the player that it can be scrolled. */
const [WIDTH, HEIGHT] = [176, 206];
const PRICE = { x: 10, y: 160, width: WIDTH - 20 } as const;
/** The plate for each page of the controller "money". */
const pricePlates = {
  cash: { art: pricePlate(campusPalette, currencyIcons.cash.art, PRICE.width) },
  diamond: { art: pricePlate(campusPalette, currencyIcons.diamond.art, PRICE.width) },
};

/** The code expects the price at a certain index, so the plate is part of the card behind it. */
const cardWithPricePlate = component('ShopItemGround', WIDTH, HEIGHT, {
  clickThrough: true,
  controllers: { money: ['cash', 'diamond'] },
  parts: [
    cover(card(campusPalette), 0, 0, WIDTH, HEIGHT),
    picture(pricePlates.cash.art, { x: PRICE.x, y: PRICE.y, pages: { money: pricePlates } }),
  ],
});

/** A weapon in the shop. */
const shopItem = button('ShopItem', WIDTH, HEIGHT, {
  controllers: { money: ['cash', 'diamond'], can: ['yes', 'no'], own: ['none', 'owned', 'held'] },
  parts: [
    place(cardWithPricePlate, { followsParent: ['money'] }),
    place(iconItem, { name: 'Icon', index: 1, x: 40, y: 8 }),
    cover(colorPanel('#5fb86a'), 4, 4, 68, 32, {
      visibleOn: { own: ['owned', 'held'] },
      pages: { own: { held: { art: colorPanel('#ff8a3c') } } },
    }),
    text('已有', {
      x: 4,
      y: 4,
      width: 68,
      height: 32,
      ...whiteTextOn('#4a8a52', 22),
      visibleOn: { own: ['owned', 'held'] },
      pages: { own: { held: { text: '手持' } } },
    }),
    text('', {
      name: 'name',
      index: 4,
      x: 6,
      y: 102,
      width: WIDTH - 12,
      height: 32,
      ...darkText(campusPalette, 24),
    }),
    text('', {
      name: 'price',
      index: 5,
      ...priceArea(PRICE.x, PRICE.y, PRICE.width),
      ...darkText(campusPalette, 24),
      color: '#a8641a',
      pages: { can: { no: { color: SHORTAGE_COLOR } } },
    }),
    text('', {
      name: 'atk',
      index: 6,
      x: 6,
      y: 130,
      width: WIDTH - 12,
      height: 30,
      ...darkText(campusPalette, 22),
    }),
  ],
});

export const shopWnd = component('ShopWnd', 1280, 720, {
  parts: pinToCenter([
    screenBackground('ShopGround', '武器商店', [
      screenHint('买到的武器放进背包；进了学校，点一下背包里的武器就拿在手上'),
    ]),
    list(shopItem, {
      name: 'list',
      index: 1,
      ...areaAboveHint,
      layout: 'flow',
      gap: 11,
      lineGap: 12,
      select: 'none',
    }),
    screenCloseButton(2),
  ]),
});
