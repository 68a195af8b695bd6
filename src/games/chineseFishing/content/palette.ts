import type { Palette } from '#kit';
import { palettes } from '#kit';

/** Painted with ink on old paper, with a seal's red for all that matters. */
export const ink: Palette = { ...palettes.ink, sky: '#e6dfca', haze: '#f8f3e4', water: '#8fb0a8' };
