import type { Art, Block, Color, PartSource } from '#kit';
import {
  blocksOf,
  box,
  cover,
  darker,
  lighter,
  nineSlice,
  OUTLINE,
  shape,
  verticalGradientBetween,
} from '#kit';
import type { SchoolPlan } from './SchoolPlan.ts';
import { CELL, inPixels } from './SchoolPlan.ts';

/** How much of a wall's square is its top where its front is seen. */
const TOP = 32;
const LINE = 4;
const ROUND = 10;
const SKIRTING = 12;
/** How far down a square its front has its middle, the skirting board aside. */
export const FRONT_MIDDLE = (TOP + CELL - SKIRTING) / 2;

/** A rounded field that stretches over a whole stretch of wall. */
function slabOf(color: Color, round: number): Art {
  const size = round * 2 + 4;
  return nineSlice(size, size, box(0, 0, size, size, round, color), round);
}

const body = slabOf(OUTLINE, ROUND);

const SHADE = 22;
const shade = nineSlice(
  SHADE * 2,
  SHADE,
  box(0, -SHADE, SHADE * 2, SHADE * 2, 12, verticalGradientBetween(0, SHADE, '#2b203066', '#2b203000')),
  { left: 16, right: 16, top: 0, bottom: 0 },
);

/** The side that is in the shade, with its skirting board. */
const frontOf = (color: Color): Art => {
  const height = CELL - TOP - LINE;
  return nineSlice(
    24,
    height,
    box(0, 0, 24, height, 5, color) +
      box(0, 0, 24, 8, 0, darker(color, 0.22)) +
      box(0, height - SKIRTING, 24, SKIRTING, 4, darker(color, 0.34)),
    { left: 10, right: 10, top: 0, bottom: 0 },
  );
};

/** So far from its edges the top of a wall that is as thick as a room lies deeper. */
const SUNK = 20;
const sunkOf = (color: Color): Art =>
  nineSlice(
    28,
    28,
    box(0, 0, 28, 28, 8, lighter(color, 0.3)) +
      box(0, 0, 28, 25, 8, darker(color, 0.24)) +
      box(0, 5, 28, 20, 7, darker(color, 0.1)),
    12,
  );

/**
 * All walls of a map. Whatever hangs together is drawn as one piece, layer by layer: the shadows on the floor, the
 * outline, the fronts, the tops and the light on their edges.
 */
export function wallsOf({ wall }: SchoolPlan, rows: readonly string[]): readonly PartSource[] {
  const isWall = (x: number, y: number) => rows[y]?.[x] === '#';
  /** Stretches from left to right of squares of one kind, in px. */
  const along = (belongs: (x: number, y: number) => boolean): Block[] =>
    rows.flatMap((_, row) => blocksOf(rows, (x, y) => y === row && belongs(x, y)).map(inPixels));
  const upright = [...(rows[0] ?? '')].flatMap((_, column) =>
    blocksOf(rows, (x, y) => x === column && isWall(x, y)).map(inPixels),
  );
  const stretches = [...along(isWall), ...upright.filter(({ height }) => height > CELL)];
  const fronts = along((x, y) => isWall(x, y) && !isWall(x, y + 1));
  const edges = along((x, y) => isWall(x, y) && !isWall(x, y - 1));
  const isInside = (x: number, y: number) =>
    isWall(x, y) && isWall(x + 1, y) && isWall(x, y + 1) && isWall(x + 1, y + 1);
  const thick = blocksOf(rows, isInside).map(inPixels);
  const sunk = sunkOf(wall.color);
  const [top, front] = [slabOf(wall.color, ROUND - 2), frontOf(wall.front)];
  return [
    ...fronts.map(({ x, y, width }) => cover(shade, x + 2, y + CELL - 2, width - 4, SHADE)),
    ...stretches.map(({ x, y, width, height }) => cover(body, x, y, width, height)),
    ...fronts.map(({ x, y, width }) => cover(front, x + LINE, y + TOP, width - 2 * LINE, CELL - TOP - LINE)),
    ...stretches.map(({ x, y, width, height }) =>
      cover(top, x + LINE, y + LINE, width - 2 * LINE, height - CELL + TOP - 2 * LINE),
    ),
    // Between stretches that lie side by side.
    ...thick.map(({ x, y, width, height }) =>
      cover(top, x + CELL / 2 - ROUND, y + TOP / 2 - ROUND, width + 2 * ROUND, height + 2 * ROUND),
    ),
    ...thick.map(({ x, y, width, height }) =>
      cover(sunk, x + SUNK, y + SUNK, width + CELL - 2 * SUNK, height + TOP - 2 * SUNK),
    ),
    ...edges.map(({ x, y, width }) =>
      shape('rect', {
        x: x + 12,
        y: y + 7,
        width: width - 24,
        height: 4,
        color: lighter(wall.color, 0.45),
        radius: 2,
      }),
    ),
  ];
}
