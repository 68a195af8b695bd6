import { palettes, rock, scaled, tent, tree } from '#kit';
import { dunes } from './horizons.ts';
import type { MapPlan } from './MapPlan.ts';
import { pond } from './pond.ts';
import { low, roads } from './scenery.ts';

const palette = palettes.desert;

export const desert: MapPlan = {
  palette,
  ground: 'sand',
  ways: [
    ...roads(
      '#e0b268',
      '#c8954c',
      'M180 300 C300 480 420 560 780 600 S1500 480 1860 560 S2400 600 2640 540',
      'M660 300 C680 400 700 520 780 600',
      'M1860 560 C2100 800 2300 1000 2700 1120',
    ),
  ],
  ponds: [{ x: 1180, y: 880, art: pond(palette, '#45b8c8', '#f8e6b0') }],
  things: {
    n: tent(palette),
    g: scaled(0.45, rock(palette, 1)),
    c: low(palette, 'cactus'),
    p: tree(palette, 'palm', 1),
    r: rock(palette, 3),
  },
  horizon: dunes,
  woods: [rock(palette, 3), tree(palette, 'palm', 1), rock(palette, 1)],
  level: 8,
  bosses: { X: 12 },
  index: { player: 3, map: 1, boss: 4, small: 6 },
  rows: `
    ........................
    ..c.r..c.g..r..c..r.gc.r
    .A...B.1....g2...c..3.g.
    ..c@....g..1.....g2...g.
    .....................X..
    g.....1.......2.g..3....
    .g..g....2g........c..2.
    ...g.r...p...1..rg...3..
    r.r.n..g3....pg...2.....
    .c..g.c..r.g.c..3c.r.X..
    r.c.g.rr.c..g.c.rg..c.r.`,
};
