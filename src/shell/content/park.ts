import type { Palette } from '#kit';
import { palettes } from '#kit';

/** The shell's own place: an amusement park on a summer's day. */
export const park: Palette = {
  ...palettes.sea,
  main: '#f2643d',
  loud: '#ff9a1f',
  normal: '#2f9df0',
  frame: '#c07c3e',
  hud: '#17385c',
  sky: '#4db8f5',
  haze: '#e4f8ff',
  ground: '#93d45c',
};
