import type { ComponentSource, PartSource } from '#kit';
import {
  component,
  darkText,
  icon,
  normalButton,
  pauseWindow,
  picture,
  place,
  primaryButton,
  spin,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { fishPictures } from '../fish.ts';
import { dusk as p, shine } from '../palette.ts';
import { views } from '../views/index.ts';
import { rest } from './rest.ts';

const [WIDTH, HEIGHT] = [660, 520];
const frame = (title: string) => ({ title, x: 0, y: 44, width: WIDTH, height: HEIGHT - 44 });

/** The panel with turning rays behind what is shown on it. */
const ground = (name: string, title: string): PartSource =>
  place(
    component(`${name}Ground`, WIDTH, HEIGHT, {
      clickThrough: true,
      parts: [
        windowBackground(`${name}Panel`, p, frame(title)),
        picture(shine, { name: 'rays', x: WIDTH / 2, y: 208, width: 300, height: 300 }),
      ],
      transitions: { spins: spin('rays', 12000) },
    }),
    { index: 0 },
  );

const fish = picture(fishPictures.yu4!, {
  name: 'icon',
  index: 1,
  x: WIDTH / 2 - 135,
  y: 128,
  width: 270,
  height: 150,
  anchor: [0, 0],
  fit: 'contain',
});
const words = (y: number, size: number) => ({
  x: 40,
  y,
  width: WIDTH - 80,
  height: size * 1.3,
  ...darkText(p, size),
});

export const FishCatchResultWnd: ComponentSource = component('FishCatchResultWnd', WIDTH, HEIGHT, {
  parts: [
    ground('Catch', '钓到啦！'),
    fish,
    place(normalButton('CatchOk', p, 240, 84), { name: 'okBtn', index: 2, x: 60, y: 410, title: '收下' }),
    place(primaryButton('CatchVideo', p, 270, 84, uiIcon('video', 46)), {
      name: 'videoBtn',
      index: 3,
      x: 330,
      y: 410,
      title: '50倍金币',
    }),
    picture(icon('noto:coin', 46), { index: 5, x: 366, y: 352 }),
    text('', { name: 'name', index: 6, ...words(300, 38) }),
    text('', {
      name: 'Weight',
      index: 7,
      ...words(350, 38),
      x: 90,
      width: 240,
      ...whiteTextOn('#d8603c', 40),
    }),
    text('', { name: 'coin', index: 8, ...words(350, 38), x: 420, width: 200, align: 'left' }),
  ],
});

export const FishRecordWnd: ComponentSource = component('FishRecordWnd', WIDTH, HEIGHT, {
  id: 'f2tynz',
  parts: [
    ground('Record', '新纪录！'),
    fish,
    place(primaryButton('RecordOk', p, 260, 80), {
      name: 'okBtn',
      index: 2,
      x: 200,
      y: 412,
      title: '太棒了',
    }),
    text('', { name: 'name', index: 3, ...words(270, 36) }),
    text('', { name: 'Weight', index: 4, ...words(320, 46), ...whiteTextOn('#d8603c', 46) }),
    text('', { name: 'note', ...words(376, 24) }),
    picture(icon('noto:trophy', 84), { x: 62, y: 300 }),
    picture(icon('noto:trophy', 84), { x: WIDTH - 146, y: 300 }),
  ],
});

export const FishNewMapWnd: ComponentSource = component('FishNewMapWnd', WIDTH + 20, HEIGHT, {
  id: 'fi46od',
  parts: [
    ground('NewMap', '新的钓点'),
    windowCloseButton(frame(''), { index: 1 }),
    place(primaryButton('NewMapOk', p, 260, 84), {
      name: 'okBtn',
      index: 2,
      x: 200,
      y: 410,
      title: '去看看',
    }),
    picture(views[1]!, { name: 'mapIcon', index: 3, x: 110, y: 126, width: 440, height: 198 }),
    text('', { name: 'name', index: 4, ...words(336, 42) }),
  ],
});

export const PauseWnd = pauseWindow('PauseWnd', p, {
  id: 'n2cde8',
  home: 'homeBtn',
  resume: 'closeBtn',
  homeIndex: 2,
  resumeIndex: 3,
  illustration: { scene: rest, note: '歇会儿吧，上钩的鱼可不等人' },
});
