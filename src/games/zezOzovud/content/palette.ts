import type { Palette } from '#kit';
import { palettes } from '#kit';

/** Colours of a red canyon at dusk. */
export const canyonPalette: Palette = {
  ...palettes.desert,
  main: '#b8456f',
  primaryButton: '#ff9a2e',
  secondary: '#5578cf',
  frame: '#70405c',
  paper: '#fff0e2',
  card: '#fffaf5',
  ink: '#4d2638',
  hud: '#33172e',
  roundness: 0.6,
  sky: '#6f5fc4',
  haze: '#ffc49a',
  ground: '#e09a6c',
  soil: '#b9614f',
  leaf: '#4fae8f',
  wood: '#b3703f',
  stone: '#b08aa6',
};
