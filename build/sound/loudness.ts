import type { Recording } from './Recording.ts';
import { secondsToSamples } from './Recording.ts';

/** Leaves some headroom, because encoding can add to the peaks. */
const MAX_PEAK = 0.72;

/** Peaks above this share of `MAX_PEAK` are compressed smoothly, so that they don't have to be clipped. */
const LIMITER_START_LEVEL = 0.75;

/** Loudness is measured in windows of this length, which is about what the ear needs. */
const LOUDNESS_WINDOW_SECONDS = 0.2;

/** Only the loudest windows count: those within this range below the maximum. */
const LOUDEST_WINDOWS_RANGE_DB = 6;

/** Scales a recording to a loudness in LUFS, the broadcasting standard. */
export function setLoudness(recording: Recording, loudness: number): void {
  const factor = 10 ** ((loudness - loudnessOf(recording)) / 20);
  for (const samples of recording) {
    for (let i = 0; i < samples.length; i++) samples[i] = softLimit(samples[i]! * factor);
  }
}

/**
 * Leaves quiet samples as they are, and reduces louder ones smoothly, so that they never exceed `MAX_PEAK`. Looks at
 * one sample only, so that the two ends of a loop still match.
 */
function softLimit(value: number): number {
  // As a share of the highest allowed peak.
  const level = Math.abs(value) / MAX_PEAK;
  if (level <= LIMITER_START_LEVEL) return value;
  const headroom = 1 - LIMITER_START_LEVEL;
  const excess = level - LIMITER_START_LEVEL;
  // `tanh` starts like a straight line and then approaches 1, so the excess approaches the headroom.
  const limitedExcess = headroom * Math.tanh(excess / headroom);
  return Math.sign(value) * MAX_PEAK * (LIMITER_START_LEVEL + limitedExcess);
}

/** Returns the loudness of the loudest moments in LUFS. Bass counts less, as for the ear (ITU-R BS.1770). */
export function loudnessOf(recording: Recording): number {
  const powers = meanPowerPerWindow(recording.map(applyEarWeighting));
  const maxPower = Math.max(...powers);
  const minPower = maxPower / powerRatio(LOUDEST_WINDOWS_RANGE_DB);
  const loudPowers = powers.filter((power) => power >= minPower);
  const mean = loudPowers.reduce((sum, power) => sum + power, 0) / loudPowers.length;
  return powerToLufs(mean);
}

/** Returns how many times more power a sound has if it is louder by this many decibels. */
function powerRatio(decibels: number): number {
  return 10 ** (decibels / 10);
}

/** Converts power to loudness with the formula of the standard. */
function powerToLufs(power: number): number {
  // The tiny summand is for silence, which has no logarithm.
  return -0.691 + 10 * Math.log10(power + 1e-12);
}

/** Returns the mean power in each window. A recording that is shorter than a window is measured as a whole. */
function meanPowerPerWindow(channels: readonly Float32Array[]): number[] {
  const { length } = channels[0]!;
  const window = secondsToSamples(LOUDNESS_WINDOW_SECONDS);
  // The windows overlap, so that a loud moment is inside at least one of them.
  const windowDistance = window / 4;
  const lastStart = Math.max(0, length - window);
  const powers: number[] = [];
  for (let start = 0; start <= lastStart; start += windowDistance)
    powers.push(meanPower(channels, start, window));
  return powers;
}

/** Returns the mean power of the samples in a window, added up over the channels. */
function meanPower(channels: readonly Float32Array[], start: number, window: number): number {
  let power = 0;
  for (const samples of channels) {
    for (let i = start; i < Math.min(start + window, samples.length); i++) power += samples[i]! ** 2;
  }
  return power / window;
}

/** Applies the two filters of the standard: one raises the treble, the other cuts the bass. */
function applyEarWeighting(samples: Float32Array): Float32Array {
  const trebleShelf = [1.5308412, -2.6509799, 1.1690791, -1.6636551, 0.7125954] as const;
  const bassCut = [1, -2, 1, -1.9891696, 0.989199] as const;
  return applyFilter(applyFilter(samples, trebleShelf), bassCut);
}

/** A filter with two poles: `x1` and `x2` are the last inputs, `y1` and `y2` the last outputs. */
function applyFilter(
  samples: Float32Array,
  [b0, b1, b2, a1, a2]: readonly [number, number, number, number, number],
): Float32Array {
  const output = new Float32Array(samples.length);
  let [x1, x2, y1, y2] = [0, 0, 0, 0];
  for (let i = 0; i < samples.length; i++) {
    const x = samples[i]!;
    const y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
    [x2, x1, y2, y1] = [x1, x, y1, y];
    output[i] = y;
  }
  return output;
}
