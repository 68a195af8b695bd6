import type { ComponentSource, PartSource } from '#kit';
import {
  component,
  darkText,
  place,
  primaryButton,
  shape,
  subtleButton,
  text,
  uiIcon,
  windowBackground,
} from '#kit';
import { campus } from '../../palette.ts';
import { rolePages, roleTag } from '../people/roleTag.ts';
import { ENDING_WIDTH, fallen, robbed, secondFallen, secondRobbed, won } from './endings.ts';
import { duoHud, oneHud } from './hud.ts';

const layer = component('RunMap', 1280, 720, { clickThrough: true, parts: [] });

export const gameWnd = component('GameWnd', 1280, 720, {
  id: 'nayu89',
  parts: [
    place(layer, { name: 'game', index: 0 }),
    place(oneHud, { name: 'gameUI', index: 1, pin: ['stretch', 'stretch'] }),
  ],
});

/** The two halves find their places when they know how wide the screen is. */
export const gameWndDb = component('GameWndDb', 1280, 720, {
  parts: [
    place(layer, { name: 'game', index: 0 }),
    place(duoHud, { name: 'gameUI0', index: 1 }),
    place(duoHud, { name: 'gameUI1', index: 2, x: 640 }),
    shape('rect', { x: 637, width: 6, height: 720, color: '#1d2b2a', pin: ['middle', 'stretch'] }),
  ],
});

const [WIDTH, HEIGHT] = [620, 400];
const frame = (title: string) => ({ title, x: 0, y: 40, width: WIDTH, height: HEIGHT - 40 });
const message = (words: string, y = 206) =>
  text(words, { x: 50, y, width: WIDTH - 100, height: 76, ...darkText(campus, 26) });
const sized = [230, 76] as const;
const row = { y: 296 } as const;
const scenePlace = { x: (WIDTH - ENDING_WIDTH) / 2, y: 90 } as const;

/** Whom of two it concerns, with the number beside him. */
const whom = (first: ComponentSource, second: ComponentSource): PartSource[] => [
  place(first, { ...scenePlace, visibleOn: { roleIndex: ['alone', 'first'] } }),
  place(second, { ...scenePlace, visibleOn: { roleIndex: ['second'] } }),
  roleTag({ x: WIDTH / 2 + 130, y: 144, scaleX: 1.4, scaleY: 1.4 }),
];

export const relifeWnd = component('RelifeWnd', WIDTH, HEIGHT, {
  controllers: { roleIndex: rolePages },
  parts: [
    windowBackground('RelifeGround', campus, frame('倒下了！'), [
      message('看段视频，满血复活\n放弃就会丢掉武器和背包'),
    ]),
    place(primaryButton('RelifeButton', campus, ...sized, uiIcon('video', 40)), {
      name: 'relifebtn',
      index: 2,
      x: WIDTH / 2 + 20,
      ...row,
      title: '复活',
    }),
    place(subtleButton('GiveUpButton', campus, ...sized), {
      name: 'homeBtn',
      index: 3,
      x: WIDTH / 2 - 250,
      ...row,
      title: '放弃',
    }),
    ...whom(fallen, secondFallen),
  ],
});

export const failWnd = component('FailWnd', WIDTH, HEIGHT, {
  controllers: { roleIndex: rolePages },
  parts: [
    windowBackground('FailGround', campus, frame('行动失败'), [
      message('武器和背包都丢了\n备用的武器放仓库，就不会丢'),
    ]),
    place(primaryButton('FailButton', campus, ...sized, uiIcon('home', 40)), {
      name: 'okbtn',
      index: 2,
      x: (WIDTH - sized[0]) / 2,
      ...row,
      title: '回家',
    }),
    ...whom(robbed, secondRobbed),
  ],
});

export const rewardWnd = component('RewardWnd', WIDTH, HEIGHT, {
  parts: [
    windowBackground('RewardGround', campus, frame('击败首领！'), [place(won, scenePlace)]),
    place(primaryButton('RewardButton', campus, ...sized), {
      name: 'okbtn',
      index: 1,
      x: (WIDTH - sized[0]) / 2,
      ...row,
      title: '收下',
    }),
    text('', {
      name: 'info',
      index: 2,
      x: 50,
      y: 206,
      width: WIDTH - 100,
      height: 76,
      ...darkText(campus, 32),
    }),
  ],
});
