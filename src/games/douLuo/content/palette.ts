import type { Palette } from '#kit';
import { palettes } from '#kit';

/** A valley with green grass and old grey-blue walls. */
export const valley: Palette = {
  ...palettes.cave,
  main: '#5a56c4',
  primaryButton: '#ff9e3a',
  secondary: '#3f9fae',
  frame: '#4a5a80',
  paper: '#eef3f4',
  card: '#ffffff',
  ink: '#2d3658',
  hud: '#1a2140',
  roundness: 0.8,
  ground: '#7fc9a4',
  soil: '#c4ad8a',
  leaf: '#3f9f86',
  wood: '#a8744a',
  stone: '#a4b0cc',
  water: '#3fb6cf',
};

/** The palette of the valley with some other colours. */
export const valleyWith = (colors: Partial<Palette>): Palette => ({ ...valley, ...colors });
