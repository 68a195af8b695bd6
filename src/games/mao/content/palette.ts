import type { Palette } from '#kit';
import { palettes } from '#kit';

/** The colours of all windows in this game. */
export const camp: Palette = { ...palettes.desert, main: '#5d8a4a', primaryButton: '#ff8a2c' };
