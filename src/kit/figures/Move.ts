import type { BoneProperty } from '#animation';
import type { AnimationCurve } from './animationCurve.ts';

/** An animation of a body. Moments go from 0 at its start to 1 at its end. */
export interface Move {
  readonly ms: number;
  /** Repeats. The last pose must equal the first one. */
  readonly loops?: boolean;
  /** Moments of the poses. Curves that are lists have one value for each of them. */
  readonly poseMoments?: readonly number[];
  /**
   * For each bone, the changes relative to its rest pose. Legs follow their feet, whose x and y are relative to the
   * ground. The rotation of a bone that keeps its direction is relative to the ground, too.
   */
  readonly bones: BoneCurves;
  /** For each hand, the point of another bone that it holds on to. */
  readonly grips?: Readonly<Record<string, Grip>>;
  /** For each slot, the moments at which its look changes: '' is the normal look, null hides the slot. */
  readonly lookChanges?: Readonly<Record<string, ByMoment<string | null>>>;
  readonly events?: ByMoment<string>;
}

export type ByMoment<T> = Readonly<Record<number, T>>;
/** The curves of one bone. */
export type PropertyCurves = Readonly<Partial<Record<BoneProperty, AnimationCurve>>>;
/** The curves of several bones, by their names. */
export type BoneCurves = Readonly<Record<string, PropertyCurves>>;
export type Grip = readonly [bone: string, x: number, y: number];

/** Combines curves. `overrides` wins if both have a curve for the same change of the same bone. */
export function mergeCurves(base: BoneCurves, overrides: BoneCurves): BoneCurves {
  const merged: Record<string, PropertyCurves> = { ...base };
  for (const [bone, curves] of Object.entries(overrides)) merged[bone] = { ...base[bone], ...curves };
  return merged;
}

/** Hides the shadow, for figures in the air. */
export function withoutShadow(move: Move): Move {
  return { ...move, lookChanges: { ...move.lookChanges, shadow: { 0: null } } };
}
