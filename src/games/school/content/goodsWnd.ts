import {
  buyButton,
  component,
  cover,
  inked,
  loudButton,
  normalButton,
  picture,
  place,
  quietButton,
  roundButton,
  sign,
  slideBar,
  slotOf,
  text,
  windowCloser,
  windowGround,
  worths,
} from '#kit';
import { midnight as p } from './palette.ts';
import { hand } from './pointer.ts';

const GOODS = { title: '物品', x: 0, y: 40, width: 660, height: 430 } as const;
const LOW = 366;
/** Of a button that has no other beside it. */
const ALONE_X = 215;
const fieldOf = (color: (typeof worths)[keyof typeof worths]) => slotOf(color, undefined, p.round);
const line = { x: 258, width: 380, align: 'left' } as const;
/** Where one chooses how many. */
const counted = { only: { type: ['bag', 'home', 'shop'], ts: ['many'] } } as const;

/** What can be done, by the places in which the goods are. */
const acts = (
  [
    ['getBtn', loudButton, '拿走', ALONE_X, ['found']],
    ['dqBtn', quietButton, '丢掉', 86, ['bag']],
    ['buyBtn', buyButton, '购买', ALONE_X, ['shop']],
    ['sellBtn', normalButton, '卖掉', 86, ['home']],
    ['useBtn', loudButton, '用掉', 344, ['bag', 'home']],
  ] as const
).map(([name, button, title, x, type], i) =>
  place(button(`${name}Face`, p, 230, 80), {
    name,
    index: 3 + i,
    x,
    y: LOW,
    title,
    only: { type, ...(name === 'useBtn' ? { use: ['usable'] } : {}) },
    pages: name === 'useBtn' ? { ts: { single: { text: '换上' } } } : { use: { useless: { x: ALONE_X } } },
  }),
);

export const GoodsWnd = component('GoodsWnd', GOODS.width, GOODS.y + GOODS.height, {
  controllers: {
    type: ['found', 'bag', 'home', 'shop'],
    Quality: Object.keys(worths),
    ts: ['single', 'many'],
    use: ['usable', 'useless'],
  },
  parts: [
    windowGround('GoodsGround', p, GOODS),
    cover(fieldOf(worths.green), 44, 108, 190, 190, {
      index: 1,
      pages: {
        Quality: Object.fromEntries(Object.entries(worths).map(([name, c]) => [name, { art: fieldOf(c) }])),
      },
    }),
    windowCloser(GOODS, { name: 'noBtn', index: 2 }),
    ...acts,
    picture(null, { name: 'icon', index: 8, x: 74, y: 138, width: 130, height: 130, fit: 'contain' }),
    place(slideBar('CountBar', p, 230), { name: 'tiao', index: 9, x: 320, y: 304, ...counted }),
    place(roundButton('LessButton', p.normal, 56, sign('minus', 34)), {
      name: 'jianBtn',
      index: 10,
      x: 286,
      y: 326,
      ...counted,
    }),
    place(roundButton('MoreButton', p.normal, 56, sign('plus', 34)), {
      name: 'jiaBtn',
      index: 11,
      x: 584,
      y: 326,
      ...counted,
    }),
    text('', { name: 'nameTF', index: 13, ...line, y: 106, height: 54, ...inked(p, 38), align: 'left' }),
    text('', { name: 'infoTF', index: 14, ...line, y: 164, height: 44, ...inked(p, 28), align: 'left' }),
    text('', {
      name: 'priceTF',
      index: 16,
      ...line,
      y: 212,
      height: 46,
      ...inked(p, 30),
      color: '#b0691a',
      align: 'left',
    }),
    text('', { name: 'countTF', x: 44, y: 302, width: 190, height: 46, ...inked(p, 30), ...counted }),
    hand,
  ],
});
