/**
 * A value that changes during a move: a constant, a list with one value per pose and smooth transitions between them, or
 * a function of the moment, which goes from 0 to 1.
 */
export type Curve = number | readonly number[] | ((moment: number) => number);

/** Returns the value at a moment. `poses` are the moments of the values in a list. */
export function valueAt(curve: Curve, moment: number, poses: readonly number[]): number {
  if (typeof curve === 'number') return curve;
  if (typeof curve === 'function') return curve(moment);
  if (curve.length !== poses.length) throw new Error(`${poses.length} poses, but values for ${curve.length}`);
  const nextPose = poses.findIndex((at) => at > moment);
  if (nextPose < 0) return curve.at(-1)!;
  if (nextPose === 0) return curve[0]!;
  const duration = poses[nextPose]! - poses[nextPose - 1]!;
  const progress = (moment - poses[nextPose - 1]!) / duration;
  const [startSlope, endSlope] = [
    slopeAt(curve, poses, nextPose - 1) * duration,
    slopeAt(curve, poses, nextPose) * duration,
  ];
  const [square, cube] = [progress ** 2, progress ** 3];
  return (
    curve[nextPose - 1]! * (2 * cube - 3 * square + 1) +
    startSlope * (cube - 2 * square + progress) +
    curve[nextPose]! * (3 * square - 2 * cube) +
    endSlope * (cube - square)
  );
}

/** The slope of a curve at a pose. It is 0 where the curve changes direction, so that it never overshoots a value. */
function slopeAt(values: readonly number[], poses: readonly number[], i: number): number {
  if (i === 0 || i === values.length - 1) return 0;
  const slopeBefore = (values[i]! - values[i - 1]!) / (poses[i]! - poses[i - 1]!);
  const slopeAfter = (values[i + 1]! - values[i]!) / (poses[i + 1]! - poses[i]!);
  return slopeBefore * slopeAfter <= 0 ? 0 : (2 * slopeBefore * slopeAfter) / (slopeBefore + slopeAfter);
}

interface WaveOptions {
  /** The value around which the wave swings. */
  readonly middle?: number;
  /** Number of waves per move. */
  readonly cycles?: number;
  /** Cycles until the first maximum. */
  readonly delay?: number;
}

/** A value that swings evenly, like a pendulum: `wave(20, { middle: 5 })` goes from 25 to -15 and back. */
export function wave(amplitude: number, options: WaveOptions = {}): Curve {
  const { middle = 0, cycles = 1, delay = 0 } = options;
  return (moment) => middle + amplitude * Math.cos((moment * cycles - delay) * 2 * Math.PI);
}
