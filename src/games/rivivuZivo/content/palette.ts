import type { Palette } from '#kit';
import { palettes } from '#kit';

/** A school on a treasure hunt: warm brick, blackboard green and gold. */
export const campusPalette: Palette = {
  ...palettes.school,
  primaryButton: '#ff9e2c',
};
