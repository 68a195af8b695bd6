import type { Art, Color } from '#kit';
import { artAt, darker, disc, lighter, line, mix, OUTLINE, oval, path, solid } from '#kit';

export type Pattern = 'plain' | 'tabby' | 'mask' | 'points' | 'patches' | 'tuxedo' | 'spots' | 'half';
export type Costume = keyof typeof costumes;

export interface CatLook {
  readonly fur: Color;
  /** Belly, muzzle and toes. */
  readonly light?: Color;
  readonly pattern?: Pattern;
  /** The colour of the pattern. */
  readonly marks?: Color;
  readonly eyes?: Color;
  readonly costume?: Costume;
  readonly coat?: Color;
}

/** The cat stands at the origin and looks to the right. What is worn is drawn around the same point. */
export const CAT_BOX = [-64, -140, 128, 146] as const;
export const catPicture = (svg: string): Art => artAt(...CAT_BOX, svg);

export const HEAD = 'M-36 -76 Q-38 -108 4 -109 Q46 -108 44 -76 Q42 -48 4 -47 Q-34 -48 -36 -76 Z';
export const TRUNK = 'M-18 -52 H24 Q32 -30 27 -12 Q4 -4 -21 -12 Q-26 -30 -18 -52 Z';
const LEFT_EAR = 'M-34 -88 L-36 -128 L-6 -106 Z';
const RIGHT_EAR = 'M14 -107 L42 -128 L43 -88 Z';

const patterns: Readonly<Record<Pattern, (marks: Color) => { head?: string; trunk?: string }>> = {
  plain: () => ({}),
  tabby: (c) => ({
    head: line(
      'M-6 -110 v16 M6 -112 v19 M18 -110 v16 M-40 -80 h12 M-40 -70 h10 M48 -80 h-10 M48 -70 h-8',
      c,
      6,
    ),
    trunk: line('M-26 -40 h12 M-26 -28 h10 M34 -40 h-10 M34 -28 h-8', c, 6),
  }),
  mask: (c) => ({ head: oval(14, -78, 34, 14, c) }),
  points: (c) => ({ head: oval(14, -66, 24, 20, c), trunk: oval(4, -8, 34, 10, c) }),
  patches: (c) => ({
    head: oval(-22, -98, 26, 22, c) + oval(40, -100, 16, 16, '#5a4a48'),
    trunk: oval(-18, -26, 14, 14, c),
  }),
  tuxedo: (c) => ({
    head: path('M8 -112 Q-8 -80 -4 -46 H40 Q32 -84 8 -112 Z', c),
    trunk: oval(10, -32, 13, 26, c),
  }),
  spots: (c) => ({
    head: oval(-22, -98, 13, 10, c) + oval(16, -106, 11, 8, c) + oval(-30, -66, 9, 8, c),
    trunk: oval(-14, -24, 9, 8, c) + oval(20, -38, 8, 7, c),
  }),
  half: (c) => ({ head: path('M4 -114 H-50 V-40 H4 Z', c), trunk: path('M4 -60 H-50 V0 H4 Z', c) }),
};

/** Clothes of a skin, beneath whatever armour is worn. */
const costumes = {
  none: () => ({}),
  scarf: (c: Color) => ({
    over: solid('M-22 -56 Q4 -42 30 -56 L32 -44 Q4 -32 -24 -44 Z', c, { line: 3.6, depth: 2 }),
    behind: solid('M-16 -50 L-46 -44 L-42 -30 L-14 -40 Z', c, { line: 3.6, depth: 2 }),
  }),
  cape: (c: Color) => ({
    behind: solid('M-12 -54 Q-46 -40 -50 -8 L-30 -10 L-12 -4 Z', c, { line: 4 }),
    over:
      solid('M-20 -56 Q4 -44 28 -56 L28 -48 Q4 -36 -20 -48 Z', c, { line: 3.6, depth: 2 }) +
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
  space: (c: Color) => ({
    trunk:
      path('M-40 -60 H40 V0 H-40 Z', c) +
      path('M0 -44 H24 V-28 H0 Z', '#5c6b7a') +
      disc(6, -36, 3, '#ff6a55') +
      disc(15, -36, 3, '#5fe08a'),
    over: line('M-26 -52 Q4 -36 34 -52', OUTLINE, 12) + line('M-26 -52 Q4 -36 34 -52', '#c3cede', 6),
  }),
  ninja: (c: Color) => ({
    trunk: path('M-40 -60 H40 V0 H-40 Z', c) + path('M-40 -28 H40 V-20 H-40 Z', '#e2493b'),
    head: path('M-50 -116 H56 V-88 H-50 Z M-50 -66 H56 V-40 H-50 Z', c),
  }),
  hood: (c: Color) => ({
    trunk: path('M-40 -60 H40 V0 H-40 Z', c) + line('M8 -44 v14 M18 -44 v14', '#ffffff', 3),
    head: path('M-50 -120 H60 V-96 Q-10 -100 -14 -44 H-50 Z', c),
  }),
  glasses: (c: Color) => ({
    over:
      line('M-4 -80 H44', OUTLINE, 5) +
      solid('M-10 -88 H14 V-76 Q2 -68 -10 -76 Z', c, { line: 3.4 }) +
      solid('M20 -88 H42 V-76 Q31 -68 20 -76 Z', c, { line: 3.4 }),
  }),
  patch: (c: Color) => ({
    trunk: path('M-40 -60 H40 V0 H-40 Z', '#f4efe4') + line('M-30 -44 h64 M-30 -30 h64 M-30 -16 h64', c, 6),
    over:
      line('M-30 -100 L42 -84', OUTLINE, 4) + solid('M20 -90 H42 V-76 Q31 -66 20 -76 Z', c, { line: 3.4 }),
  }),
  bell: (c: Color) => ({
    over:
      line('M-20 -50 Q4 -38 28 -50', OUTLINE, 12) +
      line('M-20 -50 Q4 -38 28 -50', c, 6) +
      disc(8, -38, 7, '#ffd23c', ` stroke="${OUTLINE}" stroke-width="3"`) +
      line('M4 -37 h8', OUTLINE, 2.4),
  }),
} as const satisfies Record<
  string,
  (coat: Color) => { head?: string; trunk?: string; over?: string; behind?: string }
>;

const pupil = (x: number, color: Color) =>
  oval(x, -78, 8.5, 11, '#ffffff', ` stroke="${OUTLINE}" stroke-width="3"`) +
  oval(x + 1.5, -77, 6.5, 9, color) +
  oval(x + 2, -76, 3.6, 6.5, '#2b2024') +
  disc(x + 4, -81, 2.6, '#ffffff');

export function cat(look: CatLook): Art {
  const { fur, light = mix(fur, '#fff6e6', 0.75), pattern = 'plain', eyes = '#6fd08a' } = look;
  const { marks = darker(fur, 0.28), costume = 'none', coat = '#e2493b' } = look;
  const pelt = patterns[pattern](marks);
  const clothes: { head?: string; trunk?: string; over?: string; behind?: string } = costumes[costume](coat);
  const dark = pattern === 'points' ? marks : fur;
  const ear = (d: string, inside: string) => solid(d, dark, { line: 4, inside: path(inside, '#ffb3b0') });
  const foot = (x: number) =>
    solid(
      `M${x - 12} -2 Q${x - 14} -16 ${x} -16 Q${x + 17} -15 ${x + 15} -2 Q${x} 3 ${x - 12} -2 Z`,
      pattern === 'points' ? marks : light,
      { line: 4, depth: 2 },
    );
  const muzzle =
    oval(20, -62, 17, 10, light) +
    path('M15 -69 h12 l-6 6 Z', '#f0707a') +
    line('M21 -63 v3 q-6 5 -10 0 M21 -60 q6 5 10 0', OUTLINE, 2.6) +
    oval(-8, -62, 6, 4, '#ff9f9a', ' opacity=".7"') +
    oval(40, -62, 4, 4, '#ff9f9a', ' opacity=".7"');
  return catPicture(
    (clothes.behind ?? '') +
      line('M-18 -16 Q-48 -10 -46 -36 Q-46 -48 -54 -50', OUTLINE, 16) +
      line('M-18 -16 Q-48 -10 -46 -36 Q-46 -48 -54 -50', dark, 8) +
      foot(-9) +
      foot(14) +
      solid(TRUNK, fur, {
        line: 4,
        inside: oval(10, -26, 15, 20, light) + (pelt.trunk ?? '') + (clothes.trunk ?? ''),
      }) +
      ear(LEFT_EAR, 'M-29 -92 L-31 -117 L-13 -104 Z') +
      ear(RIGHT_EAR, 'M22 -104 L38 -117 L39 -94 Z') +
      solid(HEAD, fur, { line: 4, inside: (pelt.head ?? '') + (clothes.head ?? '') }) +
      muzzle +
      line('M-24 -66 l-16 -2 M-24 -60 l-15 3 M44 -66 l12 -2 M44 -60 l12 3', OUTLINE, 2) +
      pupil(2, eyes) +
      pupil(31, eyes) +
      (clothes.over ?? ''),
  );
}
