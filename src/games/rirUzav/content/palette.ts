import type { Palette } from '#kit';
import { palettes } from '#kit';

/** Colours of this game: jade, bamboo and a little gold. */
export const jade: Palette = {
  ...palettes.sea,
  main: '#1f9483',
  primaryButton: '#ff9433',
  secondary: '#3f8fc4',
  frame: '#4d8a6a',
  paper: '#f5f6e2',
  card: '#fffef4',
  ink: '#26473f',
  hud: '#0f3a3c',
  roundness: 0.7,
  ground: '#9bcf7a',
  soil: '#d8bd86',
  leaf: '#3f9a62',
  wood: '#b98a4e',
};
