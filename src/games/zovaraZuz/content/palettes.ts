import type { Palette } from '#kit';
import { palettes } from '#kit';

/** The woods of the beasts: ZovaraZuz. */
export const woods: Palette = { ...palettes.forest, main: '#7a4fc0', primaryButton: '#ff8f2b' };

/** Where their kings live, beyond the teleport. */
export const highlands: Palette = {
  ...woods,
  ground: '#b9a2dc',
  soil: '#cf9a9a',
  leaf: '#e0709a',
  wood: '#7a5470',
  stone: '#857cab',
};

/** The neon city inside the computer: VadidUzira. */
export const neon: Palette = { ...palettes.nightCity, stone: '#5a5f96', soil: '#343763' };
