import {
  button,
  closeButton,
  component,
  cover,
  pack,
  panel,
  picture,
  place,
  ribbon,
  rimmed,
  switchFace,
  text,
} from '#kit';
import { park } from './park.ts';

const SWITCH_HEIGHT = 64;
const [off, on] = [switchFace(park, SWITCH_HEIGHT, false), switchFace(park, SWITCH_HEIGHT, true)];

const checkBtn = button('checkBtn', off.width, SWITCH_HEIGHT, {
  controllers: { switch: ['off', 'on'] },
  parts: [picture(off, { pages: { switch: { on: { art: on } } } })],
});

/** Made like the others, though no screen shows it. */
const settingItem = component('settingItem', 10, 10, { id: 'lbr01', controllers: { c1: ['0'] }, parts: [] });

const settingComp = component('settingComp', 560, 400, {
  parts: [
    cover(panel(park), 0, 40, 560, 360),
    cover(ribbon(park.main), 120, 0, 320, 84),
    text('音效', { x: 70, y: 240, width: 200, height: 64, size: 34, color: park.ink }),
    place(checkBtn, { name: 'soundBtn', index: 3, x: 370, y: 240 }),
    text('音乐', { x: 70, y: 140, width: 200, height: 64, size: 34, color: park.ink }),
    place(checkBtn, { name: 'music', index: 5, x: 370, y: 140 }),
    text('设置', { x: 180, width: 200, height: 70, ...rimmed(park.main, 40) }),
    place(closeButton('CloseButton'), { name: 'closeArea', index: 7, x: 542, y: 58 }),
  ],
});

export default pack({
  name: 'Setting',
  id: 'on0q48um',
  folder: 'res/fgui',
  components: [settingItem, settingComp, checkBtn],
});
