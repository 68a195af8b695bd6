/**
 * A value that changes during a move: a constant, a list with one value per pose and smooth transitions between them, or
 * a function of the moment, which goes from 0 to 1.
 */
export type AnimationCurve = number | readonly number[] | ((moment: number) => number);

/** Returns the value of a curve at a moment. `poseMoments` is only needed for a list with one value per pose. */
export function valueAt(curve: AnimationCurve, moment: number, poseMoments: readonly number[] = []): number {
  if (typeof curve === 'number') return curve;
  if (typeof curve === 'function') return curve(moment);
  return valueBetweenPoses(curve, poseMoments, moment);
}

/** Returns the value at a moment from a list with one value per pose. */
function valueBetweenPoses(
  values: readonly number[],
  poseMoments: readonly number[],
  moment: number,
): number {
  if (values.length !== poseMoments.length)
    throw new Error(`A list has ${values.length} values, but the move has ${poseMoments.length} poses`);

  const nextIndex = poseMoments.findIndex((poseMoment) => poseMoment > moment);
  const isAfterLastPose = nextIndex < 0;
  if (isAfterLastPose) return values.at(-1)!;
  if (nextIndex === 0) return values[0]!;
  return interpolate(values, poseMoments, nextIndex, moment);
}

/** Returns a value between two poses: a cubic Hermite spline, so the curve has no corners at the poses. */
function interpolate(
  values: readonly number[],
  poseMoments: readonly number[],
  nextIndex: number,
  moment: number,
): number {
  const previousIndex = nextIndex - 1;
  const duration = poseMoments[nextIndex]! - poseMoments[previousIndex]!;
  const progress = (moment - poseMoments[previousIndex]!) / duration;
  const startSlope = slopeAt(values, poseMoments, previousIndex) * duration;
  const endSlope = slopeAt(values, poseMoments, nextIndex) * duration;
  const square = progress ** 2;
  const cube = progress ** 3;
  return (
    values[previousIndex]! * (2 * cube - 3 * square + 1) +
    startSlope * (cube - 2 * square + progress) +
    values[nextIndex]! * (3 * square - 2 * cube) +
    endSlope * (cube - square)
  );
}

/** The slope of a curve at a pose. It is 0 where the curve changes direction, so that it never overshoots a value. */
function slopeAt(values: readonly number[], moments: readonly number[], i: number): number {
  if (i === 0 || i === values.length - 1) return 0;
  const slopeBefore = (values[i]! - values[i - 1]!) / (moments[i]! - moments[i - 1]!);
  const slopeAfter = (values[i + 1]! - values[i]!) / (moments[i + 1]! - moments[i]!);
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
export function wave(amplitude: number, options: WaveOptions = {}): AnimationCurve {
  const { middle = 0, cycles = 1, delay = 0 } = options;
  return (moment) => middle + amplitude * Math.cos((moment * cycles - delay) * 2 * Math.PI);
}

/** Returns how far a smooth movement is when `progress` of its time has passed. Both go from 0 to 1. */
export const smoothStep = (progress: number): number => progress * progress * (3 - 2 * progress);
