import { component, loadingBar, place, rimmed, shape, text } from '#kit';
import { park } from '../park.ts';

/** Covers the screen while a game is being fetched. */
export const loadingBarComp = component('loadingBarComp', 1280, 720, {
  parts: [
    shape('rect', { color: park.sky, width: 1280, height: 720, hold: ['stretch', 'stretch'] }),
    place(loadingBar('GameBar', park, 640, 34), {
      name: 'bar',
      index: 1,
      x: 320,
      y: 540,
      hold: ['middle', 'end'],
    }),
    text('游戏马上开始…', {
      name: 'tf',
      index: 2,
      y: 590,
      width: 1280,
      height: 44,
      hold: ['stretch', 'end'],
      ...rimmed(park.hud, 28),
    }),
  ],
});
