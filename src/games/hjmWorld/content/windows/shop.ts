import {
  component,
  cover,
  inMiddle,
  innerPanel,
  list,
  picture,
  place,
  text,
  windowCloser,
  windowGround,
} from '#kit';
import { SLOT, toolBtn } from '../goods/slots.ts';
import { coinLabel } from '../hud/money.ts';
import { wild } from '../palette.ts';
import { line } from './facts.ts';
import { gem, large, payButton, price } from './frame.ts';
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
  ],
});

const frame = large('武器商店');

export const shopWnd = component('ShopWnd', 1280, 720, {
  parts: inMiddle([
    windowGround('ShopGround', wild, frame),
    windowCloser(frame, { index: 1 }),
    place(shopInfoComp, { name: 'info', index: 3, x: 832, y: 150 }),
    place(payButton, { name: 'buyBtn', index: 4, x: 875, y: 560, title: '购买' }),
    text('0', {
      name: 'coinTF',
      index: 5,
      x: 978,
      y: 494,
      width: 120,
      height: 44,
      ...price(),
    }),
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
    picture(gem, { x: 928, y: 496 }),
    place(coinLabel, { name: 'diamond', x: 20, y: 16, shows: { c1: 'diamond' } }),
  ]),
});

const half = { title: '武器商店', x: 0, y: 40, width: PANEL.width, height: PANEL.height - 40 };

export const shopPanel = component('ShopPanel', PANEL.width, PANEL.height, {
  parts: [
    windowGround('ShopPanelGround', wild, half),
    windowCloser(half, { index: 1 }),
    place(payButton, { name: 'buyBtn', index: 3, x: 350, y: 480, title: '购买' }),
    text('0', {
      name: 'coinTF',
      index: 4,
      x: 452,
      y: 424,
      width: 120,
      height: 40,
      ...price(),
    }),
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
    picture(gem, { x: 404, y: 424 }),
  ],
});
