import type { Palette } from '#kit';
import { palettes } from '#kit';

/** The fort at dusk: a violet sky, an orange horizon and purple cloth. */
export const dusk: Palette = {
  ...palettes.arena,
  main: '#8f4a86',
  primaryButton: '#ff9430',
  secondary: '#5c7bd0',
  frame: '#6b4658',
  paper: '#faeedd',
  card: '#fffaf1',
  ink: '#43283d',
  hud: '#2b1a38',
  sky: '#5a3f8c',
  haze: '#ffb070',
  leaf: '#7a4f6a',
  ground: '#a8825c',
  soil: '#7f5f4a',
  wood: '#9a623c',
  stone: '#a79ab0',
};

/** The graveyard in the moonlight. */
export const night: Palette = {
  ...dusk,
  sky: '#1f2450',
  haze: '#5f7fb0',
  leaf: '#2f5a6a',
  ground: '#5a7a7a',
  soil: '#3f5660',
  stone: '#8a9ab8',
};

/** The mountain of the dragon. */
export const embers: Palette = {
  ...dusk,
  sky: '#3a1420',
  haze: '#ff7a3c',
  leaf: '#5a2a30',
  ground: '#6a4038',
  soil: '#4a2a2c',
  stone: '#7a5a58',
  wood: '#5a3a34',
};

/** The snowy mountain pass. */
export const frost: Palette = {
  ...dusk,
  sky: '#4a6fb0',
  haze: '#d8ecff',
  leaf: '#4f8a8f',
  ground: '#dfeaf5',
  soil: '#8fa3c4',
  stone: '#9fb4d0',
  wood: '#6b5a66',
};

/** The world behind the rifts. */
export const abyss: Palette = {
  ...dusk,
  sky: '#150f2e',
  haze: '#8a3fd0',
  leaf: '#3a2a6a',
  ground: '#4a3a78',
  soil: '#2f2454',
  stone: '#6a5a98',
  wood: '#3f3058',
};
