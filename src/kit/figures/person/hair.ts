/*
 * Draws hair in two separate parts, because one lies over the head and the other hangs behind it.
 * drawHair gives the front in head coordinates, while drawHairTail gives a tail around its own
 * tying point, or null. Both look up the same table by style, and baldness is handled before the
 * lookup because it has no entry there.
 */
import type { Color } from '../../art/color.ts';
import { line } from '../../art/shapes.ts';
import { namesOf } from '../namesOf.ts';
import { shadedPath } from '../shadedPath.ts';
import type { HeadKind } from './head.ts';

interface HairShape {
  /** Drawn over the head. */
  readonly front: string;
  /** Hangs behind the head. The origin is the point where it is tied. */
  readonly tail?: string;
}

const SHORT_HAIR_PATH =
  'M-42 -40 q-4 -52 46 -52 q48 0 44 40 q-10 -14 -22 -16 q-6 10 -22 10 q-8 8 -14 6 q-2 14 -12 18 q2 8 -4 12 q-12 -4 -16 -18z';
/**
 * Shared by long, ponytail and braid, which differ just in their tails. A change here alters all
 * three.
 */
const SMOOTH_HAIR_PATH =
  'M-43 -36 q-6 -58 47 -58 q50 0 46 44 q-14 -22 -34 -22 q-10 20 -30 24 q2 18 -8 26 q-14 2 -21 -14z';

const hairShapes = {
  short: { front: SHORT_HAIR_PATH },
  spiky: {
    front:
      'M-42 -38 L-58 -56 L-44 -62 L-50 -84 L-28 -82 L-22 -102 L-2 -92 L14 -108 L24 -92 L46 -96 L44 -76 L56 -58 Q44 -62 36 -66 L28 -54 L18 -66 L8 -52 L-4 -62 Q-8 -46 -18 -40 Q-16 -28 -24 -24 Q-38 -26 -42 -38 Z',
  },
  swept: {
    front:
      'M-42 -34 Q-52 -84 -10 -94 Q26 -104 48 -80 Q60 -74 56 -56 Q40 -72 14 -68 Q-4 -64 -10 -48 Q-14 -38 -18 -30 Q-22 -20 -30 -20 Q-40 -24 -42 -34 Z',
  },
  bob: {
    front:
      'M-44 -10 Q-54 -58 -32 -80 Q-14 -96 10 -94 Q50 -92 50 -50 Q40 -66 26 -70 Q8 -60 -10 -58 Q-12 -28 -14 -8 Q-28 2 -44 -10 Z',
  },
  long: {
    front: SMOOTH_HAIR_PATH,
    tail: 'M-18 -26 Q10 -34 34 -18 Q36 22 26 54 Q12 62 4 56 Q-8 62 -18 52 Q-26 14 -18 -26 Z',
  },
  ponytail: {
    front: SMOOTH_HAIR_PATH,
    tail: 'M-7 -6 Q4 -12 10 -4 Q18 18 8 44 Q2 54 -6 46 Q-18 22 -7 -6 Z',
  },
  braid: {
    front: SMOOTH_HAIR_PATH,
    tail: 'M-8 -6 Q0 -12 8 -6 Q13 4 7 12 Q13 20 7 28 Q11 36 5 42 Q6 54 0 58 Q-6 54 -5 42 Q-11 36 -7 28 Q-13 20 -7 12 Q-13 4 -8 -6 Z',
  },
  bun: {
    front:
      'M-42 -38 Q-46 -80 -14 -90 Q-20 -112 4 -112 Q26 -112 20 -92 Q50 -86 48 -50 Q36 -70 14 -70 Q-2 -52 -20 -46 Q-18 -30 -26 -24 Q-38 -26 -42 -38 Z',
  },
  curly: {
    front:
      'M-40 -20 Q-56 -24 -50 -40 Q-62 -56 -46 -66 Q-48 -84 -28 -86 Q-20 -104 0 -98 Q18 -110 30 -94 Q50 -94 50 -76 Q62 -66 52 -52 Q42 -56 38 -66 Q28 -58 20 -66 Q10 -54 -2 -62 Q-8 -48 -18 -46 Q-14 -32 -22 -26 Q-28 -14 -40 -20 Z',
  },
  mohawk: {
    front:
      'M-24 -66 L-40 -78 L-24 -86 L-28 -108 L-8 -98 L0 -118 L14 -100 L32 -110 L34 -90 L48 -86 L38 -68 Q6 -86 -24 -66 Z',
  },
  fringe: {
    front:
      'M-42 -30 Q-50 -92 6 -94 Q52 -92 49 -44 Q46 -50 42 -50 Q24 -56 4 -50 Q-8 -50 -12 -46 Q-14 -30 -20 -20 Q-36 -16 -42 -30 Z',
  },
  ring: { front: 'M-42 -34 Q-46 -56 -34 -66 Q-22 -62 -20 -48 Q-14 -40 -20 -24 Q-34 -18 -42 -34 Z' },
} satisfies Record<string, HairShape>;

/**
 * Bald is added by hand, since it has no shape. The list of names below is made from the table
 * alone and therefore lacks it.
 */
export type Hair = keyof typeof hairShapes | 'bald';
export const hairNames = namesOf(hairShapes);

/** Heads that have hair by default. */
export const hairyHeads: ReadonlySet<HeadKind> = new Set(['human', 'pointed', 'zombie']);

/** Draws the hair on a head. */
export function drawHair(hair: Hair, color: Color, head: HeadKind): string {
  // Leaving early also narrows the type, so that the lookup below accepts the style. A bald human
  // gets a shine on the skin, other bald heads get nothing.
  if (hair === 'bald') return head === 'human' ? BALD_HEAD_GLEAM : '';
  // The ring leaves the top of the head bare, so there is no hair that could gleam.
  const gleam = hair === 'ring' ? '' : line('M-18 -76 q14 -12 38 -8', '#ffffff', 6, 0.32);
  return shadedPath(hairShapes[hair].front, color, { inside: gleam, depth: 5 });
}

/**
 * Set apart from the gleam of hair: it lies lower, at y -70 instead of -76, and is more opaque.
 */
const BALD_HEAD_GLEAM = line('M-14 -70 q12 -10 30 -8', '#ffffff', 6, 0.45);

/** Draws the hair that hangs behind the head, if there is any. */
export function drawHairTail(hair: Hair, color: Color): string | null {
  if (hair === 'bald') return null;
  // The annotation is needed because most entries have no tail, and without it the compiler would
  // refuse to read that property from them.
  const { tail }: HairShape = hairShapes[hair];
  if (!tail) return null;
  // The shape stays around the origin, so the caller has to move it to the tying point on the
  // head. The gleam runs down from (-4, 4) to (-4, 38), just below that point.
  return shadedPath(tail, color, { inside: line('M-4 4 q-4 18 0 34', '#ffffff', 4, 0.2) });
}
