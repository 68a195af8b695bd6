/*
 * Builds the sounds of jumps, footsteps and fast movement from layers that go to `effect` with a
 * default gain, which the caller's options can replace. Jump layers are fixed and built once when
 * the module loads, while footstep layers come from functions that run on each call, because some
 * of them scatter small sounds by seed.
 */
import type { EffectOptions, EffectSource, Layer } from '../Effect.ts';
import { effect } from '../Effect.ts';
import type { LayerOptions } from '../layers.ts';
import { noise, randomPitch, scatteredOverTime, struck, swish, thump, tone } from '../layers.ts';

/** Sound effects of running, jumping and flying. */

const JUMP_LAYERS = {
  /** Sounds like a rubber ball. */
  bouncy: [
    tone(0.2, [260, 420, 780], { wave: 'triangle', decay: 1.2 }),
    tone(0.16, [520, 1500], { volume: 0.2 }),
  ],
  /** Sounds like an early video game. */
  pixel: [tone(0.22, [220, 330, 640], { wave: 'square', lowPass: 3500, decay: 1 })],
  /** A light jump: only the rustle of clothes and a rush of air. */
  light: [swish(0.2, [500, 1700]), thump(0.07, 190, { volume: 0.6 })],
};

/** A figure that jumps. */
export function jump(
  options: EffectOptions & { readonly style?: keyof typeof JUMP_LAYERS } = {},
): EffectSource {
  return effect(JUMP_LAYERS[options.style ?? 'bouncy'], { gain: -5, ...options });
}

/**
 * `satisfies` checks the entries but keeps their exact names, from which `Ground` is derived. A
 * new ground added here is therefore accepted by `footstep` at once.
 */
const FOOTSTEP_LAYERS = {
  grass: () => [
    thump(0.06, 120, { volume: 0.6 }),
    noise(0.1, { bandPass: [2600, 1500], bandSharpness: 0.8, volume: 0.5 }),
  ],
  sand: () => [
    noise(0.13, { bandPass: [1500, 800], bandSharpness: 0.7, attack: 0.015 }),
    thump(0.05, 100, { volume: 0.4 }),
  ],
  stone: () => [
    thump(0.04, 240),
    ...struck('stone', 700, 0.03, { volume: 0.5 }),
    noise(0.02, { bandPass: 2600 }),
  ],
  wood: () => [thump(0.06, 210), ...struck('wood', 330, 0.09, { volume: 0.8 })],
  metal: () => [thump(0.05, 180), ...struck('metal', 420, 0.18, { volume: 0.45 })],
  snow: (seed) => [
    thump(0.05, 110, { volume: 0.3 }),
    ...scatteredOverTime({ count: 12, seconds: 0.12, seed }, (chance) =>
      noise(0.018, { bandPass: randomPitch(chance, 1800, 4200), bandSharpness: 2 }),
    ),
  ],
  // `waterDropLayer` is declared further down. That works because this function runs only when a
  // footstep is made; a plain array here would read the constant too early and throw on load.
  water: (seed) => [
    noise(0.14, { bandPass: [900, 2200, 1300], attack: 0.02 }),
    ...scatteredOverTime({ count: 4, seconds: 0.14, seed }, (chance) =>
      waterDropLayer(randomPitch(chance, 500, 1100)),
    ),
  ],
} satisfies Record<string, (seed: number) => Layer[]>;

export type Ground = keyof typeof FOOTSTEP_LAYERS;

/**
 * Each drop glides upwards, for example from 500 to 850 Hz.
 */
const waterDropLayer = (pitch: number): Layer => tone(0.05, [pitch, pitch * 1.7], { volume: 0.5, decay: 2 });

/** One footstep. */
export function footstep(options: EffectOptions & { readonly on?: Ground } = {}): EffectSource {
  // The seed changes the layers of snow and water only; the other grounds ignore the argument.
  return effect(FOOTSTEP_LAYERS[options.on ?? 'grass'](options.seed ?? 1), { gain: -11, ...options });
}

/** Something that passes quickly, such as a dash, a throw or a roll. */
export function whoosh(options: EffectOptions = {}): EffectSource {
  return effect([swish(0.32, [350, 1500, 500]), swish(0.28, [900, 3800, 1200], { volume: 0.35 })], {
    gain: -5,
    ...options,
  });
}

/** A spring, for trampolines, traps and surprises. */
export function boing(options: EffectOptions = {}): EffectSource {
  // Shared by both tones so that they wobble at the same rate and depth. The second runs an octave
  // above the first (170 and 340, 260 and 520, 330 and 660 Hz), so change their pitches together.
  const spring: LayerOptions = { vibrato: { rate: 17, depth: 3.5 }, decay: 1.6 };
  return effect(
    [
      tone(0.6, [170, 260, 330], { wave: 'triangle', ...spring }),
      tone(0.5, [340, 520, 660], {
        frequencyModulation: { ratio: 1.41, depth: [2.5, 0.2] },
        volume: 0.35,
        ...spring,
      }),
    ],
    { gain: -3, ...options },
  );
}
