/*
 * Builds the shop, discard, coin and pause windows from the kit's parts. The discard and coin
 * windows gather their fixed decoration in one background component, which takes a single child
 * slot at the front. The children after it carry explicit names and indices, which have to stay as
 * they are even when the layout changes. Texts and pictures that depend on the chosen goods start
 * empty.
 */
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
import { shopItemCard, shopWindow } from '../shopWindow.ts';
import { pauseScene as neonPauseScene } from '../vadidUzira/pauseScene.ts';
import { coinPill } from './hud.ts';
import { pauseScene } from './pauseScene.ts';

/**
 * Used by both the shop and the discard window. It starts 160 to the left of their origin.
 */
const forestBackdrop = picture(forest(woods, 3), { x: -160 });

export const shopItemForCoins = shopItemCard('ShopItem', woods, 5);

export const eatingShopWnd = shopWindow('EatingShopWnd', {
  title: '神兵阁',
  palette: woods,
  backdrop: forestBackdrop,
  goods: shopItemForCoins,
  goodsList: 'listweapon',
  hint: '点背包里的东西\n可以丢弃',
  extraParts: [place(coinPill, { x: 78, y: 24 })],
});

/** All fixed parts in one component, because the code expects the other children of the window at fixed indices. */
const discardBackground = component('DiscardGround', 1280, 720, {
  parts: pinToCenter([
    forestBackdrop,
    ...windowFrame(woods, { title: '丢弃', x: 370, y: 130, width: 540, height: 480, hasCloseButton: false }),
    cover(innerPanel(woods), 410, 200, 460, 150),
  ]),
});

/**
 * Picture and title start empty, because the goods to discard are only known while the game runs.
 */
const goodsLabel = label('GoodsPicture', 120, 120, {
  parts: [picture(null, { name: 'icon', width: 120, height: 120 }), text('', { name: 'title' })],
});

const slider = slideBar('AmountBar', woods, 400, 48);
/**
 * Adds a title to the plain slider. The spread has to come first, or the slider's own `parts`
 * would replace the extended list. The title ends 4 above the bar: placed at y 426 in the discard
 * window, it covers 382 to 422, clear of the inner panel that ends at 350.
 */
const amountBar = {
  ...slider,
  titleFormat: 'both' as const,
  parts: [
    ...slider.parts,
    text('', { name: 'title', y: -44, width: 400, height: 40, ...darkText(woods, 28) }),
  ],
};

/**
 * The background fills slot 0, so the numbered children follow as 1 to 6. Button and slider are
 * 400 wide and start at 440, which centres them on 640, the middle of the window.
 */
export const discard = component('discard', 1280, 720, {
  id: 'i4s160',
  parts: pinToCenter([
    place(discardBackground, { pin: ['stretch', 'stretch'] }),
    place(closeButton('CloseButton'), { name: 'pauseBtn', index: 1, x: 892, y: 148 }),
    place(goodsLabel, { name: 'lable', index: 2, x: 430, y: 214 }),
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

/**
 * The frame begins 40 below the top and is 40 shorter, so it ends exactly at the bottom edge. The
 * close button is placed from these sizes, 18 in from the frame's top right corner, as in the
 * discard window.
 */
const [COIN_WINDOW_WIDTH, COIN_WINDOW_HEIGHT] = [500, 424];

const coinWindowBackground = component('CoinGround', COIN_WINDOW_WIDTH, COIN_WINDOW_HEIGHT, {
  parts: [
    ...windowFrame(woods, {
      title: '金币',
      x: 0,
      y: 40,
      width: COIN_WINDOW_WIDTH,
      height: COIN_WINDOW_HEIGHT - 40,
      hasCloseButton: false,
    }),
    picture(coinWindfall(420, 118), { x: 40, y: 106 }),
  ],
});

/** Lets the player watch a video to get coins. */
export const eatingCoinWnd = component('EatingCoinWnd', COIN_WINDOW_WIDTH, COIN_WINDOW_HEIGHT, {
  controllers: { c1: ['0'] },
  parts: [
    place(coinWindowBackground),
    text('看视频领金币', {
      name: 'title',
      index: 1,
      x: 60,
      y: 272,
      width: COIN_WINDOW_WIDTH - 120,
      height: 40,
      ...darkText(woods, 26),
    }),
    place(closeButton('CloseButton'), { name: 'closeBtn', index: 2, x: COIN_WINDOW_WIDTH - 18, y: 58 }),
    place(primaryButton('VideoButton', woods, 260, 76, uiIcon('video', 42)), {
      name: 'videoBtn',
      index: 3,
      x: (COIN_WINDOW_WIDTH - 260) / 2,
      y: 320,
      title: '免费领取',
    }),
    text('+1000', {
      name: 'powerReturn',
      index: 5,
      x: 60,
      y: 226,
      width: COIN_WINDOW_WIDTH - 120,
      height: 48,
      ...whiteTextOn('#c9782c', 40),
    }),
  ],
});

/**
 * Both pause windows use the same button names, so the same code can find the buttons in either.
 */
const pauseButtonNames = { homeButtonName: 'close', resumeButtonName: 'continue' } as const;

export const pauseWnd = pauseWindow('PauseWnd', woods, {
  ...pauseButtonNames,
  illustration: { scene: pauseScene, note: '灵兽也歇着，吃饱了再打' },
});
/** The pause window of VadidUzira. */
export const neonPauseWnd = pauseWindow('NeonPauseWnd', neon, {
  ...pauseButtonNames,
  illustration: { scene: neonPauseScene, note: '吃点东西，怪兽排队等你' },
});
