import {
  buyButton,
  coloredSlot,
  colorsByQuality,
  component,
  cover,
  darkText,
  normalButton,
  picture,
  place,
  primaryButton,
  roundButton,
  slideBar,
  subtleButton,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { softRays } from '#shell/content/scenes/softRays';
import { midnight as p } from './palette.ts';
import { hand } from './pointer.ts';

/** What opens over it covers it. */
export const GOODS = { title: '物品', x: 0, y: 40, width: 680, height: 470 } as const;
const LOW = 396;
const ACT = { width: 230, height: 80, left: 98, right: 352 } as const;
/** Of a button that has no other beside it. */
const ALONE_X = (GOODS.width - ACT.width) / 2;
const FIELD = { x: 40, y: 112, size: 262, icon: 176 } as const;
const IN_FIELD = (FIELD.size - FIELD.icon) / 2;
const fieldOf = (color: (typeof colorsByQuality)[keyof typeof colorsByQuality]) =>
  coloredSlot(color, undefined, p.round);

/** In the colour of its worth, and with light behind it. */
const goodsField = component('GoodsField', FIELD.size, FIELD.size, {
  controllers: { Quality: Object.keys(colorsByQuality) },
  parts: [
    cover(fieldOf(colorsByQuality.green), 0, 0, FIELD.size, FIELD.size, {
      pages: {
        Quality: Object.fromEntries(
          Object.entries(colorsByQuality).map(([name, c]) => [name, { art: fieldOf(c) }]),
        ),
      },
    }),
    softRays(FIELD.size / 2, FIELD.size / 2, FIELD.size - 12),
  ],
});

/** The lines beside the picture. Without a choice beneath them they lie in its middle. */
const line = (y: number, height: number, size: number) =>
  ({
    x: 334,
    y,
    width: 320,
    height,
    ...darkText(p, size),
    align: 'left',
    pages: { ts: { single: { y: y + 44 } } },
  }) as const;
/** Where one chooses how many. */
const counted = { visibleOn: { type: ['bag', 'home', 'shop'], ts: ['many'] } } as const;

/** What can be done, by the places in which the goods are. */
const acts = (
  [
    ['getBtn', primaryButton, '拿走', ALONE_X, ['found']],
    ['dqBtn', subtleButton, '丢掉', ACT.left, ['bag']],
    ['buyBtn', buyButton, '购买', ALONE_X, ['shop']],
    ['sellBtn', normalButton, '卖掉', ACT.left, ['home']],
    ['useBtn', primaryButton, '用掉', ACT.right, ['bag', 'home']],
  ] as const
).map(([name, button, title, x, type], i) =>
  place(button(`${name}Face`, p, ACT.width, ACT.height), {
    name,
    index: 3 + i,
    x,
    y: LOW,
    title,
    visibleOn: { type, ...(name === 'useBtn' ? { use: ['usable'] } : {}) },
    pages: name === 'useBtn' ? { ts: { single: { text: '换上' } } } : { use: { useless: { x: ALONE_X } } },
  }),
);

export const GoodsWnd = component('GoodsWnd', GOODS.width, GOODS.y + GOODS.height, {
  controllers: {
    type: ['found', 'bag', 'home', 'shop'],
    Quality: Object.keys(colorsByQuality),
    ts: ['single', 'many'],
    use: ['usable', 'useless'],
  },
  parts: [
    windowBackground('GoodsGround', p, GOODS),
    place(goodsField, { index: 1, x: FIELD.x, y: FIELD.y, followsParent: ['Quality'] }),
    windowCloseButton(GOODS, { name: 'noBtn', index: 2 }),
    ...acts,
    picture(null, {
      name: 'icon',
      index: 8,
      x: FIELD.x + IN_FIELD,
      y: FIELD.y + IN_FIELD,
      width: FIELD.icon,
      height: FIELD.icon,
      fit: 'contain',
    }),
    place(slideBar('CountBar', p, 180), { name: 'tiao', index: 9, x: 400, y: 298, ...counted }),
    place(roundButton('LessButton', p.secondary, 56, uiIcon('minus', 34)), {
      name: 'jianBtn',
      index: 10,
      x: 360,
      y: 320,
      ...counted,
    }),
    place(roundButton('MoreButton', p.secondary, 56, uiIcon('plus', 34)), {
      name: 'jiaBtn',
      index: 11,
      x: 620,
      y: 320,
      ...counted,
    }),
    text('', { name: 'nameTF', index: 13, ...line(112, 54, 38) }),
    text('', { name: 'infoTF', index: 14, ...line(172, 44, 28) }),
    text('', { name: 'priceTF', index: 16, ...line(220, 46, 30), color: '#b0691a' }),
    text('', {
      name: 'countTF',
      x: FIELD.x + 12,
      y: FIELD.y + FIELD.size - 56,
      width: FIELD.size - 28,
      height: 48,
      ...whiteTextOn(p.hud, 34),
      align: 'right',
      ...counted,
    }),
    hand,
  ],
});
