import type { Palette } from '#kit';
import { palettes } from '#kit';

/** Colours of the city at night. */
export const night: Palette = {
  ...palettes.nightCity,
  main: '#5a5cf0',
  primaryButton: '#ff8a3c',
  secondary: '#3f8cff',
  sky: '#141a4a',
  haze: '#8a4fae',
};
