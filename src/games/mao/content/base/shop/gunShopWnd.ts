/*
 * Builds the shop window from a small table of pages and a set of shared coordinates. The keys of
 * `pages` become the pages of `menu1`, and each tab at the top selects one of them. The four
 * category rows share one position and are each visible on a different page, so they replace one
 * another. Below them the goods list fills the left side, while details with the buy button and
 * stats with the equip button form two columns on the right.
 */
import {
  buyButton,
  component,
  cover,
  icon,
  innerPanel,
  list,
  normalButton,
  pinToCenter,
  place,
  pointingHand,
  pulse,
  tab,
  windowCloseButton,
} from '#kit';
import { coinLabel } from '../../goods/coin.ts';
import { pawCoin } from '../../goods/itemPictures.ts';
import { selectedShopItem, shopListItem } from '../../goods/items.ts';
import { statRow } from '../../goods/statRow.ts';
import { camp } from '../../palette.ts';
import { campBackground } from '../campBackground.ts';
import { categoryTabs } from '../categoryTabs.ts';

/**
 * The order sets both position and index of a tab: armour is entry 1, so it gets x 50 + 186 = 236
 * and index 4. Tabs use 3 to 6 and the category rows start at 8, which leaves one free index. The
 * `visibleOn` lists below repeat these keys as plain strings and must be renamed with them.
 */
const pages = { guns: '枪械', armour: '防具', accessories: '配件', supplies: '补给' } as const;
const frame = { title: '军火店', x: 24, y: 84, width: 1232, height: 628 } as const;
const LIST_X = 50;
const DETAILS_AREA = { x: 626, infoWidth: 300, gap: 12, statsWidth: 286 } as const;
/**
 * 626 + 300 + 12 = 938, so the stats panel ends at 938 + 286 = 1224, inside the frame edge at
 * 1256. The list of traits keeps 12 units free on both sides: 950 to 1212.
 */
const STATS_X = DETAILS_AREA.x + DETAILS_AREA.infoWidth + DETAILS_AREA.gap;
const LIST_Y = 274;
const tabsPosition = { x: LIST_X, y: 206 } as const;
/**
 * The stats panel ends at 274 + 328 = 602, 8 units above the buttons. `goEqBtn` is placed by its
 * centre, so half its width and 38, half its height of 76, are added to line it up with the buy
 * button.
 */
const BUTTON_Y = 610;

/** The shop: a list of goods, and the details and stats of the selected item. */
export const gunShopWnd = component('GunShopWnd', 1280, 720, {
  controllers: { menu1: Object.keys(pages), purse: ['enough', 'short'] },
  parts: pinToCenter([
    campBackground('GunShopGround', frame, [
      cover(innerPanel(camp), STATS_X, LIST_Y, DETAILS_AREA.statsWidth, 328),
      place(coinLabel, { x: 24, y: 16 }),
    ]),
    windowCloseButton(frame, { index: 2 }),
    ...Object.entries(pages).map(([page, title], i) =>
      place(tab('ShopPageTab', camp, 180, 62), {
        name: page,
        index: 3 + i,
        x: LIST_X + i * 186,
        y: 138,
        title,
        selectsPage: ['menu1', page],
      }),
    ),
    categoryTabs({ name: 'wqList', index: 8, ...tabsPosition, visibleOn: { menu1: ['guns'] } }),
    categoryTabs({ name: 'fjList', index: 9, ...tabsPosition, visibleOn: { menu1: ['armour'] } }),
    categoryTabs({ name: 'pjList', index: 10, ...tabsPosition, visibleOn: { menu1: ['accessories'] } }),
    categoryTabs({ name: 'xhList', index: 11, ...tabsPosition, visibleOn: { menu1: ['supplies'] } }),
    list(shopListItem, {
      name: 'list',
      index: 12,
      x: LIST_X,
      y: LIST_Y,
      width: 564,
      height: 410,
      layout: 'flow',
      gap: 12,
      lineGap: 10,
    }),
    place(selectedShopItem, { name: 'goodsInfo', index: 13, x: DETAILS_AREA.x, y: LIST_Y }),
    place(buyButton('ShopBuyBtn', camp, 300, 76, pawCoin(44)), {
      name: 'buyBtn',
      followsParent: ['purse'],
      index: 14,
      x: DETAILS_AREA.x,
      y: BUTTON_Y,
    }),
    place(normalButton('ShopEqBtn', camp, DETAILS_AREA.statsWidth, 76, icon('noto:backpack', 44)), {
      name: 'goEqBtn',
      index: 15,
      x: STATS_X + DETAILS_AREA.statsWidth / 2,
      y: BUTTON_Y + 38,
      anchor: [0.5, 0.5],
      title: '去装备',
    }),
    list(statRow, {
      name: 'traits',
      x: STATS_X + 12,
      y: LIST_Y + 12,
      width: 262,
      height: 310,
      layout: 'column',
      gap: 3,
      select: 'none',
      scroll: 'none',
    }),
    place(pointingHand('ShopHand'), { name: 'hand', visible: false }),
  ]),
  transitions: { eq: { ...pulse('goEqBtn', 1.06, 420), autoplay: 0 } },
});
