/*
 * Draws a rug that can have any colour and two piles of books, as art with its origin inside the
 * picture.
 */
import type { Color } from '#kit';
import { artAt, box, dyed, fineline, line, moved, stroke, times } from '#kit';

/**
 * The nine stripes come first and are 10 px longer than the white body on both sides, so only
 * their ends show as a fringe.
 */
const greyRug = artAt(
  -112,
  -64,
  224,
  128,
  times(9, (i) => line(`M-106 ${i * 13 - 52} h212`, '#e6e6e6', 4)) +
    box(-96, -60, 192, 120, 8, '#ffffff') +
    box(-84, -48, 168, 96, 5, 'none', stroke('#cfcfcf', 6)) +
    line('M-52 0 L-26 -26 L0 0 L26 -26 L52 0 L26 26 L0 0 L-26 26 z', '#d8d8d8', 7),
);

/** A rug next to a bed. */
export const rug = (color: Color) => dyed(color, greyRug);

/**
 * `x` is the middle and `y` the upper edge. Books are 13 px high, so steps of 13 stack them
 * without gaps.
 */
const bookAt = (x: number, y: number, width: number, color: Color) =>
  box(x - width / 2, y, width, 13, 3, color, fineline) +
  line(`M${x - width / 2 + 8} ${y + 7} h8`, '#ffffff', 3);

/** Two piles of books next to a shelf. */
export const bookPiles = artAt(
  -50,
  -66,
  100,
  74,
  moved(
    -20,
    0,
    bookAt(0, -13, 48, '#4a86c8') +
      bookAt(3, -26, 42, '#e8604f') +
      bookAt(-2, -39, 46, '#55a35a') +
      bookAt(2, -52, 36, '#ffc83d'),
  ) + moved(27, 0, bookAt(0, -13, 38, '#b56cf2') + bookAt(-2, -26, 34, '#f08a3a')),
);
