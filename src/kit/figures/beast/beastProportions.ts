/*
 * Holds the measurements from which the skeleton, drawing and moves of each beast are calculated.
 * The keys of the table also define the type of all kinds and the list of their names, so a new
 * entry extends both.
 */
import { namesOf } from '../namesOf.ts';

/** Lengths and thicknesses in design pixels. */
export interface BeastProportions {
  /** Distance from the hips to the shoulders. */
  readonly backLength: number;
  /**
   * Split evenly into thigh and shin. Strides grow with it too.
   */
  readonly legLength: number;
  /**
   * Thickness of the trunk. The joints of legs, neck and tail are placed at fractions of it, so a
   * change moves them all.
   */
  readonly girth: number;
  readonly legWidth: number;
  /** From the shoulders to the head, or 0 if the head is directly on the body. */
  readonly neckLength: number;
  /**
   * Factor for the head drawings, which share one coordinate system.
   */
  readonly headScale: number;
  readonly tailLength: number;
}

const dog: BeastProportions = {
  backLength: 38,
  legLength: 30,
  girth: 40,
  legWidth: 14,
  neckLength: 0,
  headScale: 0.82,
  tailLength: 34,
};

/**
 * Entries inherit what they omit from `dog`: only horse and deer set a `neckLength`, so the others
 * keep 0 and get no drawn neck. `satisfies` checks the values but preserves the exact keys for
 * `BeastKind`.
 */
export const beastProportions = {
  dog,
  wolf: { ...dog, backLength: 46, legLength: 36, girth: 44, headScale: 0.9, tailLength: 42 },
  fox: { ...dog, backLength: 40, legLength: 28, girth: 34, legWidth: 12, headScale: 0.8, tailLength: 46 },
  cat: { ...dog, backLength: 34, legLength: 24, girth: 34, legWidth: 12, headScale: 0.78, tailLength: 40 },
  rabbit: { ...dog, backLength: 22, legLength: 18, girth: 34, legWidth: 12, headScale: 0.72, tailLength: 14 },
  rat: { ...dog, backLength: 30, legLength: 14, girth: 32, legWidth: 10, headScale: 0.66, tailLength: 52 },
  pig: { ...dog, backLength: 44, legLength: 22, girth: 54, legWidth: 14, headScale: 0.9, tailLength: 18 },
  boar: { ...dog, backLength: 50, legLength: 26, girth: 60, legWidth: 15, headScale: 0.98, tailLength: 20 },
  sheep: { ...dog, backLength: 42, legLength: 28, girth: 54, legWidth: 12, headScale: 0.74, tailLength: 14 },
  lion: { ...dog, backLength: 54, legLength: 38, girth: 48, legWidth: 17, headScale: 1, tailLength: 56 },
  tiger: { ...dog, backLength: 58, legLength: 38, girth: 50, legWidth: 17, headScale: 1, tailLength: 58 },
  bear: { ...dog, backLength: 54, legLength: 32, girth: 68, legWidth: 21, headScale: 1.04, tailLength: 14 },
  cow: { ...dog, backLength: 64, legLength: 42, girth: 60, legWidth: 16, headScale: 0.98, tailLength: 46 },
  horse: {
    ...dog,
    backLength: 62,
    legLength: 56,
    girth: 50,
    legWidth: 15,
    neckLength: 34,
    headScale: 0.9,
    tailLength: 50,
  },
  deer: {
    ...dog,
    backLength: 48,
    legLength: 50,
    girth: 40,
    legWidth: 11,
    neckLength: 26,
    headScale: 0.76,
    tailLength: 14,
  },
  elephant: {
    ...dog,
    backLength: 72,
    legLength: 50,
    girth: 86,
    legWidth: 26,
    headScale: 1.3,
    tailLength: 36,
  },
} satisfies Record<string, BeastProportions>;

export type BeastKind = keyof typeof beastProportions;
export const beastKinds = namesOf(beastProportions);
