import type { Art } from '../Art.ts';
import { art, artAt } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, lighter } from '../color.ts';
import { box, groundShadow, line, outlined, path, times } from '../shapes.ts';

const FENCE_COLOR: Color = '#fdf9f0';
const FENCE_PIECE_PX = 80;
const PICKETS_PER_PIECE = 3;
const FIRST_PICKET_X = 4.5;
const PICKET_SPACING_PX = 26.6;
/** Length of the rails beyond the outer pickets of a fence. */
const RAIL_OVERHANG_PX = 8;

/**
 * A piece of white fence that joins seamlessly with the next one. With `pieces`, a complete fence of that length with
 * finished ends. The pickets stand on y = 0.
 */
export function fence(pieces?: number): Art {
  const isComplete = pieces !== undefined;
  const pieceCount = pieces ?? 1;
  const length = pieceCount * FENCE_PIECE_PX;
  const drawRail = (y: number) =>
    box(-RAIL_OVERHANG_PX, y, length + 2 * RAIL_OVERHANG_PX, 9, 3, darker(FENCE_COLOR, 0.14), outlined);
  const rails = drawRail(-42) + drawRail(-20);
  const pickets = times(pieceCount * PICKETS_PER_PIECE, (i) =>
    drawPicket(FIRST_PICKET_X + i * PICKET_SPACING_PX),
  );
  // A complete fence shows the ends of its rails. Those of a single piece are cut off, as the next piece continues them.
  const margin = isComplete ? RAIL_OVERHANG_PX + 4 : 0;
  const shadow = groundShadow(length / 2, 6, length / 2, 2);
  return artAt(-margin, -62, length + 2 * margin, 68, shadow + rails + pickets);
}

/** Draws a pointed board with its left edge at `x`. */
function drawPicket(x: number): string {
  const board = path(`M${x} 2 V-48 L${x + 9} -58 L${x + 18} -48 V2z`, FENCE_COLOR, outlined);
  const shadedSide = path(`M${x + 11} 0 V-48 L${x + 16} -46 V0z`, darker(FENCE_COLOR, 0.15));
  return board + shadedSide;
}

/** Size of a cube: one cell in games whose maps consist of blocks. */
const CUBE_PX = 96;

/**
 * An obstacle seen from above, with a light top and a dark front. `onTop` and `onFront` are markup in the coordinates
 * of the picture: the top is visible up to y = 55, the front from 70 to 84.
 */
export function cube(color: Color, onTop = '', onFront = ''): Art {
  // The top covers the upper part of the front. Both have a darker strip along their lower edge.
  const front = box(2.5, 24, 91, 69.5, 10, darker(color, 0.26), outlined);
  const stripOnFront = box(5, 84, 86, 8, 4, darker(color, 0.36));
  const top = box(2.5, 2.5, 91, 62, 10, lighter(color, 0.1), outlined);
  const stripOnTop = box(5, 55, 86, 7, 4, color);
  const highlight = line('M14 12 H50', '#ffffff', 5, 0.5);
  const frontSide = front + stripOnFront + onFront;
  const topSide = top + stripOnTop + highlight + onTop;
  return art(CUBE_PX, CUBE_PX, frontSide + topSide);
}
