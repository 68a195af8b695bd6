/*
 * Describes a harbour map as data for `raidMap`: straight basin, iron houses, containers around
 * the edge and a grid of 38 by 25 letters. The water has no `deep` colour, and `ground.ts` takes
 * that as the sign for a basin with waves instead of a round pond.
 */
import { palettes, rope, scaled } from '#kit';
import { pebbles, puddle } from './groundDecorations.ts';
import { openSea } from './horizons.ts';
import type { RaidPlan } from './RaidPlan.ts';
import { barrels, container, crane, dinghy, sandbags, streetLamp, truck } from './scenery.ts';

/**
 * The choice of crate areas is close here. The house at the upper right wins the third place with
 * a distance of about 2139, ahead of the "oo" area at the lower right with 2112. One square
 * further left, the house would drop to about 2060 and lose its crates to that area.
 */
export const harbour: RaidPlan = {
  name: '货运港口',
  palette: { ...palettes.sea, stone: '#b9c0c8' },
  ground: 'stone',
  houses: 'iron',
  road: { color: '#7b8794', edgeColor: '#e9c95a' },
  water: { color: '#3f97c0', edgeColor: '#dfe6ec', cornerRadius: 18 },
  lanes: { color: '#dfe6ec', width: 9, dashLength: 60, gapLength: 50, positions: [0.5] },
  objects: {
    K: container('#e2703f'),
    B: barrels,
    L: streetLamp,
    A: dinghy,
    C: crane,
    V: truck('#4f9de6'),
    R: sandbags('#c9b890'),
  },
  groundDecorations: [rope, pebbles('#9aa4ae'), puddle],
  borderObjects: [container('#e2703f'), container('#4f8fc0'), container('#e0b040')].map((art) =>
    scaled(1.3, art),
  ),
  horizon: openSea,
  rows: `
    ...........==.........................
    ...........==.........................
    ...........==.........................
    .....A.....==.0hhhh..0hhhh..A.........
    .KK........==.hhhhhKKhhhhh....0hhhh...
    .......oo..==.hhhhh..hhhhh.oo.hhhhh...
    .......oo..==Bhhhhh..hhhhh.oo.hhhhh...
    ....B......==......B......Boo.hhhhhKK.
    .....V....L==...........L..C..........
    ======================================
    ======================================
    ...........==L...........==L.........L
    .K.0hhhh...==..~~~~~~~~..==.0hhhh.ooo.
    ...hhhhh.oo==.....A....K.==.hhhhh.ooo.
    .K.hhhhh.oo==.ooo..ooo...==.hhhhh.....
    ...hhhhh...==.ooo..ooo.K.==.hhhhh.....
    ........B..==.B...B......==B......K...
    ..B.......L==.......R...L==....V.K..B.
    .....C.....================.K.........
    ...0hhhh...================...0hhhh...
    ...hhhhh...==..0hhhh.....==oo.hhhhh...
    ...hhhhh.oo==..hhhhh.K...==oo.hhhhh.B.
    ...hhhhh.oo==..hhhhh.KK..==oo.hhhhh...
    .R.........==B.hhhhh...V.==...........
    ...........==............==.........R.`,
};
