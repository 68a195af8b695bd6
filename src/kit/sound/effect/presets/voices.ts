import type { EffectOptions, EffectSource } from '../Effect.ts';
import { effect, scaleValueCurve } from '../Effect.ts';
import type { LayerOptions } from '../layers.ts';
import { noise, tone } from '../layers.ts';

/** Exclamations without words. The melody is relative to the speaker's normal pitch. */
const EXCLAMATIONS = {
  hey: { vowels: 'aei', seconds: 0.3, melody: [1.1, 1.45, 1.15], breath: 0.5 },
  ha: { vowels: 'aa', seconds: 0.2, melody: [1.3, 1.1], breath: 0.9 },
} as const;

/** Pitch of the voice in hertz, and size of the mouth. */
const VOICES = { man: [125, 1.05], child: [310, 0.72] } as const;

/** A short call of a cartoon figure. */
export function voice(
  word: keyof typeof EXCLAMATIONS,
  options: EffectOptions & { readonly by?: keyof typeof VOICES } = {},
): EffectSource {
  const [pitch, mouthSize] = VOICES[options.by ?? 'man'];
  const { vowels, seconds, melody, breath } = EXCLAMATIONS[word];
  const voiceOptions: LayerOptions = { vowels, mouthSize, attack: 0.025 };
  return effect(
    [
      tone(seconds, scaleValueCurve(melody, pitch), {
        wave: 'saw',
        pitchJitter: 0.35,
        decay: 0.5,
        ...voiceOptions,
      }),
      noise(seconds * 0.5, { volume: breath * 0.4, ...voiceOptions }),
    ],
    { gain: -2, reverb: 0.06, ...options },
  );
}
