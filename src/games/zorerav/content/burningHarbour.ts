/*
 * Builds the harbour backdrop from the tiled docks, a tiled wave strip and one set of sky colours
 * per level, and lets the waves swing between their own resting height and 8 pixels below it.
 */
import { mix, pingPong, waveStrip } from '#kit';
import { backdrop, tiledStrip } from './backdrop.ts';
import { docks } from './docks.ts';
import { harbour } from './environments.ts';

const { palette: sea } = harbour;
const waves = tiledStrip(waveStrip(sea.water, 130));
export const burningHarbour = backdrop({
  cloudColor: '#ffd9c4',
  far: tiledStrip(docks),
  sunPosition: { x: 620, y: 330 },
  near: waves,
  timeOfDayByLevel: [
    { skyColors: [sea.sky, mix(sea.sky, sea.haze, 0.55), sea.haze], sunColor: '#fff3b0' },
    { skyColors: ['#1d2150', '#4b3f86', '#b0628a', '#ff9a7a'], sunColor: '#f4f1ff', duskTint: '#8a80c0' },
  ],
  transitions: { swell: pingPong('near', { y: waves.y! }, { y: waves.y! + 8 }, 1600) },
});
