import type { Art } from '#kit';
import {
  button,
  card,
  component,
  cover,
  darkText,
  emptySlots,
  heldPicture,
  icon,
  innerPanel,
  list,
  picture,
  pinToCenter,
  place,
  pointingHand,
  slot,
  tab,
  text,
  windowCloseButton,
} from '#kit';
import { coinLabel } from '../../goods/coin.ts';
import { dav } from '../../goods/dav.ts';
import { ghosts } from '../../goods/ghosts.ts';
import { gunCard, itemBtn, zbCkItem } from '../../goods/items.ts';
import { camp } from '../../palette.ts';
import { campGround } from '../campGround.ts';
import { kindTabs } from '../kindTabs.ts';

const pages = {
  all: '全部',
  guns: '枪械',
  armour: '防具',
  accessories: '配件',
  supplies: '补给',
  loot: '战利品',
  finest: '稀有',
} as const;
const frame = { title: '装备仓库', x: 16, y: 92, width: 1248, height: 616 } as const;

/** What is worn, on the left. */
const [LEFT, TOP] = [40, 148] as const;
const SLOT = 138;
const GUNS = { y: 296, step: 192 } as const;
const ASIDE = { x: 358, width: 98 } as const;
/** The warehouse, on the right. */
const STORE = { x: 474, width: 766 } as const;
const TAB = 107;
const kinds = { x: STORE.x, y: 216 } as const;

const doorButton = (name: string, what: Art) =>
  button(name, ASIDE.width, 104, {
    parts: [
      cover(card(camp), 0, 0, ASIDE.width, 98),
      picture(what, { name: 'icon', x: 20, y: 4, width: 58, height: 58, fit: 'contain' }),
      text('', { name: 'title', x: 4, y: 62, width: ASIDE.width - 8, height: 30, ...darkText(camp, 22) }),
    ],
  });

const slotAt = (i: number) => ({ x: LEFT + SLOT * i, y: TOP });
const gunAt = (i: number) => ({ x: LEFT, y: GUNS.y + GUNS.step * i });

/** These pages have no row of kinds above their goods. */
const onWholePages = (look: { readonly y: number; readonly height: number }) => ({
  menu1: Object.fromEntries(['all', 'loot', 'finest'].map((page) => [page, look])),
});

const stored = list(zbCkItem, {
  name: 'list',
  index: 19,
  x: STORE.x + 8,
  y: 286,
  width: 750,
  height: 398,
  layout: 'flow',
  gap: 16,
  lineGap: 10,
  pages: onWholePages({ y: 220, height: 464 }),
});

/** What the cat wears, and what it could wear: the warehouse. */
export const equipmentWnd = component('MaoReadyWnd', 1280, 720, {
  id: '8spk2',
  controllers: { menu1: Object.keys(pages) },
  parts: pinToCenter([
    campGround('EquipmentGround', frame, [
      cover(innerPanel(camp), STORE.x - 8, 210, STORE.width + 16, 482),
      place(coinLabel, { x: 24, y: 16 }),
    ]),
    windowCloseButton(frame, { index: 1 }),
    place(itemBtn, { name: 'tk', index: 2, ...slotAt(0) }),
    place(itemBtn, { name: 'yf', index: 3, ...slotAt(1) }),
    place(itemBtn, { name: 'bb', index: 4, ...slotAt(2) }),
    place(gunCard, { name: 'gun0', index: 5, ...gunAt(0) }),
    place(gunCard, { name: 'gun1', index: 6, ...gunAt(1) }),
    ...Object.entries(pages).map(([page, title], i) =>
      place(tab('StorePageTab', camp, TAB, 62), {
        name: page,
        index: 7 + i,
        x: STORE.x + i * (TAB + 3),
        y: 146,
        title,
        selectsPage: ['menu1', page],
      }),
    ),
    {
      ...emptySlots(slot(camp), stored),
      name: 'places',
      pages: onWholePages({ y: 220, height: 4 * (zbCkItem.height + 10) }),
    },
    kindTabs({ name: 'wqList', index: 15, ...kinds, visibleOn: { menu1: ['guns'] } }),
    kindTabs({ name: 'fjList', index: 16, ...kinds, visibleOn: { menu1: ['armour'] } }),
    kindTabs({ name: 'pjList', index: 17, ...kinds, visibleOn: { menu1: ['accessories'] } }),
    kindTabs({ name: 'xhList', index: 18, ...kinds, visibleOn: { menu1: ['supplies'] } }),
    stored,
    place(doorButton('OpenBagBtn', icon('noto:backpack', 58)), {
      name: 'bagBtn',
      index: 20,
      x: ASIDE.x,
      y: 470,
      title: '战斗背包',
    }),
    place(doorButton('GoShopBtn', heldPicture('rifle', 58)), {
      name: 'shopBtn',
      index: 21,
      x: ASIDE.x,
      y: 580,
      title: '军火店',
    }),
    place(dav, { name: 'mao', index: 23, x: ASIDE.x + 40, y: 450, scaleX: 0.78, scaleY: 0.78 }),
    ...ghosts([slotAt(0), slotAt(1), slotAt(2)], [gunAt(0), gunAt(1)]),
    // It stands in the middle place of the second row.
    text('', {
      name: 'empty',
      x: STORE.x + 8 + 2 * (zbCkItem.width + 16) + 18,
      y: 400,
      width: 100,
      height: zbCkItem.height,
      ...darkText(camp, 28),
      alpha: 0.75,
      pages: onWholePages({ y: 334, height: zbCkItem.height }),
    }),
    place(pointingHand('StoreHand'), { name: 'hand', visible: false }),
  ]),
});
