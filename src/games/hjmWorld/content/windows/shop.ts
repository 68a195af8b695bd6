import {
  component,
  cover,
  inMiddle,
  innerPanel,
  list,
  person,
  picture,
  place,
  speechBubble,
  still,
  windowCloser,
  windowGround,
} from '#kit';
import { SLOT, toolBtn } from '../goods/slots.ts';
import { coinLabel } from '../hud/money.ts';
import { wild } from '../palette.ts';
import { line } from './facts.ts';
import { gem, large, payButton, priceGround, priceText, words } from './frame.ts';
import { PANEL } from './workbench.ts';

const WIDTH = 316;
const wide = { x: 10, width: WIDTH - 20 } as const;

export const shopInfoComp = component('ShopInfoComp', WIDTH, 500, {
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
  ],
});

const frame = large('武器商店');

/** Tells where the diamonds come from. */
const keeper = [
  picture(
    still(
      person({ build: 'stout' }),
      { beard: 'full', hairColor: '#b5652f', hat: 'viking', clothes: 'apron', coat: '#8a4a34', mood: 'glad' },
      { move: 'cheer', moment: 0.3 },
    ),
    { x: 250, y: 640 },
  ),
  cover(speechBubble(), 360, 452, 400, 110),
  words('打怪会掉钻石\n攒够了就来换一把好的！', 372, 456, 376, 84),
];

export const shopWnd = component('ShopWnd', 1280, 720, {
  parts: inMiddle([
    windowGround('ShopGround', wild, frame, keeper),
    windowCloser(frame, { index: 1 }),
    place(shopInfoComp, { name: 'info', index: 3, x: 832, y: 150 }),
    place(payButton, { name: 'buyBtn', index: 4, x: 875, y: 560, title: '购买' }),
    priceText(5, 900, 490),
    list(toolBtn, {
      name: 'list',
      index: 6,
      x: 142,
      y: 158,
      width: 7 * (SLOT + 8),
      height: 500,
      layout: 'flow',
      gap: 8,
      lineGap: 8,
    }),
    place(coinLabel, { name: 'diamond', x: 20, y: 16, shows: { c1: 'diamond' } }),
  ]),
});

const half = { title: '武器商店', x: 0, y: 40, width: PANEL.width, height: PANEL.height - 40 };

export const shopPanel = component('ShopPanel', PANEL.width, PANEL.height, {
  parts: [
    windowGround('ShopPanelGround', wild, half),
    windowCloser(half, { index: 1 }),
    priceGround(gem, 375, 412, { index: 2 }),
    place(payButton, { name: 'buyBtn', index: 3, x: 350, y: 480, title: '购买' }),
    priceText(4, 375, 412),
    list(toolBtn, {
      name: 'list',
      index: 5,
      x: 24,
      y: 130,
      width: 3 * (SLOT + 8),
      height: 440,
      layout: 'flow',
      gap: 8,
      lineGap: 8,
    }),
    picture(null, { name: 'icon', index: 6, x: 395, y: 130, width: 140, height: 140, fit: 'contain' }),
    line('nameTF', 8, { x: 330, y: 284, width: 260 }, '', 28),
    line('atkTF', 9, { x: 330, y: 326, width: 260 }, '攻击 +{value}'),
    { ...line('hpTF', 10, { x: 330, y: 326, width: 260 }, '{value}'), visible: false },
    { ...line('priceTF', 11, { x: 330, y: 326, width: 260 }, ''), visible: false },
  ],
});
