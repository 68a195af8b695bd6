import type { BoneChange } from '#animation';
import type { Curve } from './curve.ts';

/** One thing that a body can do. */
export interface Move {
  readonly ms: number;
  /** Goes round: its end is its beginning. */
  readonly loops?: boolean;
  /**
   * By bone, changes against rest. For the end of a leg they are places on the ground plane, and the leg
   * follows; the rotation of a steady bone is that against the ground.
   */
  readonly bones: BoneCurves;
  /** Ends of arms that keep hold of a point of another bone. */
  readonly holds?: Readonly<Record<string, Grip>>;
  /** By slot: from which moment it has another look. */
  readonly looks?: Readonly<Record<string, readonly (readonly [moment: number, look: string | null])[]>>;
  readonly events?: readonly (readonly [moment: number, name: string])[];
}

export type BoneCurves = Readonly<Record<string, Readonly<Partial<Record<BoneChange, Curve>>>>>;
export type Grip = readonly [bone: string, x: number, y: number];

/** Lays curves over others, bone by bone and change by change. */
export function over(below: BoneCurves, above: BoneCurves): BoneCurves {
  const merged: Record<string, BoneCurves[string]> = { ...below };
  for (const [bone, curves] of Object.entries(above)) merged[bone] = { ...below[bone], ...curves };
  return merged;
}
