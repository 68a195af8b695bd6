import type { Palette } from '#kit';
import { palettes } from '#kit';

/** An old school at night, with green walls, moonlight and a warm lantern. */
export const palette: Palette = {
  ...palettes.cave,
  main: '#2f7f78',
  primaryButton: '#ffab33',
  secondary: '#5f7fd0',
  frame: '#5560a8',
  paper: '#f0f1fb',
  card: '#ffffff',
  ink: '#273050',
  hud: '#0f1a28',
  wood: '#8a6a52',
  stone: '#7d8ba0',
  leaf: '#3f7f68',
};
