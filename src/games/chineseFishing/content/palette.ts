import type { Palette } from '#kit';
import { palettes } from '#kit';

/** Ink on old paper. Important things are red like a seal. */
export const ink: Palette = { ...palettes.ink, sky: '#e6dfca', haze: '#f8f3e4', water: '#8fb0a8' };
