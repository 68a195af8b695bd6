import type { Palette } from '#kit';
import { palettes } from '#kit';

/** Warm rock colours, with a clear sky above. */
export const mine: Palette = { ...palettes.mine, sky: '#7ccbf0', haze: '#e6f6ee', ground: '#8fcb70' };
