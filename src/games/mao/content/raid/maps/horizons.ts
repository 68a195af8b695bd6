/*
 * Draws the strips that close the maps at the top. `raidMap` repeats a tile of 320 by 64 along the
 * full width and fills the area above it with `colorAbove`. Both edges of a tile therefore have to
 * fit together.
 */
import type { Art, Color } from '#kit';
import { art, box, fineline, line, moved, path, times, verticalGradient } from '#kit';

// The strips along the upper edge of the maps.

export const HORIZON_SIZE = { width: 320, height: 64 } as const;

/** A picture that is repeated along the edge, and the colour of the area above it. */
export interface Horizon {
  readonly tile: Art;
  readonly colorAbove: Color;
}
/**
 * Pass the colour at the top of the drawing as `colorAbove`, or a seam shows where the strip
 * begins.
 */
const horizon = (colorAbove: Color, svg: string): Horizon => ({
  tile: art(HORIZON_SIZE.width, HORIZON_SIZE.height, svg),
  colorAbove,
});

/**
 * The dune line starts and ends at y = 16 with the same slope, so repeated tiles form one wave.
 */
export const dunes = horizon(
  '#c98f58',
  box(0, 0, 320, 52, 0, '#c98f58') +
    path('M0 16 Q80 -14 160 16 T320 16 V52 H0z', '#dba868') +
    box(0, 46, 320, 9, 0, '#a8743f') +
    box(0, 55, 320, 9, 0, '#3a2a28', ' opacity=".12"'),
);

export const openSea = horizon(
  '#2f8fc4',
  box(0, 0, 320, 46, 0, verticalGradient('#2f8fc4', '#4fb4dc')) +
    times(4, (i) => line(`M${20 + i * 82} ${14 + (i % 2) * 16} q9 -7 18 0 t18 0`, '#bfe8f6', 4)) +
    box(0, 42, 320, 16, 0, '#8f9aa6') +
    box(0, 42, 320, 5, 0, '#d5dde4') +
    times(4, (i) => box(30 + i * 80, 38, 18, 16, 6, '#ffc83d', fineline)),
);

export const snowBank = horizon(
  '#a9c8de',
  box(0, 0, 320, 50, 0, '#a9c8de') +
    path('M0 20 Q60 -8 120 18 T240 14 T320 20 V52 H0z', '#ffffff') +
    line('M0 52 H320', '#c4dcec', 7),
);

/**
 * Eight stones of 40 pixels fill the 320 exactly. Stones 0, 3 and 6 sit 12 pixels lower, which
 * makes the top ragged.
 */
export const brokenWall = horizon(
  '#5c606b',
  box(0, 0, 320, 56, 0, '#5c606b') +
    times(8, (i) =>
      moved(i * 40, 0, box(2, i % 3 ? 2 : 14, 36, 24, 3, '#868a95') + box(2, 28, 36, 22, 3, '#737782')),
    ) +
    box(0, 52, 320, 8, 0, '#3d4049'),
);
