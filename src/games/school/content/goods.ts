import type { Art, Held } from '#kit';
import {
  art,
  bagSlot,
  box,
  button,
  card,
  colorPanel,
  cover,
  darkText,
  figureArt,
  fitted,
  held,
  icon,
  line,
  outlined,
  path,
  picture,
  renamed,
  SHORTAGE_COLOR,
  selectionFrame,
  text,
} from '#kit';
import { body, dresses, guns } from './figures.ts';
import { midnight as p } from './palette.ts';

const SIZE = 96;

const worn = (look: (typeof dresses)[keyof typeof dresses]): Art =>
  fitted(figureArt(body, look, { without: ['shadow', 'held', 'other'] }).svg, SIZE, 0);

const firstAid = art(
  SIZE,
  SIZE,
  line('M34 24 v-8 h28 v8', '#7a2420', 8) +
    box(8, 26, 80, 58, 10, '#f4f6f2', outlined) +
    box(11, 29, 74, 12, 6, '#ffffff') +
    path('M41 38 h14 v12 h12 v14 h-12 v12 h-14 v-12 h-12 v-14 h12z', '#e0443c'),
);

/** By the names that the table has for them. */
export const goodsPictures: Readonly<Record<string, Art>> = {
  ...Object.fromEntries(
    Object.entries(guns).map(([name, { held: gun, heldColor }]) => [
      name,
      fitted(held(gun as Held, heldColor), SIZE, -20),
    ]),
  ),
  ...Object.fromEntries(Object.entries(dresses).map(([name, look]) => [name, worn(look)])),
  candy: icon('noto:candy', SIZE),
  milk: icon('noto:glass-of-milk', SIZE),
  cocoa: icon('noto:hot-beverage', SIZE),
  kit: firstAid,
  ribbon: icon('noto:ribbon', SIZE),
  yoyo: icon('noto:yo-yo', SIZE),
  badge: icon('noto:name-badge', SIZE),
  bell: icon('noto:bell', SIZE),
  doll: icon('noto:nesting-dolls', SIZE),
  watch: icon('noto:watch', SIZE),
  cup: icon('noto:trophy', SIZE),
  pen: icon('noto:fountain-pen', SIZE),
  diary: icon('noto:page-with-curl', SIZE),
};

export const SchoolGoodsItem = {
  ...renamed(bagSlot('SchoolGoodsItem', p, 88), { worth: 'Quality' }),
  id: 't2svo6',
  // A tap opens what lies there; nothing stays chosen.
  button: {},
};

/** So narrow that the sixth one in the shop looks out from behind the edge. */
const [WIDTH, HEIGHT] = [160, 276] as const;

/** In the shop; what the player has on or in hand is framed. */
export const ShopItem = button('ShopItem', WIDTH, HEIGHT, {
  controllers: { button: ['up'], state: ['sale', 'owned'], purse: ['enough', 'short'] },
  parts: [
    cover(card(p), 0, 0, WIDTH, HEIGHT),
    cover(colorPanel('#bfe0d2', p.round), 12, 12, WIDTH - 24, 112),
    picture(null, { name: 'icon', x: 31, y: 20, width: 98, height: 98, fit: 'contain' }),
    text('', { name: 'title', x: 8, y: 128, width: WIDTH - 16, height: 38, ...darkText(p, 24) }),
    text('', { name: 'about', x: 8, y: 166, width: WIDTH - 16, height: 36, ...darkText(p, 22), alpha: 0.75 }),
    picture(icon('noto:coin', 36), { x: 16, y: 212 }),
    text('', {
      name: 'price',
      x: 56,
      y: 211,
      width: WIDTH - 62,
      height: 38,
      ...darkText(p, 28),
      color: '#b0691a',
      align: 'left',
      pages: { purse: { short: { color: SHORTAGE_COLOR } } },
    }),
    cover(selectionFrame(p), 0, 0, WIDTH, HEIGHT - 5, { visibleOn: { state: ['owned'] } }),
  ],
});
