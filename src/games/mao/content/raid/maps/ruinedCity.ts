/*
 * Describes a ruined city as data for `raidMap`, with wide roads, wrecks and a murky pond. The
 * water keeps a `deep` colour, so `ground.ts` draws it round. Vehicles and roadblocks stand on the
 * roads: a capital letter with "=" directly on both sides in its row counts as road, and the
 * surface continues below it. Two such letters side by side would leave a gap.
 */
import { bush, clearWater, palettes, scaled, tuftOfGrass } from '#kit';
import { pebbles, rubble } from './groundDecorations.ts';
import { brokenWall } from './horizons.ts';
import type { RaidPlan } from './RaidPlan.ts';
import { barrels, billboard, boulder, lowTree, roadblock, sandbags, streetLamp, truck } from './scenery.ts';

/**
 * The pond of five by three squares measures 400 by 240, and its wet area is 60 pixels smaller on
 * each side, 280 by 120. An "o" area is only a candidate for crates: the one left of the pond is
 * about 2056 from the landing point and loses to two houses with 2353 and 2239.
 */
export const ruinedCity: RaidPlan = {
  name: '废弃城区',
  palette: { ...palettes.school, ground: '#a7a99b' },
  ground: 'grass',
  houses: 'ruin',
  road: { color: '#6d717c', edgeColor: '#c9c8bd' },
  lanes: { color: '#b9b8ae', width: 9, dashLength: 56, gapLength: 54, positions: [0.5] },
  // Dirty water
  water: {
    ...clearWater,
    shallow: '#8fae8a',
    deep: '#76987c',
    bank: '#8d8f88',
    rim: '#6d717c',
    light: '#c9dcb8',
  },
  objects: {
    V: truck('#b8704a'),
    R: boulder('#9599a3'),
    F: sandbags('#b5ad92'),
    B: barrels,
    T: lowTree('bare', '#7a8a5a'),
    L: streetLamp,
    X: roadblock,
    M: billboard,
  },
  groundDecorations: [
    rubble,
    tuftOfGrass({ ...palettes.school, ground: '#8fa06a' }),
    pebbles('#8d9098'),
    scaled(0.5, bush({ ...palettes.school, leaf: '#8a9a5c' }, 3)),
  ],
  borderObjects: [
    lowTree('round', '#7a8a5a', 0.9),
    lowTree('bare', '#7a8a5a', 1),
    lowTree('round', '#8a9468', 0.9),
  ],
  horizon: brokenWall,
  rows: `
    ..........===.........................
    ..........===.........................
    ..T.......===.0hhhh.0hhhh......0hhhh..
    ..........===.hhhhhBhhhhh.ooo..hhhhhT.
    ......oo..===Bhhhhh.hhhhh.oooB.hhhhh..
    .R....oo..===.hhhhh.hhhhhR.....hhhhh..
    .........L===......R.....L...M......R.
    ======================================
    =====V=================X=======V======
    =================V=======X============
    ...FFF....===L..........L===L.........
    ..0hhhh...===.oooo.......===..0hhhh.T.
    ..hhhhh.oo===.oooo.0hhhh.=X=F.hhhhh...
    ..hhhhh.oo===.oooo.hhhhhR===F.hhhhh...
    ..hhhhhBoo=V=......hhhhh.===..hhhhh...
    ..........===..M...hhhhhB===.R~~~~~oo.
    .R........===.FF..R......===oo~~~~~oo.
    ........R.====X=============oo~~~~~oo.
    .........L=============V====oo........
    .T.0hhhh..===R..........L=V=..0hhhh...
    ...hhhhh.T===.0hhhh.ooo..===..hhhhh.R.
    ...hhhhh..===.hhhhh.ooo..===.Bhhhhh...
    ...hhhhhR.===.hhhhhB....R===..hhhhh...
    ..........===.hhhhh......===..........
    ..........===..........T.===T.......R.`,
};
