import {
  component,
  cover,
  loadingBar,
  loudButton,
  normalButton,
  panel,
  place,
  quietButton,
  rimmed,
  shape,
  text,
} from '#kit';
import { PlatformType } from '#platform/PlatformType';
import { park } from '../park.ts';
import { pagesOf, platformPages } from '../platforms.ts';

export const authorComp = component('authorComp', 700, 56, {
  parts: [
    shape('none', {}),
    shape('none', {}),
    text('', { name: 'author', index: 2, width: 700, height: 28, ...rimmed(park.hud, 22) }),
    text('', { name: 'authorId', index: 3, y: 28, width: 700, height: 28, ...rimmed(park.hud, 22) }),
  ],
});

/** Shown when the app shell's own login has failed. */
export const loginPanel = component('hwLogin', 560, 320, {
  parts: [
    cover(panel(park), 0, 0, 560, 320),
    text('登录未成功', { y: 40, width: 560, height: 50, size: 36, color: park.ink, align: 'center' }),
    text('请检查网络或账号后重新登录', {
      y: 110,
      width: 560,
      height: 40,
      size: 26,
      color: park.ink,
      align: 'center',
    }),
    place(quietButton('LeaveButton', park, 210, 66), {
      name: 'outBtn',
      index: 3,
      x: 50,
      y: 210,
      title: '退出游戏',
    }),
    place(loudButton('LoginButton', park, 210, 66), {
      name: 'loginBtn',
      index: 4,
      x: 300,
      y: 210,
      title: '重新登录',
    }),
  ],
});

export const titleScreen = component('Loading', 1280, 720, {
  controllers: {
    type: ['loading', 'start', 'loginFailed', 'loadFailed'],
    platform: platformPages,
    age: ['12+', '8+', '16+'],
    underAge: ['play', 'wait'],
  },
  parts: [
    shape('rect', { color: park.sky, width: 1280, height: 720, hold: ['stretch', 'stretch'] }),
    place(authorComp, { name: 'authorInfo', index: 1, x: 290, y: 650, hold: ['middle', 'end'] }),
    place(loadingBar('TitleBar', park, 640, 34), {
      name: 'bar',
      index: 2,
      x: 320,
      y: 560,
      hold: ['middle', 'end'],
      only: { type: ['loading'] },
    }),
    place(loudButton('StartButton', park, 300, 92), {
      name: 'startBtn',
      index: 3,
      x: 490,
      y: 530,
      title: '开始游戏',
      hold: ['middle', 'end'],
      only: { type: ['start'] },
    }),
    place(loginPanel, {
      name: 'hwLogin',
      index: 4,
      x: 360,
      y: 200,
      hold: ['middle', 'middle'],
      only: { type: ['loginFailed'] },
    }),
    text('游戏乐园', {
      y: 120,
      width: 1280,
      height: 140,
      hold: ['stretch', 'start'],
      ...rimmed(park.main, 120),
    }),
    text('', { name: 'n6', index: 6 }),
    place(quietButton('ClearButton', park, 150, 52), {
      name: 'zxBtn',
      index: 7,
      x: 1106,
      y: 88,
      title: '清除数据',
      hold: ['end', 'start'],
      only: { type: ['start'], platform: pagesOf(PlatformType.HwApk, PlatformType.HwRpk) },
    }),
    place(normalButton('PrivacyButton', park, 150, 52), {
      name: 'ysBtn',
      index: 8,
      x: 1106,
      y: 24,
      title: '隐私政策',
      hold: ['end', 'start'],
      only: { type: ['start'] },
    }),
    place(loudButton('RetryButton', park, 240, 72), {
      name: 'retryBtn',
      x: 520,
      y: 540,
      title: '重新加载',
      hold: ['middle', 'end'],
      only: { type: ['loadFailed'] },
    }),
    text('当前网络不可用，请检查网络设置', {
      name: 'noNet',
      y: 470,
      width: 1280,
      height: 44,
      alpha: 0,
      hold: ['stretch', 'end'],
      ...rimmed(park.hud, 28),
    }),
    text('根据未成年人防沉迷规定，现在不能进入游戏', {
      y: 470,
      width: 1280,
      height: 44,
      hold: ['stretch', 'end'],
      only: { underAge: ['wait'] },
      ...rimmed(park.hud, 28),
    }),
  ],
  transitions: {
    netTip: {
      steps: [
        { part: 'noNet', from: { alpha: 0 }, to: { alpha: 1 }, ms: 200 },
        { part: 'noNet', at: 2200, to: { alpha: 0 }, ms: 400 },
      ],
    },
  },
});
