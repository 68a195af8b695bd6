import type { BoneChange } from '#animation';
import { CHANGE_INDEX } from '../../src/engine/animation/Pose.ts';

export const changeIndices = CHANGE_INDEX;
export const changeNames = Object.keys(CHANGE_INDEX) as BoneChange[];

/** Differences that are not noticeable: in degrees, in pixels, or as a factor. */
const TOLERANCE: Readonly<Record<BoneChange, number>> = {
  rotation: 0.7,
  x: 0.25,
  y: 0.25,
  scaleX: 0.006,
  scaleY: 0.006,
};
/** Values are rounded to fractions of a unit, such as 1/10 pixel. Coarser values make smaller files. */
const STEPS_PER_UNIT: Readonly<Record<BoneChange, number>> = {
  rotation: 2,
  x: 10,
  y: 10,
  scaleX: 1000,
  scaleY: 1000,
};

/** Removes jumps of 360° between successive angles. */
export function withoutFullTurns(angles: readonly number[]): number[] {
  let before = 0;
  return angles.map((angle) => {
    before = angle - 360 * Math.round((angle - before) / 360);
    return before;
  });
}

/** Returns the smallest number of evenly spaced values that reproduce the movement. */
export function simplifyTrack(values: readonly number[], change: BoneChange): number[] {
  const last = values.length - 1;
  const round = (value: number) => Math.round(value * STEPS_PER_UNIT[change]) / STEPS_PER_UNIT[change] + 0;
  const interpolate = (keyValues: readonly number[], share: number) => {
    const position = share * (keyValues.length - 1);
    const before = Math.min(Math.floor(position), keyValues.length - 2);
    return keyValues.length === 1
      ? keyValues[0]!
      : keyValues[before]! + (keyValues[before + 1]! - keyValues[before]!) * (position - before);
  };
  for (let count = 1; count < last; count = count < 4 ? count + 1 : Math.ceil(count * 1.25)) {
    const keyValues = Array.from({ length: count }, (_, i) =>
      round(interpolate(values, count === 1 ? 0 : i / (count - 1))),
    );
    if (values.every((value, i) => Math.abs(value - interpolate(keyValues, i / last)) <= TOLERANCE[change]))
      return keyValues;
  }
  return values.map(round);
}
