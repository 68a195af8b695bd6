import type { Palette } from '#kit';
import { palettes } from '#kit';

/** Colours of the game: warm brick, blackboard green and gold. */
export const campusPalette: Palette = {
  ...palettes.school,
  primaryButton: '#ff9e2c',
};
