/*
 * Builds fixed pictures of sports gear and a school bag from simple shapes, once, when the module
 * loads. Shapes are joined as strings and later ones cover earlier ones, so shadows and wide
 * outline strokes come before the coloured shapes.
 */
import {
  artAt,
  at,
  box,
  compose,
  disc,
  groundShadow,
  line,
  OUTLINE,
  outlined,
  outlinedLine,
  slab,
  times,
} from '#kit';
import { basketball, football, volleyball } from './litter.ts';

export const hurdles = artAt(
  -110,
  -74,
  220,
  84,
  times(3, (i) => {
    // Centres the row on the origin: i = 0, 1, 2 gives x = -68, 0, 68. The bars then span -98 to
    // 98, inside the picture's -110 to 110.
    const x = i * 68 - 68;
    return (
      groundShadow(30, 5, x, 2) +
      outlinedLine(`M${x - 24} 0 V-50 M${x + 24} 0 V-50`, '#dfe7ec', 4) +
      box(x - 30, -64, 60, 18, 3, '#ffffff', outlined) +
      box(x - 16, -62, 12, 14, 0, '#e8604f') +
      box(x + 8, -62, 12, 14, 0, '#e8604f')
    );
  }),
);

/** Smooths the sand of the long jump. */
export const rake = artAt(
  -60,
  -22,
  120,
  44,
  line('M-50 10 L34 -8', OUTLINE, 11) +
    line('M-50 10 L34 -8', '#c98f5a', 5) +
    line('M30 -18 L38 4 M30 -18 l12 -2 M33 -10 l12 -2 M36 -3 l12 -2 M38 4 l12 -2', '#5a6b7a', 5),
);

/** Two balls and a school bag. */
export const ballsAndBag = compose(
  at(-40, 0, basketball),
  at(0, -8, volleyball),
  artAt(
    18,
    -40,
    60,
    50,
    groundShadow(26, 6, 48, 2) +
      slab(24, -30, 48, 32, 9, '#4aa3e8') +
      line('M36 -32 q12 -12 24 0', OUTLINE, 5) +
      disc(48, -14, 5, '#ffd23c'),
  ),
);

export const footballs = compose(at(-22, -6, football), at(22, -10, football), at(2, 12, football));
