/*
 * Draws the small flat pictures that maps list as `groundDecorations`. Each is drawn around its
 * own origin, hence the negative coordinates, with a shadow or base first.
 */
import type { Art, Color } from '#kit';
import { artAt, fineline, lighter, line, oval, path, slab } from '#kit';

// Flat decorations that fighters can walk over.

export const pebbles = (stone: Color): Art =>
  artAt(
    -28,
    -18,
    56,
    28,
    oval(2, 4, 24, 5, '#3a2a28', ' opacity=".12"') +
      oval(-12, -2, 11, 7, stone, fineline) +
      oval(9, 1, 8, 5, lighter(stone, 0.2), fineline) +
      line('M-17 -5 q4 -3 8 -2', lighter(stone, 0.5), 3),
  );

/**
 * The third slab rests on the others, so it comes last: its lower edge, -20 + 12 = -8, overlaps
 * the left slab.
 */
export const rubble: Art = artAt(
  -34,
  -24,
  68,
  34,
  oval(0, 4, 30, 6, '#3a2a28', ' opacity=".14"') +
    slab(-26, -12, 24, 14, 2, '#b8705a') +
    slab(2, -8, 20, 11, 2, '#a9aab2') +
    slab(-10, -20, 20, 12, 2, '#c9826a'),
);

/** A small heap of snow. */
export const snowDrift: Art = artAt(
  -44,
  -20,
  88,
  30,
  oval(2, 2, 40, 7, '#b5cbdb') + path('M-40 2 Q-26 -16 -4 -13 Q22 -20 40 2 Q2 10 -40 2z', '#ffffff'),
);

export const puddle: Art = artAt(
  -50,
  -18,
  100,
  36,
  oval(0, 0, 46, 14, '#8fa6b8') + oval(0, 2, 40, 10, '#a9c3d4') + line('M-24 -1 q8 -5 18 -5', '#ffffff', 3),
);
