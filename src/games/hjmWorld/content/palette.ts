import type { Palette } from '#kit';
import { palettes } from '#kit';

/** Green hills and warm wood. */
export const wild: Palette = {
  ...palettes.forest,
  ground: '#8ecb62',
  soil: '#b58352',
  stone: '#a9adb8',
  wood: '#c08a50',
};
