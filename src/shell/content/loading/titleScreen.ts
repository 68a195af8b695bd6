import type { Art, Color } from '#kit';
import {
  art,
  box,
  component,
  cover,
  down,
  inked,
  lighter,
  loudButton,
  panel,
  picture,
  place,
  quietButton,
  rimmed,
  shape,
  text,
  toast,
  toRight,
} from '#kit';
import { PlatformType } from '#platform/PlatformType';
import { inTurn } from '../motions.ts';
import { park } from '../park.ts';
import { pagesOf, platformPages } from '../platforms.ts';
import { runningBar } from '../runningBar.ts';
import { letters } from '../scenes/pieces.ts';
import { titleScene } from './titleScene.ts';

const below = { hold: ['middle', 'end'] } as const;

/** Who made the game, as the law wants it on the first screen. */
export const authorComp = component('authorComp', 720, 52, {
  parts: [
    shape('none', {}),
    shape('none', {}),
    text('', { name: 'author', index: 2, width: 720, height: 26, ...rimmed(park.hud, 22) }),
    text('', { name: 'authorId', index: 3, y: 26, width: 720, height: 26, ...rimmed(park.hud, 22) }),
  ],
});

/** Shown when the app shell's own login has failed. */
export const loginPanel = component('hwLogin', 560, 330, {
  parts: [
    cover(panel(park), 0, 0, 560, 330),
    text('登录未成功', { y: 44, width: 560, height: 54, ...inked(park, 40) }),
    text('请检查网络或账号，然后重新登录', { y: 118, width: 560, height: 44, ...inked(park, 26) }),
    place(quietButton('LeaveButton', park, 210, 70), {
      name: 'outBtn',
      index: 3,
      x: 50,
      y: 216,
      title: '退出游戏',
    }),
    place(loudButton('LoginButton', park, 210, 70), {
      name: 'loginBtn',
      index: 4,
      x: 300,
      y: 216,
      title: '重新登录',
    }),
  ],
});

const ages: Readonly<Record<string, Color>> = { '8+': '#3fae5a', '12+': '#2f8fe0', '16+': '#f08a1f' };

/** From which age on the game is meant. */
const ageSign = (age: string, color: Color): Art =>
  art(
    76,
    96,
    box(0, 0, 76, 96, 12, '#ffffff') +
      box(4, 4, 68, 88, 9, down(lighter(color, 0.15), color)) +
      letters(38, 50, 32, age, '#ffffff', color) +
      box(4, 64, 68, 28, 0, '#ffffff') +
      letters(38, 85, 16, '适龄提示', color, '#ffffff'),
  );
const [firstAge = ''] = Object.keys(ages);
const ageArts = Object.fromEntries(
  Object.entries(ages).map(([age, color]) => [age, { art: ageSign(age, color) }]),
);

/** Loading, then the start button: the first that anybody sees. */
export const titleScreen = component('Loading', 1280, 720, {
  controllers: {
    type: ['loading', 'start', 'loginFailed', 'loadFailed'],
    platform: platformPages,
    age: Object.keys(ages),
    underAge: ['play', 'wait'],
  },
  parts: [
    place(titleScene, { width: 1280, height: 720, hold: ['stretch', 'stretch'] }),
    place(authorComp, { name: 'authorInfo', index: 1, x: 280, y: 657, ...below }),
    place(runningBar('TitleBar', 700), {
      name: 'bar',
      index: 2,
      x: 290,
      y: 612,
      touchable: false,
      only: { type: ['loading'] },
      ...below,
    }),
    place(loudButton('StartButton', park, 320, 92), {
      name: 'startBtn',
      index: 3,
      x: 640,
      y: 604,
      anchor: [0.5, 0.5],
      title: '开始游戏',
      only: { type: ['start', 'loginFailed'] },
      ...below,
    }),
    place(loginPanel, {
      name: 'hwLogin',
      index: 4,
      x: 360,
      y: 200,
      hold: ['middle', 'middle'],
      only: { type: ['loginFailed'] },
    }),
    picture(ageSign(firstAge, ages[firstAge]!), {
      x: 24,
      y: 604,
      pages: { age: ageArts },
      hold: ['start', 'end'],
    }),
    text('', { name: 'n6', index: 6 }),
    place(quietButton('ClearButton', park, 150, 52), {
      name: 'zxBtn',
      index: 7,
      x: 1106,
      y: 84,
      title: '清除数据',
      only: { type: ['start'], platform: pagesOf(PlatformType.HwApk, PlatformType.HwRpk) },
      ...toRight,
    }),
    place(quietButton('PrivacyButton', park, 150, 52), {
      name: 'ysBtn',
      index: 8,
      x: 1106,
      y: 22,
      title: '隐私政策',
      only: { type: ['start'] },
      ...toRight,
    }),
    place(loudButton('RetryButton', park, 280, 80), {
      name: 'retryBtn',
      x: 500,
      y: 574,
      title: '重新加载',
      only: { type: ['loadFailed'] },
      ...below,
    }),
    place(notice('RetryNote', '加载失败，请检查网络后重试'), {
      x: 290,
      y: 496,
      only: { type: ['loadFailed'] },
      ...below,
    }),
    place(notice('UnderAgeNote', '根据未成年人防沉迷规定，当前时段无法进入游戏'), {
      x: 290,
      y: 484,
      only: { underAge: ['wait'] },
      ...below,
    }),
    place(notice('NoNetNote', '当前没有网络，请检查网络设置后再开始'), {
      name: 'noNet',
      x: 290,
      y: 484,
      alpha: 0,
      touchable: false,
      ...below,
    }),
  ],
  transitions: {
    netTip: {
      steps: [
        { part: 'noNet', from: { alpha: 0 }, to: { alpha: 1 }, ms: 200 },
        { part: 'noNet', at: 2400, to: { alpha: 0 }, ms: 400 },
      ],
    },
    breathe: inTurn(['startBtn'], 0.06, 1100),
  },
});

function notice(name: string, words: string) {
  return component(name, 700, 64, {
    parts: [
      cover(toast(park), 0, 0, 700, 64),
      text(words, { x: 30, width: 640, height: 62, ...rimmed(park.hud, 28) }),
    ],
  });
}
