export const SAMPLE_RATE = 44100;

/** One or two channels of the same length. */
export type Recording = readonly [Float32Array] | readonly [left: Float32Array, right: Float32Array];

export function secondsToSamples(seconds: number): number {
  return Math.round(seconds * SAMPLE_RATE);
}
