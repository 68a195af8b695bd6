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
  const nextPose = poses.findIndex((poseMoment) => poseMoment > moment);
  if (nextPose < 0) return curve.at(-1)!;
  if (nextPose === 0) return curve[0]!;
  return interpolate(curve, poses, nextPose, moment);
}

/** Returns a value between two poses: a cubic Hermite spline, so the curve has no corners at the poses. */
function interpolate(
  values: readonly number[],
  poses: readonly number[],
  nextPose: number,
  moment: number,
): number {
  const previousPose = nextPose - 1;
  const duration = poses[nextPose]! - poses[previousPose]!;
  const progress = (moment - poses[previousPose]!) / duration;
  const startSlope = slopeAt(values, poses, previousPose) * duration;
  const endSlope = slopeAt(values, poses, nextPose) * duration;
  const square = progress ** 2;
  const cube = progress ** 3;
  return (
    values[previousPose]! * (2 * cube - 3 * square + 1) +
    startSlope * (cube - 2 * square + progress) +
    values[nextPose]! * (3 * square - 2 * cube) +
    endSlope * (cube - square)
  );
}

/** The slope of a curve at a pose. It is 0 where the curve changes direction, so that it never overshoots a value. */
function slopeAt(values: readonly number[], poses: readonly number[], pose: number): number {
  if (pose === 0 || pose === values.length - 1) return 0;
  const slopeBefore = (values[pose]! - values[pose - 1]!) / (poses[pose]! - poses[pose - 1]!);
  const slopeAfter = (values[pose + 1]! - values[pose]!) / (poses[pose + 1]! - poses[pose]!);
  const changesDirection = slopeBefore * slopeAfter <= 0;
  return changesDirection ? 0 : (2 * slopeBefore * slopeAfter) / (slopeBefore + slopeAfter);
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

/** Returns how far a smooth movement is when `progress` of its time has passed. Both go from 0 to 1. */
export const smoothStep = (progress: number): number => progress * progress * (3 - 2 * progress);
