import type { Palette } from '#kit';
import { palettes, rays } from '#kit';

/** Colours of this game: a quiet pond in the evening, with plum and amber over dark water. */
export const dusk: Palette = {
  ...palettes.sea,
  main: '#b8506f',
  primaryButton: '#ff9638',
  secondary: '#4b8fa8',
  frame: '#7a5578',
  paper: '#fff1e4',
  card: '#fffaf5',
  ink: '#4d2f4b',
  hud: '#2c2145',
  ground: '#7f9a62',
  soil: '#8c6650',
  leaf: '#5f8a5c',
  wood: '#a56b47',
};

/** Shown behind catches and behind the rod button. The rays are soft, so they can be enlarged. */
export const goldenRays = rays(170, '#ffd06a');
