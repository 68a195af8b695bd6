import type { EffectSource, Layer, Variation } from '../Effect.ts';
import { effect } from '../Effect.ts';
import { noise, note, row, swish, thump, tone } from '../layers.ts';

/** Spells and wonders. */

const shimmer = (steps: readonly number[], gap: number, seconds: number): Layer[] =>
  row(gap, steps, (step) => [
    tone(seconds, note(step), { ring: { ratio: 3.5, depth: [1.6, 0] }, fall: 2.5, volume: 0.6 }),
    tone(seconds, note(step) * 1.007, { volume: 0.4, fall: 2 }),
  ]);

/** A wand that is waved. */
export function magic(options: Variation = {}): EffectSource {
  return effect([shimmer([12, 16, 19, 23, 26, 31], 0.05, 0.7), swish(0.7, [900, 5200], { volume: 0.35 })], {
    gain: -3,
    room: 0.4,
    ...options,
  });
}

/** A ball of fire on its way. */
export function flame(options: Variation = {}): EffectSource {
  return effect(
    [
      noise(0.7, {
        below: [500, 2600, 400],
        attack: 0.08,
        fall: 1,
        drive: 2,
        tremolo: { rate: 23, depth: 0.4 },
      }),
      thump(0.3, 120, { volume: 0.7 }),
    ],
    { gain: -3, ...options },
  );
}

/** Here, and then elsewhere. */
export function teleport(options: Variation = {}): EffectSource {
  const way = [140, 700, 1800] as const;
  return effect(
    [
      tone(0.55, way, {
        ring: { ratio: 1.5, depth: [4, 1] },
        tremolo: { rate: 26, depth: 0.7 },
        fall: 0.8,
        attack: 0.04,
      }),
      swish(0.55, way, { volume: 0.5 }),
    ],
    { gain: -4, room: 0.35, ...options },
  );
}

/** Something dark wakes up. */
export function curse(options: Variation = {}): EffectSource {
  const chord = [-24, -23, -18].map((step) =>
    tone(1.2, [note(step), note(step - 2)], {
      wave: 'saw',
      below: [300, 1400, 200],
      attack: 0.2,
      fall: 0.8,
      rough: 0.5,
    }),
  );
  return effect([chord, swish(1.1, [300, 120, 900], { volume: 0.5 })], { gain: -3, room: 0.5, ...options });
}
