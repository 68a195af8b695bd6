import type { sfx } from '#kit';
import { secondsToSamples } from './Recording.ts';

/** Adds echoes that become quieter each time. */
export function addEcho(samples: Float32Array, { seconds, feedback }: sfx.Echo): void {
  const delay = secondsToSamples(seconds);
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

/** Adds the output of one comb filter to the reverb. */
function addCombFilter(reverb: Float32Array, samples: Float32Array, delay: number): void {
  // The last `delay` values. The oldest one is replaced with the new one.
  const loop = new Float32Array(delay);
  let dampedValue = 0;
  for (let i = 0; i < samples.length; i++) {
    const oldest = loop[i % delay]!;
    dampedValue += (oldest - dampedValue) * (1 - TREBLE_DAMPING);
    loop[i % delay] = samples[i]! + dampedValue * COMB_FEEDBACK;
    reverb[i]! += oldest / COMB_DELAYS.length;
  }
}

/** Repeats each sample several times, more quietly each time, so that single echoes can't be heard any more. */
function applyAllPassFilter(samples: Float32Array, delay: number): void {
  // The last `delay` values. The oldest one is replaced with the new one.
  const loop = new Float32Array(delay);
  for (let i = 0; i < samples.length; i++) {
    const sample = samples[i]!;
    const oldest = loop[i % delay]!;
    loop[i % delay] = sample + oldest * ALLPASS_FEEDBACK;
    // The echoes strengthen some frequencies. Subtracting the sample evens them out.
    samples[i] = oldest - sample;
  }
}
