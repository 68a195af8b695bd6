import type { BoneChange } from '#animation';
import { CHANGE_INDEX } from '../../src/engine/animation/Pose.ts';

export const changePlaces = CHANGE_INDEX;
export const changeNames = Object.keys(CHANGE_INDEX) as BoneChange[];

/** A difference that nobody sees: degrees, pixels, parts of the size. */
const TOLERANCE: Readonly<Record<BoneChange, number>> = {
  rotation: 0.7,
  x: 0.25,
  y: 0.25,
  scaleX: 0.006,
  scaleY: 0.006,
};
/** In so many parts of its unit a value is written down: the fewer, the less a file weighs. */
const PARTS: Readonly<Record<BoneChange, number>> = { rotation: 2, x: 10, y: 10, scaleX: 1000, scaleY: 1000 };

/** Angles without jumps of a full turn. */
export function unwound(angles: readonly number[]): number[] {
  let before = 0;
  return angles.map((angle) => {
    before = angle - 360 * Math.round((angle - before) / 360);
    return before;
  });
}

/** As few values at equal moments as show the same movement. */
export function thin(values: readonly number[], change: BoneChange): number[] {
  const last = values.length - 1;
  const round = (value: number) => Math.round(value * PARTS[change]) / PARTS[change] + 0;
  const between = (few: readonly number[], part: number) => {
    const at = part * (few.length - 1);
    const before = Math.min(Math.floor(at), few.length - 2);
    return few.length === 1 ? few[0]! : few[before]! + (few[before + 1]! - few[before]!) * (at - before);
  };
  for (let count = 1; count < last; count = count < 4 ? count + 1 : Math.ceil(count * 1.25)) {
    const few = Array.from({ length: count }, (_, i) =>
      round(between(values, count === 1 ? 0 : i / (count - 1))),
    );
    if (values.every((value, i) => Math.abs(value - between(few, i / last)) <= TOLERANCE[change])) return few;
  }
  return values.map(round);
}
