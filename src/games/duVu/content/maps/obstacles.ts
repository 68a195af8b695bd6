/*
 * Builds the obstacles of a yard from an area and an index. Each builder returns exactly one part
 * named `wall` plus the index, which stands for the whole area, and unnamed pictures that only
 * decorate it. The index therefore has to differ between the obstacles and border walls of one
 * map.
 */
import type { Art, PartSource } from '#kit';
import { art, barrel, box, crate, darker, lighter, lilyPad, line, nineSlice, outlined, picture } from '#kit';
import { temple } from '../palette.ts';
import { plantsOnBed } from './plants.ts';
import type { Area } from './walls.ts';
import { areaMarker, grassWall } from './walls.ts';

// Obstacles within a yard. Nothing sticks out above the upper edge of the area, because characters are always drawn in
// front of obstacles.

type Obstacle = (area: Area, i: number) => PartSource[];

/**
 * The area's x has to be a multiple of 20, because `plantsOnBed` uses x / 20 to choose the first
 * plant. An x of 40 starts with index 2, the green bush.
 */
export const flowerBed: Obstacle = (area, i) => [...grassWall(area, i), ...plantsOnBed(area)];

const WATER_COLOR = '#4f9fb0';
/**
 * The margins keep the round corners undistorted when the pond is stretched. They take up 84 units
 * each way, so a pond should be larger than that.
 */
const pondBasin: Art = nineSlice(
  120,
  100,
  box(2, 4, 116, 94, 30, darker(temple.stone, 0.24), outlined) +
    box(2, 2, 116, 88, 30, temple.stone, outlined) +
    box(15, 14, 90, 64, 20, darker(WATER_COLOR, 0.3), outlined) +
    box(17, 24, 86, 52, 17, WATER_COLOR),
  { left: 42, top: 40, right: 42, bottom: 44 },
);
const ripple: Art = art(60, 14, line('M4 8 q13 -8 26 0 t26 0', lighter(WATER_COLOR, 0.45), 4));
/**
 * One pad for each of the two shares in `pond`, matched by index.
 */
const lilyPads = [0, 1].map((seed) => lilyPad({ ...temple, leaf: '#6f9a4e' }, seed));

/** A pond with a stone edge. */
export const pond: Obstacle = ([x, y, width, height], i) => [
  picture(pondBasin, { name: `wall${i}`, x, y, width, height, anchor: [0, 0] }),
  ...[0.3, 0.62].map((share, j) => picture(ripple, { x: x + width * share, y: y + 34 + j * 24 })),
  ...[0.24, 0.74].map((share, j) => picture(lilyPads[j]!, { x: x + width * share, y: y + 58 - j * 6 })),
];

const STACK_SPACING = { width: 76, depth: 50 } as const;
const lootItems = [crate(temple), barrel(temple), crate({ ...temple, wood: '#9a6a48' })];

/** Rows of crates and barrels. */
export const lootPile: Obstacle = (area, i) => {
  const [x, y, width, height] = area;
  // Rounded, and the columns then share the real width: 300 / 76 gives 4 columns, 75 apart. A
  // width under 38 gives none.
  const columns = Math.round(width / STACK_SPACING.width);
  // The 46 keeps the upper row below the area's top edge. A height of 160 gives 2 rows; under 96
  // there are none, and only the marker is left.
  const rows = Math.floor((height - 46) / STACK_SPACING.depth);
  return [
    areaMarker(`wall${i}`, area),
    ...Array.from({ length: rows * columns }, (_, n) => {
      // Counts row by row from the back, so nearer rows are drawn over those behind. With 4
      // columns, n = 5 is row 1, column 1.
      const [row, column] = [Math.floor(n / columns), n % columns];
      return picture(lootItems[(column + row * 2 + i) % lootItems.length]!, {
        x: x + ((column + 0.5) * width) / columns,
        y: y + height - 8 - (rows - 1 - row) * STACK_SPACING.depth,
      });
    }),
  ];
};
