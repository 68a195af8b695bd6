/*
 * Builds a birdsong from short tones whose lengths, pitches and vibrato are drawn from the seed,
 * which is 1 unless given.
 */
import type { EffectSource, Variation } from '../Effect.ts';
import { effect } from '../Effect.ts';
import { scatter, someHertz, tone } from '../layers.ts';

/** A small bird: every seed sings another verse. */
export function bird(options: Variation = {}): EffectSource {
  const verse = scatter(5, 0.6, options.seed ?? 1, (chance) => {
    const pitch = someHertz(chance, 2300, 4200);
    // The third pitch equals the first, so the tone bends away and comes back.
    return tone(0.05 + chance.next() * 0.08, [pitch, pitch * (0.75 + chance.next() * 0.6), pitch], {
      attack: 0.01,
      fall: 0.8,
      vibrato: { rate: 30, depth: chance.next() * 1.5 },
    });
  });
  return effect([verse], { gain: -7, room: 0.2, ...options });
}
