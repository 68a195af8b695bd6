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
import { qualityBtn, shopItem } from '../../goods/items.ts';
import { traitRow } from '../../goods/traitRow.ts';
import { pawCoin } from '../../goods/wares.ts';
import { camp } from '../../palette.ts';
import { campGround } from '../campGround.ts';
import { kindTabs } from '../kindTabs.ts';

const pages = { guns: '枪械', armour: '防具', accessories: '配件', supplies: '补给' } as const;
const frame = { title: '军火店', x: 24, y: 84, width: 1232, height: 628 } as const;
const LEFT = 50;
const RIGHT = { x: 626, info: 300, gap: 12, traits: 286 } as const;
const TRAITS_X = RIGHT.x + RIGHT.info + RIGHT.gap;
const TOP = 274;
const kinds = { x: LEFT, y: 206 } as const;
const BUTTONS = 610;

export const gunShopWnd = component('GunShopWnd', 1280, 720, {
  controllers: { menu1: Object.keys(pages), purse: ['enough', 'short'] },
  parts: pinToCenter([
    campGround('GunShopGround', frame, [
      cover(innerPanel(camp), TRAITS_X, TOP, RIGHT.traits, 328),
      place(coinLabel, { x: 24, y: 16 }),
    ]),
    windowCloseButton(frame, { index: 2 }),
    ...Object.entries(pages).map(([page, title], i) =>
      place(tab('ShopPageTab', camp, 180, 62), {
        name: page,
        index: 3 + i,
        x: LEFT + i * 186,
        y: 138,
        title,
        selectsPage: ['menu1', page],
      }),
    ),
    kindTabs({ name: 'wqList', index: 8, ...kinds, visibleOn: { menu1: ['guns'] } }),
    kindTabs({ name: 'fjList', index: 9, ...kinds, visibleOn: { menu1: ['armour'] } }),
    kindTabs({ name: 'pjList', index: 10, ...kinds, visibleOn: { menu1: ['accessories'] } }),
    kindTabs({ name: 'xhList', index: 11, ...kinds, visibleOn: { menu1: ['supplies'] } }),
    list(qualityBtn, {
      name: 'list',
      index: 12,
      x: LEFT,
      y: TOP,
      width: 564,
      height: 410,
      layout: 'flow',
      gap: 12,
      lineGap: 10,
    }),
    place(shopItem, { name: 'goodsInfo', index: 13, x: RIGHT.x, y: TOP }),
    place(buyButton('ShopBuyBtn', camp, 300, 76, pawCoin(44)), {
      name: 'buyBtn',
      followsParent: ['purse'],
      index: 14,
      x: RIGHT.x,
      y: BUTTONS,
    }),
    place(normalButton('ShopEqBtn', camp, RIGHT.traits, 76, icon('noto:backpack', 44)), {
      name: 'goEqBtn',
      index: 15,
      x: TRAITS_X + RIGHT.traits / 2,
      y: BUTTONS + 38,
      anchor: [0.5, 0.5],
      title: '去装备',
    }),
    list(traitRow, {
      name: 'traits',
      x: TRAITS_X + 12,
      y: TOP + 12,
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
