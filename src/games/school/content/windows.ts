/*
 * Lays out the windows around a run: choosing a task, pausing, the result, waking up after a
 * defeat, and getting coins for a video. Each layout takes its position and size from a frame
 * constant, which the background and the component size or close button also use. The code here
 * only describes the layout; other code can reach the buttons and texts by their `name`. Scenes
 * from `scenes.ts` illustrate the windows for tasks, results and defeat.
 */
import {
  button,
  buyButton,
  card,
  coinWindfall,
  component,
  cover,
  darkText,
  icon,
  innerPanel,
  normalButton,
  pauseWindow,
  picture,
  pinToCenter,
  place,
  subtleButton,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { GOODS_FRAME } from './goodsWnd.ts';
import { palette } from './palette.ts';
import { pauseScene } from './pauseScene.ts';
import { anomalyHuntScene, diaryHuntScene, emptyHandedScene, faintedScene, successScene } from './scenes.ts';

/**
 * Where a text also spreads `darkText`, this colour has to come after the spread, because the
 * later property wins.
 */
const GOLD_COLOR = '#b0691a';
const videoIcon = uiIcon('video', 44);

// ---- Choosing a task

const MODE_BUTTON_SIZE = { width: 440, height: 400 } as const;
/**
 * The frame spans x = 130 to 1150. The two buttons, 440 wide at x = 180 and 660, leave margins of
 * 50 and a gap of 40, so a change of width needs new positions too.
 */
const MODE_FRAME = { title: '今晚做什么？', x: 130, y: 120, width: 1020, height: 520 } as const;

/**
 * Builds a large button with a scene above three lines of text. The scene is 408 by 212, so an
 * inset of 16 fills the width of 440 exactly (16 + 408 + 16) and the picture ends at y = 228, just
 * above the title at 236.
 */
const modeButton = (
  name: string,
  scene: typeof anomalyHuntScene,
  title: string,
  description: string,
  note: string,
) =>
  button(name, MODE_BUTTON_SIZE.width, MODE_BUTTON_SIZE.height, {
    parts: [
      cover(card(palette), 0, 0, MODE_BUTTON_SIZE.width, MODE_BUTTON_SIZE.height),
      picture(scene, { x: 16, y: 16 }),
      text(title, {
        name: 'title',
        x: 16,
        y: 236,
        width: MODE_BUTTON_SIZE.width - 32,
        height: 60,
        ...whiteTextOn(palette.main, 40),
      }),
      text(description, {
        x: 16,
        y: 298,
        width: MODE_BUTTON_SIZE.width - 32,
        height: 40,
        ...darkText(palette, 26),
      }),
      text(note, {
        x: 16,
        y: 340,
        width: MODE_BUTTON_SIZE.width - 32,
        height: 38,
        ...darkText(palette, 24),
        color: GOLD_COLOR,
      }),
    ],
  });

/**
 * The digits in `mode0Btn` and `mode1Btn` agree with the values of `SchoolGameMode`: 0 finds
 * anomalies, 1 searches for diary pages.
 */
export const ModeWnd = component('ModeWnd', 1280, 720, {
  id: 'kcsdqd',
  clickThrough: true,
  parts: pinToCenter([
    windowBackground('ModeGround', palette, MODE_FRAME),
    windowCloseButton(MODE_FRAME, { index: 1 }),
    place(
      modeButton(
        'LookButton',
        anomalyHuntScene,
        '找怪事',
        '看看哪里不对劲，记到清单上',
        '不用枪，每处500金币',
      ),
      {
        name: 'mode0Btn',
        index: 2,
        x: 180,
        y: 196,
      },
    ),
    place(
      modeButton(
        'HuntButton',
        diaryHuntScene,
        '找日记',
        '赶走怪影，搜出日记残页',
        '先装备一把枪，每页500金币',
      ),
      {
        name: 'mode1Btn',
        index: 3,
        x: 660,
        y: 196,
      },
    ),
  ]),
});

/**
 * The button that resumes the run is the one named `closeBtn`; leaving for home has its own name,
 * `homeBtn`.
 */
export const PauseWnd = pauseWindow('PauseWnd', palette, {
  homeButtonName: 'homeBtn',
  resumeButtonName: 'closeBtn',
  homeButtonIndex: 1,
  resumeButtonIndex: 2,
  illustration: { scene: pauseScene, note: '喘口气，今晚再去巡夜' },
});

// ---- The end of a run

const RESULT_FRAME = { title: '任务结果', x: 0, y: 40, width: 680, height: 612 } as const;
/**
 * The x positions are given at each text, so that the number is centred in its panel: 135 + 110 /
 * 2 = 190 is the middle of the left panel (50 + 280 / 2), and 435 + 55 = 490 that of the right
 * one.
 */
const countTextArea = { y: 372, width: 110, height: 64 } as const;
/**
 * Captions are centred on the same two middles as the counts: 60 + 130 = 190 and 360 + 130 = 490.
 */
const captionArea = { y: 324, width: 260, height: 48 } as const;

/**
 * Two independent controllers adapt one layout to each outcome. `mode` changes the captions, from
 * right and wrong marks to pages found and still missing, and `end` swaps the cheering scene for
 * the empty-handed one. The height adds the frame's y, 40 + 612 = 652, because the frame starts 40
 * below the top.
 */
export const ResultWnd = component('ResultWnd', RESULT_FRAME.width, RESULT_FRAME.y + RESULT_FRAME.height, {
  controllers: { mode: ['rooms', 'goods'], end: ['found', 'nothing'] },
  parts: [
    windowBackground('ResultGround', palette, RESULT_FRAME, [
      cover(innerPanel(palette), 50, 318, 280, 130),
      cover(innerPanel(palette), 350, 318, 280, 130),
      picture(icon('noto:coin', 64), { x: 220, y: 464 }),
    ]),
    place(normalButton('ResultClose', palette, 210, 80), {
      name: 'closeBtn',
      index: 3,
      x: 100,
      y: 548,
      title: '收下',
    }),
    place(buyButton('ResultVideo', palette, 250, 80, videoIcon), {
      name: 'videoBtn',
      index: 4,
      x: 340,
      y: 548,
      title: '双倍收下',
    }),
    text('', {
      name: 'getCashTF',
      index: 9,
      x: 294,
      y: 462,
      width: 220,
      height: 68,
      ...darkText(palette, 52),
      color: GOLD_COLOR,
      align: 'left',
    }),
    text('', { name: 'findTF', index: 10, x: 135, ...countTextArea, ...whiteTextOn('#3f9a5a', 56) }),
    text('', { name: 'noFindTF', index: 11, x: 435, ...countTextArea, ...whiteTextOn('#c0504a', 56) }),
    text('看对了', {
      x: 60,
      ...captionArea,
      ...darkText(palette, 30),
      pages: { mode: { goods: { text: '找到残页' } } },
    }),
    text('看错了', {
      x: 360,
      ...captionArea,
      ...darkText(palette, 30),
      pages: { mode: { goods: { text: '还差' } } },
    }),
    picture(successScene, { x: 136, y: 98, pages: { end: { nothing: { art: emptyHandedScene } } } }),
  ],
});

const REVIVE_FRAME = { title: '眼前一黑……', x: 0, y: 40, width: 600, height: 462 } as const;
/**
 * The scene is 408 wide, so x = 96 centres it in the width of 600. It ends at y = 314, which
 * leaves room for the message at 322 and the buttons at 390.
 */
export const ReLifeWnd = component('ReLifeWnd', REVIVE_FRAME.width, REVIVE_FRAME.y + REVIVE_FRAME.height, {
  id: 'kcsdrp',
  parts: [
    windowBackground('ReviveGround', palette, REVIVE_FRAME, [
      picture(faintedScene, { x: 96, y: 102 }),
      text('醒来满血接着找；先回去，残页就丢了', {
        x: 30,
        y: 322,
        width: 540,
        height: 50,
        ...darkText(palette, 26),
      }),
    ]),
    place(subtleButton('ReviveClose', palette, 200, 80), {
      name: 'closeBtn',
      index: 1,
      x: 70,
      y: 390,
      title: '先回去',
    }),
    place(buyButton('ReviveVideo', palette, 240, 80, videoIcon), {
      name: 'reLifeBtn',
      index: 2,
      x: 294,
      y: 390,
      title: '醒过来',
    }),
  ],
});

/**
 * The title has to follow the spread, so that it replaces any title in `GOODS_FRAME`. Changes to
 * that frame's size or position also affect this window.
 */
const CASH_FRAME = { ...GOODS_FRAME, title: '领金币' } as const;
/**
 * Centres the parts by subtracting half their width: 280 for the picture of 560, 130 for the
 * button of 260.
 */
const MIDDLE_X = CASH_FRAME.width / 2;
export const VideoCashWnd = component('VideoCashWnd', CASH_FRAME.width, CASH_FRAME.y + CASH_FRAME.height, {
  parts: [
    windowBackground('CashGround', palette, CASH_FRAME, [
      picture(coinWindfall(560, 210), { x: MIDDLE_X - 280, y: 108 }),
    ]),
    windowCloseButton(CASH_FRAME, { index: 1 }),
    place(buyButton('CashVideo', palette, 260, 84, videoIcon), {
      name: 'videoBtn',
      index: 2,
      x: MIDDLE_X - 130,
      y: 396,
      title: '免费领',
    }),
    text('看完视频，得10000金币', {
      name: 'infoTF',
      index: 4,
      x: 30,
      y: 334,
      width: CASH_FRAME.width - 60,
      height: 48,
      ...darkText(palette, 30),
    }),
  ],
});
