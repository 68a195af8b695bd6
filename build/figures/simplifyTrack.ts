import type { BoneProperty } from '#animation';

/** Differences that are not noticeable: in degrees, in pixels, or as a factor. */
const MAX_VALUE_ERROR: Readonly<Record<BoneProperty, number>> = {
  rotation: 0.7,
  x: 0.25,
  y: 0.25,
  scaleX: 0.006,
  scaleY: 0.006,
};
/** Values are rounded to fractions of a unit, such as 1/10 pixel. Coarser values make smaller files. */
const ROUNDING_STEPS_PER_UNIT: Readonly<Record<BoneProperty, number>> = {
  rotation: 2,
  x: 10,
  y: 10,
  scaleX: 1000,
  scaleY: 1000,
};

/** Removes jumps of 360 degrees between successive angles. */
export function withoutFullTurns(angles: readonly number[]): number[] {
  let before = 0;
  return angles.map((angle) => {
    before = angle - 360 * Math.round((angle - before) / 360);
    return before;
  });
}

/** Returns as few evenly spaced values as are needed to reproduce a movement. `values` contains one for each frame. */
export function simplifyTrack(values: readonly number[], property: BoneProperty): number[] {
  for (const keyframeCount of keyframeCountsToTry(values.length)) {
    const keyframeValues = roundValues(evenlySpacedValues(values, keyframeCount), property);
    if (canReproduceTrack(keyframeValues, values, MAX_VALUE_ERROR[property])) return keyframeValues;
  }
  return roundValues(values, property);
}

/** Returns how many keyframes to try, in ascending order. Leaves out some counts to save time. */
function keyframeCountsToTry(frameCount: number): number[] {
  // Saving a single value isn't worth it, so the track must be at least two values shorter.
  const maxCount = frameCount - 2;
  const counts: number[] = [];
  for (let count = 1; count <= maxCount; count = Math.ceil(count * 1.25)) counts.push(count);
  return counts;
}

function roundValues(values: readonly number[], property: BoneProperty): number[] {
  const steps = ROUNDING_STEPS_PER_UNIT[property];
  // Adding 0 turns -0 into 0.
  return values.map((value) => Math.round(value * steps) / steps + 0);
}

/** Whether interpolating between the keyframes gives the value of each frame, except for small differences. */
function canReproduceTrack(
  keyframeValues: readonly number[],
  values: readonly number[],
  tolerance: number,
): boolean {
  const lastFrame = values.length - 1;
  return values.every(
    (value, frame) => Math.abs(value - interpolate(keyframeValues, frame / lastFrame)) <= tolerance,
  );
}

/** Returns `count` values between the first and the last one, or only the first one. */
function evenlySpacedValues(values: readonly number[], count: number): number[] {
  if (count === 1) return [interpolate(values, 0)];
  return Array.from({ length: count }, (_, i) => interpolate(values, i / (count - 1)));
}

/** Interpolates between evenly spaced values. `share` is 0 at the first value and 1 at the last. */
function interpolate(values: readonly number[], share: number): number {
  if (values.length === 1) return values[0]!;
  const position = share * (values.length - 1);
  const index = Math.min(Math.floor(position), values.length - 2);
  const before = values[index]!;
  return before + (values[index + 1]! - before) * (position - index);
}
