import type { Recording } from './Recording.ts';
import { secondsToSamples } from './Recording.ts';

/** The loudest sample that goes into a file: what encoding adds still fits above it. */
const MAX_PEAK = 0.72;

/** Above this part of the ceiling, peaks are rounded instead of cut. */
const LIMITER_START = 0.75;

/** Loudness is measured over windows as long as the ear takes to judge. */
const WINDOW_SECONDS = 0.2;

/** What counts are the loudest moments: windows that are at most so many decibels softer. */
const LOUD_RANGE_DB = 6;

/** Brings a recording to a loudness in LUFS, the measure of broadcasting. */
export function setLoudness(recording: Recording, loudness: number): void {
  const factor = 10 ** ((loudness - loudnessOf(recording)) / 20);
  for (const samples of recording) {
    for (let i = 0; i < samples.length; i++) samples[i] = softLimit(samples[i]! * factor);
  }
}

/** Each sample for itself, so that the two ends of a loop still meet. */
function softLimit(value: number): number {
  const size = Math.abs(value) / MAX_PEAK;
  if (size <= LIMITER_START) return value;
  return (
    Math.sign(value) *
    MAX_PEAK *
    (LIMITER_START + (1 - LIMITER_START) * Math.tanh((size - LIMITER_START) / (1 - LIMITER_START)))
  );
}

/** As heard by ears, which care less for the bass (ITU-R BS.1770), in its loudest moments. */
export function loudnessOf(recording: Recording): number {
  const weightedChannels = recording.map(applyEarWeighting);
  const window = secondsToSamples(WINDOW_SECONDS);
  const powers: number[] = [];
  for (let start = 0; start === 0 || start + window <= weightedChannels[0]!.length; start += window / 4) {
    let power = 0;
    for (const samples of weightedChannels) {
      for (let i = start; i < Math.min(start + window, samples.length); i++) power += samples[i]! ** 2;
    }
    powers.push(power / window);
  }
  const minPower = Math.max(...powers) / 10 ** (LOUD_RANGE_DB / 10);
  const loud = powers.filter((power) => power >= minPower);
  const mean = loud.reduce((sum, power) => sum + power, 0) / loud.length;
  return -0.691 + 10 * Math.log10(mean + 1e-12);
}

/** The two filters of the standard: a shelf that lifts the treble, and a cut below the bass. */
function applyEarWeighting(samples: Float32Array): Float32Array {
  const trebleShelf = [1.5308412, -2.6509799, 1.1690791, -1.6636551, 0.7125954] as const;
  const bassCut = [1, -2, 1, -1.9891696, 0.989199] as const;
  return applyFilter(applyFilter(samples, trebleShelf), bassCut);
}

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
