import {
  closeButton,
  coinWindfall,
  component,
  cover,
  dangerButton,
  darkText,
  forest,
  innerPanel,
  label,
  pauseWindow,
  picture,
  pinToCenter,
  place,
  primaryButton,
  slideBar,
  text,
  uiIcon,
  whiteTextOn,
  windowFrame,
} from '#kit';
import { neon, woods } from '../palettes.ts';
import { shopItem, storeWindow } from '../store.ts';
import { rest as neonRest } from '../vadidUzira/rest.ts';
import { eatingCoin } from './hud.ts';
import { rest } from './rest.ts';

const grove = picture(forest(woods, 3), { x: -160 });

export const shopItemForCoins = shopItem('ShopItem', woods, 5);

export const eatingShopWnd = storeWindow('EatingShopWnd', {
  title: '神兵阁',
  palette: woods,
  backdrop: grove,
  goods: shopItemForCoins,
  goodsList: 'listweapon',
  hint: '点背包里的东西\n可以丢弃',
  more: [place(eatingCoin, { x: 78, y: 24 })],
});

/** The name of what lies in the middle has a field of its own: the window's other children are counted. */
const discardGround = component('DiscardGround', 1280, 720, {
  parts: pinToCenter([
    grove,
    ...windowFrame(woods, { title: '丢弃', x: 370, y: 130, width: 540, height: 480, hasCloseButton: false }),
    cover(innerPanel(woods), 410, 200, 460, 150),
  ]),
});

const goodsPicture = label('GoodsPicture', 120, 120, {
  parts: [picture(null, { name: 'icon', width: 120, height: 120 }), text('', { name: 'title' })],
});

const bar = slideBar('AmountBar', woods, 400, 48);
const amountBar = {
  ...bar,
  titleFormat: 'both' as const,
  parts: [...bar.parts, text('', { name: 'title', y: -44, width: 400, height: 40, ...darkText(woods, 28) })],
};

export const discard = component('discard', 1280, 720, {
  id: 'i4s160',
  parts: pinToCenter([
    place(discardGround, { pin: ['stretch', 'stretch'] }),
    place(closeButton('CloseButton'), { name: 'pauseBtn', index: 1, x: 892, y: 148 }),
    place(goodsPicture, { name: 'lable', index: 2, x: 430, y: 214 }),
    text('', {
      name: 'name',
      index: 3,
      x: 560,
      y: 214,
      width: 296,
      height: 50,
      ...darkText(woods, 32),
    }),
    text('', {
      name: 'title',
      index: 4,
      x: 560,
      y: 266,
      width: 296,
      height: 72,
      ...darkText(woods, 24),
    }),
    place(dangerButton('DiscardButton', woods, 400, 72), {
      name: 'btn',
      index: 5,
      x: 440,
      y: 510,
      title: '丢弃',
    }),
    place(amountBar, { name: 'Slider1', index: 6, x: 440, y: 426 }),
  ]),
});

const [coinWidth, coinHeight] = [500, 424];

const coinGround = component('CoinGround', coinWidth, coinHeight, {
  parts: [
    ...windowFrame(woods, {
      title: '金币',
      x: 0,
      y: 40,
      width: coinWidth,
      height: coinHeight - 40,
      hasCloseButton: false,
    }),
    picture(coinWindfall(420, 118), { x: 40, y: 106 }),
  ],
});

/** Coins for a video. */
export const eatingCoinWnd = component('EatingCoinWnd', coinWidth, coinHeight, {
  controllers: { c1: ['0'] },
  parts: [
    place(coinGround),
    text('看视频领金币', {
      name: 'title',
      index: 1,
      x: 60,
      y: 272,
      width: coinWidth - 120,
      height: 40,
      ...darkText(woods, 26),
    }),
    place(closeButton('CloseButton'), { name: 'closeBtn', index: 2, x: coinWidth - 18, y: 58 }),
    place(primaryButton('VideoButton', woods, 260, 76, uiIcon('video', 42)), {
      name: 'videoBtn',
      index: 3,
      x: (coinWidth - 260) / 2,
      y: 320,
      title: '免费领取',
    }),
    text('+1000', {
      name: 'powerReturn',
      index: 5,
      x: 60,
      y: 226,
      width: coinWidth - 120,
      height: 48,
      ...whiteTextOn('#c9782c', 40),
    }),
  ],
});

const pause = { home: 'close', resume: 'continue' } as const;

export const pauseWnd = pauseWindow('PauseWnd', woods, {
  ...pause,
  illustration: { scene: rest, note: '灵兽也歇着，吃饱了再打' },
});
/** The same in the colours of the other game. */
export const neonPauseWnd = pauseWindow('NeonPauseWnd', neon, {
  ...pause,
  illustration: { scene: neonRest, note: '吃点东西，怪兽排队等你' },
});
