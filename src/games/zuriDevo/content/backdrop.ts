import {
  art,
  BACKDROP_WIDTH,
  Chance,
  cloudPicture,
  component,
  hills,
  mix,
  peaks,
  picture,
  pingPong,
  skiesByTimeOfDay,
  treetopStrip,
} from '#kit';
import { islands } from './palette.ts';

const { leaf, haze, sky: skyColor } = islands;

const MOUNTAINS_HEIGHT = 300;
/** The mountains are drawn small and enlarged, which makes them soft and wide enough for scrolling. */
const MOUNTAINS_SCALE = 1.4;
const mountainsPicture = art(
  BACKDROP_WIDTH,
  MOUNTAINS_HEIGHT,
  peaks(new Chance(4), 260, 250, mix(mix(leaf, skyColor, 0.55), haze, 0.35), '#ffffff') +
    hills(new Chance(7), 252, 22, mix(leaf, haze, 0.5)),
);
const shorePicture = treetopStrip(mix(leaf, haze, 0.3), 140, 2);
/** Wide enough for the longest level on the widest phone. */
const SHORE_WIDTH = 3200;

/** Each of the three levels has its own time of day: morning, afternoon and evening. */
const {
  pages,
  skies,
  distantTint: tintByHour,
} = skiesByTimeOfDay(
  [
    { skyColors: [skyColor, mix(skyColor, haze, 0.55), haze], sunColor: '#fff3b0' },
    { skyColors: ['#58aeea', '#c9e8ee', '#ffe9bd', '#ffcf92'], sunColor: '#ffe08a' },
    { skyColors: ['#3d3f92', '#a566b0', '#ff9f86', '#ffdca0'], sunColor: '#ffe3b0', duskTint: '#c0a4d8' },
  ],
  622,
  { x: 1010, y: 140 },
);

/** The background of all levels. The camera moves "hills" and "woods". */
export const backdrop = component('backdrop', 1280, 720, {
  controllers: { hour: pages },
  parts: [
    ...skies,
    picture(cloudPicture(1.2), { name: 'cloud1', x: 240, y: 170, ...tintByHour }),
    picture(cloudPicture(0.8), { name: 'cloud2', x: 640, y: 110, ...tintByHour }),
    picture(cloudPicture(), { name: 'cloud3', x: 1180, y: 230, ...tintByHour }),
    picture(mountainsPicture, {
      name: 'hills',
      y: 720 - MOUNTAINS_HEIGHT * MOUNTAINS_SCALE,
      width: BACKDROP_WIDTH * MOUNTAINS_SCALE,
      height: MOUNTAINS_HEIGHT * MOUNTAINS_SCALE,
      ...tintByHour,
    }),
    picture(shorePicture, {
      name: 'woods',
      y: 720 - shorePicture.height,
      width: SHORE_WIDTH,
      tiled: true,
      ...tintByHour,
    }),
  ],
  transitions: {
    wind1: pingPong('cloud1', { x: 240 }, { x: 330 }, 14000),
    wind2: pingPong('cloud2', { x: 640 }, { x: 580 }, 11000),
    wind3: pingPong('cloud3', { x: 1180 }, { x: 1300 }, 17000),
  },
});
