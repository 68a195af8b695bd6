import type { Palette } from '#kit';
import { palettes } from '#kit';

/** A walled temple in the mountains in autumn. */
export const temple: Palette = {
  ...palettes.dojo,
  ground: '#d9c08f',
  soil: '#c9a877',
  stone: '#cdbfa9',
  leaf: '#d9622f',
};
