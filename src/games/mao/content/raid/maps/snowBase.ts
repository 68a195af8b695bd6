import { palettes } from '#kit';
import type { RaidPlan } from './RaidPlan.ts';
import { barrels, boulder, container, low, snowBank, snowman, snowWall } from './scenery.ts';

export const snowBase: RaidPlan = {
  name: '雪地基地',
  palette: palettes.snow,
  ground: 'snow',
  houses: 'snowy',
  fields: {
    '=': { color: '#cddbe6', edge: '#aac2d4' },
    '~': { color: '#9fdcf2', edge: '#ffffff', round: 80 },
  },
  things: {
    T: low('snowy', '#4c9a8a'),
    R: boulder('#a9bccb'),
    B: barrels,
    S: snowWall,
    N: snowman,
    F: container('#ff8a3d'),
  },
  around: [low('snowy', '#4c9a8a', 1), low('snowy', '#5aa898', 1), low('snowy', '#4c9a8a', 0.9)],
  horizon: snowBank,
  rows: `
    ..........==..........................
    ..........==..........................
    .T..T.....==........0hhhh..T..........
    ..........==.0hhhh..hhhhh.....0hhhh.T.
    ......oo..==.hhhhh.Bhhhhh.ooo.hhhhh...
    ......oo.N==.hhhhh..hhhhh.oooBhhhhh...
    ...R......==Bhhhhh............hhhhhT..
    ..........==......T......RT.........T.
    ======================================
    ======================================
    ......SS..==....SSS.....==............
    .T......T.==.T~~~~~~~.T.==.0hhhh.ooo..
    ..0hhhh...==oo~~~~~~~.oo==.hhhhh.ooo..
    ..hhhhh.R.==oo~~~~~~~.oo==Bhhhhh......
    ..hhhhh...==oo~~~~~~~.oo==.hhhhh.N..T.
    ..hhhhh.oo==.........R..==...~~~~~~...
    ........oo================...~~~~~~...
    .......B..================T.R~~~~~~R..
    .T........==.R..........==....SS......
    ...0hhhh.T==..0hhhh.....==..0hhhh..oo.
    ...hhhhh..==..hhhhh.ooo.==N.hhhhh..oo.
    ...hhhhh..==F.hhhhh.ooo.==..hhhhh..oo.
    ...hhhhh..==..hhhhhB...F==..hhhhhB....
    ..........==T...........==........T...
    .T........==........T...==..........T.`,
};
