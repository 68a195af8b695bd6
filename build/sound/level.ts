import type { Recording } from './Recording.ts';
import { secondsToSamples } from './Recording.ts';

/** The loudest sample that goes into a file: what encoding adds still fits above it. */
const CEILING = 0.72;

/** Above this part of the ceiling, peaks are rounded instead of cut. */
const KNEE = 0.75;

/** Loudness is measured over windows as long as the ear takes to judge. */
const WINDOW_SECONDS = 0.2;

/** What counts are the loudest moments: windows that are at most so many decibels softer. */
const LOUD_DECIBELS = 6;

/** Brings a recording to a loudness in LUFS, the measure of broadcasting. */
export function level(recording: Recording, loudness: number): void {
  const factor = 10 ** ((loudness - loudnessOf(recording)) / 20);
  for (const samples of recording) {
    for (let i = 0; i < samples.length; i++) samples[i] = rounded(samples[i]! * factor);
  }
}

/** Each sample for itself, so that the two ends of a loop still meet. */
function rounded(value: number): number {
  const size = Math.abs(value) / CEILING;
  if (size <= KNEE) return value;
  return Math.sign(value) * CEILING * (KNEE + (1 - KNEE) * Math.tanh((size - KNEE) / (1 - KNEE)));
}

/** As heard by ears, which care less for the bass (ITU-R BS.1770), in its loudest moments. */
export function loudnessOf(recording: Recording): number {
  const heard = recording.map(weighted);
  const window = secondsToSamples(WINDOW_SECONDS);
  const powers: number[] = [];
  for (let start = 0; start === 0 || start + window <= heard[0]!.length; start += window / 4) {
    let power = 0;
    for (const samples of heard) {
      for (let i = start; i < Math.min(start + window, samples.length); i++) power += samples[i]! ** 2;
    }
    powers.push(power / window);
  }
  const least = Math.max(...powers) / 10 ** (LOUD_DECIBELS / 10);
  const loud = powers.filter((power) => power >= least);
  const mean = loud.reduce((sum, power) => sum + power, 0) / loud.length;
  return -0.691 + 10 * Math.log10(mean + 1e-12);
}

/** The two filters of the standard: a shelf that lifts the treble, and a cut below the bass. */
function weighted(samples: Float32Array): Float32Array {
  const shelf = [1.5308412, -2.6509799, 1.1690791, -1.6636551, 0.7125954] as const;
  const cut = [1, -2, 1, -1.9891696, 0.989199] as const;
  return filtered(filtered(samples, shelf), cut);
}

function filtered(
  samples: Float32Array,
  [b0, b1, b2, a1, a2]: readonly [number, number, number, number, number],
): Float32Array {
  const out = new Float32Array(samples.length);
  let [x1, x2, y1, y2] = [0, 0, 0, 0];
  for (let i = 0; i < samples.length; i++) {
    const x = samples[i]!;
    const y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
    [x2, x1, y2, y1] = [x1, x, y1, y];
    out[i] = y;
  }
  return out;
}
