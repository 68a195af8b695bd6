import {
  component,
  icon,
  inked,
  loudButton,
  picture,
  place,
  quietButton,
  sign,
  text,
  windowGround,
} from '#kit';
import { ink as p } from '../palette.ts';

const video = sign('video', 44);

const timeFrame = { title: '天快黑了', x: 0, y: 40, width: 620, height: 350 };

export const AddTimeWnd = component('AddTimeWnd', 620, 390, {
  parts: [
    windowGround('AddTimeGround', p, timeFrame, [
      picture(icon('noto:hourglass-not-done', 100), { x: 76, y: 132 }),
      text('只剩 10 秒，再钓 30 秒？', { x: 196, y: 146, width: 370, height: 70, ...inked(p, 32) }),
    ]),
    place(quietButton('AddTimeClose', p, 220, 78), {
      name: 'closeBtn',
      index: 1,
      x: 64,
      y: 272,
      title: '不用了',
    }),
    place(loudButton('AddTimeVideo', p, 240, 78, video), {
      name: 'videoBtn',
      index: 2,
      x: 316,
      y: 272,
      title: '加时间',
    }),
  ],
});
