/*
 * Provides the pieces of a mine shaft: the block with its states, the map with its boundary, the
 * scenery and the floor. The map and the scenery share one coordinate system, in which `x` 0 is
 * the left edge of the shaft and `y` grows downwards, with the ground six blocks below 0. Most
 * measures derive from the block size, so the pieces stay aligned when it changes.
 */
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
  treetopStrip,
  undergroundTile,
} from '#kit';
import { SHAFT_BLOCK_SIZE, shaftBlockPictures } from '../goods/blocks.ts';
import { wild } from '../palette.ts';
import { gantry } from './gantry.ts';
import { damageTransition, labelsAbove } from './labelsAbove.ts';
import { shoring } from './shoring.ts';

/** The width of a shaft in blocks, and the depth of the deepest one. */
const [COLUMNS, DEPTH_PX] = [14, 9398] as const;
const WIDTH = COLUMNS * SHAFT_BLOCK_SIZE;
/** Position of the ground on which the player starts. */
const SURFACE_Y = 6 * SHAFT_BLOCK_SIZE;

/**
 * The picture for a stage is at index stage - 1. Stage 0 has none, and the crack part is hidden
 * then.
 */
const crackPictures = ([1, 2, 3] as const).map((stage) => scaled(SHAFT_BLOCK_SIZE / 80, cracks(stage)));

/**
 * The first entry is the default picture of a block, and the others become pages of `ore`. The
 * controller lists the same keys in the same order, so its first value matches the default. The
 * object must not be empty.
 */
const [soil, ...others] = Object.entries(shaftBlockPictures);
const surfaceBlock = scaled(SHAFT_BLOCK_SIZE / 80, oreBlock(wild.ground));

/**
 * The order matters: the bar comes first, then the text. Only the bar is hidden with the block, so
 * the damage of the last hit can still be shown when the block is gone.
 */
const [blockHpBar, damageText] = labelsAbove(SHAFT_BLOCK_SIZE / 2, 40, 2, 'hp');

/** A block in a mine. "surface" is the top layer, on which the player starts. */
export const shaftBlock = component('OreComp', SHAFT_BLOCK_SIZE, SHAFT_BLOCK_SIZE, {
  clickThrough: true,
  controllers: {
    ore: [...Object.keys(shaftBlockPictures), 'surface'],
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
          surface: { art: surfaceBlock },
        },
      },
    }),
    picture(crackPictures[0]!, {
      name: 'crack',
      index: 1,
      visibleOn: { cracks: ['1', '2', '3'], empty: ['there'] },
      pages: { cracks: { 2: { art: crackPictures[1]! }, 3: { art: crackPictures[2]! } } },
    }),
    { ...blockHpBar!, visibleOn: { empty: ['there'] } },
    damageText!,
  ],
  transitions: {
    hurtShow: {
      steps: [5, -5, 0].map((x, i) => ({ part: 'block', at: i * 45, to: { x }, ms: 45 })),
    },
    cutHpShow: damageTransition(-18, ['hp']),
  },
});

const SKY_HEIGHT = 800;
/**
 * Seven pieces reach from -800 down to 9398, so each is 10198 / 7, or about 1457, high.
 */
const wallHeight = (DEPTH_PX + SKY_HEIGHT) / 7;
/** Invisible walls on both sides of the shaft, and a floor below it. The walls extend above the ground. */
const walls = Array.from({ length: 16 }, (_, i) => {
  // Even numbers are on the left and odd ones on the right. Number 5 gives side 1 and part 2, the
  // third piece of the right wall. Numbers 14 and 15 give part 7, the two halves of the floor.
  const [side, part] = [i % 2, Math.floor(i / 2)];
  // The walls stand just outside the shaft, so its full width stays free, and the floor begins
  // exactly at the full depth.
  const area =
    part < 7
      ? {
          x: side ? WIDTH : -SHAFT_BLOCK_SIZE,
          y: part * wallHeight - SKY_HEIGHT,
          width: SHAFT_BLOCK_SIZE,
          height: wallHeight,
        }
      : { x: (side * WIDTH) / 2, y: DEPTH_PX, width: WIDTH / 2, height: SHAFT_BLOCK_SIZE };
  return shape('none', { name: `wall${i}`, index: i, ...area });
});
export const shaftMap = component('MapOre', WIDTH, DEPTH_PX, { clickThrough: true, parts: walls });

/**
 * Each side gets half of what the shaft leaves of the 1600 wide backdrop. This stays positive only
 * while a block is narrower than about 114.
 */
const SIDE_WIDTH = (1600 - WIDTH) / 2;
/**
 * Its height also sets where the rock and the supports begin, and how high the top strip of the
 * mine floor is.
 */
const grassStrip = groundStrip(wild, 'grass', 160, 2);
/**
 * Fills one side, with `x` as its left edge. The rock starts where the grass strip ends, so the
 * two don't overlap.
 */
const rockAt = (x: number) => [
  picture(undergroundTile(wild, 'grass', 3), {
    x,
    y: SURFACE_Y + grassStrip.height,
    width: SIDE_WIDTH,
    height: DEPTH_PX,
    tiled: true,
  }),
  picture(grassStrip, { x, y: SURFACE_Y, width: SIDE_WIDTH, tiled: true }),
];
/** The scenery behind and next to the blocks. It scrolls with them. The left edge of the shaft is at `x` 0. */
export const shaftBack = component('ShaftBack', WIDTH, DEPTH_PX, {
  clickThrough: true,
  parts: [
    shape('rect', {
      x: -SIDE_WIDTH,
      y: -SKY_HEIGHT,
      width: 1600,
      height: SURFACE_Y + SKY_HEIGHT + SHAFT_BLOCK_SIZE,
      colors: [wild.sky, wild.haze],
    }),
    picture(cloudPicture(1.1), { x: 180, y: 60 }),
    picture(cloudPicture(0.8), { x: 760, y: -20 }),
    picture(treetopStrip(mix(wild.leaf, wild.haze, 0.45), 190, 2), {
      x: -SIDE_WIDTH,
      y: SURFACE_Y + SHAFT_BLOCK_SIZE - 190,
      width: 1600,
      tiled: true,
    }),
    shape('rect', {
      y: SURFACE_Y + SHAFT_BLOCK_SIZE,
      width: WIDTH,
      height: DEPTH_PX,
      color: darker(mix(wild.soil, wild.hud, 0.45), 0.3),
    }),
    ...rockAt(-SIDE_WIDTH),
    ...rockAt(WIDTH),
    ...[-5, WIDTH].map((x) => shape('rect', { x, y: SURFACE_Y, width: 5, height: DEPTH_PX, color: OUTLINE })),
    ...shoring(WIDTH, SURFACE_Y + grassStrip.height, DEPTH_PX - SURFACE_Y),
    picture(gantry(WIDTH), { x: WIDTH / 2, y: SURFACE_Y + 4 }),
    picture(tree(wild, 'round', 3), { x: -196, y: SURFACE_Y + 4 }),
    picture(tree(wild, 'round', 5), { x: WIDTH + 170, y: SURFACE_Y + 4 }),
    picture(signpost(wild), { x: -100, y: SURFACE_Y + 4 }),
  ],
});

/** The floor of a mine, which can't be dug up. */
export const shaftFloor = component('ShaftFloor', WIDTH, 500, {
  clickThrough: true,
  parts: [
    picture(undergroundTile(wild, 'stone', 3), { width: WIDTH, height: 500, tiled: true }),
    picture(groundStrip(wild, 'stone', grassStrip.height, 1), {
      width: WIDTH,
      height: grassStrip.height,
      tiled: true,
    }),
  ],
});
export const SHAFT_WIDTH = WIDTH;
