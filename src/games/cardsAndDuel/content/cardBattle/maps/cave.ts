/*
 * Describes the cave as data for `cardMap`: enemies of the levels 20 to 22, six bosses and a
 * single exit.
 */
import { crystals, mineCart, palettes, rock, scaled } from '#kit';
import { caveSideStrip } from './caveSideStrip.ts';
import { dragonHoard } from './dragonHoard.ts';
import type { MapPlan } from './MapPlan.ts';
import { caveLake } from './pond.ts';
import { drawRoads } from './scenery.ts';
import { rockEdge } from './topEdges.ts';

const palette = palettes.cave;

/**
 * The roads are in pixels and don't follow the letters: they start at exit A, at (1.5 × 120, 2.5 ×
 * 120) = (180, 300), and end beside the bosses Y and Z. Six boss letters fill the child indexes 3
 * to 8, so the enemies start at 9. Another boss would have to move them to 10.
 */
export const cave: MapPlan = {
  palette,
  ground: 'soil',
  roads: [
    ...drawRoads(
      '#7d75a0',
      '#4d476c',
      'M180 300 C300 480 420 560 900 560 S1700 700 2100 540 S2500 292 2660 292',
      'M900 560 C1200 800 1500 1030 2660 1045',
    ),
  ],
  ponds: [
    { x: 960, y: 905, art: caveLake },
    { x: 2185, y: 775, art: caveLake },
  ],
  // The positions of these letters in `rows` are those of the decorations.
  decorations: {
    w: mineCart(palette, '#ffd24a'),
    h: dragonHoard,
    g: scaled(0.5, crystals('#7fe0f0')),
    k: crystals('#7fe0f0'),
    p: crystals('#c78aff'),
    r: rock(palette, 2),
  },
  topEdge: rockEdge,
  sideScenery: caveSideStrip,
  firstLevel: 20,
  bossLevels: { W: 25, X: 30, Y: 35, Z: 40 },
  firstChildIndexes: { start: 2, exits: 1, bosses: 3, enemies: 9 },
  rows: `
    ........................
    ..kr.wkr..r.kp..r.pk..r.
    .A..g..1..g..2...g...Yh.
    k..@.p....g.1..3..W...g.
    .........1......2......r
    .g..g..1......2..g..rW..
    r..g.g......2r...W......
    .kp..2.....1...3.......k
    r..k..3g..k.....2....Zh.
    .r...kr.r..pX..r.3p....k
    rkr.kpr.kr.rp.kr.pkr.rkp`,
};
