import type { Palette } from '#kit';
import { palettes } from '#kit';

/** A village green on the day of its fair. */
export const village: Palette = { ...palettes.farm, main: '#d9663a' };
