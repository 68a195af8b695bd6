import type { Art } from '../Art.ts';
import { art, artAt } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, lighter } from '../color.ts';
import { box, groundShadow, line, outlined, path, times } from '../shapes.ts';

const PIECE = 80;
/** So far a fence's rails reach beyond its last pales. */
const RAIL_END = 8;

/**
 * A length of white fence that joins with the next one; with `pieces` a whole one, which has ends. Its posts stand on the
 * origin's line.
 */
export function fence(pieces?: number): Art {
  const color = '#fdf9f0';
  const pale = (x: number) =>
    path(`M${x} 2 V-48 L${x + 9} -58 L${x + 18} -48 V2z`, color, outlined) +
    path(`M${x + 11} 0 V-48 L${x + 16} -46 V0z`, darker(color, 0.15));
  const [length, beyond] = pieces ? [pieces * PIECE, RAIL_END + 4] : [PIECE, 0];
  const rail = (y: number) => box(-RAIL_END, y, length + 2 * RAIL_END, 9, 3, darker(color, 0.14), outlined);
  return artAt(
    -beyond,
    -62,
    length + 2 * beyond,
    68,
    groundShadow(length / 2, 6, length / 2, 2) +
      rail(-42) +
      rail(-20) +
      times((length / PIECE) * 3, (i) => pale(4.5 + i * 26.6)),
  );
}

/** The side of a cube: it fills a cell of the games that are built of such. */
const CUBE = 96;
const CUBE_TOP = 62;

/**
 * What stands in the way, seen from above: a lit top, and below it the dark front. Markup lies on them where it is
 * in the picture: on the top down to 55, on the front from 70 to 84.
 */
export function cube(color: Color, onTop = '', onFront = ''): Art {
  return art(
    CUBE,
    CUBE,
    box(2.5, 24, CUBE - 5, CUBE - 26.5, 10, darker(color, 0.26), outlined) +
      box(5, CUBE - 12, CUBE - 10, 8, 4, darker(color, 0.36)) +
      onFront +
      box(2.5, 2.5, CUBE - 5, CUBE_TOP, 10, lighter(color, 0.1), outlined) +
      box(5, CUBE_TOP - 7, CUBE - 10, 7, 4, color) +
      line('M14 12 H50', '#ffffff', 5, 0.5) +
      onTop,
  );
}
