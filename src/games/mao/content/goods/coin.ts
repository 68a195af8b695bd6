import {
  component,
  darkText,
  picture,
  place,
  primaryButton,
  text,
  topUpCounterPill,
  uiIcon,
  windfall,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { camp } from '../palette.ts';
import { pawCoin } from './itemPictures.ts';

/** Shows the number of Dav coins. A press opens the window with more coins. */
export const coinLabel = topUpCounterPill('CoinLabel', camp, pawCoin(56), 236);

const [WIDTH, HEIGHT] = [560, 400];
const frame = { title: '金币补给', x: 0, y: 40, width: WIDTH, height: HEIGHT - 40 };

/** The picture for windows that offer coins. */
export const coinPile = windfall(480, 150, pawCoin(112), pawCoin(60));

/** Offers coins for a video. */
export const coinVideoWnd = component('CoinVideoWnd', WIDTH, HEIGHT, {
  id: 'orwkqi',
  parts: [
    windowBackground('CoinVideoGround', camp, frame, [picture(coinPile, { x: 40, y: 92 })]),
    windowCloseButton(frame, { name: 'cancelBtn', index: 1 }),
    place(primaryButton('VideoButton', camp, 260, 84, uiIcon('video', 46)), {
      name: 'videoBtn',
      index: 2,
      x: (WIDTH - 260) / 2,
      y: 296,
      title: '看视频领取',
    }),
    text('', {
      name: 'tipTF',
      index: 3,
      x: 40,
      y: 246,
      width: WIDTH - 80,
      height: 44,
      ...darkText(camp, 28),
    }),
  ],
});
