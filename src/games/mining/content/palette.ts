import type { Palette } from '#kit';
import { palettes } from '#kit';

/** Lamplight on rock, under a clear sky. */
export const mine: Palette = { ...palettes.mine, sky: '#7ccbf0', haze: '#e6f6ee', ground: '#8fcb70' };
