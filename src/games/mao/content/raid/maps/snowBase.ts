/*
 * Describes one raid map as plain data: its colours, the drawings it uses and a grid of characters
 * that lays it out. Capital letters in the grid refer to the keys of `objects`, so a new letter
 * needs an entry there.
 */
import { clearWater, palettes, scaled, tent, tuftOfGrass } from '#kit';
import { pebbles, snowDrift } from './groundDecorations.ts';
import { snowBank } from './horizons.ts';
import type { RaidPlan } from './RaidPlan.ts';
import { barrels, boulder, container, lowTree, snowman, snowWall } from './scenery.ts';

/**
 * The grid has 25 rows of 38 characters, and each row has to keep that length for the columns to
 * line up. A `0` is the upper left cell of a block five wide and four high that is filled up with
 * `h`. The fir among the ground decorations is scaled twice, 0.42 × 0.72, so it is about 0.3 of
 * its full size. In `water`, the fields after the spread replace those of `clearWater`, and the
 * others stay.
 */
export const snowBase: RaidPlan = {
  name: '雪地基地',
  palette: palettes.snow,
  ground: 'snow',
  houses: 'snowy',
  road: { color: '#cddbe6', edgeColor: '#aac2d4' },
  lanes: { color: '#b2c7d6', width: 10, dashLength: 40, gapLength: 14, positions: [0.28, 0.72] },
  water: {
    ...clearWater,
    shallow: '#b9e6f6',
    deep: '#9ad6ee',
    bank: '#ffffff',
    rim: '#aac2d4',
    light: '#ffffff',
  },
  isFrozen: true,
  objects: {
    T: lowTree('snowy', '#4c9a8a'),
    R: boulder('#a9bccb'),
    B: barrels,
    S: snowWall,
    N: snowman,
    A: tent(palettes.snow),
    F: container('#ff8a3d'),
  },
  groundDecorations: [
    snowDrift,
    pebbles('#a9bccb'),
    scaled(0.42, lowTree('snowy', '#4c9a8a')),
    snowDrift,
    tuftOfGrass({ ...palettes.snow, ground: '#a5bccb' }),
  ],
  borderObjects: [
    lowTree('snowy', '#4c9a8a', 1),
    lowTree('snowy', '#5aa898', 1),
    lowTree('snowy', '#4c9a8a', 0.9),
  ],
  horizon: snowBank,
  rows: `
    ..........==..........................
    ..........==..........................
    .T..T.....==........0hhhh..T..........
    ..........==.0hhhh..hhhhh.....0hhhh.T.
    ......oo..==.hhhhh.Bhhhhh.ooo.hhhhh...
    ......oo.N==.hhhhh..hhhhh.oooBhhhhh...
    ...R......==Bhhhhh............hhhhhT..
    ..........==......T...A..RT.........T.
    ======================================
    ======================================
    ......SS..==....SSS.....==........A...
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
    ..........==T........A..==........T...
    .T........==........T...==..........T.`,
};
