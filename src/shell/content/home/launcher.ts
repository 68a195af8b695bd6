import type { ComponentSource } from '#kit';
import { component, hudButton, loudButton, normalButton, place, rimmed, shape, text } from '#kit';
import { park } from '../park.ts';

const card = (name: string): ComponentSource => loudButton(name, park, 250, 190);

export const launcherComp = component('launcherComp', 1280, 720, {
  parts: [
    shape('rect', { color: park.sky, width: 1280, height: 720, hold: ['stretch', 'stretch'] }),
    place(hudButton('PrivacyButton', park, 'lock'), {
      name: 'ysBtn',
      index: 1,
      x: 1120,
      y: 24,
      hold: ['end', 'start'],
    }),
    place(hudButton('ShortcutButton', park, 'plus'), {
      name: 'tableBtn',
      index: 2,
      x: 1040,
      y: 24,
      hold: ['end', 'start'],
    }),
    place(hudButton('MoreButton', park, 'gift'), {
      name: 'moreBtn',
      index: 3,
      x: 1040,
      y: 24,
      hold: ['end', 'start'],
    }),
    place(card('StartCard'), {
      name: 'startBtn',
      index: 4,
      x: 60,
      y: 120,
      title: '校园夺金',
      hold: ['middle', 'start'],
    }),
    place(hudButton('MascotButton', park, 'star'), { name: 'cdBtn', index: 5, x: 40, y: 24 }),
    place(card('ShootCard'), {
      name: 'shootBtn',
      index: 6,
      x: 60,
      y: 340,
      title: '夺金枪战',
      hold: ['middle', 'start'],
    }),
    place(hudButton('ClearButton', park, 'again'), {
      name: 'zxBtn',
      index: 7,
      x: 1040,
      y: 24,
      hold: ['end', 'start'],
    }),
    place(normalButton('GamesButton', park, 300, 80), {
      name: 'gamesBtn',
      index: 8,
      x: 490,
      y: 600,
      title: '全部游戏',
      hold: ['middle', 'end'],
    }),
    place(card('GoldCard'), {
      name: 'TouchGold',
      index: 9,
      x: 640,
      y: 120,
      title: '摸金行动',
      hold: ['middle', 'start'],
    }),
    place(card('ClickCard'), {
      name: 'UpVadidUzira',
      index: 10,
      x: 640,
      y: 340,
      title: '疯狂点点点',
      hold: ['middle', 'start'],
    }),
    text('游戏乐园', {
      y: 20,
      width: 1280,
      height: 70,
      hold: ['stretch', 'start'],
      ...rimmed(park.main, 56),
    }),
    place(hudButton('SettingButton', park, 'settings'), {
      name: 'setBtn',
      index: 12,
      x: 1200,
      y: 24,
      hold: ['end', 'start'],
    }),
    place(card('RopeCard'), {
      name: 'zuriDevo',
      index: 13,
      x: 350,
      y: 120,
      title: '绳伴闯关',
      hold: ['middle', 'start'],
    }),
    place(card('SupermanCard'), {
      name: 'Superman',
      index: 14,
      x: 350,
      y: 340,
      title: '超人追击',
      hold: ['middle', 'start'],
    }),
    place(card('PelletCard'), {
      name: 'ZovaraZuz',
      index: 15,
      x: 930,
      y: 340,
      title: '吞珠大成长',
      hold: ['middle', 'start'],
    }),
  ],
});
