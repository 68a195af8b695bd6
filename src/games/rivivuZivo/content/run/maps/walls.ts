import type { Art, Block, Color, PartSource } from '#kit';
import {
  box,
  cover,
  darker,
  lighter,
  mergeCellsIntoBlocks,
  nineSlice,
  OUTLINE,
  shape,
  verticalGradientBetween,
} from '#kit';
import type { SchoolPlan } from './SchoolPlan.ts';
import { CELL_SIZE, toPixels } from './SchoolPlan.ts';

/** Height of the upper side of a wall. The rest of the cell shows the front. */
const WALL_TOP_HEIGHT = 32;
const OUTLINE_WIDTH = 4;
const CORNER_RADIUS = 10;
const SKIRTING_HEIGHT = 12;
/** Distance between the upper edge of a cell and the middle of the front, without the skirting board. */
export const WALL_FRONT_CENTER_Y = (WALL_TOP_HEIGHT + CELL_SIZE - SKIRTING_HEIGHT) / 2;

/** A rounded rectangle that can be stretched over a wall. */
function roundedSlab(color: Color, cornerRadius: number): Art {
  const size = cornerRadius * 2 + 4;
  return nineSlice(size, size, box(0, 0, size, size, cornerRadius, color), cornerRadius);
}

const wallOutline = roundedSlab(OUTLINE, CORNER_RADIUS);

const SHADOW_HEIGHT = 22;
const floorShadow = nineSlice(
  SHADOW_HEIGHT * 2,
  SHADOW_HEIGHT,
  box(
    0,
    -SHADOW_HEIGHT,
    SHADOW_HEIGHT * 2,
    SHADOW_HEIGHT * 2,
    12,
    verticalGradientBetween(0, SHADOW_HEIGHT, '#2b203066', '#2b203000'),
  ),
  { left: 16, right: 16, top: 0, bottom: 0 },
);

/** The shaded front of a wall with its skirting board. */
const wallFront = (color: Color): Art => {
  const height = CELL_SIZE - WALL_TOP_HEIGHT - OUTLINE_WIDTH;
  return nineSlice(
    24,
    height,
    box(0, 0, 24, height, 5, color) +
      box(0, 0, 24, 8, 0, darker(color, 0.22)) +
      box(0, height - SKIRTING_HEIGHT, 24, SKIRTING_HEIGHT, 4, darker(color, 0.34)),
    { left: 10, right: 10, top: 0, bottom: 0 },
  );
};

/** Very thick walls have a recess in the upper side. This is its distance from the edges. */
const RECESS_MARGIN = 20;
const recessedTop = (color: Color): Art =>
  nineSlice(
    28,
    28,
    box(0, 0, 28, 28, 8, lighter(color, 0.3)) +
      box(0, 0, 28, 25, 8, darker(color, 0.24)) +
      box(0, 5, 28, 20, 7, darker(color, 0.1)),
    12,
  );

/**
 * Draws all walls of a map in layers, so that connected walls look like one piece: shadows on the floor, outlines,
 * fronts, upper sides, and light on the edges.
 */
export function wallsOf({ wall }: SchoolPlan, rows: readonly string[]): readonly PartSource[] {
  const isWall = (x: number, y: number) => rows[y]?.[x] === '#';
  /** Horizontal rows of connected cells, in px. */
  const rowStretches = (isIncluded: (x: number, y: number) => boolean): Block[] =>
    rows.flatMap((_, row) =>
      mergeCellsIntoBlocks(rows, (x, y) => y === row && isIncluded(x, y)).map(toPixels),
    );
  const columnStretches = [...(rows[0] ?? '')].flatMap((_, column) =>
    mergeCellsIntoBlocks(rows, (x, y) => x === column && isWall(x, y)).map(toPixels),
  );
  const stretches = [...rowStretches(isWall), ...columnStretches.filter(({ height }) => height > CELL_SIZE)];
  const fronts = rowStretches((x, y) => isWall(x, y) && !isWall(x, y + 1));
  const backEdges = rowStretches((x, y) => isWall(x, y) && !isWall(x, y - 1));
  const isInsideThickWall = (x: number, y: number) =>
    isWall(x, y) && isWall(x + 1, y) && isWall(x, y + 1) && isWall(x + 1, y + 1);
  const thickWalls = mergeCellsIntoBlocks(rows, isInsideThickWall).map(toPixels);
  const recess = recessedTop(wall.color);
  const [top, front] = [roundedSlab(wall.color, CORNER_RADIUS - 2), wallFront(wall.front)];
  return [
    ...fronts.map(({ x, y, width }) =>
      cover(floorShadow, x + 2, y + CELL_SIZE - 2, width - 4, SHADOW_HEIGHT),
    ),
    ...stretches.map(({ x, y, width, height }) => cover(wallOutline, x, y, width, height)),
    ...fronts.map(({ x, y, width }) =>
      cover(
        front,
        x + OUTLINE_WIDTH,
        y + WALL_TOP_HEIGHT,
        width - 2 * OUTLINE_WIDTH,
        CELL_SIZE - WALL_TOP_HEIGHT - OUTLINE_WIDTH,
      ),
    ),
    ...stretches.map(({ x, y, width, height }) =>
      cover(
        top,
        x + OUTLINE_WIDTH,
        y + OUTLINE_WIDTH,
        width - 2 * OUTLINE_WIDTH,
        height - CELL_SIZE + WALL_TOP_HEIGHT - 2 * OUTLINE_WIDTH,
      ),
    ),
    // Fills the gaps between rows of walls that touch.
    ...thickWalls.map(({ x, y, width, height }) =>
      cover(
        top,
        x + CELL_SIZE / 2 - CORNER_RADIUS,
        y + WALL_TOP_HEIGHT / 2 - CORNER_RADIUS,
        width + 2 * CORNER_RADIUS,
        height + 2 * CORNER_RADIUS,
      ),
    ),
    ...thickWalls.map(({ x, y, width, height }) =>
      cover(
        recess,
        x + RECESS_MARGIN,
        y + RECESS_MARGIN,
        width + CELL_SIZE - 2 * RECESS_MARGIN,
        height + WALL_TOP_HEIGHT - 2 * RECESS_MARGIN,
      ),
    ),
    ...backEdges.map(({ x, y, width }) =>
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
