/*
 * Describes a desert map as data: colours, drawings for the letters, plants for the border and a
 * grid of 38 by 25 letters. `raidMap` reads it and turns each letter into a square of 80 pixels,
 * which gives 3040 by 2000. A capital letter without an entry in `objects` draws nothing, yet it
 * still keeps loose decorations off its square.
 */
import type { Color } from '#kit';
import { bush, clearWater, compose, palettes, scaled, tuftOfGrass, well } from '#kit';
import { pebbles } from './groundDecorations.ts';
import { dunes } from './horizons.ts';
import type { RaidPlan } from './RaidPlan.ts';
import { barrels, boulder, cactus, desertStall, lowTree, sandbags } from './scenery.ts';

/**
 * Base for the bushes. Two of them replace the leaf colour again, so a change here reaches only
 * `thicket`.
 */
const plantPalette = { ...palettes.desert, leaf: '#7fae4c' } as const;
const thicket = bush(plantPalette, 1);
const scrub = scaled(0.5, bush({ ...plantPalette, leaf: '#b3b061' }, 2));
const grass = tuftOfGrass({ ...palettes.desert, ground: '#cfae62' });
/** A palm with a bush below it. */
const oasis = (leaf: Color, size: number) => compose(lowTree('palm', leaf, size), scaled(0.9, thicket));

/**
 * The three candidates whose upper left corners are farthest from the landing point at (300, 600)
 * get the crates. Here these are the two "oo" areas near the right edge, at distances of about
 * 2591 and 2508, and the house at the lower right with 2353. Moving houses or "o" squares can
 * change this choice.
 */
export const desertVillage: RaidPlan = {
  name: '沙漠小镇',
  palette: { ...palettes.desert },
  ground: 'sand',
  houses: 'adobe',
  road: { color: '#dcb070', edgeColor: '#c69657' },
  lanes: { color: '#cb9f5e', width: 11, dashLength: 92, gapLength: 24, positions: [0.3, 0.7] },
  water: { ...clearWater, bank: '#e9dca0', rim: '#c69657' },
  objects: {
    P: lowTree('palm', '#6fae4a', 0.86),
    C: cactus,
    R: boulder('#c79468'),
    B: barrels,
    W: scaled(0.78, well(palettes.desert)),
    M: desertStall,
    F: sandbags(),
  },
  groundDecorations: [scrub, pebbles('#c79468'), grass, pebbles('#b98a60')],
  borderObjects: [
    oasis('#6fae4a', 0.86),
    scaled(1.15, thicket),
    oasis('#8fb552', 0.7),
    scaled(1.25, bush({ ...plantPalette, leaf: '#a3b95c' }, 2)),
    oasis('#5f9e4a', 0.96),
  ],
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
    .........==FFF........M...==..........
    .....P...==.......R..P....==oooFFF.oo.
    .C......C===================ooo....oo.
    .........===================...M...R..
    ...0hhhh.==...............==..0hhhh...
    ...hhhhhB==..0hhhh..0hhhh.==..hhhhh.C.
    ...hhhhh.==..hhhhhB.hhhhh.==..hhhhhB..
    ...hhhhh.==..hhhhh..hhhhhB==..hhhhh...
    ........P==..hhhhh..hhhhh.==.R......P.
    ..R......==.C......C......==..........`,
};
