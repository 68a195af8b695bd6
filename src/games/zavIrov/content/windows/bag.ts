import type { PartSource } from '#kit';
import {
  buyButton,
  chest,
  component,
  cover,
  emptySlots,
  figureArt,
  glow,
  icon,
  innerPanel,
  list,
  normalButton,
  person,
  picture,
  pinToCenter,
  place,
  primaryButton,
  scaled,
  slot,
  subtleButton,
  text,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { peak } from '../palette.ts';
import { CoinLabelXX } from '../scenes/hud.ts';
import { disciple } from '../scenes/people.ts';
import { byQuality, fieldOf, GOLD, gains, ItemCellXX, ink, qualities, qualityField } from './slots.ts';

const FRAME = { title: '背包', x: 100, y: 84, width: 1080, height: 606 } as const;
const PANEL = { width: 1030, height: 540 } as const;

/** Around the disciple, by the numbers of the places. */
const worn = [
  { x: 24, y: 24, title: '武器' },
  { x: 24, y: 148, title: '头冠' },
  { x: 24, y: 272, title: '法袍' },
  { x: 342, y: 24, title: '鞋子' },
  { x: 342, y: 148, title: '玉佩' },
  { x: 342, y: 272, title: '戒指' },
  { x: 58, y: 408, title: '功法' },
  { x: 182, y: 408, title: '功法' },
  { x: 306, y: 408, title: '功法' },
] as const;

const things = list(ItemCellXX, {
  name: 'list',
  index: 13,
  x: 510,
  y: 26,
  width: 488,
  height: 488,
  layout: 'flow',
  gap: 10,
  lineGap: 10,
  scroll: 'none',
  select: 'none',
});

/** Beneath the places that there are lie those which a ring adds. */
const ground = component('BagPanelGround', PANEL.width, PANEL.height, {
  clickThrough: true,
  parts: [
    cover(innerPanel(peak), 8, 8, 462, 524),
    cover(innerPanel(peak), 484, 8, 538, 524),
    { ...emptySlots(slot(peak), { ...things, height: 366 }), alpha: 0.35 },
    picture(scaled(1.3, figureArt(person(), disciple, {})), { x: 239, y: 330 }),
  ],
});

export const BagPanelXX = component('BagPanelXX', PANEL.width, PANEL.height, {
  parts: [
    place(ground, { index: 0 }),
    ...worn.map(({ x, y, title }, i) => place(ItemCellXX, { name: `eq${i + 1}`, index: 4 + i, x, y, title })),
    things,
    text('', { name: 'hint', x: 494, y: 414, width: 518, height: 60, ...ink(28), alpha: 0.7 }),
  ],
});

export const BagXXWnd = component('BagXXWnd', 1280, 720, {
  clickThrough: true,
  parts: pinToCenter([
    windowBackground('BagGround', peak, FRAME),
    place(BagPanelXX, { name: 'bag', index: 1, x: 125, y: 138 }),
    windowCloseButton(FRAME, { index: 2 }),
    place(CoinLabelXX, { x: 124, y: 78 }),
  ]),
});

/** Higher and wider than what opens over it. */
const BOX = { title: '宝箱', x: 200, y: 104, width: 880, height: 500 } as const;
const inBox = list(ItemCellXX, {
  name: 'list',
  index: 1,
  x: 523,
  y: 218,
  width: 488,
  height: 234,
  layout: 'flow',
  gap: 10,
  lineGap: 10,
  scroll: 'none',
  select: 'none',
});
export const BaoXXWnd = component('BaoXXWnd', 1280, 720, {
  clickThrough: true,
  parts: pinToCenter([
    windowBackground('BoxGround', peak, BOX, [
      cover(innerPanel(peak), 488, 184, 548, 302),
      picture(glow(280, '#fff0a0'), { x: 352, y: 330 }),
      picture(scaled(1.9, chest(peak, true)), { x: 352, y: 410 }),
      { ...emptySlots(slot(peak), inBox), alpha: 0.35 },
    ]),
    inBox,
    windowCloseButton(BOX, { index: 2 }),
    text('', { name: 'hint', x: 488, y: 510, width: 548, height: 50, ...ink(28) }),
  ]),
});

// ---- One thing

const ITEM = { title: '宝物', x: 0, y: 40, width: 620, height: 380 } as const;
const pages = ['goods', 'sale', 'potion', 'worn', 'box'] as const;
type Page = (typeof pages)[number];
const LEFT = 70;
const RIGHT = 330;
const ALONE = 200;
const BUTTON = { width: 220, height: 78, y: 316 } as const;

interface ActSource {
  readonly index: number;
  readonly x: number;
  readonly title: string;
  readonly on: readonly Page[];
  readonly only?: Readonly<Record<string, readonly string[]>>;
  /** Where it stands alone. */
  readonly alone?: readonly Page[];
}
const act = (name: string, draw: typeof primaryButton, source: ActSource): PartSource => {
  const { index, x, title, on, only, alone = [] } = source;
  return place(draw(`Item_${name}`, peak, BUTTON.width, BUTTON.height), {
    name,
    index,
    x,
    y: BUTTON.y,
    title,
    visibleOn: { type: on, ...only },
    pages: { type: Object.fromEntries(alone.map((page) => [page, { x: ALONE }])) },
  });
};

/** What the pages are for is told by whoever opens the window. Nothing is sold in a battle, but room can be made. */
export const BagXXItemWnd = component('BagXXItemWnd', ITEM.width, ITEM.y + ITEM.height, {
  controllers: { ...byQuality, type: pages, isGame: ['home', 'battle'] },
  parts: [
    windowBackground('ItemGround', peak, ITEM),
    windowCloseButton(ITEM, { index: 1 }),
    cover(fieldOf(qualities[0]!), 40, 104, 176, 176, { index: 2, pages: qualityField(fieldOf) }),
    picture(null, { name: 'icon', index: 3, x: 62, y: 126, width: 132, height: 132, fit: 'contain' }),
    act('eqBtn', primaryButton, { index: 4, x: LEFT, title: '穿上', on: ['goods'] }),
    act('unEqBtn', normalButton, { index: 5, x: ALONE, title: '脱下', on: ['worn'] }),
    act('sellBtn', buyButton, {
      index: 6,
      x: RIGHT,
      title: '卖掉',
      on: ['goods', 'sale', 'potion'],
      only: { isGame: ['home'] },
      alone: ['sale'],
    }),
    act('useBtn', primaryButton, { index: 7, x: LEFT, title: '服用', on: ['potion'] }),
    act('dqBtn', subtleButton, {
      index: 8,
      x: RIGHT,
      title: '丢掉',
      on: ['goods', 'sale', 'potion'],
      only: { isGame: ['battle'] },
      alone: ['sale'],
    }),
    { ...act('storeBtn', normalButton, { index: 9, x: ALONE, title: '入库', on: [] }), visible: false },
    act('takeBtn', primaryButton, { index: 10, x: ALONE, title: '装进背包', on: ['box'] }),
    text('', {
      name: 'nameTF',
      index: 12,
      x: 240,
      y: 100,
      width: 350,
      height: 52,
      ...ink(36),
      align: 'left',
    }),
    ...gains(13, 240, 156, 350),
    text('', {
      name: 'priceTF',
      index: 15,
      x: 290,
      y: 240,
      width: 290,
      height: 44,
      ...ink(30),
      color: GOLD,
      align: 'left',
    }),
    picture(icon('noto:coin', 40), { x: 240, y: 242 }),
  ],
});
