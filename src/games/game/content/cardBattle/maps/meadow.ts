/*
 * Describes the meadow map as data, with a grid of 24 columns and 10 rows whose lower-case letters
 * each need an entry in "things". Unlike the cave and the snowfield, it sets no bosses.
 */
import { bush, flower, palettes, rock, woodStrip } from '#kit';
import type { MapPlan } from './MapPlan.ts';
import { lake, low, roads } from './scenery.ts';

const palette = palettes.forest;

/**
 * The second road branches off at 1260 560, where two curves of the first one meet. The rows
 * string begins with a line break and includes the indentation.
 */
export const meadow: MapPlan = {
  palette,
  ground: 'grass',
  ways: [
    ...roads(
      '#e6c994',
      '#cfa96c',
      'M180 300 C220 460 300 540 420 560 S900 700 1260 560 S2100 420 2700 300',
      'M1260 560 C1500 640 1500 900 1980 1020',
      'M1900 470 C2200 560 2400 700 2700 660',
    ),
    lake(980, 860, '#58b8e0', '#f0dfae'),
  ],
  things: {
    t: low(palette, 'round'),
    o: low(palette, 'blossom', 2),
    b: bush(palette, 1),
    f: flower(palette, 2),
    r: rock(palette, 1),
  },
  horizon: woodStrip('#3f9a55', 100),
  level: 1,
  index: { player: 1, map: 2, small: 7 },
  rows: `
    ........................
    ..t..b...t.....o...b..t.
    .B..f.....1...r.....2.D.
    .t.......o....2.........
    ...@...1.......f...3....
    .........1............E.
    ......fb.......1...f....
    ....b..2........r...3.t.
    .b..........t.3.C.....b.
    ...t.o........b...t..f..`,
};
