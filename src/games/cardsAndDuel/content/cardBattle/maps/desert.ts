/*
 * Describes the desert as data for `cardMap`: enemies of the levels 8 to 10, two bosses of level
 * 12 and two exits. Patches of differently coloured sand make the ground less even.
 */
import type { Color } from '#kit';
import { buriedSkeleton, dryGrass, filledPath, palettes, patchOutline, rock, tent, tree } from '#kit';
import type { MapPlan } from './MapPlan.ts';
import { pond } from './pond.ts';
import { pebbles, roundCacti, ruin } from './sandDecorations.ts';
import { drawRoads, lowTree } from './scenery.ts';
import { duneEdge } from './topEdges.ts';

const palette = palettes.desert;
const [DARK_SAND, PALE_SAND] = ['#e9c27e', '#f7dfab'] as const;
/** A patch of sand with another colour. */
const sandPatch = (x: number, y: number, rx: number, ry: number, color: Color = DARK_SAND) =>
  filledPath(color, patchOutline({ x, y, rx, ry }));

/**
 * The patches are listed among the roads because those have no collision, and before the real
 * roads so that these are drawn over them. The roads start at the exits A (180, 300) and B (660,
 * 300) and lead towards the two X, so moving one of these letters means changing a path too. The
 * exits take the child indexes 1 and 2, the start 3, the bosses 4 and 5, and the enemies follow
 * from 6.
 */
export const desert: MapPlan = {
  palette,
  ground: 'sand',
  roads: [
    sandPatch(980, 250, 270, 74),
    sandPatch(1700, 330, 210, 62, PALE_SAND),
    sandPatch(2420, 330, 230, 70),
    sandPatch(440, 830, 300, 92),
    sandPatch(1760, 880, 250, 90, PALE_SAND),
    sandPatch(2640, 850, 190, 80),
    ...drawRoads(
      '#e0b268',
      '#c8954c',
      'M180 300 C300 480 420 560 780 600 S1500 480 1860 560 S2400 600 2640 540',
      'M660 300 C680 400 700 520 780 600',
      'M1860 560 C2100 800 2300 1000 2700 1120',
    ),
  ],
  ponds: [{ x: 1180, y: 880, art: pond(palette, '#45b8c8', '#f8e6b0') }],
  // The positions of these letters in `rows` are those of the decorations.
  decorations: {
    n: tent(palette),
    g: pebbles,
    d: dryGrass,
    f: roundCacti,
    b: buriedSkeleton(palette.ground),
    u: ruin,
    c: lowTree(palette, 'cactus'),
    p: tree(palette, 'palm', 1),
    r: rock(palette, 3),
  },
  topEdge: duneEdge,
  sideScenery: [rock(palette, 3), tree(palette, 'palm', 1), rock(palette, 1)],
  firstLevel: 8,
  bossLevels: { X: 12 },
  firstChildIndexes: { start: 3, exits: 1, bosses: 4, enemies: 6 },
  rows: `
    ........................
    ..c.r.fc.du..r.cd..rfgc.
    .A.f.B.1..d.g2..fc..3.gd
    ...@....b..1.d...g2..fg.
    .....................X..
    g.f...1......d2....3.d.f
    .g...d...2....u....c..2.
    f..g.r...p...1.dr....3.g
    r.rfn.dg3....pd...2.....
    .c..g.c..r.b.c.d3c.r.X..
    r.c.g.rr.c..g.c.rg..c.r.`,
};
