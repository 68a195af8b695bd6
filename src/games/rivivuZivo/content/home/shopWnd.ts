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
  SHORTAGE_COLOR,
  text,
  whiteTextOn,
} from '#kit';
import { campus } from '../palette.ts';
import { overHint, screenCloser, screenGround, screenHint } from './frame.ts';
import { iconItem } from './iconItem.ts';
import { moneyPages } from './money.ts';

/** Two rows and the heads of a third: whoever looks sees that there is more. */
const [WIDTH, HEIGHT] = [176, 206];

/** A weapon for sale. */
const shopItem = button('ShopItem', WIDTH, HEIGHT, {
  controllers: { money: ['cash', 'diamond'], can: ['yes', 'no'], own: ['none', 'owned', 'held'] },
  parts: [
    cover(card(campus), 0, 0, WIDTH, HEIGHT),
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
      ...darkText(campus, 24),
    }),
    text('', {
      name: 'price',
      index: 5,
      x: 58,
      y: 159,
      width: 106,
      height: 38,
      ...darkText(campus, 24),
      color: '#a8641a',
      align: 'left',
      pages: { can: { no: { color: SHORTAGE_COLOR } } },
    }),
    text('', {
      name: 'atk',
      index: 6,
      x: 6,
      y: 130,
      width: WIDTH - 12,
      height: 30,
      ...darkText(campus, 22),
    }),
    picture(moneyPages.cash.art, { x: 22, y: 162, width: 32, height: 32, pages: { money: moneyPages } }),
  ],
});

export const shopWnd = component('ShopWnd', 1280, 720, {
  parts: pinToCenter([
    screenGround('ShopGround', '武器商店', [
      screenHint('买到的武器放进背包；进了学校，点一下背包里的武器就拿在手上'),
    ]),
    list(shopItem, {
      name: 'list',
      index: 1,
      ...overHint,
      layout: 'flow',
      gap: 11,
      lineGap: 12,
      select: 'none',
    }),
    screenCloser(2),
  ]),
});
