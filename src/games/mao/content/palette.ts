import type { Palette } from '#kit';
import { palettes } from '#kit';

/** A cat's camp behind the lines: canvas green, sand and signal orange. */
export const camp: Palette = { ...palettes.desert, main: '#5d8a4a', primaryButton: '#ff8a2c' };
