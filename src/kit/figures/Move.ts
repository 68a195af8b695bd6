import type { BoneChange } from '#animation';
import type { Curve } from './curve.ts';

/** One thing that a body can do. Moments go from 0 to 1. */
export interface Move {
  readonly ms: number;
  /** Goes round: its end is its beginning. */
  readonly loops?: boolean;
  /** The moments of the poses for which curves list their values. */
  readonly poses?: readonly number[];
  /**
   * By bone, changes against rest. For the end of a leg they are places on the ground plane, and the leg
   * follows; the rotation of a steady bone is that against the ground.
   */
  readonly bones: BoneCurves;
  /** Ends of arms that keep hold of a point of another bone. */
  readonly holds?: Readonly<Record<string, Grip>>;
  /** By slot and moment, from when it has which look: '' is the usual one, null hides it. */
  readonly looks?: Readonly<Record<string, ByMoment<string | null>>>;
  readonly events?: ByMoment<string>;
}

export type ByMoment<T> = Readonly<Record<number, T>>;
export type BoneCurves = Readonly<Record<string, Readonly<Partial<Record<BoneChange, Curve>>>>>;
export type Grip = readonly [bone: string, x: number, y: number];

/** Lays curves over others, bone by bone and change by change. */
export function mergeCurves(base: BoneCurves, overrides: BoneCurves): BoneCurves {
  const merged: Record<string, BoneCurves[string]> = { ...base };
  for (const [bone, curves] of Object.entries(overrides)) merged[bone] = { ...base[bone], ...curves };
  return merged;
}

/** The same where there is no ground: whoever hangs in the air throws no shadow at the feet. */
export function withoutShadow(move: Move): Move {
  return { ...move, looks: { ...move.looks, shadow: { 0: null } } };
}
