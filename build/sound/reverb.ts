import type { sfx } from '#kit';
import { secondsToSamples } from './Recording.ts';

/** Adds echoes that become quieter each time. */
export function addEcho(samples: Float32Array, { seconds, feedback }: sfx.Echo): void {
  addDelayedCopies(samples, secondsToSamples(seconds), feedback);
}

/** Adds each sample again after a delay. The repetitions are repeated, too, more quietly each time. */
function addDelayedCopies(samples: Float32Array, delay: number, feedback: number): void {
  for (let i = delay; i < samples.length; i++) samples[i]! += samples[i - delay]! * feedback;
}

/** Lengths of the feedback loops in samples. They all differ, so that no rhythm can be heard. */
const COMB_DELAYS = [1116, 1188, 1277, 1356, 1422, 1491, 1557, 1617];
const ALLPASS_DELAYS = [556, 441, 341, 225];
/** Volume after each round in an all-pass filter. */
const ALLPASS_FEEDBACK = 0.5;

/** Volume after each round, and the share of treble that is lost. */
const COMB_FEEDBACK = 0.8;
const TREBLE_DAMPING = 0.35;

/** Adds reverb as described by Schroeder: parallel comb filters, followed by all-pass filters that blur their sum. */
export function addReverb(samples: Float32Array, amount: number): void {
  const reverb = new Float32Array(samples.length);
  for (const delay of COMB_DELAYS) {
    const echoes = dullEchoesOf(samples, delay);
    for (let i = 0; i < samples.length; i++) reverb[i]! += echoes[i]! / COMB_DELAYS.length;
  }
  for (const delay of ALLPASS_DELAYS) applyAllPassFilter(reverb, delay);
  for (let i = 0; i < samples.length; i++) samples[i]! += reverb[i]! * amount;
}

/** Returns the echoes of a sound (comb filter). Each echo has less volume and treble than the one before. */
function dullEchoesOf(samples: Float32Array, delay: number): Float32Array {
  const withEchoes = samples.slice();
  let dullSample = 0;
  for (let i = delay; i < samples.length; i++) {
    const earlierSample = withEchoes[i - delay]!;
    // `dullSample` follows the earlier samples slowly. This smooths out fast changes, which are the treble.
    dullSample += (earlierSample - dullSample) * (1 - TREBLE_DAMPING);
    withEchoes[i]! += dullSample * COMB_FEEDBACK;
  }
  return delayedSamples(withEchoes, delay);
}

/** Replaces a sound with its echoes, without making some frequencies louder than others. */
function applyAllPassFilter(samples: Float32Array, delay: number): void {
  const withEchoes = samples.slice();
  addDelayedCopies(withEchoes, delay, ALLPASS_FEEDBACK);
  const echoes = delayedSamples(withEchoes, delay);
  // Subtracting the original sound weakens the frequencies that the echoes strengthen.
  for (let i = 0; i < samples.length; i++) samples[i] = echoes[i]! - samples[i]!;
}

/** Returns a sound that begins later. Its end is cut off, so that the length stays the same. */
function delayedSamples(samples: Float32Array, delay: number): Float32Array {
  const result = new Float32Array(samples.length);
  for (let i = delay; i < samples.length; i++) result[i] = samples[i - delay]!;
  return result;
}
