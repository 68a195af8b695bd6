import type { Art } from '#kit';
import { artAt, disc, line, oval, times } from '#kit';

const TRACK_COLOR = '#d9b380';
const STRAW_COLOR = '#c9983f';

/** Tracks that fighters leave in the sand. */
export const tracks: readonly Art[] = [
  // Where a fighter slid
  artAt(-34, -8, 68, 16, line('M-30 4 Q0 -8 30 2', TRACK_COLOR, 5, 0.7)),
  // Pebbles
  artAt(
    -16,
    -8,
    32,
    16,
    disc(-8, 2, 4, TRACK_COLOR) + disc(4, -3, 3, TRACK_COLOR) + disc(10, 3, 2.5, TRACK_COLOR),
  ),
  // Footprints with heels
  artAt(
    -64,
    -16,
    128,
    32,
    times(5, (i) => {
      const [x, y] = [-46 + i * 25, i % 2 ? 7 : -7];
      return oval(x, y, 7, 4.5, TRACK_COLOR) + oval(x - 12, y, 3.5, 3.5, TRACK_COLOR);
    }),
  ),
  // Cuts of a blade
  artAt(-20, -12, 40, 24, line('M-14 -6 l28 4 M-12 6 l18 2', TRACK_COLOR, 4, 0.6)),
  // Where a fighter fell
  artAt(
    -46,
    -24,
    92,
    48,
    oval(0, 0, 38, 15, TRACK_COLOR) +
      oval(2, 3, 30, 10, '#e2c18c') +
      line('M-42 -10 l-3 -6 M40 -12 l4 -6 M-30 18 l-5 4', TRACK_COLOR, 4),
  ),
  // Straw of the training dummies
  artAt(-24, -14, 48, 28, line('M-18 6 L2 -4 M-6 8 L14 2 M4 -8 L18 -3', STRAW_COLOR, 3, 0.8)),
];
