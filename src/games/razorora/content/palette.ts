import type { Palette } from '#kit';
import { palettes } from '#kit';

/** A boxing ring under floodlights, with red ropes, a blue floor and golden details. */
export const palette: Palette = {
  ...palettes.arena,
  main: '#d8423f',
  primaryButton: '#ff8a1f',
  secondary: '#3f74d8',
  frame: '#6a2c3a',
  paper: '#fff2e2',
  card: '#fffaf4',
  ink: '#4a2230',
  hud: '#2a1226',
  ground: '#5b7fd0',
  soil: '#3a4f9a',
  wood: '#c9702f',
};
