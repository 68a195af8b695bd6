import { palettes } from '#kit';
import type { RaidPlan } from './RaidPlan.ts';
import { barrels, boulder, cactus, dunes, low, sandbags, well } from './scenery.ts';

export const desertVillage: RaidPlan = {
  name: '沙漠小镇',
  palette: { ...palettes.desert },
  ground: 'sand',
  houses: 'adobe',
  fields: {
    '=': { color: '#dcb070', edge: '#c69657' },
    '~': { color: '#57b9c9', edge: '#e9dca0', round: 70 },
  },
  things: {
    P: low('palm', '#6fae4a', 0.86),
    C: cactus,
    R: boulder('#c79468'),
    B: barrels,
    W: well,
    F: sandbags(),
  },
  around: [low('palm', '#6fae4a', 0.86), cactus, low('palm', '#5f9e4a', 0.9)],
  horizon: dunes,
  rows: `
    .........==...........................
    ..P......==.......P......P............
    .........==.0hhhh..0hhhh......0hhhh.P.
    .........==.hhhhh..hhhhhB.ooo.hhhhh...
    ......oo.==.hhhhhB.hhhhh..ooo.hhhhh...
    ....C.oo.==.hhhhh..hhhhh......hhhhh...
    .R.......==W.....C......R...C......P..
    ======================================
    ======================================
    ......FF.==...............==..........
    .P.......==...P.......R..P==.0hhhh.oo.
    ..0hhhh..==.oo.~~~~~~.....==.hhhhh.oo.
    ..hhhhhB.==.oo.~~~~~~.ooo.==.hhhhhBoo.
    ..hhhhh.R==.oo.~~~~~~Pooo.==Whhhhh....
    ..hhhhh..==...P~~~~~~...C.==.......C..
    .........==FFF............==..........
    .....P...==.......R..P....==oooFFF.oo.
    .C......C===================ooo....oo.
    .........===================.......R..
    ...0hhhh.==...............==..0hhhh...
    ...hhhhhB==..0hhhh..0hhhh.==..hhhhh.C.
    ...hhhhh.==..hhhhhB.hhhhh.==..hhhhhB..
    ...hhhhh.==..hhhhh..hhhhhB==..hhhhh...
    ........P==..hhhhh..hhhhh.==.R......P.
    ..R......==.C......C......==..........`,
};
