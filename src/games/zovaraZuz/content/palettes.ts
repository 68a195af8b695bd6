import type { Palette } from '#kit';
import { palettes } from '#kit';

/** The woods of ZovaraZuz, where the weaker beasts live. */
export const woods: Palette = { ...palettes.forest, main: '#7a4fc0', primaryButton: '#ff8f2b' };

/** The highlands beyond the teleport, where the kings of the beasts live. */
export const highlands: Palette = {
  ...woods,
  ground: '#b9a2dc',
  soil: '#cf9a9a',
  leaf: '#e0709a',
  wood: '#7a5470',
  stone: '#857cab',
};

/** The neon city of VadidUzira. */
export const neon: Palette = { ...palettes.nightCity, stone: '#5a5f96', soil: '#343763' };
