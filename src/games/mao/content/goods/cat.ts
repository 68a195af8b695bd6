/*
 * Draws a cat from a short description of its look. `cat` fills in missing colours, then asks the
 * pattern table and the costume table for optional layers. Head and trunk layers are drawn inside
 * the matching shape, with the clothes over the fur pattern, while `behind` and `over` enclose the
 * whole cat. All parts are strings in one coordinate system, joined from back to front.
 */
import type { Art, Color } from '#kit';
import { artAt, darker, disc, fineline, line, mix, OUTLINE, oval, path, shadedPath } from '#kit';
import type { CostumeLayers } from './costumes.ts';
import { costumes } from './costumes.ts';

type Pattern = 'plain' | 'tabby' | 'mask' | 'points' | 'patches' | 'tuxedo' | 'spots' | 'half';
type Costume = keyof typeof costumes;

/**
 * Only `furColor` is required. `cat` derives the light and pattern colours from it and uses fixed
 * defaults for the rest.
 */
export interface CatLook {
  readonly furColor: Color;
  /** Colour of the belly, the muzzle and the paws. */
  readonly lightColor?: Color;
  readonly pattern?: Pattern;
  readonly patternColor?: Color;
  readonly eyeColor?: Color;
  readonly costume?: Costume;
  readonly costumeColor?: Color;
  /** Draws closed eyes. */
  readonly isDown?: boolean;
}

/**
 * The area of all drawings of the cat and of the equipment that it wears. The cat's feet are at the origin, and it
 * looks to the right.
 */
export const CAT_BOX = [-64, -140, 128, 146] as const;
/**
 * The box reaches from -64 to 64 across and from -140 to 6 down, so a little room remains below
 * the feet. Drawings made with this function line up when they are laid over each other.
 */
export const catPicture = (svg: string): Art => artAt(...CAT_BOX, svg);

const HEAD_PATH = 'M-36 -76 Q-38 -108 4 -109 Q46 -108 44 -76 Q42 -48 4 -47 Q-34 -48 -36 -76 Z';
const BODY_PATH = 'M-18 -52 H24 Q32 -30 27 -12 Q4 -4 -21 -12 Q-26 -30 -18 -52 Z';
const LEFT_EAR_PATH = 'M-34 -88 L-36 -128 L-6 -106 Z';
const RIGHT_EAR_PATH = 'M14 -107 L42 -128 L43 -88 Z';

/**
 * The record type demands an entry for each pattern. A pattern may leave out a layer, or both as
 * `plain` does, since `cat` puts an empty string in its place.
 */
const patterns: Readonly<Record<Pattern, (marks: Color) => CostumeLayers>> = {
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
  // Colours the face and the lower trunk only. The ears, tail and feet of this pattern are
  // coloured in `cat`, which checks for its name.
  points: (c) => ({ head: oval(14, -66, 24, 20, c), trunk: oval(4, -8, 34, 10, c) }),
  // The patch at the right of the head has a fixed dark colour, so `patternColor` changes just the
  // other two.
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
  // Splits the cat at x 4, where the top and bottom points of the head path lie.
  half: (c) => ({ head: path('M4 -114 H-50 V-40 H4 Z', c), trunk: path('M4 -60 H-50 V0 H4 Z', c) }),
};

/**
 * Iris and pupil are shifted right by 1.5 and 2, which makes the cat look that way.
 */
const openEye = (x: number, color: Color) =>
  oval(x, -78, 8.5, 11, '#ffffff', fineline) +
  oval(x + 1.5, -77, 6.5, 9, color) +
  oval(x + 2, -76, 3.6, 6.5, '#2b2024') +
  disc(x + 4, -81, 2.6, '#ffffff');

/**
 * A cross centred on y -78, the height of the open eye. For x 2 its strokes run between x -5 and
 * 9.
 */
const closedEye = (x: number) => line(`M${x - 7} -84 l14 12 M${x + 7} -84 l-14 12`, OUTLINE, 4);

export function cat(look: CatLook): Art {
  const {
    furColor,
    lightColor = mix(furColor, '#fff6e6', 0.75),
    pattern = 'plain',
    eyeColor = '#6fd08a',
  } = look;
  // Without a pattern colour the fur is darkened, so a look with just `furColor` and `pattern`
  // still shows its marks.
  const { patternColor = darker(furColor, 0.28), costume = 'none', costumeColor = '#e2493b' } = look;
  const patternArt = patterns[pattern](patternColor);
  const clothes: CostumeLayers = costumes[costume](costumeColor);
  // Also used for the tail, so that it matches the ears.
  const earColor = pattern === 'points' ? patternColor : furColor;
  const ear = (d: string, inside: string) =>
    shadedPath(d, earColor, { line: 4, inside: path(inside, '#ffb3b0') });
  // `foot(-9)` spans x -21 to 6 and `foot(14)` 2 to 29; they overlap, and the one drawn later lies
  // in front.
  const foot = (x: number) =>
    shadedPath(
      `M${x - 12} -2 Q${x - 14} -16 ${x} -16 Q${x + 17} -15 ${x + 15} -2 Q${x} 3 ${x - 12} -2 Z`,
      pattern === 'points' ? patternColor : lightColor,
      { line: 4, depth: 2 },
    );
  // Painted after the head, so nose, mouth and cheeks stay visible over fur marks and over head
  // layers of a costume.
  const muzzle =
    oval(20, -62, 17, 10, lightColor) +
    path('M15 -69 h12 l-6 6 Z', '#f0707a') +
    line('M21 -63 v3 q-6 5 -10 0 M21 -60 q6 5 10 0', OUTLINE, 2.6) +
    oval(-8, -62, 6, 4, '#ff9f9a', ' opacity=".7"') +
    oval(40, -62, 4, 4, '#ff9f9a', ' opacity=".7"');
  // The tail is one path stroked twice, 16 wide and then 8, which leaves an outline of 4 on each
  // side. Tail and feet come before the body and the ears before the head, so the larger shapes
  // hide where they are joined. With `isDown` the eye colour has no effect.
  return catPicture(
    (clothes.behind ?? '') +
      line('M-18 -16 Q-48 -10 -46 -36 Q-46 -48 -54 -50', OUTLINE, 16) +
      line('M-18 -16 Q-48 -10 -46 -36 Q-46 -48 -54 -50', earColor, 8) +
      foot(-9) +
      foot(14) +
      shadedPath(BODY_PATH, furColor, {
        line: 4,
        inside: oval(10, -26, 15, 20, lightColor) + (patternArt.trunk ?? '') + (clothes.trunk ?? ''),
      }) +
      ear(LEFT_EAR_PATH, 'M-29 -92 L-31 -117 L-13 -104 Z') +
      ear(RIGHT_EAR_PATH, 'M22 -104 L38 -117 L39 -94 Z') +
      shadedPath(HEAD_PATH, furColor, { line: 4, inside: (patternArt.head ?? '') + (clothes.head ?? '') }) +
      muzzle +
      line('M-24 -66 l-16 -2 M-24 -60 l-15 3 M44 -66 l12 -2 M44 -60 l12 3', OUTLINE, 2) +
      (look.isDown ? closedEye(2) + closedEye(31) : openEye(2, eyeColor) + openEye(31, eyeColor)) +
      (clothes.over ?? ''),
  );
}
