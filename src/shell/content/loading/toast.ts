import { band, label, picture, rimmed, text } from '#kit';
import { park } from '../park.ts';

const WIDTH = 860;
const HEIGHT = 56;
const MARGIN = 90;

/** A short message over any screen. Its band fades out to both sides, so that it suits every length. */
export const tipsComp = label('tipsComp', WIDTH, HEIGHT, {
  anchor: [0.5, 0],
  parts: [
    picture(band(park.hud), { width: WIDTH, height: HEIGHT, fit: 'stretch' }),
    text('', {
      name: 'title',
      index: 1,
      x: MARGIN,
      width: WIDTH - 2 * MARGIN,
      height: HEIGHT,
      ...rimmed(park.hud, 28),
    }),
  ],
});
