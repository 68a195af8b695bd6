import type { PartSource } from '#kit';
import {
  coinWindfall,
  component,
  darkText,
  gemWindfall,
  icon,
  label,
  picture,
  place,
  primaryButton,
  SHORTAGE_COLOR,
  text,
  topUpCounterPill,
  uiIcon,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { campusPalette } from '../palette.ts';

export const coin = icon('noto:coin', 56);
const diamond = icon('noto:gem-stone', 56);

/** Labels for cash and diamonds. Tapping a label offers more money for watching a video. */
export const cashLabel = { ...topUpCounterPill('CashLabel', campusPalette, coin, 236), id: 'ap8g57' };
export const diamondLabel = topUpCounterPill('DiamondLabel', campusPalette, diamond, 170);

/** Shows the player's money at the same place on every screen. Messages about changes appear to the right. */
export const moneyLabels: readonly PartSource[] = [
  place(cashLabel, { name: 'cash', x: 16, y: 16 }),
  place(diamondLabel, { x: 266, y: 16 }),
];

/** Pictures for the pages of controllers that select a currency. */
export const currencyIcons = { cash: { art: coin }, diamond: { art: diamond } } as const;
const AFFORDABLE_COLOR = '#a8641a';

/**
 * A price with its currency: cash, diamonds, or goods, whose "icon" is set by code. It is red if the player can't
 * afford it.
 */
export const priceTag = label('PriceTag', 132, 34, {
  controllers: { c1: ['cash', 'diamond', 'goods'], can: ['yes', 'no'] },
  parts: [
    picture(coin, {
      width: 32,
      height: 32,
      y: 1,
      visibleOn: { c1: ['cash', 'diamond'] },
      pages: { c1: currencyIcons },
    }),
    picture(null, {
      name: 'icon',
      width: 32,
      height: 32,
      y: 1,
      fit: 'contain',
      visibleOn: { c1: ['goods'] },
    }),
    text('0', {
      name: 'title',
      x: 36,
      width: 96,
      height: 34,
      ...darkText(campusPalette, 24),
      color: AFFORDABLE_COLOR,
      align: 'left',
      pages: { can: { no: { color: SHORTAGE_COLOR } } },
    }),
  ],
});

const [WIDTH, HEIGHT] = [560, 400];
const WINDFALL_SIZE = { width: 480, height: 126 } as const;
const windowFrame = { title: '免费领取', x: 0, y: 40, width: WIDTH, height: HEIGHT - 40 };

/** Offers cash or diamonds for watching a video. */
export const addDiamondWnd = component('AddDiamondWnd', WIDTH, HEIGHT, {
  id: 'ap8g6f',
  controllers: { money: ['cash', 'diamond'] },
  parts: [
    windowBackground('AddMoneyGround', campusPalette, windowFrame),
    windowCloseButton(windowFrame, { name: 'noBtn', index: 1 }),
    place(primaryButton('VideoButton', campusPalette, 260, 84, uiIcon('video', 46)), {
      name: 'videoBtn',
      index: 2,
      x: (WIDTH - 260) / 2,
      y: 288,
      title: '看视频领取',
    }),
    picture(coinWindfall(WINDFALL_SIZE.width, WINDFALL_SIZE.height), {
      index: 3,
      x: (WIDTH - WINDFALL_SIZE.width) / 2,
      y: 96,
      pages: { money: { diamond: { art: gemWindfall(WINDFALL_SIZE.width, WINDFALL_SIZE.height) } } },
    }),
    text('看完视频，获得{num}{type}', {
      name: 'info',
      index: 4,
      x: 40,
      y: 230,
      width: WIDTH - 80,
      height: 44,
      ...darkText(campusPalette, 28),
    }),
  ],
});
