/*
 * Describes the map with id 0, its place in the list of index.ts. Colours come from one shared
 * palette, the roads and the pond are given in map units, and smaller things are placed by letters
 * in a text grid. The same kinds of tree appear at 0.8 of their size inside the grid and at full
 * size in the side scenery.
 */
import { bush, flower, house, palettes, rock, signpost, tree, treetopStrip, tuftOfGrass } from '#kit';
import type { MapPlan } from './MapPlan.ts';
import { pond } from './pond.ts';
import { drawRoads, lowTree } from './scenery.ts';
import { withPlantsInFront } from './topEdges.ts';

const palette = palettes.forest;

/**
 * Both side roads start on the first one: the second at its joint 1260 560, the third at 2000 420,
 * about 13 units from its middle line and so well within its half width of 65. Moving the first
 * road can leave them hanging.
 */
export const meadow: MapPlan = {
  palette,
  ground: 'grass',
  roads: [
    ...drawRoads(
      '#e6c994',
      '#cfa96c',
      'M180 300 C240 400 320 440 440 470 S840 700 1260 560 S2100 420 2580 300',
      'M1260 560 C1500 640 1500 900 1980 1020',
      'M2000 420 C2200 520 2400 680 2580 660',
    ),
  ],
  ponds: [{ x: 980, y: 860, art: pond(palette, '#58b8e0', '#f0dfae') }],
  // The positions of these letters in `rows` are those of the decorations.
  decorations: {
    h: house(palette, 1),
    s: signpost(palette, 'right'),
    g: tuftOfGrass(palette),
    t: lowTree(palette, 'round'),
    o: lowTree(palette, 'blossom', 2),
    b: bush(palette, 1),
    f: flower(palette, 2),
    r: rock(palette, 1),
  },
  topEdge: withPlantsInFront(treetopStrip('#3f9a55', 100), [
    bush(palette, 1),
    bush(palette, 2, true),
    bush(palette, 3),
  ]),
  sideScenery: [tree(palette, 'round'), tree(palette, 'blossom', 2)],
  firstLevel: 1,
  firstChildIndexes: { start: 1, exits: 2, enemies: 7 },
  rows: `
    ........................
    ..t...b..t.f..o.b..t.bt.
    .B..f.h...1..gr....2.D..
    g..@.b.g.o.f..2.........
    .......1............3.g.
    g........1....gf.....E..
    .t..gf.b..g....1..g.....
    .s..b..2........r.b.3gt.
    gb...g.....t..3.C..f..b.
    .t.t.o.f.b..g.b..gt..f.t
    o.t.b.t.f.bto.b.t.fot.bt`,
};
