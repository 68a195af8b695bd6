/*
 * Builds the canteen furniture from SVG strings. The coordinates start at the middle of the lower
 * edge, so negative y values go up. Later shapes cover earlier ones, which is why shadows and
 * bodies come first.
 */
import type { Color } from '#kit';
import {
  artAt,
  box,
  compose,
  fineline,
  groundShadow,
  line,
  outlined,
  oval,
  path,
  slab,
  table,
  times,
} from '#kit';
import { campusPalette } from '../../palette.ts';
import { oneCellFurniture, twoCellFurniture } from './furniture.ts';

/**
 * `x` is the middle of the seat. The seat comes after the legs and hides their upper ends.
 */
const stoolAt = (x: number, color: Color) =>
  line(`M${x - 9} -22 V-2 M${x + 9} -22 V-2`, '#4a3a34', 5) + oval(x, -26, 17, 7, color, outlined);
const plateAt = (x: number) => oval(x, -62, 17, 7, '#ffffff', fineline) + oval(x, -64, 10, 4, '#ff9b4a');
export const canteenTable = twoCellFurniture(
  compose(
    table({ ...campusPalette, wood: '#f0b060' }, 148),
    artAt(
      -60,
      -80,
      120,
      84,
      plateAt(-36) + plateAt(0) + plateAt(36) + stoolAt(-30, '#e8604f') + stoolAt(10, '#4aa3e8'),
    ),
  ),
);

/**
 * Each shelf starts two colours further on: the rows take the colours 0 1 2, 2 3 4 and 4 5 0. The
 * `% 6` has to match the length of this list.
 */
const JAR_COLORS = ['#e8604f', '#ffc83d', '#6cc36a', '#f2e3c4', '#e88a3a', '#8f6cc9'] as const;
/** Shelves full of jars. */
export const pantry = oneCellFurniture(
  artAt(
    -42,
    -108,
    84,
    116,
    groundShadow(40, 8) +
      slab(-38, -102, 76, 104, 5, '#b5773f') +
      [-68, -34, 0]
        .map(
          (y, row) =>
            box(-31, y - 28, 62, 26, 2, '#7a4a28') +
            times(3, (i) => box(i * 20 - 28, y - 22, 16, 20, 4, JAR_COLORS[(row * 2 + i) % 6]!, fineline)),
        )
        .join(''),
  ),
  92,
);

export const stove = oneCellFurniture(
  artAt(
    -42,
    -92,
    84,
    100,
    groundShadow(40, 8) +
      slab(-39, -62, 78, 64, 5, '#cfd8de') +
      box(-27, -38, 54, 30, 4, '#5a6874', fineline) +
      line('M-18 -30 h36', '#ffb347', 5) +
      oval(0, -62, 30, 8, '#5a6874', outlined) +
      path('M-26 -64 V-82 H26 V-64 Q0 -54 -26 -64z', '#e8604f', outlined) +
      line('M-18 -76 h14', '#ffffff', 4, 0.6) +
      oval(0, -82, 26, 7, '#fff0c4', outlined),
  ),
);
