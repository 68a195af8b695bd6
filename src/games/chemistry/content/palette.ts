import type { Palette } from '#kit';
import { palettes } from '#kit';

/** A bright laboratory, with the violet of iodine for its buttons. */
export const lab: Palette = {
  ...palettes.laboratory,
  main: '#7a5fd0',
  secondary: '#2fb5a8',
  primaryButton: '#ff9e2c',
};
