/*
 * Builds the window that sells the catch of a trip, and the row that its list repeats for each
 * fish. Two controllers work at different levels: c1 of a row turns on the gold panel for a tagged
 * fish, while catch of the window chooses between the layout for a sale and the one for a trip
 * without anything to sell. The purse and the amount stay visible on all pages.
 */
import {
  buyButton,
  colorPanel,
  component,
  cover,
  darkText,
  icon,
  innerPanel,
  label,
  list,
  normalButton,
  picture,
  place,
  row,
  text,
  uiIcon,
  windowBackground,
} from '#kit';
import { ink } from '../palette.ts';
import { MONEY_COLOR } from './moneyBag.ts';

const videoIcon = uiIcon('video', 44);

/**
 * The frame ends at 40 + 560 = 600, the full height of the window, so a higher frame needs a
 * higher component too.
 */
const WINDOW_FRAME = { title: '卖鱼', x: 0, y: 40, width: 920, height: 560 };
/** The list shows part of a fourth row, so that the player sees that it can be scrolled. */
const [CATCH_WIDTH, CATCH_HEIGHT] = [412, 92];

/** A caught fish with its weight and price. A tagged fish has a gold background. */
export const soldFishRow = label('ResultItem', CATCH_WIDTH, CATCH_HEIGHT, {
  controllers: { c1: ['fish', 'tagged'] },
  parts: [
    cover(row(ink), 0, 0, CATCH_WIDTH, CATCH_HEIGHT),
    cover(colorPanel('#ffd76a', ink.roundness), 6, 6, CATCH_WIDTH - 12, CATCH_HEIGHT - 17, {
      visibleOn: { c1: ['tagged'] },
    }),
    picture(null, { name: 'icon', index: 2, x: 14, y: 12, width: 126, height: 76, fit: 'contain' }),
    text('', {
      name: 'title',
      index: 3,
      x: 152,
      y: 8,
      width: 96,
      height: 44,
      ...darkText(ink, 30),
      align: 'left',
    }),
    text('', {
      name: 'priceTF',
      index: 4,
      x: 250,
      y: 8,
      width: 148,
      height: 44,
      ...darkText(ink, 32),
      singleLine: true,
      align: 'right',
      color: MONEY_COLOR,
    }),
    text('', {
      name: 'weightTF',
      index: 5,
      x: 152,
      y: 44,
      width: 140,
      height: 38,
      ...darkText(ink, 22),
      align: 'left',
    }),
  ],
});

/**
 * Pages "fish" and "tagged" look the same here; only "empty" differs. It hides the video button,
 * shows the rod and the message, and moves the remaining button from x = 240 to 370, which centres
 * its 180 px in 920. Two rows side by side take 2 * 412 + 10 = 834 of the list's 838 px. Three
 * lines take 3 * (92 + 2) = 282 of 306 px, so 24 px of the fourth stay in view.
 */
export const saleWindow = component('FishResultWnd', 920, 600, {
  controllers: { catch: ['fish', 'tagged', 'empty'] },
  parts: [
    windowBackground('SaleGround', ink, WINDOW_FRAME, [cover(innerPanel(ink), 30, 96, 860, 318)]),
    place(normalButton('SaleOk', ink, 180, 80), {
      name: 'okBtn',
      index: 1,
      x: 240,
      y: 492,
      title: '收钱',
      pages: { catch: { empty: { x: 370, text: '回去' } } },
    }),
    place(buyButton('SaleVideo', ink, 240, 80, videoIcon), {
      name: 'videoBtn',
      index: 2,
      x: 440,
      y: 492,
      title: '双倍收钱',
      visibleOn: { catch: ['fish', 'tagged'] },
    }),
    picture(icon('noto:fishing-pole', 120), { index: 3, x: 400, y: 170, visibleOn: { catch: ['empty'] } }),
    text('这趟没钓到能卖的鱼，再来一趟吧！', {
      index: 4,
      x: 80,
      y: 310,
      width: 760,
      height: 60,
      ...darkText(ink, 30),
      visibleOn: { catch: ['empty'] },
    }),
    list(soldFishRow, {
      name: 'list',
      index: 5,
      x: 42,
      y: 104,
      width: 838,
      // Ends within the fourth row, so that the player notices that the list can be scrolled.
      height: 306,
      layout: 'flow',
      gap: 10,
      lineGap: 2,
      scroll: 'y',
      select: 'none',
    }),
    picture(icon('noto:money-bag', 56), { name: 'purse', index: 6, x: 170, y: 422 }),
    text('', {
      name: 'coinTF',
      index: 7,
      x: 236,
      y: 422,
      width: 660,
      height: 60,
      ...darkText(ink, 32),
      align: 'left',
      color: MONEY_COLOR,
    }),
  ],
});
