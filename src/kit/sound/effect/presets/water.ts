import type { EffectOptions, EffectSource, Layer } from '../Effect.ts';
import { effect } from '../Effect.ts';
import {
  delayed,
  endlessNoise,
  noise,
  randomPitch,
  repeated,
  scatteredOverTime,
  struck,
  swish,
  tone,
} from '../layers.ts';

/** Sound effects of water and fishing. */

const bubbleLayer = (pitch: number, seconds = 0.07): Layer =>
  tone(seconds, [pitch, pitch * 1.9], { decay: 1.5, attack: 0.006 });

/** Something falls into water. The larger its `size`, the longer and deeper the sound: 0.5 is a float, 2 a whale. */
export function splash(options: EffectOptions & { readonly size?: number } = {}): EffectSource {
  const { size = 1, seed = 1 } = options;
  const plop = tone(0.13 * size, [300 / size, 90 / size], { volume: 0.8 });
  const splashingWater = noise(0.4 * size, {
    bandPass: [900, 2600, 1500],
    bandSharpness: 0.6,
    attack: 0.015,
    decay: 2,
  });
  const spray = noise(0.55 * size, { highPass: 3000, attack: 0.05, decay: 3, volume: 0.35 });
  // A larger splash also has larger drops, but they grow more slowly than the splash.
  const dropSize = size ** 0.5;
  const dropCount = Math.round(10 * size);
  const drops = scatteredOverTime({ count: dropCount, seconds: 0.5 * size, seed }, (chance) => {
    const pitch = randomPitch(chance, 500, 1600) / dropSize;
    return { ...bubbleLayer(pitch), volume: 0.3 };
  });
  return effect([plop, splashingWater, spray, delayed(0.1, drops)], { gain: -3, ...options });
}

/** Rising air bubbles. */
export function bubbles(options: EffectOptions = {}): EffectSource {
  const { seed = 1 } = options;
  const risingBubbles = scatteredOverTime({ count: 7, seconds: 0.56, seed }, (chance) => {
    const pitch = randomPitch(chance, 280, 900);
    return bubbleLayer(pitch, 0.09);
  });
  return effect([risingBubbles], { gain: -5, ...options });
}

/** A falling drop. */
export function drip(options: EffectOptions = {}): EffectSource {
  return effect([bubbleLayer(900, 0.06), delayed(0.05, [bubbleLayer(1500, 0.05)], { volume: 0.4 })], {
    gain: -7,
    reverb: 0.4,
    ...options,
  });
}

/** A fishing line that is cast. */
export function cast(options: EffectOptions = {}): EffectSource {
  const lineClicks = repeated(0.012, 34, () => [noise(0.008, { bandPass: 3600, volume: 0.3 })]);
  return effect([swish(0.28, [600, 2600, 900]), delayed(0.12, lineClicks)], { gain: -5, ...options });
}

/** The clicking reel of a fishing rod. Loops. */
export function reel(options: EffectOptions = {}): EffectSource {
  const loopSeconds = 1;
  const clickCount = 16;
  const gapSeconds = loopSeconds / clickCount;
  const ratchet = repeated(gapSeconds, clickCount, (index) => [
    ...struck('metal', index % 2 ? 1900 : 2050, 0.03, { volume: 0.5 }),
    noise(0.012, { bandPass: 3200, volume: 0.7 }),
  ]);
  return effect([ratchet], { gain: -6, ...options, loopSeconds });
}

/** Waves on a beach. Loops. */
export function sea(options: EffectOptions = {}): EffectSource {
  const loopSeconds = 8;
  /** A wave that comes in, breaks and runs out. */
  const wave = (delaySeconds: number, seconds: number, pitch: number): Layer =>
    noise(seconds, {
      delaySeconds,
      bandPass: [pitch, pitch * 2.6, pitch * 1.4],
      bandSharpness: 0.5,
      volume: [0, 0.35, 1, 0.6, 0.25, 0],
      // The volume curve replaces the usual decay.
      decay: 0,
    });
  // The last two waves end after the loop, so their ends are heard at its start.
  const waves = [wave(0, 5, 380), wave(3.6, 5.4, 320), wave(6, 3.5, 520)];
  const distantSea = endlessNoise(loopSeconds, { lowPass: 500, volume: 0.5 });
  return effect([distantSea, waves], { gain: -8, ...options, loopSeconds });
}
