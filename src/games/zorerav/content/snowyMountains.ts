import { art, BACKDROP_WIDTH, Chance, firStrip, mix, moved, peaks, picture } from '#kit';
import { backdrop, HORIZON, strip } from './backdrop.ts';
import { mountains } from './places.ts';
import { falling, snowfall } from './snowfall.ts';

/** What is far away is drawn small and shown large: to the end of the longest way, on the widest phone. */
const ZOOM = 1.65;

const { palette: snow } = mountains;
const PEAKS = { top: 90, foot: 250 } as const;
const range = art(
  BACKDROP_WIDTH,
  PEAKS.foot - PEAKS.top,
  moved(0, -PEAKS.top, peaks(new Chance(4), PEAKS.foot, 150, mix('#8fa9c4', snow.sky, 0.4), '#ffffff')),
);

export const snowyMountains = backdrop({
  clouds: '#ffffff',
  far: picture(range, {
    y: HORIZON - 40 - range.height * ZOOM,
    width: range.width * ZOOM,
    height: range.height * ZOOM,
  }),
  near: strip(firStrip(mix(snow.leaf, snow.haze, 0.3), 130, 2)),
  hours: [
    { sky: [snow.sky, mix(snow.sky, snow.haze, 0.55), snow.haze], light: '#fff3b0' },
    { sky: ['#2f3f8f', '#7a6fc0', '#f0a9b8', '#ffd9b0'], light: '#f4f1ff', dusk: '#9a94d8' },
  ],
  weather: snowfall,
  moves: { falling },
});
