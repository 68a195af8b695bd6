import type { ComponentSource } from '#kit';
import {
  button,
  buyButton,
  colorPanel,
  component,
  cover,
  darkText,
  label,
  list,
  picture,
  pinToCenter,
  place,
  primaryButton,
  row,
  slideBar,
  subtleButton,
  text,
  uiIcon,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { fishPictures } from '../fish.ts';
import { oldMan } from '../oldMan.ts';
import { jade as p } from '../palette.ts';
import { small, view } from './frames.ts';

const video = uiIcon('video', 44);

// ---- Selling fish

const SELL = { width: 620, height: 400 } as const;
export const SellWnd: ComponentSource = {
  ...component('SellWnd', SELL.width + 16, SELL.height, {
    parts: [
      small('Sell', '卖鱼', SELL.width, SELL.height),
      place(primaryButton('SellYes', p, 260, 76, uiIcon('cart', 44)), {
        name: 'sellBtn',
        index: 1,
        x: 180,
        y: 302,
        title: '卖掉',
      }),
      windowCloseButton({ x: 0, y: 40, width: SELL.width }, { index: 2 }),
      place(slideBar('SellBar', p, 360), { name: 'bar', index: 3, x: 130, y: 184 }),
      place(subtleButton('SellLess', p, 72, 64), { name: 'jianBtn', index: 4, x: 40, y: 174, title: '−' }),
      place(subtleButton('SellMore', p, 72, 64), { name: 'jiaBtn', index: 5, x: 508, y: 174, title: '+' }),
      text('', {
        name: 'nameTF',
        index: 6,
        x: 316,
        y: 116,
        width: 260,
        height: 46,
        ...darkText(p, 30),
        align: 'left',
      }),
      text('', {
        name: 'coinTF',
        index: 7,
        x: 40,
        y: 244,
        width: 540,
        height: 46,
        ...darkText(p, 28),
        color: '#b0691a',
      }),
      picture(null, { name: 'icon', x: 170, y: 104, width: 130, height: 70 }),
    ],
  }),
  id: 'oga0my',
};

// ---- A video instead of what is missing

const UNLOCK = { width: 560, height: 486 } as const;
const NEED = { width: 420, height: 50 } as const;
const NeedItem = label('NeedItem', NEED.width, NEED.height, {
  parts: [
    cover(row(p), 0, 0, NEED.width, NEED.height),
    picture(null, { name: 'icon', x: 40, y: 4, width: 76, height: 38 }),
    text('', { name: 'title', x: 136, y: 4, width: 272, height: 38, ...darkText(p, 24), align: 'left' }),
  ],
});

export const UnlockWnd: ComponentSource = {
  ...component('UnlockWnd', UNLOCK.width + 16, UNLOCK.height, {
    controllers: { c1: ['unlock', 'upgrade'] },
    parts: [
      small('Unlock', '还差一点', UNLOCK.width, UNLOCK.height),
      place(buyButton('UnlockVideo', p, 300, 76, video), {
        name: 'unlockBtn',
        index: 1,
        x: 130,
        y: 382,
        title: '免费解锁',
        pages: { c1: { upgrade: { text: '免费升级' } } },
      }),
      windowCloseButton({ x: 0, y: 40, width: UNLOCK.width }, { index: 2 }),
      text('解锁需要', {
        index: 3,
        x: 40,
        y: 108,
        width: 480,
        height: 38,
        ...darkText(p, 26),
        pages: { c1: { upgrade: { text: '升级需要' } } },
      }),
      list(NeedItem, {
        name: 'list',
        index: 4,
        x: 70,
        y: 152,
        width: NEED.width,
        height: 218,
        layout: 'column',
        gap: 4,
        select: 'none',
      }),
    ],
  }),
  id: 'dfe34r',
};

// ---- Fish for fish

const TRADE = { width: 200, height: 340 } as const;
const big = { width: 160, height: 96 } as const;
export const TradeItem = button('TradeItem', TRADE.width, TRADE.height, {
  parts: [
    cover(colorPanel('#fffef4', p.round), 0, 0, TRADE.width, TRADE.height),
    cover(colorPanel('#bfe8c8', p.round), 10, 10, TRADE.width - 20, 118),
    picture(null, { name: 'icon', x: 20, y: 20, ...big }),
    text('', { name: 'title', x: 6, y: 134, width: TRADE.width - 12, height: 38, ...darkText(p, 24) }),
    picture(null, { name: 'give', x: 20, y: 190, width: 90, height: 58 }),
    text('', { name: 'amount', x: 112, y: 198, width: 76, height: 42, ...darkText(p, 28), color: '#b0691a' }),
    place(buyButton('TradeYes', p, 168, 64), { name: 'tradeBtn', x: 16, y: 264, title: '换' }),
  ],
});

const frame = { title: '以鱼换鱼', x: 90, y: 100, width: 1100, height: 560, backdrop: view } as const;
export const ExchangeWnd = component('ExchangeWnd', 1280, 720, {
  parts: pinToCenter([
    {
      ...windowBackground('ExchangeGround', p, frame, [
        picture(oldMan, { x: 184, y: 260 }),
        picture(fishPictures.wp41!, { x: 270, y: 206 }),
      ]),
      name: 'bg',
    },
    text('', { name: 'wordsTF', x: 220, y: 178, width: 840, height: 48, ...darkText(p, 28) }),
    list(TradeItem, {
      name: 'list',
      x: 124,
      y: 262,
      width: 1032,
      height: 346,
      layout: 'row',
      gap: 8,
      select: 'none',
    }),
    windowCloseButton(frame),
  ]),
});
