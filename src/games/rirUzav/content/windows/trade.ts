/*
 * Builds the windows for selling fish, for unlocking or upgrading with a video, and for trading
 * fish with the old man. The first two are small windows with their own size, while the trading
 * window fills the whole 1280 by 720 area. Rows and cards are separate components that the lists
 * repeat, with blank named slots for pictures and texts. Two of the windows set their id after
 * spreading the component, so this id replaces one that the component may bring.
 */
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
import { oldManArt } from '../oldManArt.ts';
import { jade as p } from '../palette.ts';
import { smallWindowBackground, windowBackdrop } from './frames.ts';

const videoIcon = uiIcon('video', 44);

// ---- Selling fish

const SELL_WINDOW_SIZE = { width: 620, height: 400 } as const;
/**
 * The component is 16 wider than its background: 636 instead of 620. The bar lies between the
 * buttons for less and more with 18 free on each side: 40 + 72 = 112 to 130, and 130 + 360 = 490
 * to 508. The left alignment of the name has to come after darkText, so that the name starts right
 * beside the fish picture.
 */
export const SellWnd: ComponentSource = {
  ...component('SellWnd', SELL_WINDOW_SIZE.width + 16, SELL_WINDOW_SIZE.height, {
    parts: [
      smallWindowBackground('Sell', '卖鱼', SELL_WINDOW_SIZE.width, SELL_WINDOW_SIZE.height),
      place(primaryButton('SellYes', p, 260, 76, uiIcon('cart', 44)), {
        name: 'sellBtn',
        index: 1,
        x: 180,
        y: 302,
        title: '卖掉',
      }),
      windowCloseButton({ x: 0, y: 40, width: SELL_WINDOW_SIZE.width }, { index: 2 }),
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

// ---- Watching a video instead of paying

const UNLOCK_WINDOW_SIZE = { width: 560, height: 486 } as const;
/**
 * Four rows fit without scrolling: 4 * 50 + 3 * 4 = 212 of the list's 218.
 */
const REQUIREMENT_ROW_SIZE = { width: 420, height: 50 } as const;
/**
 * One required fish. It is a label and not a button, and its list has select "none", since it only
 * shows something.
 */
const NeedItem = label('NeedItem', REQUIREMENT_ROW_SIZE.width, REQUIREMENT_ROW_SIZE.height, {
  parts: [
    cover(row(p), 0, 0, REQUIREMENT_ROW_SIZE.width, REQUIREMENT_ROW_SIZE.height),
    picture(null, { name: 'icon', x: 40, y: 4, width: 76, height: 38 }),
    text('', { name: 'title', x: 136, y: 4, width: 272, height: 38, ...darkText(p, 24), align: 'left' }),
  ],
});

/**
 * Unlocking and upgrading share this window. On the "upgrade" page of c1, only the heading and the
 * button text change; the texts written directly on the parts serve for "unlock". The layout stays
 * the same on both pages.
 */
export const UnlockWnd: ComponentSource = {
  ...component('UnlockWnd', UNLOCK_WINDOW_SIZE.width + 16, UNLOCK_WINDOW_SIZE.height, {
    controllers: { c1: ['unlock', 'upgrade'] },
    parts: [
      smallWindowBackground('Unlock', '还差一点', UNLOCK_WINDOW_SIZE.width, UNLOCK_WINDOW_SIZE.height),
      place(buyButton('UnlockVideo', p, 300, 76, videoIcon), {
        name: 'unlockBtn',
        index: 1,
        x: 130,
        y: 382,
        title: '免费解锁',
        pages: { c1: { upgrade: { text: '免费升级' } } },
      }),
      windowCloseButton({ x: 0, y: 40, width: UNLOCK_WINDOW_SIZE.width }, { index: 2 }),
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
        width: REQUIREMENT_ROW_SIZE.width,
        height: 218,
        layout: 'column',
        gap: 4,
        select: 'none',
      }),
    ],
  }),
  id: 'dfe34r',
};

// ---- Trading fish

const TRADE_CARD_SIZE = { width: 200, height: 340 } as const;
/**
 * Smaller than the green panel behind it, which is 180 by 118, so a border of at least 10 stays
 * visible around the fish.
 */
const FISH_PICTURE_SIZE = { width: 160, height: 96 } as const;
/**
 * The upper half shows the fish to receive; below the title are the fish to give and the amount,
 * both centered on y = 219. The card contains its own trade button, and its list has select
 * "none", so the card doesn't stay selected.
 */
export const TradeItem = button('TradeItem', TRADE_CARD_SIZE.width, TRADE_CARD_SIZE.height, {
  parts: [
    cover(colorPanel('#fffef4', p.roundness), 0, 0, TRADE_CARD_SIZE.width, TRADE_CARD_SIZE.height),
    cover(colorPanel('#bfe8c8', p.roundness), 10, 10, TRADE_CARD_SIZE.width - 20, 118),
    picture(null, { name: 'icon', x: 20, y: 20, ...FISH_PICTURE_SIZE }),
    text('', {
      name: 'title',
      x: 6,
      y: 134,
      width: TRADE_CARD_SIZE.width - 12,
      height: 38,
      ...darkText(p, 24),
    }),
    picture(null, { name: 'give', x: 20, y: 190, width: 90, height: 58 }),
    text('', { name: 'amount', x: 112, y: 198, width: 76, height: 42, ...darkText(p, 28), color: '#b0691a' }),
    place(buyButton('TradeYes', p, 168, 64), { name: 'tradeBtn', x: 16, y: 264, title: '换' }),
  ],
});

/**
 * Shared by the background and the close button, so that the button stays at the corner when the
 * frame changes.
 */
const tradeWindowFrame = {
  title: '以鱼换鱼',
  x: 90,
  y: 100,
  width: 1100,
  height: 560,
  backdrop: windowBackdrop,
} as const;
/**
 * Five cards fill the list exactly: 5 * 200 + 4 * 8 = 1032, and fishTrades has five entries. A
 * sixth would no longer fit in the row. The old man and his fish belong to the background, so they
 * lie behind the words and the cards. The name "bg" is added to a copy of that background.
 */
export const ExchangeWnd = component('ExchangeWnd', 1280, 720, {
  parts: pinToCenter([
    {
      ...windowBackground('ExchangeGround', p, tradeWindowFrame, [
        picture(oldManArt, { x: 184, y: 260 }),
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
    windowCloseButton(tradeWindowFrame),
  ]),
});
