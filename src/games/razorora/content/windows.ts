/*
 * Describes the pause, revive, result and coin windows as data. Apart from the pause window, which
 * a helper builds, each starts with a background, and the parts after it lie on top. Outcomes need
 * no code here: the controller of the result window selects texts and visible parts.
 */
import {
  coinWindfall,
  component,
  darkText,
  icon,
  pauseWindow,
  picture,
  place,
  popIn,
  primaryButton,
  shape,
  subtleButton,
  text,
  uiIcon,
  windowBackground,
} from '#kit';
import { defeatScene, endingScenes, FIGHTER_PLACEMENT, pauseScene, SCENE_POSITION } from './endings.ts';
import { palette } from './palette.ts';

export const PauseWnd = pauseWindow('PauseWnd', palette, {
  homeButtonName: 'homeBtn',
  resumeButtonName: 'continueBtn',
  homeButtonIndex: 3,
  resumeButtonIndex: 2,
  illustration: { scene: pauseScene, note: '喝口水，对手也在喘气' },
});

/**
 * The frame begins 40 px below the top of its window, so the window must be 40 px taller: 480 + 40
 * = 520 and 360 + 40 = 400.
 */
const frameOptions = (title: string, width: number, height: number) => ({
  title,
  x: 0,
  y: 40,
  width,
  height,
});
const videoIcon = uiIcon('video', 40);
const WINDOW_WIDTH = 680;
const leftButtonX = { x: 60 } as const;
/**
 * With buttons 250 px wide, the left one ends at 60 + 250 = 310 and the right one at 370 + 250 =
 * 620. This leaves 60 px between them and at both edges of a 680 px window.
 */
const rightButtonX = { x: 370 } as const;

const reviveFrame = frameOptions('倒下了！', WINDOW_WIDTH, 480);
/**
 * The scene and the sentence belong to the background, so they don't count as parts of the window.
 * That makes the buttons parts 2 and 3, counted from 0, which matches their `index`. Inserting a
 * part before them would break this match.
 */
export const RelifeWnd = component('RelifeWnd', WINDOW_WIDTH, 520, {
  parts: [
    windowBackground('RelifeGround', palette, reviveFrame, [
      place(defeatScene, SCENE_POSITION),
      text('站起来，满血接着打！', { x: 40, y: 350, width: 600, height: 44, ...darkText(palette, 28) }),
    ]),
    shape('none', { name: 'fighter', ...FIGHTER_PLACEMENT }),
    place(primaryButton('RelifeVideo', palette, 250, 76, videoIcon), {
      name: 'videoBtn',
      index: 2,
      ...rightButtonX,
      y: 412,
      title: '满血复活',
    }),
    place(subtleButton('RelifeGiveUp', palette, 250, 76), {
      name: 'fqBtn',
      index: 3,
      ...leftButtonX,
      y: 412,
      title: '认输',
    }),
  ],
});

/**
 * Texts without an override are those for `won`; `pages` replaces them for `lost`. The frame has
 * no title because the title depends on the result and is a separate text. The scenes take their
 * page from this window through `followsParent`. The coin ends at 196 + 48 = 244, so the
 * left-aligned `coinTF` at 252 follows it closely.
 */
export const ResultWnd = component('ResultWnd', WINDOW_WIDTH, 520, {
  controllers: { result: ['won', 'lost'] },
  parts: [
    windowBackground('ResultGround', palette, { ...frameOptions('', WINDOW_WIDTH, 480), ribbonWidth: 380 }),
    text('胜利！', {
      x: 180,
      y: 0,
      width: 320,
      height: 70,
      size: 42,
      color: '#ffffff',
      outlineColor: '#7a1f2a',
      outlineWidth: 4,
      align: 'center',
      valign: 'middle',
      pages: { result: { lost: { text: '惜败！' } } },
    }),
    place(endingScenes, { ...SCENE_POSITION, followsParent: ['result'] }),
    shape('none', { name: 'fighter', ...FIGHTER_PLACEMENT }),
    place(primaryButton('ResultVideo', palette, 270, 76, videoIcon), {
      name: 'videoBtn',
      index: 4,
      x: 350,
      y: 412,
      title: '再领1000',
      pages: { result: { lost: { text: '领1000' } } },
    }),
    place(subtleButton('ResultBack', palette, 250, 76, uiIcon('back', 40)), {
      name: 'returnBtn',
      index: 5,
      ...leftButtonX,
      y: 412,
      title: '返回',
    }),
    picture(icon('noto:coin', 48), { x: 196, y: 352, visibleOn: { result: ['won'] } }),
    text('这局没拿到金币，换个打法再来！', {
      x: 40,
      y: 354,
      width: 600,
      height: 44,
      ...darkText(palette, 28),
      visibleOn: { result: ['lost'] },
    }),
    text('', {
      name: 'coinTF',
      index: 8,
      x: 252,
      y: 354,
      width: 300,
      height: 44,
      ...darkText(palette, 32),
      align: 'left',
      visibleOn: { result: ['won'] },
    }),
  ],
});

/**
 * The bag is anchored at its middle, so x 280 centres it in the 560 px window. `pop` refers to it
 * by name.
 */
export const CoinRewardWnd = component('CoinRewardWnd', 560, 400, {
  parts: [
    windowBackground('CoinGround', palette, frameOptions('领金币', 560, 360)),
    place(primaryButton('CoinVideo', palette, 220, 76, videoIcon), {
      name: 'videoBtn',
      index: 1,
      x: 296,
      y: 296,
      title: '领取',
    }),
    place(subtleButton('CoinNo', palette, 200, 76), {
      name: 'fqBtn',
      index: 2,
      x: 48,
      y: 296,
      title: '算了',
    }),
    picture(coinWindfall(480, 140), { name: 'bag', index: 3, x: 280, y: 164, anchor: [0.5, 0.5] }),
    text('', { name: 'info', index: 4, x: 30, y: 238, width: 500, height: 46, ...darkText(palette, 30) }),
  ],
  transitions: { pop: popIn('bag') },
});
