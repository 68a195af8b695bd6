import type { Art, Color } from '#kit';
import {
  art,
  box,
  cube,
  darker,
  disc,
  fineline,
  groundShadow,
  lighter,
  line,
  mergedCircles,
  moved,
  oreBlock,
  outlined,
  outlineStroke,
  oval,
  path,
  scaled,
  scaledAt,
  times,
} from '#kit';
import { minerals, rockColorOf, withNumberedKeys } from './minerals.ts';

/** Width and height of a cell in the world, and of the pictures in it. */
export const CELL_SIZE = 96;
/** Width and height of a block in a mine. */
export const SHAFT_BLOCK_SIZE = 74;

const LEAF_COLOR = '#4f9f55';

/** Blocks have a shadow only in the world. In the bag they have none, and drops on the ground have their own. */
const shadowInWorld = (isInWorld: boolean, y: number, width: number, height: number) =>
  isInWorld ? moved(CELL_SIZE / 2, y, groundShadow(width, height)) : '';

const flowers = (isInWorld: boolean, petalColor: Color): Art => {
  const flower = (x: number, y: number, size: number) =>
    scaledAt(
      x,
      y,
      size,
      line('M0 0 Q-3 -12 0 -24', darker(LEAF_COLOR, 0.2), 5) +
        times(5, (i) => moved(0, -26, oval(0, -8, 5.5, 8, petalColor, outlineStroke(2.5)), i * 72)) +
        disc(0, -26, 5.5, '#ffd65c', outlineStroke(2.5)),
    );
  return art(
    CELL_SIZE,
    CELL_SIZE,
    shadowInWorld(isInWorld, 84, 34, 8) + flower(28, 70, 0.95) + flower(66, 66, 0.85) + flower(48, 86, 1.15),
  );
};

const grass = (isInWorld: boolean, color: Color, earColor?: Color): Art => {
  const bladeOfGrass = (x: number, height: number, bend: number) =>
    path(
      `M${x - 6} 84 Q${x - 4} ${84 - height * 0.6} ${x + bend} ${84 - height} Q${x + 5} ${84 - height * 0.5} ${x + 6} 84z`,
      color,
      fineline,
    ) + (earColor ? oval(x + bend, 82 - height, 4.5, 9, earColor, outlineStroke(2.5)) : '');
  return art(
    CELL_SIZE,
    CELL_SIZE,
    shadowInWorld(isInWorld, 84, 36, 8) +
      bladeOfGrass(24, 40, -10) +
      bladeOfGrass(72, 42, 10) +
      bladeOfGrass(38, 58, -4) +
      bladeOfGrass(60, 54, 6) +
      bladeOfGrass(49, 44, 1),
  );
};

const tree = (isInWorld: boolean, leafColor: Color, woodColor: Color): Art =>
  art(
    CELL_SIZE,
    CELL_SIZE,
    shadowInWorld(isInWorld, 88, 42, 7) +
      path('M36 56 L34 88 Q48 94 62 88 L60 56z', woodColor, outlined) +
      line('M44 68 v16', lighter(woodColor, 0.25), 4) +
      mergedCircles(
        [
          [24, 46, 19],
          [72, 46, 19],
          [48, 50, 19],
          [34, 27, 21],
          [62, 27, 21],
        ],
        leafColor,
      ),
  );

/** A short log with a leaf on it. */
const log = (leafColor: Color, woodColor: Color): Art =>
  art(
    CELL_SIZE,
    CELL_SIZE,
    moved(
      48,
      50,
      box(-38, -19, 72, 38, 16, woodColor, outlined) +
        line('M-24 -9 h26 M-30 2 h16 M-4 3 h14 M-22 11 h24', darker(woodColor, 0.28), 3.5) +
        oval(27, 0, 13, 19, lighter(woodColor, 0.62), outlined) +
        oval(27, 0, 6, 10, 'none', outlineStroke(2.5)) +
        path('M-10 -18 Q-30 -22 -26 -42 Q-4 -42 -10 -18z', leafColor, fineline) +
        line('M-12 -21 L-20 -34', darker(leafColor, 0.25), 2.5),
      -14,
    ),
  );

const planks = (color: Color): Art =>
  art(
    CELL_SIZE,
    CELL_SIZE,
    times(3, (i) =>
      moved(
        0,
        i * 22,
        box(8, 14, 80, 20, 4, color, outlined) +
          line('M16 20 h34', lighter(color, 0.45), 4) +
          line(`M${60 - i * 12} 27 h16`, darker(color, 0.2), 3),
      ),
    ),
  );

const oreHeaps = minerals.map(({ color }, i) => {
  const rockColor = rockColorOf(i);
  const lump = (x: number, y: number, r: number) =>
    path(
      `M${x - r} ${y} L${x - r * 0.4} ${y - r * 0.9} L${x + r * 0.7} ${y - r * 0.7} L${x + r} ${y + r * 0.3} L${x} ${y + r}z`,
      color,
      fineline,
    ) + line(`M${x - r * 0.3} ${y - r * 0.4} L${x + r * 0.3} ${y - r * 0.3}`, lighter(color, 0.55), 3);
  return i < 2
    ? cube(
        color,
        [
          [30, 36],
          [62, 30],
          [54, 48],
        ]
          .map(([x, y]) => oval(x!, y!, 7, 4, darker(color, 0.08)))
          .join(''),
      )
    : cube(
        rockColor,
        lump(30, 34, 13) + lump(62, 28, 11) + lump(56, 48, 8),
        lump(36, 79, 7) + lump(70, 78, 5),
      );
});

const treeColors: readonly (readonly [leaf: Color, wood: Color])[] = [
  [LEAF_COLOR, '#9a6538'],
  ['#e8963a', '#8a5238'],
  ['#f08fb4', '#7a4a5c'],
];

/** All blocks of the world, in the order of their table. */
const drawBlocks = (isInWorld: boolean): readonly Art[] => [
  flowers(isInWorld, '#ffffff'),
  flowers(isInWorld, '#ffb03a'),
  flowers(isInWorld, '#c07af0'),
  ...treeColors.map(([leaf, wood]) => tree(isInWorld, leaf, wood)),
  grass(isInWorld, '#6fb84a'),
  grass(isInWorld, '#a8b84a', '#f2c84a'),
  grass(isInWorld, '#3fa08a', '#8fe0c8'),
  ...oreHeaps,
];

/** Some blocks change when they are collected: trees become logs, and grass becomes planks. */
const productsOfPlants: readonly Art[] = [
  ...treeColors.map(([leaf, wood]) => log(leaf, wood)),
  planks('#e0b070'),
  planks('#c98a4a'),
  planks('#9a5f3c'),
];
const carriedBlocks = drawBlocks(false).map((block, i) => productsOfPlants[i - 3] ?? block);

/**
 * The pictures of blocks, by their names in the tables: "jz_1" in the world, "jz_1-1" in the bag and on the ground.
 */
export const worldBlockPictures: Record<string, Art> = {
  ...withNumberedKeys('jz_', drawBlocks(true)),
  ...Object.fromEntries(carriedBlocks.map((block, i) => [`jz_${i + 1}-1`, block])),
};

/** The pictures of blocks in mines, by their numbers in the table: "101", "102" and so on. */
export const shaftBlockPictures: Record<string, Art> = withNumberedKeys(
  '',
  minerals.map(({ color }, i) =>
    scaled(SHAFT_BLOCK_SIZE / 80, i < 2 ? oreBlock(color, undefined, i) : oreBlock(rockColorOf(i), color, i)),
  ),
  101,
);
