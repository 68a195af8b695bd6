import type { Color, UiIconName } from '#kit';
import {
  button,
  closeButton,
  component,
  cover,
  darker,
  pack,
  picture,
  place,
  roundButtonFace,
  row,
  switchFace,
  text,
  uiIcon,
  windowFrame,
} from '#kit';
import { cast } from './cast/cast.ts';
import { posed } from './cast/posed.ts';
import { motionLoop } from './motions.ts';
import { park } from './park.ts';

const [WIDTH, HEIGHT] = [620, 460];
/** The panel begins below the cat that looks over it. */
const PANEL_Y = 110;
const ROWS = { music: PANEL_Y + 78, sound: PANEL_Y + 196 } as const;
const ROW = { x: 44, width: WIDTH - 88, height: 98 } as const;
const SWITCH = 60;

const [off, on] = [switchFace(park, SWITCH, false), switchFace(park, SWITCH, true)];

const checkBtn = button('checkBtn', off.width, SWITCH, {
  controllers: { switch: ['off', 'on'] },
  parts: [picture(off, { pages: { switch: { on: { art: on } } } })],
});

/** Made like the others, though no screen shows it. */
const settingItem = component('settingItem', 10, 10, {
  id: 'lbr01',
  controllers: { c1: ['0'] },
  parts: [],
});

function line(what: UiIconName, title: string, y: number, color: Color) {
  const badge = 64;
  const middle = y + ROW.height / 2 - 3;
  return [
    cover(row(park), ROW.x, y, ROW.width, ROW.height),
    picture(roundButtonFace(color, badge), { x: ROW.x + 20, y: middle - badge / 2 }),
    picture(uiIcon(what, 38), { x: ROW.x + 33, y: middle - 20 }),
    text(title, {
      x: ROW.x + 104,
      y,
      width: 220,
      height: ROW.height - 6,
      size: 34,
      color: darker(park.ink, 0.1),
      valign: 'middle',
    }),
  ];
}

const frame = component('SettingFrame', WIDTH, HEIGHT, {
  parts: [
    picture(posed({ ...cast.cat, hat: 'phones', hatColor: park.main }), {
      name: 'cat',
      x: 116,
      y: PANEL_Y + 62,
    }),
    ...windowFrame(park, {
      title: '设置',
      x: 0,
      y: PANEL_Y,
      width: WIDTH,
      height: HEIGHT - PANEL_Y,
      hasCloseButton: false,
    }),
    ...line('music', '背景音乐', ROWS.music, '#ff7fae'),
    ...line('sound', '游戏音效', ROWS.sound, park.secondary),
  ],
  transitions: { listens: motionLoop('cat', 'sways', { x: 116, y: PANEL_Y + 62 }) },
});

const settingComp = component('settingComp', WIDTH, HEIGHT, {
  parts: [
    place(frame),
    text(''),
    text(''),
    place(checkBtn, { name: 'soundBtn', index: 3, x: 444, y: ROWS.sound + 16 }),
    text(''),
    place(checkBtn, { name: 'music', index: 5, x: 444, y: ROWS.music + 16 }),
    text(''),
    place(closeButton('CloseButton', 66), { name: 'closeArea', index: 7, x: WIDTH - 18, y: PANEL_Y + 18 }),
  ],
});

export default pack({
  name: 'Setting',
  id: 'on0q48um',
  folder: 'res/fgui',
  components: [settingItem, settingComp, checkBtn],
});
