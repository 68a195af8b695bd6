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

/** A piece of white fence. The next piece continues its rails. */
export function fencePiece(): Art {
  return artAt(0, -62, FENCE_PIECE_PX, 68, drawFence(1));
}

/** A white fence of several pieces. Its rails stick out a little at both ends. */
export function fence(pieceCount: number): Art {
  const length = pieceCount * FENCE_PIECE_PX;
  return artAt(-12, -62, length + 24, 68, drawFence(pieceCount));
}

/** Draws a fence whose pickets stand on y = 0. Its rails are 8 px longer on both sides. */
function drawFence(pieceCount: number): string {
  const length = pieceCount * FENCE_PIECE_PX;
  const middleX = length / 2;
  const shadow = groundShadow(length / 2, 6, middleX, 2);
  const drawRail = (y: number) => box(-8, y, length + 16, 9, 3, darker(FENCE_COLOR, 0.14), outlined);
  const rails = drawRail(-42) + drawRail(-20);
  const picketCount = pieceCount * PICKETS_PER_PIECE;
  const pickets = times(picketCount, (i) => drawPicket(FIRST_PICKET_X + i * PICKET_SPACING_PX));
  return shadow + rails + pickets;
}

/** Draws a pointed board with its left edge at `x`. */
function drawPicket(x: number): string {
  const board = path(`M${x} 2 V-48 L${x + 9} -58 L${x + 18} -48 V2z`, FENCE_COLOR, outlined);
  const shadedSide = path(`M${x + 11} 0 V-48 L${x + 16} -46 V0z`, darker(FENCE_COLOR, 0.15));
  return board + shadedSide;
}

/** Size of a cube: one cell in games whose maps consist of blocks. */
const CUBE_PX = 96;

/** An obstacle seen from above. The markup `onTop` is drawn on its light top, and `onFront` on its dark front. */
export function cube(color: Color, onTop = '', onFront = ''): Art {
  const front = box(2.5, 24, 91, 69.5, 10, darker(color, 0.26), outlined);
  const lowerEdgeOfFront = box(5, 84, 86, 8, 4, darker(color, 0.36));
  const top = box(2.5, 2.5, 91, 62, 10, lighter(color, 0.1), outlined);
  const lowerEdgeOfTop = box(5, 55, 86, 7, 4, color);
  const highlight = line('M14 12 H50', '#ffffff', 5, 0.5);
  const frontSide = front + lowerEdgeOfFront + onFront;
  const topSide = top + lowerEdgeOfTop + highlight + onTop;
  return art(CUBE_PX, CUBE_PX, frontSide + topSide);
}
