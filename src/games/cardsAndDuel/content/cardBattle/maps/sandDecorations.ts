/*
 * Draws small desert scenery as Art constants, made once when the module loads. Simple shapes are
 * drawn around an origin at their foot, then scaled and grouped with compose, or joined as strings
 * within one artAt frame. Drifts of sand come last in the ruin, so they cover the feet of its
 * columns, and they take the palette's ground colour to blend in.
 */
import type { Art } from '#kit';
import {
  artAt,
  at,
  box,
  compose,
  darker,
  driftedSand,
  fineline,
  flower,
  groundShadow,
  lighter,
  line,
  moved,
  outlined,
  oval,
  palettes,
  path,
  rock,
  scaled,
  times,
} from '#kit';

// Decorations for the desert. All are low enough to walk over.

const palette = palettes.desert;
const [STONE_COLOR, CACTUS_COLOR] = ['#dcb98c', '#6fae5a'] as const;

const drawPebble = (scale: number, seed: number): Art => scaled(scale, rock(palette, seed));

/**
 * One rock drawing at three sizes; the seeds differ so that the stones don't look like copies.
 */
export const pebbles: Art = compose(
  drawPebble(0.36, 2),
  at(-34, 10, drawPebble(0.5, 1)),
  at(16, 18, drawPebble(0.28, 3)),
);

/**
 * The three flowers share a pivot at the top of the ball and turn by -52, 0 and 52 degrees, which
 * fans them out.
 */
const roundCactus = artAt(
  -34,
  -60,
  68,
  70,
  groundShadow(30, 8) +
    oval(0, -21, 27, 23, CACTUS_COLOR, outlined) +
    line('M-13 -37 Q-21 -21 -13 -5 M0 -40 V-3 M13 -37 Q21 -21 13 -5', darker(CACTUS_COLOR, 0.22), 3.5) +
    times(3, (i) => moved(0, -42, oval(0, -6, 4.5, 7, '#ff8fa8', fineline), (i - 1) * 52)),
);
/** A group of round cacti with flowers. */
export const roundCacti: Art = compose(
  at(30, -10, scaled(0.7, roundCactus)),
  at(-12, 0, roundCactus),
  at(26, 12, scaled(0.5, roundCactus)),
  at(-48, 12, scaled(0.7, flower(palette, 1))),
);

/**
 * The piece stands on y 0 and grows upwards. A height of 56 gives grooves from -48 to -8.
 */
const drawColumnPiece = (height: number): string =>
  box(-22, -height, 44, height, 4, STONE_COLOR, outlined) +
  line(`M-9 ${-height + 8} V-8 M5 ${-height + 8} V-8`, darker(STONE_COLOR, 0.2), 4) +
  line(`M-17 ${-height + 8} V-12`, lighter(STONE_COLOR, 0.45), 4);
/** The ruin of a house. */
export const ruin: Art = scaled(
  1.2,
  artAt(
    -120,
    -88,
    240,
    122,
    path('M-108 -6 L-84 -30 L92 -30 L112 -2 L84 24 L-70 26z', darker(palette.ground, 0.13)) +
      line('M-96 -4 H108 M-30 -30 L-38 -4 M34 -30 L38 -4 M-4 -4 L-6 26 M70 -4 L66 24', palette.ground, 5) +
      moved(
        -62,
        0,
        drawColumnPiece(56) +
          path('M-27 -54 L-24 -68 L-8 -62 L4 -74 L26 -64 L27 -52z', STONE_COLOR, outlined),
      ) +
      moved(2, -8, drawColumnPiece(26) + oval(0, -26, 22, 8, lighter(STONE_COLOR, 0.3), outlined)) +
      moved(42, -8, drawColumnPiece(56) + oval(0, -56, 22, 8, lighter(STONE_COLOR, 0.3), outlined), 76) +
      moved(-44, 2, driftedSand(palette.ground, 56)) +
      moved(60, 10, driftedSand(palette.ground, 48)),
  ),
);
