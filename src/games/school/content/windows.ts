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
import { GOODS } from './goodsWnd.ts';
import { midnight as p } from './palette.ts';
import { rest } from './rest.ts';
import { done, emptyHanded, fainted, hunt, looking } from './scenes.ts';

const GOLD = '#b0691a';
const video = uiIcon('video', 44);

// ---- Which way through the school

const MODE = { width: 440, height: 400 } as const;
const MODES = { title: '今晚做什么？', x: 130, y: 120, width: 1020, height: 520 } as const;

const modeButton = (name: string, view: typeof looking, title: string, about: string, note: string) =>
  button(name, MODE.width, MODE.height, {
    parts: [
      cover(card(p), 0, 0, MODE.width, MODE.height),
      picture(view, { x: 16, y: 16 }),
      text(title, {
        name: 'title',
        x: 16,
        y: 236,
        width: MODE.width - 32,
        height: 60,
        ...whiteTextOn(p.main, 40),
      }),
      text(about, { x: 16, y: 298, width: MODE.width - 32, height: 40, ...darkText(p, 26) }),
      text(note, { x: 16, y: 340, width: MODE.width - 32, height: 38, ...darkText(p, 24), color: GOLD }),
    ],
  });

export const ModeWnd = component('ModeWnd', 1280, 720, {
  id: 'kcsdqd',
  clickThrough: true,
  parts: pinToCenter([
    windowBackground('ModeGround', p, MODES),
    windowCloseButton(MODES, { index: 1 }),
    place(modeButton('LookButton', looking, '找怪事', '看看哪里不对劲，记到清单上', '不用枪，每处500金币'), {
      name: 'mode0Btn',
      index: 2,
      x: 180,
      y: 196,
    }),
    place(modeButton('HuntButton', hunt, '找日记', '赶走怪影，搜出日记残页', '先装备一把枪，每页500金币'), {
      name: 'mode1Btn',
      index: 3,
      x: 660,
      y: 196,
    }),
  ]),
});

export const PauseWnd = pauseWindow('PauseWnd', p, {
  home: 'homeBtn',
  resume: 'closeBtn',
  homeIndex: 1,
  resumeIndex: 2,
  illustration: { scene: rest, note: '喘口气，今晚再去巡夜' },
});

// ---- How a run ends

const RESULT = { title: '任务结果', x: 0, y: 40, width: 680, height: 612 } as const;
const countOf = { y: 372, width: 110, height: 64 } as const;
const wordOf = { y: 324, width: 260, height: 48 } as const;

export const ResultWnd = component('ResultWnd', RESULT.width, RESULT.y + RESULT.height, {
  controllers: { mode: ['rooms', 'goods'], end: ['found', 'nothing'] },
  parts: [
    windowBackground('ResultGround', p, RESULT, [
      cover(innerPanel(p), 50, 318, 280, 130),
      cover(innerPanel(p), 350, 318, 280, 130),
      picture(icon('noto:coin', 64), { x: 220, y: 464 }),
    ]),
    place(normalButton('ResultClose', p, 210, 80), {
      name: 'closeBtn',
      index: 3,
      x: 100,
      y: 548,
      title: '收下',
    }),
    place(buyButton('ResultVideo', p, 250, 80, video), {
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
      ...darkText(p, 52),
      color: GOLD,
      align: 'left',
    }),
    text('', { name: 'findTF', index: 10, x: 135, ...countOf, ...whiteTextOn('#3f9a5a', 56) }),
    text('', { name: 'noFindTF', index: 11, x: 435, ...countOf, ...whiteTextOn('#c0504a', 56) }),
    text('看对了', {
      x: 60,
      ...wordOf,
      ...darkText(p, 30),
      pages: { mode: { goods: { text: '找到残页' } } },
    }),
    text('看错了', { x: 360, ...wordOf, ...darkText(p, 30), pages: { mode: { goods: { text: '还差' } } } }),
    picture(done, { x: 136, y: 98, pages: { end: { nothing: { art: emptyHanded } } } }),
  ],
});

const REVIVE = { title: '眼前一黑……', x: 0, y: 40, width: 600, height: 462 } as const;
export const ReLifeWnd = component('ReLifeWnd', REVIVE.width, REVIVE.y + REVIVE.height, {
  id: 'kcsdrp',
  parts: [
    windowBackground('ReviveGround', p, REVIVE, [
      picture(fainted, { x: 96, y: 102 }),
      text('醒来满血接着找；先回去，残页就丢了', {
        x: 30,
        y: 322,
        width: 540,
        height: 50,
        ...darkText(p, 26),
      }),
    ]),
    place(subtleButton('ReviveClose', p, 200, 80), {
      name: 'closeBtn',
      index: 1,
      x: 70,
      y: 390,
      title: '先回去',
    }),
    place(buyButton('ReviveVideo', p, 240, 80, video), {
      name: 'reLifeBtn',
      index: 2,
      x: 294,
      y: 390,
      title: '醒过来',
    }),
  ],
});

const CASH = { ...GOODS, title: '领金币' } as const;
const MIDDLE = CASH.width / 2;
export const VideoCashWnd = component('VideoCashWnd', CASH.width, CASH.y + CASH.height, {
  parts: [
    windowBackground('CashGround', p, CASH, [picture(coinWindfall(560, 210), { x: MIDDLE - 280, y: 108 })]),
    windowCloseButton(CASH, { index: 1 }),
    place(buyButton('CashVideo', p, 260, 84, video), {
      name: 'videoBtn',
      index: 2,
      x: MIDDLE - 130,
      y: 396,
      title: '免费领',
    }),
    text('看完视频，得10000金币', {
      name: 'infoTF',
      index: 4,
      x: 30,
      y: 334,
      width: CASH.width - 60,
      height: 48,
      ...darkText(p, 30),
    }),
  ],
});
