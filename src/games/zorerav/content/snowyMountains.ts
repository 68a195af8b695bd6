/*
 * Composes the backdrop of the snowy game from a distant mountain range, a nearer strip of firs,
 * sky colours for each level and falling snow.
 */
import { art, BACKDROP_WIDTH, Chance, firStrip, mix, moved, peaks, picture } from '#kit';
import { backdrop, HORIZON_Y, tiledStrip } from './backdrop.ts';
import { mountains } from './environments.ts';
import { snowfall, snowfallTransition } from './snowfall.ts';

/** The mountains are enlarged, so that they are wide enough for the end of the longest level on the widest screens. */
const MOUNTAIN_SCALE = 1.65;

const { palette: snow } = mountains;
const PEAKS_Y = { top: 90, bottom: 250 } as const;
/**
 * Moved up by 90, so that the peaks start at the top of a picture that is only 250 - 90 = 160
 * high.
 */
const mountainRange = art(
  BACKDROP_WIDTH,
  PEAKS_Y.bottom - PEAKS_Y.top,
  moved(0, -PEAKS_Y.top, peaks(new Chance(4), PEAKS_Y.bottom, 150, mix('#8fa9c4', snow.sky, 0.4), '#ffffff')),
);

/**
 * Enlarged, the range is 160 * 1.65 = 264 high, so its lower edge is 40 above the horizon.
 * `falling` moves the part named `flakes`, so it needs `snowfall` as the weather.
 */
export const snowyMountains = backdrop({
  cloudColor: '#ffffff',
  far: picture(mountainRange, {
    y: HORIZON_Y - 40 - mountainRange.height * MOUNTAIN_SCALE,
    width: mountainRange.width * MOUNTAIN_SCALE,
    height: mountainRange.height * MOUNTAIN_SCALE,
  }),
  near: tiledStrip(firStrip(mix(snow.leaf, snow.haze, 0.3), 130, 2)),
  timeOfDayByLevel: [
    { skyColors: [snow.sky, mix(snow.sky, snow.haze, 0.55), snow.haze], sunColor: '#fff3b0' },
    { skyColors: ['#2f3f8f', '#7a6fc0', '#f0a9b8', '#ffd9b0'], sunColor: '#f4f1ff', duskTint: '#9a94d8' },
  ],
  weather: snowfall,
  transitions: { falling: snowfallTransition },
});
