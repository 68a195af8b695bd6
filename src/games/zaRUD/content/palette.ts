import type { Palette } from '#kit';
import { palettes } from '#kit';

/** A land of sweets: mint grass, biscuit paths, and raspberry over all. */
export const sweets: Palette = {
  ...palettes.candy,
  ground: '#b9e8b4',
  soil: '#fbdcb0',
};
