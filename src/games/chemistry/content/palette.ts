import type { Palette } from '#kit';
import { palettes } from '#kit';

/** A bright laboratory, with the violet of iodine for its buttons. */
export const lab: Palette = { ...palettes.laboratory, main: '#7a5fd0', normal: '#2fb5a8', loud: '#ff9e2c' };
