/**
 * A value over a move: a fixed one, the values at the move's poses with smooth ways between them, or any function
 * of the moment, which goes from 0 to 1.
 */
export type Curve = number | readonly number[] | ((moment: number) => number);

/** The value at a moment; `poses` are the moments to which a list of values belongs. */
export function valueAt(curve: Curve, moment: number, poses: readonly number[]): number {
  if (typeof curve === 'number') return curve;
  if (typeof curve === 'function') return curve(moment);
  if (curve.length !== poses.length) throw new Error(`${poses.length} poses, but values for ${curve.length}`);
  const next = poses.findIndex((at) => at > moment);
  if (next < 0) return curve.at(-1)!;
  if (next === 0) return curve[0]!;
  const length = poses[next]! - poses[next - 1]!;
  const part = (moment - poses[next - 1]!) / length;
  const [leave, arrive] = [slope(curve, poses, next - 1) * length, slope(curve, poses, next) * length];
  const [square, cube] = [part ** 2, part ** 3];
  return (
    curve[next - 1]! * (2 * cube - 3 * square + 1) +
    leave * (cube - 2 * square + part) +
    curve[next]! * (3 * square - 2 * cube) +
    arrive * (cube - square)
  );
}

/** How fast a curve goes through a pose: not at all where it turns back, so that it never swings over. */
function slope(values: readonly number[], poses: readonly number[], i: number): number {
  if (i === 0 || i === values.length - 1) return 0;
  const arriving = (values[i]! - values[i - 1]!) / (poses[i]! - poses[i - 1]!);
  const leaving = (values[i + 1]! - values[i]!) / (poses[i + 1]! - poses[i]!);
  return arriving * leaving <= 0 ? 0 : (2 * arriving * leaving) / (arriving + leaving);
}

/** Swings around a middle, so many times in a round; it begins at its highest, later by `delay` of a swing. */
export function wave(middle: number, by: number, times = 1, delay = 0): Curve {
  return (moment) => middle + by * Math.cos((moment * times - delay) * 2 * Math.PI);
}
