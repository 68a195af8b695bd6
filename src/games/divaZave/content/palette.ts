import type { Palette } from '#kit';
import { palettes } from '#kit';

/** A fishing boat on the open sea. */
export const openSea: Palette = { ...palettes.sea };
