import type { Palette } from '#kit';
import { palettes } from '#kit';

/** A mountain above the clouds, with jade-green roofs, pale stone and peach blossom. */
export const peak: Palette = {
  ...palettes.ink,
  main: '#1f8f86',
  primaryButton: '#f2803c',
  secondary: '#4d8fc4',
  frame: '#6f8f7a',
  paper: '#f6f4e4',
  card: '#fffef6',
  ink: '#2c4340',
  hud: '#17302f',
  roundness: 0.7,
  sky: '#a9dfe6',
  haze: '#f3f7e6',
  ground: '#a8d193',
  soil: '#d8c79a',
  leaf: '#46a37c',
  wood: '#a8694a',
  stone: '#c4d0cb',
  water: '#5cc4cf',
};

/** The landscapes of the three battles, by battle number. */
export const landscapes = [
  { name: 'bamboo', palette: peak },
  { name: 'desert', palette: palettes.desert },
  { name: 'abyss', palette: { ...palettes.cave, ground: '#6d6496', stone: '#7d76a6' } },
] as const satisfies readonly { name: string; palette: Palette }[];
