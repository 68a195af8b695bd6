/*
 * Draws map art as SVG strings: a nest with three eggs, and a cake whose topping and floating sign
 * depend on the requested kind. nestOf hands out its layers separately, so that a caller can put
 * eggs between the back of the nest and its front, as eggNest does; the order in which the strings
 * are joined is the order of painting.
 */
import type { Art, Color } from '#kit';
import {
  artAt,
  at,
  compose,
  darker,
  disc,
  edge,
  groundShadow,
  icon,
  lighter,
  line,
  moved,
  OUTLINE_WIDTH,
  outlined,
  oval,
  path,
  rimOutside,
  solid,
} from '#kit';

/**
 * The origin lies 4 units above the lowest point, so moving an egg sets the place where it rests.
 */
const EGG = 'M0 -58 Q-24 -54 -28 -22 Q-28 4 0 4 Q28 4 28 -22 Q24 -54 0 -58 Z';
/** With spots in its second colour. */
const egg = (color: Color, spots: Color, rim = OUTLINE_WIDTH): string =>
  solid(EGG, color, {
    depth: 5,
    line: rim,
    inside:
      disc(-12, -14, 7, spots) +
      disc(12, -32, 6, spots) +
      disc(15, -6, 5, spots) +
      line('M-16 -34 q3 -10 9 -13', '#ffffff', 5, 0.8),
  });

const STRAW = '#d9a24a';
/** A nest around its eggs, and the favourite among them. Whoever shows them larger wants thinner rims. */
export const nestOf = (rim = OUTLINE_WIDTH) => ({
  behind: oval(0, -18, 72, 22, darker(STRAW, 0.3), edge(rim)),
  egg: egg('#ffc2dc', '#ff7aa8', rim),
  before:
    path('M-74 -18 Q0 22 74 -18 Q72 10 40 12 L-40 12 Q-72 10 -74 -18 Z', STRAW, edge(rim)) +
    line('M-56 -2 l22 8 M-30 2 l30 6 M6 8 l30 -8 M34 4 l20 -8', lighter(STRAW, 0.35), 4),
});

const nest = nestOf();
export const eggNest: Art = artAt(
  -90,
  -110,
  180,
  130,
  groundShadow(78, 16) +
    nest.behind +
    moved(-34, -20, egg('#a8e0ff', '#ffffff'), -14) +
    moved(34, -20, egg('#ffd27a', '#ff9a5c'), 14) +
    moved(0, -16, nest.egg) +
    nest.before,
);

const signs = {
  attack: ['noto:crossed-swords', '#ff8f7a'],
  life: ['noto:red-heart', '#8fd8a8'],
} as const satisfies Record<string, readonly [`noto:${string}`, Color]>;

/** A cake on which a sign floats. */
export function shrine(kind: keyof typeof signs): Art {
  const [name, color] = signs[kind];
  const cake =
    groundShadow(72, 14) +
    solid('M-62 -26 L-58 4 Q0 16 58 4 L62 -26 Z', '#f7cf9c', { depth: 5 }) +
    oval(0, -28, 62, 17, color, outlined) +
    path(
      'M-61 -26 Q-54 -2 -42 -14 Q-30 4 -16 -10 Q-2 6 14 -10 Q28 4 42 -14 Q54 -4 61 -26 Q0 0 -61 -26 Z',
      color,
    ) +
    oval(-10, -33, 34, 6, lighter(color, 0.4));
  // The icon is 68 wide, so starting at -34 centres it on x 0. Its box ends at -102 + 68 = -34,
  // while the topping reaches up to -28 - 17 = -45, so the two overlap slightly.
  return compose(artAt(-80, -50, 160, 70, cake), at(-34, -102, rimOutside(icon(name, 68))));
}
