import type { Art } from '#kit';
import {
  art,
  artAt,
  BACKDROP_WIDTH,
  Chance,
  cloudPicture,
  component,
  hills,
  mix,
  moved,
  peaks,
  picture,
  shape,
  sun,
  swing,
  woods,
} from '#kit';
import { islands } from './palette.ts';

const { leaf, haze, sky: air } = islands;

/** What lies far away is drawn small and shown large, so that it is soft and wide enough to scroll. */
const ZOOM = 1.4;

/** A part of the view between two heights of the screen. */
function layer(from: number, to: number, svg: string): Art {
  return art(BACKDROP_WIDTH, to - from, moved(0, -from, svg));
}
const far = (picture: Art) => ({ width: picture.width * ZOOM, height: picture.height * ZOOM });

const mountains = layer(
  120,
  420,
  peaks(new Chance(4), 380, 250, mix(mix(leaf, air, 0.55), haze, 0.35), '#ffffff') +
    hills(new Chance(7), 372, 22, mix(leaf, haze, 0.5)),
);
const shore = layer(300, 400, woods(new Chance(2), 334, 20, mix(leaf, haze, 0.3), 400));

/** The view behind all levels. "hills" and "woods" are moved by the camera. */
export const backdrop = component('backdrop', 1280, 720, {
  parts: [
    shape('rect', {
      colors: [air, mix(air, haze, 0.55), haze],
      width: 1280,
      height: 622,
      hold: ['stretch', 'start'],
    }),
    picture(artAt(-150, -150, 300, 300, sun(0, 0, 54)), { x: 1010, y: 140, hold: ['end', 'start'] }),
    picture(cloudPicture(1.2), { name: 'cloud1', x: 240, y: 170 }),
    picture(cloudPicture(0.8), { name: 'cloud2', x: 640, y: 110 }),
    picture(cloudPicture(), { name: 'cloud3', x: 1180, y: 230 }),
    picture(mountains, { name: 'hills', y: 720 - mountains.height * ZOOM, ...far(mountains) }),
    picture(shore, { name: 'woods', y: 720 - shore.height * ZOOM, ...far(shore) }),
  ],
  transitions: {
    wind1: swing('cloud1', { x: 240 }, { x: 330 }, 14000),
    wind2: swing('cloud2', { x: 640 }, { x: 580 }, 11000),
    wind3: swing('cloud3', { x: 1180 }, { x: 1300 }, 17000),
  },
});
