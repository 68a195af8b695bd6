import type { sfx } from '#kit';
import { secondsToSamples } from './Recording.ts';

/** Adds echoes that become quieter each time. */
export function addEcho(samples: Float32Array, { seconds, feedback }: sfx.Echo): void {
  repeatSamples(samples, secondsToSamples(seconds), feedback);
}

/** Adds each sample again after a delay. The repetitions are repeated, too, more quietly each time. */
function repeatSamples(samples: Float32Array, delay: number, feedback: number): void {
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
  for (const delay of COMB_DELAYS) addCombFilter(reverb, samples, delay);
  for (const delay of ALLPASS_DELAYS) applyAllPassFilter(reverb, delay);
  for (let i = 0; i < samples.length; i++) samples[i]! += reverb[i]! * amount;
}

/** Adds a comb filter to the reverb: it repeats each sample after a delay, with less volume and treble each time. */
function addCombFilter(reverb: Float32Array, samples: Float32Array, delay: number): void {
  const withEchoes = samples.slice();
  let dullEcho = 0;
  for (let i = delay; i < samples.length; i++) {
    const echo = withEchoes[i - delay]!;
    reverb[i]! += echo / COMB_DELAYS.length;
    // `dullEcho` follows the echo slowly, so it has less treble.
    dullEcho += (echo - dullEcho) * (1 - TREBLE_DAMPING);
    withEchoes[i]! += dullEcho * COMB_FEEDBACK;
  }
}

/** Repeats each sample several times, more quietly each time, so that single echoes can't be heard any more. */
function applyAllPassFilter(samples: Float32Array, delay: number): void {
  const withEchoes = samples.slice();
  repeatSamples(withEchoes, delay, ALLPASS_FEEDBACK);
  for (let i = 0; i < samples.length; i++) {
    const echo = i < delay ? 0 : withEchoes[i - delay]!;
    // Echoes strengthen some frequencies. Subtracting the sample evens them out.
    samples[i] = echo - samples[i]!;
  }
}
