import {
  cloudPicture,
  component,
  cracks,
  darker,
  groundStrip,
  mix,
  OUTLINE,
  oreBlock,
  picture,
  scaled,
  shape,
  signpost,
  tree,
  undergroundTile,
  woodStrip,
} from '#kit';
import { ORE, shaftBlocks } from '../goods/blocks.ts';
import { wild } from '../palette.ts';
import { overHead, showCut } from './bars.ts';
import { gantry } from './gantry.ts';
import { shoring } from './shoring.ts';

/** The shaft is so many blocks wide; its deepest line lies at the end of this height. */
const [COLUMNS, DEPTH] = [14, 9398] as const;
const WIDTH = COLUMNS * ORE;
/** Where the role stands at first. */
const SURFACE = 6 * ORE;

const cracked = ([1, 2, 3] as const).map((stage) => scaled(ORE / 80, cracks(stage)));

const [soil, ...others] = Object.entries(shaftBlocks);
const surface = scaled(ORE / 80, oreBlock(wild.ground));

const [bar, loss] = overHead(ORE / 2, 40, 2, 'hp');

/** One block of the shaft. "surface" is what he stands on before he digs. */
export const oreComp = component('OreComp', ORE, ORE, {
  clickThrough: true,
  controllers: {
    ore: [...Object.keys(shaftBlocks), 'surface'],
    empty: ['there', 'gone'],
    cracks: ['0', '1', '2', '3'],
  },
  parts: [
    picture(soil![1], {
      name: 'block',
      index: 0,
      visibleOn: { empty: ['there'] },
      pages: {
        ore: {
          ...Object.fromEntries(others.map(([name, art]) => [name, { art }])),
          surface: { art: surface },
        },
      },
    }),
    picture(cracked[0]!, {
      name: 'crack',
      index: 1,
      visibleOn: { cracks: ['1', '2', '3'], empty: ['there'] },
      pages: { cracks: { 2: { art: cracked[1]! }, 3: { art: cracked[2]! } } },
    }),
    { ...bar!, visibleOn: { empty: ['there'] } },
    loss!,
  ],
  transitions: {
    hurtShow: {
      steps: [5, -5, 0].map((x, i) => ({ part: 'block', at: i * 45, to: { x }, ms: 45 })),
    },
    cutHpShow: showCut(-18, ['hp']),
  },
});

/** Unseen walls to both sides of the shaft, from high above it to its deepest line, and a floor below that. */
const SKY = 800;
const high = (DEPTH + SKY) / 7;
const walls = Array.from({ length: 16 }, (_, i) => {
  const [side, part] = [i % 2, Math.floor(i / 2)];
  const place =
    part < 7
      ? { x: side ? WIDTH : -ORE, y: part * high - SKY, width: ORE, height: high }
      : { x: (side * WIDTH) / 2, y: DEPTH, width: WIDTH / 2, height: ORE };
  return shape('none', { name: `wall${i}`, index: i, ...place });
});
export const mapOre = component('MapOre', WIDTH, DEPTH, { clickThrough: true, parts: walls });

/** What lies behind the blocks and beside them; it moves with them. The shaft begins at its x 0. */
const SIDE = (1600 - WIDTH) / 2;
const strip = groundStrip(wild, 'grass', 160, 2);
const rockBeside = (x: number) => [
  picture(undergroundTile(wild, 'grass', 3), {
    x,
    y: SURFACE + strip.height,
    width: SIDE,
    height: DEPTH,
    tiled: true,
  }),
  picture(strip, { x, y: SURFACE, width: SIDE, tiled: true }),
];
export const shaftBack = component('ShaftBack', WIDTH, DEPTH, {
  clickThrough: true,
  parts: [
    shape('rect', {
      x: -SIDE,
      y: -SKY,
      width: 1600,
      height: SURFACE + SKY + ORE,
      colors: [wild.sky, wild.haze],
    }),
    picture(cloudPicture(1.1), { x: 180, y: 60 }),
    picture(cloudPicture(0.8), { x: 760, y: -20 }),
    picture(woodStrip(mix(wild.leaf, wild.haze, 0.45), 190, 2), {
      x: -SIDE,
      y: SURFACE + ORE - 190,
      width: 1600,
      tiled: true,
    }),
    shape('rect', {
      y: SURFACE + ORE,
      width: WIDTH,
      height: DEPTH,
      color: darker(mix(wild.soil, wild.hud, 0.45), 0.3),
    }),
    ...rockBeside(-SIDE),
    ...rockBeside(WIDTH),
    ...[-5, WIDTH].map((x) => shape('rect', { x, y: SURFACE, width: 5, height: DEPTH, color: OUTLINE })),
    ...shoring(WIDTH, SURFACE + strip.height, DEPTH - SURFACE),
    picture(gantry(WIDTH), { x: WIDTH / 2, y: SURFACE + 4 }),
    picture(tree(wild, 'round', 3), { x: -196, y: SURFACE + 4 }),
    picture(tree(wild, 'round', 5), { x: WIDTH + 170, y: SURFACE + 4 }),
    picture(signpost(wild), { x: -100, y: SURFACE + 4 }),
  ],
});

/** Lies under the last line of a mine; nobody digs through it. */
export const shaftFloor = component('ShaftFloor', WIDTH, 500, {
  clickThrough: true,
  parts: [
    picture(undergroundTile(wild, 'stone', 3), { width: WIDTH, height: 500, tiled: true }),
    picture(groundStrip(wild, 'stone', strip.height, 1), { width: WIDTH, height: strip.height, tiled: true }),
  ],
});
export const SHAFT_WIDTH = WIDTH;
