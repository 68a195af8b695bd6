import type { Palette } from '#kit';
import { palettes } from '#kit';

/** Fights as in a comic: red banners over a green country. */
export const arenaPalette: Palette = {
  ...palettes.forest,
  main: '#d2503f',
  primaryButton: '#ff8f2c',
  frame: '#96603a',
};
