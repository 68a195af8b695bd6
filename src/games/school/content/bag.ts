/*
 * Lays out three windows as data: the bag, a single item with its actions, and the shop. Each has
 * controllers, which are named sets of pages; `only` ties a part to some pages, and `pages`
 * changes its properties on one of them. This lets one window serve several situations: the bag
 * moves aside for a found container, the item window swaps its buttons by place, and the shop
 * swaps its lists by tab. Lists and most texts start empty and are found by their names.
 */
import type { PartSource } from '#kit';
import {
  buyButton,
  component,
  cover,
  inked,
  inMiddle,
  innerPanel,
  list,
  loudButton,
  normalButton,
  picture,
  place,
  pointingHand,
  quietButton,
  roundButton,
  sign,
  slideBar,
  slotOf,
  tab,
  text,
  windowCloser,
  windowGround,
  worths,
} from '#kit';
import { SchoolGoodsItem, ShopItem } from './goods.ts';
import { CoinLabel } from './hud.ts';
import { midnight as p } from './palette.ts';

/**
 * Has to stand after the spread of `inked` in `priceTF`, because the later key wins in an object
 * literal.
 */
const GOLD = '#b0691a';
/**
 * Hidden at first. The same placed part closes the part list of all three windows, so each has a
 * child named `pointer`.
 */
const hand = place(pointingHand('Hand'), { name: 'pointer', visible: false, hold: ['start', 'start'] });

// ---- Bag, and what lies in a cupboard

const BAG = { title: '背包', x: 0, y: 40, width: 640, height: 580 } as const;
/**
 * At x 100 this panel ends at 500, which leaves a gap of 60 before the bag, moved to 560.
 */
const FOUND = { title: '找到的东西', x: 0, y: 40, width: 400, height: 400 } as const;
/**
 * The list sizes are fitted to slots of 88 with this gap. Six columns take 6 × 88 + 5 × 8 = 568 of
 * the 572 in `bagList`, and three take 280 of the 284 in `boxList`. A wider gap would push the
 * last column to the next row.
 */
const SLOTS = { layout: 'flow', gap: 8, scroll: 'y', select: 'none' } as const;

/**
 * The height includes the 40 above the frame, so the bag panel is 40 + 580 = 620 high. `more` is
 * drawn as part of the background.
 */
const panel = (name: string, frame: typeof BAG | typeof FOUND, more: readonly PartSource[]) =>
  component(name, frame.width, frame.y + frame.height, {
    hollow: true,
    parts: [windowGround(`${name}Ground`, p, frame, more)],
  });

/**
 * Positions here count from the panel's corner, while `bagList` counts from the window's. The
 * inner panel lands at 320 + 20 = 340, and the list starts 14 further right at 354.
 */
const bagPanel = panel('BagPanel', BAG, [cover(innerPanel(p), 20, 100, 600, 500)]);
/**
 * The inner panel ends at 100 + 220 = 320, just above the hint at 340.
 */
const foundPanel = panel('FoundPanel', FOUND, [
  cover(innerPanel(p), 42, 100, 316, 220),
  text('点一下，拿走它', { x: 20, y: 340, width: 360, height: 50, ...inked(p, 26) }),
]);

/**
 * The lists lie beside the panels and not inside them, so moving a panel doesn't move its list. On
 * page `found` the bag panel, its list, the text `bag` and the close button therefore each have
 * their own new x. The first three move by 240, such as 320 to 560 and 354 to 594; a change to one
 * needs the same change to the others.
 */
export const BagWnd = component('BagWnd', 1280, 720, {
  hollow: true,
  controllers: { type: ['bag', 'found'] },
  parts: inMiddle([
    place(bagPanel, { index: 0, x: 320, y: 50, pages: { type: { found: { x: 560 } } } }),
    place(foundPanel, { index: 1, x: 100, y: 50, only: { type: ['found'] } }),
    list(SchoolGoodsItem, {
      name: 'bagList',
      index: 2,
      x: 354,
      y: 162,
      width: 572,
      height: 476,
      ...SLOTS,
      pages: { type: { found: { x: 594 } } },
    }),
    text('', {
      name: 'bag',
      index: 4,
      x: 780,
      y: 104,
      width: 130,
      height: 42,
      ...inked(p, 26),
      align: 'right',
      pages: { type: { found: { x: 1020 } } },
    }),
    list(SchoolGoodsItem, {
      name: 'boxList',
      index: 6,
      x: 160,
      y: 166,
      width: 284,
      height: 190,
      ...SLOTS,
      only: { type: ['found'] },
    }),
    windowCloser({ x: 320, y: 90, width: BAG.width }, { index: 8, pages: { type: { found: { x: 1182 } } } }),
    hand,
  ]),
});

// ---- One thing, and what can be done with it

const GOODS = { title: '物品', x: 0, y: 40, width: 660, height: 430 } as const;
/**
 * Buttons 80 high end at 446, inside the frame that ends at 470.
 */
const LOW = 366;
/**
 * `GoodsWnd` calls this once for each entry of `worths` and uses the same keys as pages of
 * `Quality`, so a new quality gets its field without further changes. Green is the picture before
 * a page replaces it.
 */
const fieldOf = (color: (typeof worths)[keyof typeof worths]) => slotOf(color, undefined, p.round);
/**
 * The column beside the picture; it ends at 258 + 380 = 638 of 660. The texts repeat `align` after
 * `inked`, so that the spread can't replace it.
 */
const line = { x: 258, width: 380, align: 'left' } as const;
/** Where one chooses how many. */
const counted = { only: { type: ['bag', 'home', 'shop'], ts: ['many'] } } as const;

/** What can be done, by the places in which the goods are. */
const acts = (
  [
    ['getBtn', loudButton, '拿走', 215, ['found']],
    ['dqBtn', quietButton, '丢掉', 86, ['bag']],
    ['buyBtn', buyButton, '购买', 215, ['shop']],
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
    only: { type },
    ...(name === 'useBtn' ? { pages: { ts: { single: { text: '换上' } } } } : {}),
  }),
);

/**
 * `type` tells where the goods are and `ts` whether an amount can be chosen. In the bag the player
 * sees the buttons to drop and to use, at home those to sell and to use. The buttons take the
 * indices 3 to 7, between the close button at 2 and the icon at 8, so a sixth action would need
 * the later indices to move.
 */
export const GoodsWnd = component('GoodsWnd', GOODS.width, GOODS.y + GOODS.height, {
  controllers: {
    type: ['found', 'bag', 'home', 'shop'],
    Quality: Object.keys(worths),
    ts: ['single', 'many'],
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
      color: GOLD,
      align: 'left',
    }),
    text('', { name: 'countTF', x: 44, y: 302, width: 190, height: 46, ...inked(p, 30), ...counted }),
    hand,
  ],
});

// ---- The shop

const SHOP = { title: '小卖部', x: 110, y: 80, width: 1060, height: 590 } as const;
/**
 * Titles of the tabs. The keys must cover `kindNames`, which is used to look them up.
 */
const kinds = { gun: '枪', dress: '衣服', drug: '吃的' } as const;
/**
 * Part names of the lists, to be matched letter by letter, including the capital in `DrugList`.
 */
const lists = { gun: 'gunList', dress: 'dressList', drug: 'DrugList' } as const;
/**
 * This order sets the pages, the list indices 1 to 3 and the tab positions 160, 342 and 524.
 */
const kindNames = ['gun', 'dress', 'drug'] as const;

/**
 * The three lists share one rectangle, and `type` shows one of them; a tab turns that controller
 * to its own kind. With items of 160 and gaps of 14, five take 856 of the 960, so part of the
 * sixth shows at the edge. A fourth kind would take index 4, which the close button has.
 */
export const ShopWnd = component('ShopWnd', 1280, 720, {
  hollow: true,
  controllers: { type: kindNames },
  parts: inMiddle([
    windowGround('ShopGround', p, SHOP, [cover(innerPanel(p), 142, 220, 996, 420)]),
    ...kindNames.map((kind, i) =>
      list(ShopItem, {
        name: lists[kind],
        index: i + 1,
        x: 160,
        y: 290,
        width: 960,
        height: 284,
        layout: 'row',
        gap: 14,
        scroll: 'x',
        select: 'none',
        only: { type: [kind] },
      }),
    ),
    windowCloser(SHOP, { index: 4 }),
    ...kindNames.map((kind, i) =>
      place(tab('ShopTab', p, 170), {
        name: `${kind}Tab`,
        x: 160 + i * 182,
        y: 160,
        title: kinds[kind],
        turns: ['type', kind],
      }),
    ),
    place(CoinLabel, { x: 920, y: 156 }),
    hand,
  ]),
});
