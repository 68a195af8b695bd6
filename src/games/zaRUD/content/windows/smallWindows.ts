/*
 * Builds the layouts of four small windows from kit parts: coins for a video, defeat, pause and
 * loading. The defeat window reuses the measurements of the coin window, so a change to those
 * moves both. Button names matter, because the window classes reach the buttons as fields such as
 * m_videoBtn, m_okBtn and m_goOnBtn.
 */
import {
  buyButton,
  coinWindfall,
  component,
  darkText,
  loadingBar,
  pauseWindow,
  picture,
  place,
  primaryButton,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { sweets as p } from '../palette.ts';
import { DEFEAT_PICTURE, defeatScene } from './defeatScene.ts';
import { pauseScene } from './pauseScene.ts';

const COIN_WINDOW = { x: 0, y: 40, width: 560, height: 320 } as const;
const firstLine = { x: 30, y: 206, width: COIN_WINDOW.width - 60, height: 44 } as const;

/**
 * The component is 360 high: 320 for the window plus the 40 above it. The 500 in the text is
 * written out, so it has to be kept equal to COINS_PER_VIDEO in ZaRudCoinWnd.
 */
export const CoinWnd = component('CoinWnd', COIN_WINDOW.width, COIN_WINDOW.y + COIN_WINDOW.height, {
  parts: [
    windowBackground('CoinGround', p, { ...COIN_WINDOW, title: '领金币' }, [
      picture(coinWindfall(480, 112), { x: (COIN_WINDOW.width - 480) / 2, y: 88 }),
    ]),
    text('看完视频，金币+500', { index: 1, ...firstLine, ...darkText(p, 30) }),
    windowCloseButton(COIN_WINDOW, { index: 2 }),
    place(buyButton('CoinVideo', p, 260, 80, uiIcon('video', 44)), {
      name: 'videoBtn',
      index: 3,
      x: 150,
      y: 262,
      title: '领取',
    }),
  ],
});

const DEATH_WINDOW = { ...COIN_WINDOW, height: 416 } as const;
/**
 * In the text below, y: 302 has to follow the spread of firstLine, or its y of 206 would win.
 */
export const DeathWnd = component('DeathWnd', DEATH_WINDOW.width, DEATH_WINDOW.y + DEATH_WINDOW.height, {
  parts: [
    windowBackground('DeathGround', p, { ...DEATH_WINDOW, title: '倒下了' }, [
      picture(defeatScene, { x: (DEATH_WINDOW.width - DEFEAT_PICTURE.width) / 2, y: 100 }),
      text('血已经回满，等级和宠物都还在', { ...firstLine, y: 302, ...darkText(p, 28) }),
    ]),
    place(primaryButton('DeathOk', p, 260, 80), { name: 'okBtn', index: 1, x: 150, y: 358, title: '再来' }),
  ],
});

export const PauseWnd = pauseWindow('PauseWnd', p, {
  homeButtonName: 'homeBtn',
  resumeButtonName: 'goOnBtn',
  homeButtonIndex: 2,
  resumeButtonIndex: 3,
  illustration: { scene: pauseScene, note: '怪物不追人，放心歇一会儿' },
});

/** The package has to contain this component, but the game never shows it. */
export const GameLoadingWnd = component('GameLoadingWnd', 400, 100, {
  parts: [
    text('加载中', { name: 'tf', index: 1, width: 400, height: 44, ...whiteTextOn(p.hud, 30) }),
    place(loadingBar('GameLoadingBar', p, 400), { name: 'bar', index: 2, y: 60 }),
  ],
});
