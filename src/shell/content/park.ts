import type { Palette } from '#kit';
import { palettes } from '#kit';

/** The colours of the launcher and its windows: an amusement park in summer. */
export const park: Palette = {
  ...palettes.sea,
  main: '#f2643d',
  primaryButton: '#ff8f1f',
  secondary: '#2f9df0',
  frame: '#c07c3e',
  hud: '#17385c',
  sky: '#38aef2',
  haze: '#e2f7ff',
  ground: '#8ed158',
  leaf: '#4fb05a',
};
