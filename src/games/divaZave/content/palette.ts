import type { Palette } from '#kit';
import { palettes } from '#kit';

/** Colours of the windows, the buttons and the boat in this game. */
export const openSea: Palette = { ...palettes.sea };
