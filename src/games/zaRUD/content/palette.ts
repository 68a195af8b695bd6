import type { Palette } from '#kit';
import { palettes } from '#kit';

/** A land of sweets with mint-green grass, biscuit paths and raspberry-red buttons. */
export const sweets: Palette = {
  ...palettes.candy,
  ground: '#b9e8b4',
  soil: '#fbdcb0',
};
