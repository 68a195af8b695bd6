import type { Palette } from '#kit';
import { palettes } from '#kit';

/** Colours of all windows in this game. */
export const openSea: Palette = { ...palettes.sea };
