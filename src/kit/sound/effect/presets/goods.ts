import type { EffectSource, Layer, Variation } from '../Effect.ts';
import { effect } from '../Effect.ts';
import { later, note, row, scatter, struck, swish, tone } from '../layers.ts';

/** What a player is given, finds and buys. */

/** Steps that always sound well together, in semitones. */
const BRIGHT = [0, 2, 4, 7, 9, 12, 14, 16, 19, 21, 24];

const bling = (step: number, seconds: number): Layer[] => [
  ...struck('chime', note(step), seconds),
  tone(seconds * 0.5, note(step), { wave: 'square', below: 3200, volume: 0.18, fall: 3 }),
];

/** Two bright notes. */
export function coin(options: Variation = {}): EffectSource {
  return effect([bling(23, 0.1), later(0.07, bling(28, 0.45))], { gain: -3, reverb: 0.1, ...options });
}

/** A handful of coins that rains down. */
export function coins(options: Variation = {}): EffectSource {
  const clink = scatter(14, 0.85, options.seed ?? 1, (chance) =>
    struck('metal', 1900 * (1 + chance.next() * 0.9), 0.13 + chance.next() * 0.12),
  );
  return effect([clink], { gain: -2, reverb: 0.12, ...options });
}

/** Something small goes into the bag. */
export function pickup(options: Variation = {}): EffectSource {
  return effect(
    [tone(0.11, [note(7), note(19)], { wave: 'triangle', fall: 1 }), later(0.07, bling(24, 0.14), 0.5)],
    { gain: -5, ...options },
  );
}

/** A run of bells upwards: gifts, finished tasks. */
export function reward(options: Variation = {}): EffectSource {
  const steps = [0, 4, 7, 12, 16];
  const top = steps.at(-1)! + 12;
  return effect(
    [
      row(0.075, steps, (step) => bling(step + 12, 0.35)),
      later(0.075 * steps.length, [...bling(top, 0.9), ...struck('chime', note(top - 5), 0.8)], 0.8),
    ],
    { reverb: 0.25, ...options },
  );
}

/** A gem, a star: light that turns into sound. */
export function sparkle(options: Variation = {}): EffectSource {
  const glints = scatter(11, 0.6, options.seed ?? 3, (chance) =>
    struck('chime', note(chance.pick(BRIGHT) + 31), 0.35),
  );
  return effect([glints], { gain: -5, reverb: 0.35, ...options });
}

/** Stronger, faster, higher. */
export function levelUp(options: Variation = {}): EffectSource {
  const brass = (step: number, seconds: number) => [
    tone(seconds, note(step), { wave: 'saw', below: [800, 3600, 2400], fall: 0.8, attack: 0.015 }),
    tone(seconds, note(step) * 1.006, { wave: 'saw', below: [800, 3000, 2000], fall: 0.8, attack: 0.02 }),
  ];
  return effect(
    [
      row(0.09, [0, 4, 7], (step) => brass(step, 0.12)),
      later(0.28, [...brass(12, 0.75), ...brass(7, 0.75), ...brass(16, 0.75)], 0.55),
      later(0.28, bling(36, 0.8), 0.4),
      swish(0.5, [600, 5000], { volume: 0.25 }),
    ],
    { reverb: 0.25, ...options },
  );
}

/** A lock gives way, something new is there. */
export function unlock(options: Variation = {}): EffectSource {
  return effect(
    [
      row(0.07, [1, 1.3], (factor) => struck('metal', 900 * factor, 0.07)),
      later(
        0.17,
        row(0.08, [12, 19, 24], (step) => bling(step, 0.5)),
      ),
    ],
    { gain: -2, reverb: 0.2, ...options },
  );
}
