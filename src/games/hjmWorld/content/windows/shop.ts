import type { PartSource, TextSource } from '#kit';
import {
  buyButton,
  component,
  cover,
  figureArt,
  innerPanel,
  list,
  person,
  picture,
  pinToCenter,
  place,
  pointingHand,
  scaled,
  text,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { wareBtn } from '../goods/wareBtn.ts';
import { coinLabel } from '../hud/money.ts';
import { wild } from '../palette.ts';
import { line } from './facts.ts';
import { gem, hut, ink, large, payButton, priceGround, priceText } from './frame.ts';
import { PANEL } from './workbench.ts';

const WIDTH = 316;
const wide = { x: 10, width: WIDTH - 20 } as const;

/** Whether he has it already; who has not hears where the diamonds come from. */
const owning = (place: Pick<TextSource, 'x' | 'y' | 'width'>): PartSource =>
  text('打怪会掉钻石', {
    ...place,
    height: 66,
    ...ink(24),
    pages: { owned: { yes: { text: '已拥有', color: '#2f8a3f' } } },
  });
const isOwned = { owned: ['no', 'yes'] } as const;

export const shopInfoComp = component('ShopInfoComp', WIDTH, 500, {
  controllers: isOwned,
  parts: [
    cover(innerPanel(wild), 0, 0, WIDTH, 500),
    picture(null, {
      name: 'icon',
      index: 1,
      x: WIDTH / 2 - 80,
      y: 24,
      width: 160,
      height: 160,
      fit: 'contain',
    }),
    line('nameTF', 3, { ...wide, y: 200 }, '', 30),
    line('atkTF', 4, { ...wide, y: 244 }, '攻击 +{value}'),
    { ...line('hpTF', 5, { ...wide, y: 244 }, '{value}'), visible: false },
    { ...line('priceTF', 6, { ...wide, y: 244 }, ''), visible: false },
    priceGround(gem, (WIDTH - 180) / 2, 340),
    owning({ ...wide, y: 272 }),
  ],
});

const frame = large('武器商店');

/** Looks over his counter. */
const keeper = picture(
  scaled(
    0.84,
    figureArt(
      person({ build: 'stout' }),
      { beard: 'full', hairColor: '#b5652f', hat: 'viking', clothes: 'apron', coat: '#8a4a34', mood: 'glad' },
      { move: 'cheer', moment: 0.3 },
    ),
  ),
  { x: 340, y: 160 },
);

const hand = place(pointingHand('ShopHand'), { name: 'hand', visible: false });

const GAP = 10;
const wares = (columns: number, x: number, y: number, height: number) =>
  list(wareBtn, {
    name: 'list',
    x,
    y,
    width: columns * (wareBtn.width + GAP) - GAP,
    height,
    layout: 'flow',
    gap: GAP,
    lineGap: GAP,
  });

export const shopWnd = component('ShopWnd', 1280, 720, {
  parts: pinToCenter([
    windowBackground('ShopGround', wild, { ...frame, backdrop: [...hut, keeper] }),
    windowCloseButton(frame, { index: 1 }),
    place(shopInfoComp, { name: 'info', index: 3, x: 832, y: 150 }),
    place(payButton, { name: 'buyBtn', index: 4, x: 875, y: 560, title: '购买' }),
    priceText(5, 900, 490),
    { ...wares(4, 142, 156, 492), index: 6 },
    place(coinLabel, { name: 'diamond', x: 20, y: 16, initialPages: { c1: 'diamond' } }),
    hand,
  ]),
});

const half = { title: '武器商店', x: 0, y: 40, width: PANEL.width, height: PANEL.height - 40 };

const beside = { x: 360, width: 214 } as const;

export const shopPanel = component('ShopPanel', PANEL.width, PANEL.height, {
  controllers: isOwned,
  parts: [
    windowBackground('ShopPanelGround', wild, half),
    windowCloseButton(half, { index: 1 }),
    priceGround(gem, 377, 412, { index: 2 }),
    place(buyButton('PayAside', wild, 200, 72), {
      name: 'buyBtn',
      index: 3,
      x: 367,
      y: 480,
      title: '购买',
    }),
    priceText(4, 377, 412),
    { ...wares(2, 24, 126, 446), index: 5 },
    picture(null, { name: 'icon', index: 6, x: 402, y: 120, width: 130, height: 130, fit: 'contain' }),
    line('nameTF', 8, { ...beside, y: 256 }, '', 28),
    line('atkTF', 9, { ...beside, y: 294 }, '攻击 +{value}'),
    { ...line('hpTF', 10, { ...beside, y: 294 }, '{value}'), visible: false },
    { ...line('priceTF', 11, { ...beside, y: 294 }, ''), visible: false },
    owning({ ...beside, y: 332 }),
    hand,
  ],
});
