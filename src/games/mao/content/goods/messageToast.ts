import { component, cover, text, toastBackground, whiteTextOn } from '#kit';
import { camp } from '../palette.ts';

const [WIDTH, HEIGHT] = [560, 64];

/** The short message that `CenterTips` shows in the middle of the screen. */
export const messageToast = component('TitleComp', WIDTH, HEIGHT, {
  id: 'qu8ncg',
  parts: [
    cover(toastBackground(camp), 0, 0, WIDTH, HEIGHT),
    text('', {
      name: 'context',
      index: 1,
      x: 30,
      width: WIDTH - 60,
      height: HEIGHT - 2,
      ...whiteTextOn(camp.hud, 28),
    }),
  ],
});
