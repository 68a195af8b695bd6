import type { Art } from '../Art.ts';
import { art, artAt } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, lighter } from '../color.ts';
import { box, groundShadow, line, outlined, path, times } from '../shapes.ts';

const FENCE_PIECE_PX = 80;
/** Length of the rails beyond the outer pickets of a fence. */
const RAIL_OVERHANG_PX = 8;

/**
 * A piece of white fence that joins seamlessly with the next one. With `pieces`, a complete fence of that length with
 * finished ends. The pickets stand on y = 0.
 */
export function fence(pieces?: number): Art {
  const color = '#fdf9f0';
  const drawPicket = (x: number) =>
    path(`M${x} 2 V-48 L${x + 9} -58 L${x + 18} -48 V2z`, color, outlined) +
    path(`M${x + 11} 0 V-48 L${x + 16} -46 V0z`, darker(color, 0.15));
  const [length, margin] = pieces ? [pieces * FENCE_PIECE_PX, RAIL_OVERHANG_PX + 4] : [FENCE_PIECE_PX, 0];
  const drawRail = (y: number) =>
    box(-RAIL_OVERHANG_PX, y, length + 2 * RAIL_OVERHANG_PX, 9, 3, darker(color, 0.14), outlined);
  return artAt(
    -margin,
    -62,
    length + 2 * margin,
    68,
    groundShadow(length / 2, 6, length / 2, 2) +
      drawRail(-42) +
      drawRail(-20) +
      times((length / FENCE_PIECE_PX) * 3, (i) => drawPicket(4.5 + i * 26.6)),
  );
}

/** Size of a cube: one cell in games whose maps consist of blocks. */
const CUBE_PX = 96;
const CUBE_TOP_HEIGHT_PX = 62;

/**
 * An obstacle seen from above, with a light top and a dark front. `onTop` and `onFront` are markup in the coordinates
 * of the picture: the top is visible up to y = 55, the front from 70 to 84.
 */
export function cube(color: Color, onTop = '', onFront = ''): Art {
  return art(
    CUBE_PX,
    CUBE_PX,
    box(2.5, 24, CUBE_PX - 5, CUBE_PX - 26.5, 10, darker(color, 0.26), outlined) +
      box(5, CUBE_PX - 12, CUBE_PX - 10, 8, 4, darker(color, 0.36)) +
      onFront +
      box(2.5, 2.5, CUBE_PX - 5, CUBE_TOP_HEIGHT_PX, 10, lighter(color, 0.1), outlined) +
      box(5, CUBE_TOP_HEIGHT_PX - 7, CUBE_PX - 10, 7, 4, color) +
      line('M14 12 H50', '#ffffff', 5, 0.5) +
      onTop,
  );
}
