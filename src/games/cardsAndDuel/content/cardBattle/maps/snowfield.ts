/*
 * Describes the map with id 3 as data: three roads that meet at one point, a frozen pond, and a
 * grid of letters for the rest. Most art takes the snow palette, while the bushes of the upper
 * edge take a copy with pale leaves. That copy is kept apart so that other plants keep their leaf
 * colour.
 */
import { bush, firStrip, palettes, rock, scaled, tent, tree } from '#kit';
import type { MapPlan } from './MapPlan.ts';
import { frozenPond } from './pond.ts';
import { drawRoads, lowTree } from './scenery.ts';
import { iceCrystals, igloo, snowdrift, snowman, wolfDen } from './snowDecorations.ts';
import { withPlantsInFront } from './topEdges.ts';

const palette = palettes.snow;
/** Bushes are covered with snow. */
const snowyPalette = { ...palette, leaf: '#d3e8f4' } as const;

/**
 * The first child indexes fit the grid: A and B take 1 and 2, the @ takes 3, the three X take 4 to
 * 6, and enemies begin at 7. Another X would therefore push the enemies to 8. All three roads
 * share the point 900 640.
 */
export const snowfield: MapPlan = {
  id: 'ihkoy4',
  palette,
  ground: 'snow',
  roads: [
    ...drawRoads(
      '#d3e6f2',
      '#b4cfe2',
      'M180 300 C300 480 420 560 900 640 S1700 400 2100 540 S2500 600 2640 420',
      'M660 300 C680 420 740 560 900 640',
      'M900 640 C1300 760 1500 1000 2640 1020',
    ),
  ],
  ponds: [{ x: 1900, y: 720, art: frozenPond }],
  // The positions of these letters in `rows` are those of the decorations.
  decorations: {
    d: snowdrift,
    e: wolfDen,
    i: iceCrystals,
    n: tent(palette),
    s: snowman,
    u: igloo,
    g: scaled(0.45, rock(palette, 1)),
    t: lowTree(palette, 'snowy'),
    r: rock(palette, 2),
  },
  topEdge: withPlantsInFront(firStrip('#5a8fae', 110), [
    rock(palette, 1),
    bush(snowyPalette, 2),
    bush(snowyPalette, 1),
  ]),
  sideScenery: [tree(palette, 'snowy')],
  firstLevel: 13,
  bossLevels: { X: 18 },
  firstChildIndexes: { start: 3, exits: 1, bosses: 4, enemies: 7 },
  rows: `
    ........................
    ..t.tr.u..s..r.tu..r.tt.
    .A...B..1..it3.2..ti..e.
    ..t@..dg..g1..d...2..X..
    ....i...t...d......i...t
    g..d..1..i....2.d..3..d.
    .g..g..d.2..........t.2.
    ...g.rn.t..d.1...3..d.e.
    tt.st..3.rg..i..d.2..X..
    .t.tt.dt..tgX.t.3.t.igtt
    t.ttr.t.tt.tg.tt.r.ttr.t`,
};
