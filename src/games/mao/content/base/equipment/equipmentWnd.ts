/*
 * Lays out the window where the player equips the cat: slots and gun cards on the left, a narrow
 * column with the cat and two links in the middle, and the warehouse on the right. The controller
 * "menu1" holds the current page; a tab selects it, and the parts with page settings change place
 * or visibility with it. Positions are derived from the constants at the top, so the list, its
 * empty slots and the message for an empty page stay aligned.
 */
import type { Art } from '#kit';
import {
  button,
  card,
  component,
  cover,
  darkText,
  emptySlots,
  heldItemPicture,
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
import { emptySlotIcons } from '../../goods/emptySlotIcons.ts';
import { equippedCat } from '../../goods/equippedCat.ts';
import { equipmentSlot, gunCard, storedItem } from '../../goods/items.ts';
import { camp } from '../../palette.ts';
import { campBackground } from '../campBackground.ts';
import { categoryTabs } from '../categoryTabs.ts';

/**
 * The keys are the pages of "menu1" and also the names of the tabs, and the page settings below
 * repeat them as strings, so a renamed key must be changed there too. Their order gives the tab
 * positions and the indexes 7 to 13.
 */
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

/** The equipment slots on the left. */
const [SLOTS_X, SLOTS_Y] = [40, 148] as const;
/**
 * Puts the three slots at x 40, 178 and 316.
 */
const SLOT_STEP = 138;
const GUN_CARDS = { y: 296, step: 192 } as const;
const SIDE_COLUMN = { x: 356, width: 104 } as const;
/** The warehouse on the right. */
const WAREHOUSE_AREA = { x: 474, width: 766 } as const;
/**
 * Seven tabs with gaps of 3 take 7 * 107 + 6 * 3 = 767, practically the whole width of the
 * warehouse area. Another page needs narrower tabs.
 */
const TAB_WIDTH = 107;
/**
 * Four rows of category tabs share this position. Each is visible on a different page, so they
 * don't cover each other.
 */
const tabsPosition = { x: WAREHOUSE_AREA.x, y: 216 } as const;

/**
 * The title starts empty and is filled in where the button is placed. The card is 98 high in a
 * button of 104.
 */
const linkButton = (name: string, art: Art) =>
  button(name, SIDE_COLUMN.width, 104, {
    parts: [
      cover(card(camp), 0, 0, SIDE_COLUMN.width, 98),
      picture(art, {
        name: 'icon',
        x: (SIDE_COLUMN.width - 52) / 2,
        y: 5,
        width: 52,
        height: 52,
        fit: 'contain',
      }),
      text('', {
        name: 'title',
        x: 4,
        y: 56,
        width: SIDE_COLUMN.width - 8,
        height: 30,
        ...darkText(camp, 22),
      }),
    ],
  });

const slotPosition = (i: number) => ({ x: SLOTS_X + SLOT_STEP * i, y: SLOTS_Y });
const gunPosition = (i: number) => ({ x: SLOTS_X, y: GUN_CARDS.y + GUN_CARDS.step * i });

/** On these pages the goods start higher, because there are no category tabs. */
const onPagesWithoutTabs = (area: { readonly y: number; readonly height: number }) => ({
  menu1: Object.fromEntries(['all', 'loot', 'finest'].map((page) => [page, area])),
});

/** With this gap, a fifth row is partly visible, so that the player notices that the warehouse can be scrolled. */
const WAREHOUSE_ROW_GAP = 6;
/**
 * Both layouts end at y 684: 286 + 398 with category tabs, 220 + 464 without. The text for an
 * empty page repeats these numbers, so change them together. The empty slots behind the goods are
 * made from this list.
 */
const warehouseList = list(storedItem, {
  name: 'list',
  index: 19,
  x: WAREHOUSE_AREA.x + 8,
  y: 286,
  width: 750,
  height: 398,
  layout: 'flow',
  gap: 16,
  lineGap: WAREHOUSE_ROW_GAP,
  pages: onPagesWithoutTabs({ y: 220, height: 464 }),
});

/** The cat's equipment and the warehouse. */
export const equipmentWnd = component('MaoReadyWnd', 1280, 720, {
  id: '8spk2',
  controllers: { menu1: Object.keys(pages) },
  parts: pinToCenter([
    campBackground('EquipmentGround', frame, [
      cover(innerPanel(camp), WAREHOUSE_AREA.x - 8, 210, WAREHOUSE_AREA.width + 16, 482),
      place(coinLabel, { x: 24, y: 16 }),
    ]),
    windowCloseButton(frame, { index: 1 }),
    place(equipmentSlot, { name: 'tk', index: 2, ...slotPosition(0) }),
    place(equipmentSlot, { name: 'yf', index: 3, ...slotPosition(1) }),
    place(equipmentSlot, { name: 'bb', index: 4, ...slotPosition(2) }),
    place(gunCard, { name: 'gun0', index: 5, ...gunPosition(0) }),
    place(gunCard, { name: 'gun1', index: 6, ...gunPosition(1) }),
    ...Object.entries(pages).map(([page, title], i) =>
      place(tab('StorePageTab', camp, TAB_WIDTH, 62), {
        name: page,
        index: 7 + i,
        x: WAREHOUSE_AREA.x + i * (TAB_WIDTH + 3),
        y: 146,
        title,
        selectsPage: ['menu1', page],
      }),
    ),
    {
      ...emptySlots(slot(camp), warehouseList),
      name: 'places',
      pages: onPagesWithoutTabs({ y: 220, height: 4 * (storedItem.height + WAREHOUSE_ROW_GAP) }),
    },
    categoryTabs({ name: 'wqList', index: 15, ...tabsPosition, visibleOn: { menu1: ['guns'] } }),
    categoryTabs({ name: 'fjList', index: 16, ...tabsPosition, visibleOn: { menu1: ['armour'] } }),
    categoryTabs({ name: 'pjList', index: 17, ...tabsPosition, visibleOn: { menu1: ['accessories'] } }),
    categoryTabs({ name: 'xhList', index: 18, ...tabsPosition, visibleOn: { menu1: ['supplies'] } }),
    warehouseList,
    place(linkButton('OpenBagBtn', icon('noto:backpack', 58)), {
      name: 'bagBtn',
      index: 20,
      x: SIDE_COLUMN.x,
      y: 470,
      title: '战斗背包',
    }),
    place(linkButton('GoShopBtn', heldItemPicture('rifle', 58)), {
      name: 'shopBtn',
      index: 21,
      x: SIDE_COLUMN.x,
      y: 580,
      title: '军火店',
    }),
    place(equippedCat, { name: 'mao', index: 23, x: SIDE_COLUMN.x + 42, y: 450, scaleX: 0.78, scaleY: 0.78 }),
    ...emptySlotIcons([slotPosition(0), slotPosition(1), slotPosition(2)], [gunPosition(0), gunPosition(1)]),
    text('', {
      name: 'empty',
      ...WAREHOUSE_AREA,
      y: 286,
      height: 398,
      ...darkText(camp, 32),
      alpha: 0.75,
      pages: onPagesWithoutTabs({ y: 220, height: 464 }),
    }),
    place(pointingHand('StoreHand'), { name: 'hand', visible: false }),
  ]),
});
