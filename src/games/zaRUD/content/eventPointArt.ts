/*
 * Draws the pictures for the event points: a nest with three eggs, and a cake with a symbol
 * floating over it. Pieces are strings joined with +, and later ones are painted over earlier
 * ones, so the order of joining decides what covers what. The nest comes in separate layers so
 * that eggs can lie between its back and its front.
 */
import type { Art, Color } from '#kit';
import {
  artAt,
  at,
  compose,
  darker,
  disc,
  groundShadow,
  lighter,
  line,
  moved,
  OUTLINE,
  OUTLINE_WIDTH,
  outlined,
  outlineStroke,
  oval,
  path,
  sceneIcon,
  shadedPath,
} from '#kit';

/**
 * The origin is near the lower end, with the outline running from y -58 to 4, so an egg is placed
 * by its foot.
 */
const EGG_PATH = 'M0 -58 Q-24 -54 -28 -22 Q-28 4 0 4 Q28 4 28 -22 Q24 -54 0 -58 Z';
/** An egg with spots. */
const drawEgg = (color: Color, spotColor: Color, outlineWidth = OUTLINE_WIDTH): string =>
  shadedPath(EGG_PATH, color, {
    depth: 5,
    line: outlineWidth,
    inside:
      disc(-12, -14, 7, spotColor) +
      disc(12, -32, 6, spotColor) +
      disc(15, -6, 5, spotColor) +
      line('M-16 -34 q3 -10 9 -13', '#ffffff', 5, 0.8),
  });

const STRAW_COLOR = '#d9a24a';
const NEST_BOWL_PATH = 'M-74 -32 Q-66 -12 0 -12 Q66 -12 74 -32 Q80 -4 52 6 Q0 18 -52 6 Q-80 -4 -74 -32 Z';
/** Lighter and darker straw around the nest. */
const wovenStraw =
  line('M-68 -20 q14 14 42 16 M-12 -6 q34 2 56 -8 M30 6 q22 -4 36 -16', lighter(STRAW_COLOR, 0.4), 4) +
  line('M-62 -6 q22 14 50 12 M-30 -10 q26 10 58 6 M46 -10 q14 -4 22 -12', darker(STRAW_COLOR, 0.22), 4) +
  line('M-50 4 q20 -4 34 -10 M0 10 q24 -4 38 -14 M-70 -14 q4 8 10 12', lighter(STRAW_COLOR, 0.2), 4);
/** Straws that stick out on both sides of the nest. */
const STRAW_ENDS_PATH =
  'M-72 -24 l-10 -9 M-72 -14 l-12 -1 M-66 -4 l-11 7 M72 -22 l11 -8 M72 -12 l12 2 M64 -2 l10 8';

/**
 * The parts of the nest behind and in front of the main egg, and the egg itself. For enlarged drawings, pass a
 * thinner outline.
 */
export const nestLayers = (outlineWidth = OUTLINE_WIDTH) => ({
  behind:
    line(STRAW_ENDS_PATH, OUTLINE, 3 + 1.6 * outlineWidth) +
    line(STRAW_ENDS_PATH, STRAW_COLOR, 3) +
    oval(0, -32, 73, 20, darker(STRAW_COLOR, 0.35), outlineStroke(outlineWidth)) +
    line(
      'M-56 -38 q30 -10 56 -10 M-30 -30 q40 -14 78 -4 M-60 -30 q12 8 30 10',
      darker(STRAW_COLOR, 0.15),
      3.5,
    ),
  egg: drawEgg('#ffc2dc', '#ff7aa8', outlineWidth),
  inFront: path(NEST_BOWL_PATH, STRAW_COLOR, outlineStroke(outlineWidth)) + wovenStraw,
});

const nestParts = nestLayers();
/**
 * The main egg comes after the two tilted ones and so covers parts of them. The bowl comes last
 * and hides the feet of all three. The frame spans x -90 to 90 and y -110 to 20, which leaves 20
 * below the origin for the shadow.
 */
export const eggNest: Art = artAt(
  -90,
  -110,
  180,
  130,
  groundShadow(78, 16) +
    nestParts.behind +
    moved(-34, -28, drawEgg('#a8e0ff', '#ffffff'), -14) +
    moved(34, -28, drawEgg('#ffd27a', '#ff9a5c'), 14) +
    moved(0, -24, nestParts.egg) +
    nestParts.inFront,
);

/**
 * `satisfies` checks the pairs but keeps the exact keys, so shrine accepts just these kinds.
 */
const shrineSymbols = {
  attack: ['noto:crossed-swords', '#ff8f7a'],
  life: ['noto:red-heart', '#8fd8a8'],
} as const satisfies Record<string, readonly [`noto:${string}`, Color]>;

/** A cake with a floating symbol. */
export function shrine(kind: keyof typeof shrineSymbols): Art {
  const [name, color] = shrineSymbols[kind];
  const cake =
    groundShadow(72, 14) +
    shadedPath('M-62 -26 L-58 4 Q0 16 58 4 L62 -26 Z', '#f7cf9c', { depth: 5 }) +
    oval(0, -28, 62, 17, color, outlined) +
    path(
      'M-61 -26 Q-54 -2 -42 -14 Q-30 4 -16 -10 Q-2 6 14 -10 Q28 4 42 -14 Q54 -4 61 -26 Q0 -10 -61 -26 Z',
      color,
    ) +
    oval(-10, -33, 34, 6, lighter(color, 0.4));
  // A symbol of size 68 at x -34 is centred over the cake. It reaches down to y -34, close to the
  // icing.
  return compose(artAt(-80, -50, 160, 70, cake), at(-34, -102, sceneIcon(name, 68)));
}
