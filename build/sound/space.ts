import type { sfx } from '#kit';
import { secondsToSamples } from './Recording.ts';

/** Adds what comes back from a far wall, again and again. */
export function addEcho(samples: Float32Array, { seconds, back }: sfx.Echo): void {
  const delay = secondsToSamples(seconds);
  for (let i = delay; i < samples.length; i++) samples[i]! += samples[i - delay]! * back;
}

/** The ways that sound takes around a small room, in samples: numbers without a common rhythm. */
const ROUNDS = [1116, 1188, 1277, 1356, 1422, 1491, 1557, 1617];
const BLURS = [556, 441, 341, 225];

/** How much is left after each round, and how fast the treble goes. */
const LIVELY = 0.8;
const DULL = 0.35;

/** Adds a room around the sound: parallel loops whose sum is blurred ("Schroeder"). */
export function addRoom(samples: Float32Array, amount: number): void {
  const room = new Float32Array(samples.length);
  for (const length of ROUNDS) {
    const loop = new Float32Array(length);
    let dull = 0;
    for (let i = 0; i < samples.length; i++) {
      const out = loop[i % length]!;
      dull += (out - dull) * (1 - DULL);
      loop[i % length] = samples[i]! + dull * LIVELY;
      room[i]! += out / ROUNDS.length;
    }
  }
  for (const length of BLURS) {
    const loop = new Float32Array(length);
    for (let i = 0; i < room.length; i++) {
      const out = loop[i % length]!;
      loop[i % length] = room[i]! + out * 0.5;
      room[i] = out - room[i]!;
    }
  }
  for (let i = 0; i < samples.length; i++) samples[i]! += room[i]! * amount;
}
