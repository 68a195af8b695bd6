/*
 * Draws desert scenery as Art constants, from stones and grass to a skeleton and a ruin. Small
 * functions return either SVG strings, which are joined inside an artAt frame, or whole Art
 * values, which compose groups. Within a frame the later string is painted over the earlier one,
 * which is how sand hides the feet of columns. The width given to drift is half its span: 98
 * reaches from -98 to 98.
 */
import type { Art } from '#kit';
import {
  artAt,
  at,
  box,
  compose,
  darker,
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
  rod,
  scaled,
  times,
} from '#kit';

// What lies and grows in the sand, each low enough to walk over.

const palette = palettes.desert;
const [BONE, STONE, STRAW, GREEN] = ['#f5e6c8', '#dcb98c', '#c09a4a', '#6fae5a'] as const;

/** Drifts bury the foot of whatever stands in them. */
const drift = (width: number): string =>
  path(`M${-width} 8 Q${-width * 0.5} -9 0 -3 T${width} 8 Q0 20 ${-width} 8z`, palette.ground);

const pebble = (size: number, seed: number): Art => scaled(size, rock(palette, seed));

export const stones: Art = compose(pebble(0.36, 2), at(-34, 10, pebble(0.5, 1)), at(16, 18, pebble(0.28, 3)));

/**
 * Five blades fan out from a narrow foot, the outer ones lower. With a lean of 5, the last blade
 * starts at x 10 and ends at x 31, y -18, while the middle one ends at x 5, y -30.
 */
const blades = (lean: number): string =>
  times(5, (i) => {
    const [x, tip] = [(i - 2) * 5, (i - 2) * 13 + lean];
    return line(
      `M${x} 0 Q${x} -16 ${tip} ${-30 + Math.abs(i - 2) * 6}`,
      i % 2 ? STRAW : darker(STRAW, 0.16),
      4.5,
    );
  });
/**
 * The left tuft nearly fills the frame: its outermost tip is at -34 - 30 = -64, and the edge is at
 * -66. A stronger lean there needs a wider frame.
 */
export const dryGrass: Art = artAt(
  -66,
  -44,
  132,
  66,
  moved(-34, 0, blades(-4)) + moved(30, -6, blades(5), 0, 0.8) + moved(4, 14, blades(2), 0, 0.9),
);

const ball = artAt(
  -34,
  -60,
  68,
  70,
  groundShadow(30, 8) +
    oval(0, -21, 27, 23, GREEN, outlined) +
    line('M-13 -37 Q-21 -21 -13 -5 M0 -40 V-3 M13 -37 Q21 -21 13 -5', darker(GREEN, 0.22), 3.5) +
    times(3, (i) => moved(0, -42, oval(0, -6, 4.5, 7, '#ff8fa8', fineline), (i - 1) * 52)),
);
/** Round cacti in bloom. */
export const balls: Art = compose(
  at(30, -10, scaled(0.7, ball)),
  at(-12, 0, ball),
  at(26, 12, scaled(0.5, ball)),
  at(-48, 12, scaled(0.7, flower(palette, 1))),
);

/** Of a beast that the sand has half buried. */
export const skeleton: Art = artAt(
  -130,
  -84,
  260,
  108,
  rod('M-52 -12 Q10 -38 64 -16 T118 2', BONE, 8) +
    times(5, (i) => {
      // The list needs one height for each rib. A sixth rib without one would put NaN into its
      // path, and the `!` keeps the type checker silent about it. Rib 1 starts at x -6, bows left
      // to -22 and ends at x 10, y -66.
      const [x, high] = [-30 + i * 24, [50, 60, 58, 48, 34][i]!];
      return rod(`M${x} 6 Q${x - 16} ${-high} ${x + 16} ${-high - 6}`, BONE, 7);
    }) +
    moved(20, 4, drift(98)) +
    rod('M-66 -34 Q-62 -60 -84 -66', BONE, 6) +
    path(
      'M-120 4 Q-124 -10 -106 -16 Q-94 -40 -74 -40 Q-52 -38 -52 -16 Q-54 0 -72 2 Q-96 10 -120 4z',
      BONE,
      outlined,
    ) +
    oval(-80, -20, 7, 8, '#5b4636') +
    line('M-112 -5 l5 -3 M-100 4 v-6 M-90 4 v-6', '#5b4636', 3),
);

/**
 * Heights must stay above 20, because the light line runs from 8 below the top to y -12. At 26 it
 * is still 6 long, from -18 to -12.
 */
const drum = (height: number): string =>
  box(-22, -height, 44, height, 4, STONE, outlined) +
  line(`M-9 ${-height + 8} V-8 M5 ${-height + 8} V-8`, darker(STONE, 0.2), 4) +
  line(`M-17 ${-height + 8} V-12`, lighter(STONE, 0.45), 4);
/** What is left of a house that nobody remembers. */
export const ruin: Art = scaled(
  1.2,
  artAt(
    -120,
    -88,
    240,
    122,
    path('M-108 -6 L-84 -30 L92 -30 L112 -2 L84 24 L-70 26z', darker(palette.ground, 0.13)) +
      line('M-96 -4 H108 M-30 -30 L-38 -4 M34 -30 L38 -4 M-4 -4 L-6 26 M70 -4 L66 24', palette.ground, 5) +
      moved(-62, 0, drum(56) + path('M-27 -54 L-24 -68 L-8 -62 L4 -74 L26 -64 L27 -52z', STONE, outlined)) +
      moved(2, -8, drum(26) + oval(0, -26, 22, 8, lighter(STONE, 0.3), outlined)) +
      moved(42, -8, drum(56) + oval(0, -56, 22, 8, lighter(STONE, 0.3), outlined), 76) +
      moved(-44, 2, drift(56)) +
      moved(60, 10, drift(48)),
  ),
);
