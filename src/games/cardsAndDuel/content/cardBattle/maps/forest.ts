/*
 * Describes one map as plain data: roads, a pond, a grid of letters and the scenery around it. The
 * art is made here by calling the kit and the helpers for roads, ponds and edges, nearly all with
 * the same palette, and index.ts hands the finished plan to cardMap with id 1.
 */
import { bush, firStrip, mushroom, palettes, rock, tent, tree, tuftOfGrass } from '#kit';
import type { MapPlan } from './MapPlan.ts';
import { pond } from './pond.ts';
import { drawRoads, lowTree } from './scenery.ts';
import { withPlantsInFront } from './topEdges.ts';

/**
 * The overrides come after the spread, or the kit's own colours would win. The leaf colour also
 * reaches the reeds of the pond.
 */
const palette = { ...palettes.forest, ground: '#6fae62', leaf: '#2f7f52' } as const;

/**
 * The second road starts at 1020 560, where two curves of the first one meet, so that point has to
 * move in both paths.
 */
export const forest: MapPlan = {
  palette,
  ground: 'grass',
  roads: [
    ...drawRoads(
      '#b9935f',
      '#98754a',
      'M180 300 C400 520 700 460 1020 560 S1600 900 2000 800 S2340 960 2400 1020',
      'M1020 560 C1300 420 1500 300 1860 300',
    ),
  ],
  ponds: [{ x: 900, y: 900, art: pond(palette, '#3f9fae', '#8fae6a') }],
  // The positions of these letters in `rows` are those of the decorations.
  decorations: {
    g: tuftOfGrass(palette),
    t: lowTree(palette, 'pine'),
    o: lowTree(palette, 'round', 3),
    b: bush(palette, 2, true),
    m: mushroom('#b05fd0'),
    r: rock(palette, 2),
    n: tent(palette),
  },
  topEdge: withPlantsInFront(firStrip('#23664a', 110), [
    bush(palette, 1),
    bush(palette, 2, true),
    bush(palette, 3),
  ]),
  sideScenery: [tree(palette, 'pine'), tree(palette, 'round', 3)],
  firstLevel: 4,
  firstChildIndexes: { start: 1, exits: 2, enemies: 5 },
  rows: `
    ........................
    ..tt.t..o.mt..tg.to.tbt.
    .A...g..1......2n.g..tt.
    ....@.t..........g.3..to
    t.........2.m.gtt.g..mt.
    ot.g........b.......r..g
    t.g..gm...........4.gt.t
    t..1.m....3...........t.
    .ot.tgo....gb..4m.g.C..t
    ot..o.t..tm.tg..to.t..ot
    ttot.tto.t.tbt.oto.ttbtt`,
};
