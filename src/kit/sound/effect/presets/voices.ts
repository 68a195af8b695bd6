import type { EffectSource, Variation } from '../Effect.ts';
import { effect, times } from '../Effect.ts';
import { noise, tone } from '../layers.ts';

/** Exclamations in no language at all. The melody is against the speaker's own voice: 1 is level with it. */
const WORDS = {
  hey: { vowels: 'aei', seconds: 0.3, melody: [1.1, 1.45, 1.15], breath: 0.5 },
  ha: { vowels: 'aa', seconds: 0.2, melody: [1.3, 1.1], breath: 0.9 },
} as const;

/** Hertz of the voice, and the size of the mouth. */
const SPEAKERS = { man: [125, 1.05], child: [310, 0.72] } as const;

/** A cartoon person calls out. */
export function voice(
  word: keyof typeof WORDS,
  options: Variation & { readonly by?: keyof typeof SPEAKERS } = {},
): EffectSource {
  const [pitch, mouth] = SPEAKERS[options.by ?? 'man'];
  const { vowels, seconds, melody, breath } = WORDS[word];
  const shape = { vowels, mouth, attack: 0.025 };
  return effect(
    [
      tone(seconds, times(melody, pitch), { wave: 'saw', rough: 0.35, fall: 0.5, ...shape }),
      noise(seconds * 0.5, { volume: breath * 0.4, ...shape }),
    ],
    { gain: -2, reverb: 0.06, ...options },
  );
}
