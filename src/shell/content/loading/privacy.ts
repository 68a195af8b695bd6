import { component, cover, innerPanel, loudButton, place, quietButton, text } from '#kit';
import { park } from '../park.ts';
import { platformPages } from '../platforms.ts';
import { privacyText } from './privacyText.ts';

const [WIDTH, HEIGHT] = [1000, 640];
const BUTTON = { width: 220, height: 66, y: 556 };

/** The text on its sunken field. */
const ysComp = component('ysComp', 920, 456, {
  id: 'n7w1p',
  controllers: { c1: ['0'] },
  parts: [
    text(privacyText, {
      name: 'content',
      index: 0,
      x: 24,
      y: 14,
      width: 872,
      height: 428,
      size: 22,
      color: park.ink,
      valign: 'top',
      grow: 'shrink',
    }),
  ],
});

export const privacyComp = component('privacyComp', WIDTH, HEIGHT, {
  controllers: { platform: platformPages, c1: ['0'] },
  parts: [
    cover(innerPanel(park), 0, 0, WIDTH, HEIGHT),
    place(ysComp, { name: 'ys', index: 1, x: 40, y: 88 }),
    place(loudButton('AgreeButton', park, BUTTON.width, BUTTON.height), {
      name: 'Btnyes',
      index: 2,
      x: 520,
      y: BUTTON.y,
      title: '同意',
    }),
    text('隐私保护提示', {
      name: 'n3',
      index: 3,
      y: 24,
      width: WIDTH,
      height: 48,
      size: 34,
      color: park.ink,
      align: 'center',
    }),
    place(quietButton('DeclineButton', park, BUTTON.width, BUTTON.height), {
      name: 'Btnno',
      index: 4,
      x: 260,
      y: BUTTON.y,
      title: '不同意',
    }),
  ],
});
