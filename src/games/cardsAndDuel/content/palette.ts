import type { Palette } from '#kit';
import { palettes } from '#kit';

/** Colours of a comic, with red banners and green land. */
export const arenaPalette: Palette = {
  ...palettes.forest,
  main: '#d2503f',
  primaryButton: '#ff8f2c',
  frame: '#96603a',
};
