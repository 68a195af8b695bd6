/*
 * Maps the name of each costume to a function that takes a colour and returns drawings as strings,
 * sorted into layers. Within a layer the strings are joined in painting order, so later shapes
 * cover earlier ones. The coordinates are those of the cat, with y at 0 near the feet and negative
 * upwards. `satisfies` checks each entry but keeps the exact names for callers.
 */
import type { Color } from '#kit';
import { darker, disc, fineline, lighter, line, OUTLINE, path, shadedPath } from '#kit';

/**
 * The parts of a costume. `head` and `trunk` are clipped to the cat's head and body; `over` and `behind` are drawn in
 * front of the whole cat or behind it.
 */
export interface CostumeLayers {
  readonly head?: string;
  /**
   * Because of the clipping, most shapes here are plain blocks from x -40 to 40 that rely on the
   * body for their outline.
   */
  readonly trunk?: string;
  readonly over?: string;
  readonly behind?: string;
}

/** The clothes that belong to the skins. Armour is drawn over them. */
export const costumes = {
  // Returns no layers, so bare cats need no special case.
  none: () => ({}),
  scarf: (c: Color) => ({
    over: shadedPath('M-22 -56 Q4 -42 30 -56 L32 -44 Q4 -32 -24 -44 Z', c, { line: 3.6, depth: 2 }),
    behind: shadedPath('M-16 -50 L-46 -44 L-42 -30 L-14 -40 Z', c, { line: 3.6, depth: 2 }),
  }),
  // The cloth hangs behind the cat, while the collar and its clasp lie in front.
  cape: (c: Color) => ({
    behind: shadedPath('M-12 -54 Q-46 -40 -50 -8 L-30 -10 L-12 -4 Z', c, { line: 4 }),
    over:
      shadedPath('M-20 -56 Q4 -44 28 -56 L28 -48 Q4 -36 -20 -48 Z', c, { line: 3.6, depth: 2 }) +
      disc(6, -42, 5, '#ffd65c'),
  }),
  shirt: (c: Color) => ({
    trunk:
      path('M-40 -60 H40 V-16 Q4 -8 -40 -16 Z', c) + line('M-30 -36 h64 M-30 -26 h64', lighter(c, 0.6), 4),
  }),
  suit: (c: Color) => ({
    trunk:
      path('M-40 -60 H40 V0 H-40 Z', c) +
      path('M2 -56 L24 -56 L12 -28 Z', '#ffffff') +
      path('M10 -50 h6 l2 14 l-5 6 l-5 -6 Z', '#e2493b'),
  }),
  overall: (c: Color) => ({
    trunk:
      path('M-40 -34 H40 V0 H-40 Z', c) +
      line('M-8 -56 V-32 M20 -56 V-32', c, 7) +
      disc(-8, -32, 3, '#ffd65c') +
      disc(20, -32, 3, '#ffd65c'),
  }),
  robe: (c: Color) => ({
    trunk:
      path('M-40 -60 H40 V0 H-40 Z', c) +
      line('M-8 -58 L14 -34 V0 M26 -56 L14 -34', '#ffffff', 4) +
      path('M-40 -30 H40 V-22 H-40 Z', darker(c, 0.4)),
  }),
  // The collar is one curve drawn twice: width 12 in the outline colour, then 6 in grey, which
  // leaves a dark edge of 3 on both sides.
  space: (c: Color) => ({
    trunk:
      path('M-40 -60 H40 V0 H-40 Z', c) +
      path('M0 -44 H24 V-28 H0 Z', '#5c6b7a') +
      disc(6, -36, 3, '#ff6a55') +
      disc(15, -36, 3, '#5fe08a'),
    over: line('M-26 -52 Q4 -36 34 -52', OUTLINE, 12) + line('M-26 -52 Q4 -36 34 -52', '#c3cede', 6),
  }),
  // The two bands on the head leave y -88 to -66 open for the eyes.
  ninja: (c: Color) => ({
    trunk: path('M-40 -60 H40 V0 H-40 Z', c) + path('M-40 -28 H40 V-20 H-40 Z', '#e2493b'),
    head: path('M-50 -116 H56 V-88 H-50 Z M-50 -66 H56 V-40 H-50 Z', c),
  }),
  hood: (c: Color) => ({
    trunk: path('M-40 -60 H40 V0 H-40 Z', c) + line('M8 -44 v14 M18 -44 v14', '#ffffff', 3),
    head: path('M-50 -120 H60 V-96 Q-10 -100 -14 -44 H-50 Z', c),
  }),
  // The bar comes first, so that the lenses cover it except at the bridge and the side.
  glasses: (c: Color) => ({
    over:
      line('M-4 -80 H44', OUTLINE, 5) +
      shadedPath('M-10 -88 H14 V-76 Q2 -68 -10 -76 Z', c, { line: 3.4 }) +
      shadedPath('M20 -88 H42 V-76 Q31 -68 20 -76 Z', c, { line: 3.4 }),
  }),
  // The colour goes to the stripes and the eye patch, while the shirt stays cream.
  patch: (c: Color) => ({
    trunk: path('M-40 -60 H40 V0 H-40 Z', '#f4efe4') + line('M-30 -44 h64 M-30 -30 h64 M-30 -16 h64', c, 6),
    over:
      line('M-30 -100 L42 -84', OUTLINE, 4) +
      shadedPath('M20 -90 H42 V-76 Q31 -66 20 -76 Z', c, { line: 3.4 }),
  }),
  bell: (c: Color) => ({
    over:
      line('M-20 -50 Q4 -38 28 -50', OUTLINE, 12) +
      line('M-20 -50 Q4 -38 28 -50', c, 6) +
      disc(8, -38, 7, '#ffd23c', fineline) +
      line('M4 -37 h8', OUTLINE, 2.4),
  }),
} as const satisfies Record<string, (coat: Color) => CostumeLayers>;
