/*
 * Draws the things that lie around the mat as strings of vector shapes, each around its own
 * origin, with later shapes covering earlier ones. The table at the end gives each drawing a
 * position, the size of its art, and a shift and tilt inside that art. The shift leaves room for
 * outlines and for parts left of or above the origin.
 */
import type { Art } from '#kit';
import {
  art,
  box,
  disc,
  faded,
  fineline,
  groundShadow,
  lettering,
  lighter,
  line,
  moved,
  outlined,
  oval,
  path,
  stroke,
  times,
} from '#kit';

// Flat decorations around the mat, seen from above. The player can't use them.

const flatShadow = (x: number, y: number, w: number, h: number, r: number): string =>
  box(x + 6, y + 8, w, h, r, '#2a1a10', ' opacity=".25"');

/**
 * The pages end at x 148 and start again at 152. The rings come last because they bridge this gap,
 * from 143 to 157. The handwriting sits 6 above the ruled lines at 58, 82 and 106.
 */
const notebook =
  flatShadow(0, 0, 300, 210, 10) +
  box(0, 0, 300, 210, 10, '#3f78c9', outlined) +
  box(8, 8, 140, 194, 5, '#fffdf4', fineline) +
  box(152, 8, 140, 194, 5, '#fffdf4', fineline) +
  times(7, (i) => line(`M20 ${34 + i * 24} H136 M164 ${34 + i * 24} H280`, '#bcd4e6', 2.5)) +
  line('M30 52 h60 M30 76 h92 M30 100 h44', '#4a5f8a', 4) +
  line('M206 52 v34 l-26 46 q-4 12 10 12 h56 q14 0 10 -12 l-26 -46 v-34 M198 52 h40', '#d8604c', 5) +
  line('M188 118 h60', '#d8604c', 4) +
  disc(212, 130, 5, '#d8604c') +
  times(8, (i) => box(143, 18 + i * 23, 14, 8, 4, '#8a97a5', fineline));

/**
 * The lead's corners lie on the edges of the wooden tip: 9 of 28 units from the point, half the
 * height is 8 × 9 / 28, about 2.6, hence 5.4 and 10.6.
 */
const pencil = (color: `#${string}`): string =>
  flatShadow(0, 0, 150, 16, 6) +
  box(0, 0, 18, 16, 6, '#f08aa0', fineline) +
  box(16, 0, 108, 16, 0, color, fineline) +
  line('M20 5 H120', lighter(color, 0.4), 4) +
  path('M124 0 L152 8 L124 16z', '#f2d6a4', fineline) +
  path('M143 5.4 L152 8 L143 10.6z', '#3a2a28');

/**
 * Marks stand 10 apart from x 14 to 284. Every fifth one, starting with the first, is 17 long
 * instead of 9.
 */
const ruler =
  flatShadow(0, 0, 300, 42, 6) +
  box(0, 0, 300, 42, 6, '#f6c95a', outlined) +
  box(4, 4, 292, 7, 3, '#ffe6a0') +
  times(28, (i) => line(`M${14 + i * 10} 40 v${i % 5 ? -9 : -17}`, '#7a5a24', 2.5));

/**
 * The strap is drawn twice along the same path, 17 wide in dark and then 9 wide in red, which
 * leaves an outline of 4 on either side. The frame follows and hides its ends.
 */
const goggles =
  oval(86, 48, 84, 34, '#2a1a10', ' opacity=".22"') +
  path('M-4 34 Q-30 44 -22 66 M174 34 Q202 44 194 66', 'none', stroke('#3a2a28', 17)) +
  path('M-4 34 Q-30 44 -22 66 M174 34 Q202 44 194 66', 'none', stroke('#e8604c', 9)) +
  path(
    'M12 4 H158 Q178 6 178 34 Q176 64 142 66 Q104 66 94 46 H76 Q66 66 28 66 Q-6 64 -8 34 Q-8 6 12 4z',
    '#f4f8fb',
    outlined,
  ) +
  path('M14 14 H70 Q78 16 76 30 Q72 54 32 56 Q4 54 4 32 Q4 16 14 14z', '#9fdcf2', fineline) +
  path('M100 14 H156 Q166 16 166 32 Q166 54 138 56 Q98 54 94 30 Q92 16 100 14z', '#9fdcf2', fineline) +
  line('M18 38 L38 20 M28 46 L56 20 M112 38 L132 20', '#ffffff', 6, 0.8);

const eraser =
  flatShadow(0, 0, 74, 40, 8) +
  box(0, 0, 74, 40, 8, '#fdfdfd', outlined) +
  box(22, 0, 52, 40, 6, '#5a8fd8', outlined);

/**
 * The title is moved separately from the upper book, so both need the same tilt of -5 to stay
 * aligned.
 */
const books =
  groundShadow(130, 40, 130, 150) +
  box(0, 20, 250, 170, 10, '#b8453a', outlined) +
  box(10, 26, 232, 10, 4, '#fdf3dc') +
  moved(
    18,
    -6,
    box(0, 0, 226, 150, 10, '#3f9a6a', outlined) + box(24, 26, 178, 62, 8, faded('#ffffff', 0.85)),
    -5,
  ) +
  moved(30, 8, lettering(100, 62, 40, '化学', '#2f6a4a'), -5);

/** Positions from the table's upper left corner. The gap in the upper row is for the step hint. */
export const deskDecorations: readonly { readonly x: number; readonly y: number; readonly art: Art }[] = (
  [
    [-170, -130, 360, 260, moved(20, 30, notebook, -4)],
    [-250, 230, 170, 60, moved(8, 14, pencil('#f2a33a'), 6)],
    [-212, 260, 170, 50, moved(8, 6, pencil('#4fae6a'), -3)],
    [520, -4, 320, 70, moved(6, 6, ruler, 1.5)],
    [880, -8, 240, 110, moved(34, 8, goggles, -4)],
    [1140, 10, 100, 70, moved(8, 10, eraser, -10)],
    [-390, 420, 320, 260, moved(24, 34, books, 4)],
  ] as const
).map(([x, y, width, height, svg]) => ({ x, y, art: art(width, height, svg) }));
