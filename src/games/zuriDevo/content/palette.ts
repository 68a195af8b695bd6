import type { Palette } from '#kit';
import { palettes } from '#kit';

/** Islands in the morning sun. */
export const islands: Palette = {
  ...palettes.sea,
  main: '#2f9df0',
  primaryButton: '#ff9e2c',
  secondary: '#35b58a',
  frame: '#c98a4b',
  sky: '#4fb8f5',
  haze: '#e6f8ff',
  ground: '#86cf5f',
  soil: '#dcae78',
  water: '#2fb4dc',
};

/** Colours of the two players' clothes and buttons. */
export const playerColors = ['#ff5f47', '#3fa2ff'] as const;
