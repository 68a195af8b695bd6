/*
 * Describes the cave map as data: scenery along drawn roads, levels, and a text grid of 24 columns
 * and 10 rows. Lower-case letters in the grid are looked up in "things".
 */
import { crystals, palettes, rock } from '#kit';
import { rockFace } from './horizons.ts';
import type { MapPlan } from './MapPlan.ts';
import { lake, roads } from './scenery.ts';

const palette = palettes.cave;

/**
 * The second road starts at 900 560, a point the first one passes through, so move both together
 * to keep the fork closed.
 */
export const cave: MapPlan = {
  palette,
  ground: 'soil',
  ways: [
    ...roads(
      '#7d75a0',
      '#4d476c',
      'M180 300 C300 480 420 560 900 560 S1700 700 2100 540 S2500 300 2700 300',
      'M900 560 C1200 800 1500 1000 2640 1020',
    ),
    lake(840, 880, '#ff7a3a', '#ffc04a'),
    lake(1960, 700, '#ff7a3a', '#ffc04a'),
  ],
  things: { k: crystals('#7fe0f0'), p: crystals('#c78aff'), r: rock(palette, 2) },
  horizon: rockFace,
  level: 20,
  bosses: [25, 30],
  index: { player: 2, map: 1, boss: 3, small: 9 },
  rows: `
    ........................
    ...r..k....r..p....r..k.
    .A....1......2...r..3.Y.
    ....p......1......2.....
    ...@......X...........X.
    ......1.......2....3....
    .k.......2..........r.2.
    .....r.......1..p....3..
    ..p.....3..k..X...2...Y.
    ...r..r...X.....3..r....`,
};
