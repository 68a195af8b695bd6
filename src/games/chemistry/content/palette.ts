import type { Palette } from '#kit';
import { palettes } from '#kit';

/** A bright laboratory. The buttons are violet like iodine vapour. */
export const lab: Palette = {
  ...palettes.laboratory,
  main: '#7a5fd0',
  secondary: '#2fb5a8',
  primaryButton: '#ff9e2c',
};
