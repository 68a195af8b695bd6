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
import { rest } from './rest.ts';
import { bossDown, fallenCat, lostCat, PLATE, SCENE, victory } from './scenes.ts';

const [WIDTH, HEIGHT] = [620, 410];
const frame = (title: string) => ({ title, x: 0, y: 40, width: WIDTH, height: HEIGHT - 40 });
const message = (words: string) =>
  text(words, { x: 50, y: 236, width: WIDTH - 100, height: 70, ...darkText(camp, 26) });
const AT = { x: (WIDTH - SCENE.width) / 2, y: 92 } as const;
const sized = [236, 76] as const;
const [left, right, middle] = [WIDTH / 2 - 256, WIDTH / 2 + 20, (WIDTH - sized[0]) / 2];
const y = 304;

export const shootPauseWnd = pauseWindow('ShootPauseWnd', camp, {
  resume: 'goOnBtn',
  resumeIndex: 2,
  home: 'homeBtn',
  homeIndex: 3,
  illustration: { scene: rest, note: '敌人也停了火，歇好了再打' },
});

export const relifeWnd = component('RelifeWnd', WIDTH, HEIGHT, {
  id: 'm5tl10c',
  parts: [
    windowBackground('RelifeGround', camp, frame('倒下了！'), [message('看段视频，满血站起来继续战斗')]),
    place(fallenCat, { name: 'scene', index: 1, ...AT }),
    place(subtleButton('GiveUpButton', camp, ...sized), {
      name: 'cancelBtn',
      index: 2,
      x: left,
      y,
      title: '放弃',
    }),
    place(primaryButton('RelifeButton', camp, ...sized, uiIcon('video', 40)), {
      name: 'relifeBtn',
      index: 3,
      x: right,
      y,
      title: '复活',
    }),
  ],
});

const won = { visibleOn: { win: ['won'] } } as const;
const lost = { visibleOn: { win: ['lost'] } } as const;

export const resultShootWnd = component('ResultShootWnd', WIDTH, HEIGHT, {
  id: 'm5tl10f',
  controllers: { win: ['won', 'lost'], over: ['soldiers', 'boss'] },
  parts: [
    { ...windowBackground('ResultGround', camp, frame('')), index: 0 },
    place(subtleButton('ResultHome', camp, ...sized, uiIcon('home', 40)), {
      name: 'homeBtn',
      index: 1,
      x: left,
      y,
      title: '回家',
      pages: { win: { lost: { x: middle } } },
    }),
    place(primaryButton('ResultDouble', camp, ...sized, uiIcon('video', 40)), {
      name: 'dbBtn',
      index: 2,
      x: right,
      y,
      title: '零件翻倍',
      ...won,
    }),
    {
      ...message(''),
      name: 'news',
      pages: { win: { lost: { text: '别灰心，捡到的东西都还在背包里' } } },
    },
    place(victory, { name: 'victory', ...AT, visibleOn: { ...won.visibleOn, over: ['soldiers'] } }),
    place(bossDown, { name: 'wanted', ...AT, visibleOn: { ...won.visibleOn, over: ['boss'] } }),
    text('', {
      name: 'rateTF',
      index: 6,
      x: AT.x + PLATE.x + 72,
      y: AT.y + PLATE.y,
      width: PLATE.width - 78,
      height: PLATE.height - 4,
      ...whiteTextOn(camp.hud, 38),
      ...won,
    }),
    place(lostCat, { name: 'defeat', ...AT, ...lost }),
    text('突袭成功！', {
      x: 150,
      width: WIDTH - 300,
      height: 70,
      ...whiteTextOn(camp.main, 40),
      pages: { win: { lost: { text: '突袭失败' } } },
    }),
  ],
});
