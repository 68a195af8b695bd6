/*
 * Shows what fish cost today: a scrollable area for rows with picture, name and price, and the
 * player's balance below it. The backdrop is a component of its own that stretches with the
 * screen, while the close button, list and purse stay centred on top of it.
 */
import {
  component,
  cover,
  darkText,
  innerPanel,
  label,
  picture,
  pinToCenter,
  place,
  row,
  text,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { mountainPainting } from '../mountainPainting.ts';
import { ink } from '../palette.ts';
import { MONEY_COLOR, moneyBag } from './moneyBag.ts';

export const fishPriceRow = label('PriceItem', 330, 100, {
  parts: [
    cover(row(ink), 0, 0, 330, 100),
    picture(null, { name: 'icon', index: 1, x: 14, y: 12, width: 126, height: 72, fit: 'contain' }),
    text('', {
      name: 'title',
      index: 2,
      x: 152,
      y: 8,
      width: 166,
      height: 44,
      ...darkText(ink, 30),
      align: 'left',
    }),
    text('', {
      name: 'priceTF',
      index: 3,
      x: 152,
      y: 48,
      width: 170,
      height: 40,
      ...darkText(ink, 26),
      align: 'left',
      color: MONEY_COLOR,
    }),
  ],
});

const WINDOW_FRAME = { title: '今日鱼价', x: 240, y: 84, width: 800, height: 610 };

/**
 * The list starts empty and clips what goes beyond its 680 x 462 px. Two rows of 330 px fit side
 * by side with 20 px to spare, and four lines of 100 px leave 62 px for gaps and the start of a
 * fifth. The purse picture is 60 * 0.75 = 45 px wide, so it ends at x = 545, just before the
 * amount at 554.
 */
export const fishPricesWindow = component('PriceWnd', 1280, 720, {
  parts: [
    place(
      component('PriceView', 1280, 720, {
        clickThrough: true,
        parts: [
          mountainPainting,
          ...pinToCenter([
            windowBackground('PriceGround', ink, WINDOW_FRAME, [cover(innerPanel(ink), 270, 146, 740, 480)]),
          ]),
        ],
      }),
      { pin: ['stretch', 'stretch'] },
    ),
    ...pinToCenter([
      windowCloseButton(WINDOW_FRAME, { index: 1 }),
      // The list is high enough to show the top of the next row, so that the player sees that it can be scrolled.
      place(component('PriceList', 680, 462, { clipsContent: true, parts: [] }), {
        name: 'fishList',
        index: 4,
        x: 300,
        y: 154,
      }),
      text('', {
        name: 'coinTF',
        index: 5,
        x: 554,
        y: 628,
        width: 400,
        height: 48,
        ...darkText(ink, 30),
        align: 'left',
        color: MONEY_COLOR,
      }),
      place(moneyBag('PricePurse'), { name: 'purse', x: 500, y: 630, scaleX: 0.75, scaleY: 0.75 }),
    ]),
  ],
});
