import { cover, label, text, toastBackground, whiteTextOn } from '#kit';
import { park } from '../park.ts';

const WIDTH = 600;
const HEIGHT = 60;
const MARGIN = 28;

/** A short message over any screen. Its anchor is at the top centre, and the background is as wide as the component. */
export const tipsComp = label('tipsComp', WIDTH, HEIGHT, {
  className: 'TipsComp',
  anchor: [0.5, 0],
  parts: [
    cover(toastBackground(park), 0, 0, WIDTH, HEIGHT, { pin: ['stretch', 'stretch'] }),
    text('', {
      name: 'title',
      index: 1,
      x: MARGIN,
      width: WIDTH - 2 * MARGIN,
      height: HEIGHT - 2,
      pin: ['stretch', 'stretch'],
      ...whiteTextOn(park.hud, 28),
    }),
  ],
});
