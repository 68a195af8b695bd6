import type { Color } from '#kit';
import { dryGrass, filledPath, outlineOf, palettes, rock, skeleton, tent, tree } from '#kit';
import { dunes } from './horizons.ts';
import type { MapPlan } from './MapPlan.ts';
import { pond } from './pond.ts';
import { balls, ruin, stones } from './sandSights.ts';
import { low, roads } from './scenery.ts';

const palette = palettes.desert;
const [DARKER, PALER] = ['#e9c27e', '#f7dfab'] as const;
/** Where the wind has left other sand. */
const hollow = (x: number, y: number, rx: number, ry: number, color: Color = DARKER) =>
  filledPath(color, outlineOf({ x, y, rx, ry }));

export const desert: MapPlan = {
  palette,
  ground: 'sand',
  ways: [
    hollow(980, 250, 270, 74),
    hollow(1700, 330, 210, 62, PALER),
    hollow(2420, 330, 230, 70),
    hollow(440, 830, 300, 92),
    hollow(1760, 880, 250, 90, PALER),
    hollow(2640, 850, 190, 80),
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
    g: stones,
    d: dryGrass,
    f: balls,
    b: skeleton(palette.ground),
    u: ruin,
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
