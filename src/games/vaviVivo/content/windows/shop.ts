import type { ComponentSource } from '#kit';
import {
  buyButton,
  coinPill,
  colorPanel,
  component,
  cover,
  darkText,
  icon,
  list,
  picture,
  pinToCenter,
  place,
  primaryButton,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { dusk as p } from '../palette.ts';
import { rodPictures } from '../rods.ts';
import { rolePictures } from '../roles.ts';
import { eveningGround } from './eveningGround.ts';
import { CARD_HEIGHT, CARD_WIDTH, cost, ownItem, purse, shopItem } from './goods.ts';

const [rod, role] = [rodPictures.yg2!, rolePictures.role2!];

export const ShopRodItem = shopItem('ShopRodItem', rod, 'f2tyn6');
export const ShopRoleItem = shopItem('ShopRoleItem', role, 'f2tyo8');
export const RodItem = ownItem('RodItem', rod);
export const RoleItem = ownItem('RoleItem', role);

const GAP = 12;
/** So many cards side by side. */
const rowOf = (count: number) => CARD_WIDTH * count + GAP * (count - 1);

// ---- The shop

const SHOP = { title: '渔具铺', x: 0, y: 44, width: 1236, height: 590 } as const;
/** Two lines of cards hold all that there is: rods at the left, anglers beside them. */
const LINES = { y: 136, height: CARD_HEIGHT * 2 + GAP } as const;
const [rods, anglers] = [
  { x: 56, width: rowOf(4), ...LINES },
  { x: 828, width: rowOf(2), ...LINES },
];
const shelf = { layout: 'flow', gap: GAP, lineGap: GAP } as const;
const SHELF_RIM = 18;

export const FishShopWnd: ComponentSource = component('FishShopWnd', 1254, 650, {
  controllers: { c1: ['0', '1'] },
  parts: [
    windowBackground(
      'FishShopGround',
      p,
      SHOP,
      [rods, anglers].map(({ x, y, width, height }) =>
        cover(
          colorPanel('#e9cfdb', p.round),
          x - SHELF_RIM,
          y - SHELF_RIM,
          width + SHELF_RIM * 2,
          height + SHELF_RIM * 2,
        ),
      ),
    ),
    windowCloseButton(SHOP, { index: 1 }),
    list(ShopRodItem, { name: 'rodList', index: 2, ...rods, ...shelf }),
    list(ShopRoleItem, { name: 'roleList', index: 3, ...anglers, ...shelf }),
    place(coinPill('FishCoins', p, 210), { name: 'coinLabel', index: 6, x: 38, y: 62 }),
  ],
});

// ---- What the player has

const OWN = { x: 210, width: 860 } as const;

/** Cards of all that there is, in so many lines. */
function choice(name: string, title: string, item: ComponentSource, lines: number): ComponentSource {
  const cards = { width: rowOf(4), height: (CARD_HEIGHT + GAP) * lines };
  const frame = { ...OWN, y: 320 - cards.height / 2, height: cards.height + 96 };
  return component(name, 1280, 720, {
    parts: pinToCenter([
      eveningGround(`${name}Ground`, { ...frame, title }),
      windowCloseButton(frame, { name: 'backBtn', index: 1 }),
      list(item, {
        name: 'list',
        index: 2,
        x: OWN.x + (OWN.width - rowOf(4)) / 2,
        y: frame.y + 66,
        ...cards,
        layout: 'flow',
        gap: GAP,
        lineGap: GAP,
      }),
    ]),
  });
}

export const ChangeRodWnd = choice('ChangeRodWnd', '我的鱼竿', RodItem, 2);
export const ChangeRoleWnd = choice('ChangeRoleWnd', '我的钓友', RoleItem, 1);

// ---- One rod or angler

const BUY = { title: '购买鱼竿', x: 0, y: 44, width: 620, height: 436 } as const;

export const BuyRodWnd: ComponentSource = component('BuyRodWnd', 640, 482, {
  controllers: { c1: ['owned', 'coin', 'video'], c2: ['rod', 'role'], purse },
  parts: [
    windowBackground('BuyGround', p, { ...BUY, title: '' }, [
      cover(colorPanel('#f0d6e0', p.round), 50, 128, 200, 200),
    ]),
    picture(rod, { name: 'icon', index: 1, x: 70, y: 148, width: 160, height: 160, anchor: [0, 0] }),
    windowCloseButton(BUY, { name: 'okBtn', index: 2 }),
    text('购买鱼竿', {
      index: 3,
      x: 120,
      y: 4,
      width: 380,
      height: 70,
      ...whiteTextOn(p.main, 40),
      pages: { c2: { role: { text: '邀请钓友' } } },
    }),
    place(buyButton('BuyForCoins', p, 250, 80), {
      name: 'buyBtn',
      index: 4,
      x: 185,
      y: 362,
      title: '购买',
      visibleOn: { c1: ['coin'] },
      followsParent: ['purse'],
    }),
    place(primaryButton('GetByVideo', p, 250, 80, uiIcon('video', 44)), {
      name: 'videoBtn',
      index: 5,
      x: 185,
      y: 362,
      title: '免费得',
      visibleOn: { c1: ['video'] },
    }),
    picture(icon('noto:coin', 48), { index: 6, x: 286, y: 266, visibleOn: { c1: ['coin'] } }),
    text('', {
      ...cost,
      index: 7,
      x: 344,
      y: 264,
      width: 240,
      height: 52,
      ...darkText(p, 38),
      align: 'left',
      visibleOn: { c1: ['coin'] },
    }),
    text('已拥有', {
      index: 8,
      x: 185,
      y: 366,
      width: 250,
      height: 66,
      ...whiteTextOn('#3fae5a', 42),
      visibleOn: { c1: ['owned'] },
    }),
    text('', {
      name: 'name',
      index: 9,
      x: 284,
      y: 132,
      width: 300,
      height: 60,
      ...darkText(p, 42),
      align: 'left',
    }),
    text('', {
      name: 'about',
      index: 10,
      x: 286,
      y: 200,
      width: 300,
      height: 46,
      ...darkText(p, 30),
      align: 'left',
    }),
  ],
});

const COINS = { title: '领金币', x: 0, y: 44, width: 560, height: 380 } as const;

export const VideoCoinWnd: ComponentSource = component('VideoCoinWnd', 580, 426, {
  id: 'pkahoe',
  parts: [
    windowBackground('VideoCoinGround', p, COINS, [cover(colorPanel('#ffe6b0', p.round), 90, 122, 380, 160)]),
    windowCloseButton(COINS, { name: 'okBtn', index: 1 }),
    picture(icon('noto:money-bag', 130), { index: 2, x: 110, y: 136 }),
    place(primaryButton('VideoForCoins', p, 300, 84, uiIcon('video', 46)), {
      name: 'videoBtn',
      index: 3,
      x: 130,
      y: 312,
      title: '免费领取',
    }),
    text('50000', {
      name: 'coin',
      index: 5,
      x: 250,
      y: 150,
      width: 200,
      height: 62,
      ...whiteTextOn('#d8862c', 52),
    }),
    text('金币', { name: 'name', index: 6, x: 250, y: 212, width: 200, height: 50, ...darkText(p, 34) }),
  ],
});
