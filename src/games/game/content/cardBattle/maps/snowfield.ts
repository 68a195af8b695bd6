/*
 * Describes the snowfield map as data, again with a grid of 24 columns and 10 rows. A new
 * lower-case letter in the grid also needs an entry in "things".
 */
import { firStrip, palettes, rock } from '#kit';
import type { MapPlan } from './MapPlan.ts';
import { lake, low, roads } from './scenery.ts';

const palette = palettes.snow;

/**
 * All three roads meet at 900 640: the first passes through, the second ends and the third begins
 * there. The lake is given as a path, not as a position, which allows an irregular shore.
 */
export const snowfield: MapPlan = {
  palette,
  ground: 'snow',
  ways: [
    ...roads(
      '#d3e6f2',
      '#b4cfe2',
      'M180 300 C300 480 420 560 900 640 S1700 400 2100 540 S2500 600 2640 420',
      'M180 1020 C260 800 500 640 900 640',
      'M900 640 C1300 760 1500 1000 2640 1020',
    ),
    lake('M1900 720 q160 -70 300 0 q90 80 -50 130 q-160 40 -270 -20 q-60 -60 20 -110z', '#9fdcf2', '#ffffff'),
  ],
  things: { t: low(palette, 'snowy'), r: rock(palette, 2) },
  horizon: firStrip('#5a8fae', 110),
  level: 13,
  bosses: [18, 18, 18],
  index: { player: 3, map: 1, boss: 4, small: 7 },
  rows: `
    ........................
    ...t..r....t..t....r..t.
    .A....1......2...t..3...
    ....t......1......2...X.
    ...@...t.......r........
    ......1....t..2....3....
    .t.......2..........t.2.
    .....r.......1..t....3..
    .B......3..r......2...Y.
    ...t......t..Z..3..t....`,
};
