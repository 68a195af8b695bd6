/*
 * Defines the windows for pausing a raid, for offering a revival and for showing the result. The
 * last two share one size, one scene position and one button row. The result window is a single
 * layout that the `win` controller switches between won and lost, while `over` picks which of two
 * victory scenes appears and has no effect after a loss.
 */
import {
  component,
  darkText,
  pauseWindow,
  place,
  primaryButton,
  subtleButton,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
} from '#kit';
import { camp } from '../../palette.ts';
import { pauseScene } from './pauseScene.ts';
import {
  bossDefeatedScene,
  defeatScene,
  PIECES_PANEL,
  reviveScene,
  SCENE_SIZE,
  victoryScene,
} from './scenes.ts';

const [WIDTH, HEIGHT] = [620, 410];
/**
 * Starts 40 below the top of the window and fills the rest, so the frame ends exactly at the
 * bottom edge, at y 410.
 */
const frame = (title: string) => ({ title, x: 0, y: 40, width: WIDTH, height: HEIGHT - 40 });
const message = (caption: string) =>
  text(caption, { x: 50, y: 236, width: WIDTH - 100, height: 70, ...darkText(camp, 26) });
/**
 * The scene is 520 wide, so x is (620 - 520) / 2 = 50. With a height of 144 it ends at y 236, just
 * where the message begins.
 */
const SCENE_POSITION = { x: (WIDTH - SCENE_SIZE.width) / 2, y: 92 } as const;
const BUTTON_SIZE = [236, 76] as const;
/**
 * Comes to 54, 330 and 192. The button pair spans 54 to 566, which leaves 54 free on both sides
 * and 40 between the buttons. The middle position serves the home button after a loss, when the
 * doubling button beside it is hidden.
 */
const [leftX, rightX, middleX] = [WIDTH / 2 - 256, WIDTH / 2 + 20, (WIDTH - BUTTON_SIZE[0]) / 2];
const BUTTON_Y = 304;

export const shootPauseWnd = pauseWindow('ShootPauseWnd', camp, {
  resumeButtonName: 'goOnBtn',
  resumeButtonIndex: 2,
  homeButtonName: 'homeBtn',
  homeButtonIndex: 3,
  illustration: { scene: pauseScene, note: '敌人也停了火，歇好了再打' },
});

/** Offers a revival for a video. */
export const relifeWnd = component('RelifeWnd', WIDTH, HEIGHT, {
  id: 'm5tl10c',
  parts: [
    windowBackground('RelifeGround', camp, frame('倒下了！'), [message('看段视频，满血站起来继续战斗')]),
    place(reviveScene, { name: 'scene', index: 1, ...SCENE_POSITION }),
    place(subtleButton('GiveUpButton', camp, ...BUTTON_SIZE), {
      name: 'cancelBtn',
      index: 2,
      x: leftX,
      y: BUTTON_Y,
      title: '放弃',
    }),
    place(primaryButton('RelifeButton', camp, ...BUTTON_SIZE, uiIcon('video', 40)), {
      name: 'relifeBtn',
      index: 3,
      x: rightX,
      y: BUTTON_Y,
      title: '复活',
    }),
  ],
});

/**
 * A later `visibleOn` replaces a spread one as a whole. The two victory scenes therefore spread
 * the inner `visibleOn` and add `over` to it; spreading this object before their own `visibleOn`
 * would lose the `win` condition.
 */
const onlyIfWon = { visibleOn: { win: ['won'] } } as const;
const onlyIfLost = { visibleOn: { win: ['lost'] } } as const;

/** Shows whether the raid was won, and the mecha pieces. */
export const resultShootWnd = component('ResultShootWnd', WIDTH, HEIGHT, {
  id: 'm5tl10f',
  controllers: { win: ['won', 'lost'], over: ['soldiers', 'boss'] },
  parts: [
    { ...windowBackground('ResultGround', camp, frame('')), index: 0 },
    place(subtleButton('ResultHome', camp, ...BUTTON_SIZE, uiIcon('home', 40)), {
      name: 'homeBtn',
      index: 1,
      x: leftX,
      y: BUTTON_Y,
      title: '回家',
      pages: { win: { lost: { x: middleX } } },
    }),
    place(primaryButton('ResultDouble', camp, ...BUTTON_SIZE, uiIcon('video', 40)), {
      name: 'dbBtn',
      index: 2,
      x: rightX,
      y: BUTTON_Y,
      title: '零件翻倍',
      ...onlyIfWon,
    }),
    {
      ...message(''),
      name: 'news',
      pages: { win: { lost: { text: '别灰心，捡到的东西都还在背包里' } } },
    },
    place(victoryScene, {
      name: 'victory',
      ...SCENE_POSITION,
      visibleOn: { ...onlyIfWon.visibleOn, over: ['soldiers'] },
    }),
    place(bossDefeatedScene, {
      name: 'wanted',
      ...SCENE_POSITION,
      visibleOn: { ...onlyIfWon.visibleOn, over: ['boss'] },
    }),
    text('', {
      name: 'rateTF',
      index: 6,
      x: SCENE_POSITION.x + PIECES_PANEL.x + 72,
      y: SCENE_POSITION.y + PIECES_PANEL.y,
      width: PIECES_PANEL.width - 78,
      height: PIECES_PANEL.height - 4,
      ...whiteTextOn(camp.hud, 38),
      ...onlyIfWon,
    }),
    place(defeatScene, { name: 'defeat', ...SCENE_POSITION, ...onlyIfLost }),
    text('突袭成功！', {
      x: 150,
      width: WIDTH - 300,
      height: 70,
      ...whiteTextOn(camp.main, 40),
      pages: { win: { lost: { text: '突袭失败' } } },
    }),
  ],
});
