import { bush, firStrip, palettes, rock, scaled, tent, tree } from '#kit';
import { edged } from './horizons.ts';
import type { MapPlan } from './MapPlan.ts';
import { frozenPond } from './pond.ts';
import { low, roads } from './scenery.ts';
import { den, drift, ice, igloo, snowman } from './snowSights.ts';

const palette = palettes.snow;
/** Under snow. */
const white = { ...palette, leaf: '#d3e8f4' } as const;

export const snowfield: MapPlan = {
  id: 'ihkoy4',
  palette,
  ground: 'snow',
  ways: [
    ...roads(
      '#d3e6f2',
      '#b4cfe2',
      'M180 300 C300 480 420 560 900 640 S1700 400 2100 540 S2500 600 2640 420',
      'M660 300 C680 420 740 560 900 640',
      'M900 640 C1300 760 1500 1000 2640 1020',
    ),
  ],
  ponds: [{ x: 1900, y: 720, art: frozenPond }],
  things: {
    d: drift,
    e: den,
    i: ice,
    n: tent(palette),
    s: snowman,
    u: igloo,
    g: scaled(0.45, rock(palette, 1)),
    t: low(palette, 'snowy'),
    r: rock(palette, 2),
  },
  horizon: edged(firStrip('#5a8fae', 110), [rock(palette, 1), bush(white, 2), bush(white, 1)]),
  woods: [tree(palette, 'snowy')],
  level: 13,
  bosses: { X: 18 },
  index: { player: 3, map: 1, boss: 4, small: 7 },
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
