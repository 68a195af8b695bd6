import type { Palette } from '#kit';
import { palettes } from '#kit';

/** A village during a fair. */
export const village: Palette = { ...palettes.farm, main: '#d9663a' };
