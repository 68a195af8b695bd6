import { namesOf } from '../namesOf.ts';

/** Lengths of a beast's bones in design pixels, and how thick it is. */
export interface Frame {
  /** From the hips to the shoulders. */
  readonly back: number;
  readonly leg: number;
  readonly girth: number;
  readonly legWidth: number;
  /** From the shoulders to the skull; 0 for beasts whose head sits on the body. */
  readonly neck: number;
  readonly head: number;
  readonly tail: number;
}

/** The size of a beast that a child could ride on is 1. */
const dog: Frame = { back: 38, leg: 30, girth: 40, legWidth: 14, neck: 0, head: 0.82, tail: 34 };

export const frames = {
  dog,
  wolf: { ...dog, back: 46, leg: 36, girth: 44, head: 0.9, tail: 42 },
  fox: { ...dog, back: 40, leg: 28, girth: 34, legWidth: 12, head: 0.8, tail: 46 },
  cat: { ...dog, back: 34, leg: 24, girth: 34, legWidth: 12, head: 0.78, tail: 40 },
  rabbit: { ...dog, back: 22, leg: 18, girth: 34, legWidth: 12, head: 0.72, tail: 14 },
  rat: { ...dog, back: 30, leg: 14, girth: 32, legWidth: 10, head: 0.66, tail: 52 },
  pig: { ...dog, back: 44, leg: 22, girth: 54, legWidth: 14, head: 0.9, tail: 18 },
  boar: { ...dog, back: 50, leg: 26, girth: 60, legWidth: 15, head: 0.98, tail: 20 },
  sheep: { ...dog, back: 42, leg: 28, girth: 54, legWidth: 12, head: 0.74, tail: 14 },
  lion: { ...dog, back: 54, leg: 38, girth: 48, legWidth: 17, head: 1, tail: 56 },
  tiger: { ...dog, back: 58, leg: 38, girth: 50, legWidth: 17, head: 1, tail: 58 },
  bear: { ...dog, back: 54, leg: 32, girth: 68, legWidth: 21, head: 1.04, tail: 14 },
  cow: { ...dog, back: 64, leg: 42, girth: 60, legWidth: 16, head: 0.98, tail: 46 },
  horse: { ...dog, back: 62, leg: 56, girth: 50, legWidth: 15, neck: 34, head: 0.9, tail: 50 },
  deer: { ...dog, back: 48, leg: 50, girth: 40, legWidth: 11, neck: 26, head: 0.76, tail: 14 },
  elephant: { ...dog, back: 72, leg: 50, girth: 86, legWidth: 26, head: 1.3, tail: 36 },
} satisfies Record<string, Frame>;

export type BeastKind = keyof typeof frames;
export const beastKinds = namesOf(frames);
