/*
 * Builds spell sounds by layering tones, noise and swishes and handing them to `effect` with a
 * default gain or reverb. The caller's options are spread after those defaults, so a value given
 * there wins. Timing lives in the gaps and delays of the layers, so changing one length can shift
 * how the parts overlap. Only the sparks of the lightning read the seed while layers are built.
 */
import type { EffectOptions, EffectSource, Layer } from '../Effect.ts';
import { effect } from '../Effect.ts';
import {
  delayed,
  hertzOf,
  noise,
  randomPitch,
  scatteredOverTime,
  sequence,
  swish,
  thump,
  tone,
} from '../layers.ts';

/** Sound effects of spells. */

/** Glittering notes, one after another. Each consists of two tones that are slightly out of tune. */
const shimmerLayers = (
  noteSemitones: readonly number[],
  { gapSeconds, noteSeconds }: { readonly gapSeconds: number; readonly noteSeconds: number },
): Layer[] =>
  sequence(gapSeconds, noteSemitones, (semitones) => [
    tone(noteSeconds, hertzOf(semitones), {
      frequencyModulation: { ratio: 3.5, depth: [1.6, 0] },
      decay: 2.5,
      volume: 0.6,
    }),
    tone(noteSeconds, hertzOf(semitones) * 1.007, { volume: 0.4, decay: 2 }),
  ]);

/** The wave of a magic wand. */
export function magic(options: EffectOptions = {}): EffectSource {
  // Notes start 0.05 s apart but last 0.7 s, so they pile up into a chord; the sixth starts at
  // 0.25 s and ends at 0.95 s.
  const risingNotes = shimmerLayers([12, 16, 19, 23, 26, 31], { gapSeconds: 0.05, noteSeconds: 0.7 });
  return effect([risingNotes, swish(0.7, [900, 5200], { volume: 0.35 })], {
    gain: -3,
    reverb: 0.4,
    ...options,
  });
}

/** A healing spell: a choir and three rising notes. */
export function heal(options: EffectOptions = {}): EffectSource {
  // `map` also passes the index, which `choirVoice` ignores; a second parameter there would
  // silently receive it.
  const choir = [0, 4, 7, 12].map(choirVoice);
  // With the delay of 0.1 s below, the last note starts at 0.36 s and ends at 0.96 s, just inside
  // the one-second choir.
  const risingNotes = shimmerLayers([19, 24, 28], { gapSeconds: 0.13, noteSeconds: 0.6 });
  const softNotes = delayed(0.1, risingNotes, { volume: 0.7 });
  return effect([choir, softNotes], { gain: -4, reverb: 0.4, ...options });
}

function choirVoice(semitones: number): Layer {
  return tone(1, hertzOf(semitones), {
    wave: 'triangle',
    attack: 0.15,
    decay: 1,
    vibrato: { rate: 5, depth: 0.15 },
    volume: 0.4,
  });
}

/** A flying fireball. */
export function flame(options: EffectOptions = {}): EffectSource {
  return effect(
    [
      noise(0.7, {
        lowPass: [500, 2600, 400],
        attack: 0.08,
        decay: 1,
        distortion: 2,
        tremolo: { rate: 23, depth: 0.4 },
      }),
      thump(0.3, 120, { volume: 0.7 }),
    ],
    { gain: -3, ...options },
  );
}

/** Lightning, followed by thunder. */
export function lightning(options: EffectOptions = {}): EffectSource {
  const { seed = 1 } = options;
  // Each spark draws its length before its pitch. Swapping the draws would change the sound of
  // existing seeds.
  const sparks = scatteredOverTime({ count: 22, seconds: 0.3, seed }, (chance) =>
    noise(0.01 + chance.next() * 0.02, {
      bandPass: randomPitch(chance, 1500, 7000),
      attack: 0.0005,
      distortion: 3,
    }),
  );
  const electricBuzz = tone(0.25, [110, 90], {
    wave: 'saw',
    highPass: 900,
    distortion: 4,
    pitchJitter: 6,
    volume: 0.5,
  });
  const thunder = noise(1.3, {
    lowPass: [900, 140],
    decay: 1.6,
    attack: 0.03,
    tremolo: { rate: 7, depth: 0.4 },
  });
  // The thunder starts while sparks and buzz still sound, and outlasts them until 1.42 s.
  return effect([sparks, electricBuzz, delayed(0.12, [thunder])], { reverb: 0.15, ...options });
}

/** A figure that disappears and appears in another place. */
export function teleport(options: EffectOptions = {}): EffectSource {
  // Tone and swish share this curve and the same length, so the rush of air follows the pitch.
  const pitches = [140, 700, 1800] as const;
  return effect(
    [
      tone(0.55, pitches, {
        frequencyModulation: { ratio: 1.5, depth: [4, 1] },
        tremolo: { rate: 26, depth: 0.7 },
        decay: 0.8,
        attack: 0.04,
      }),
      swish(0.55, pitches, { volume: 0.5 }),
    ],
    { gain: -4, reverb: 0.35, ...options },
  );
}

/** Dark magic: three low tones that don't fit together and slide down. */
export function curse(options: EffectOptions = {}): EffectSource {
  // The voices all sink by two semitones, for example -24 to -26, so the rough one-semitone clash
  // between the lowest two lasts the whole slide.
  const slidingChord = [-24, -23, -18].map((semitones) =>
    tone(1.2, [hertzOf(semitones), hertzOf(semitones - 2)], {
      wave: 'saw',
      lowPass: [300, 1400, 200],
      attack: 0.2,
      decay: 0.8,
      pitchJitter: 0.5,
    }),
  );
  const wind = swish(1.1, [300, 120, 900], { volume: 0.5 });
  return effect([slidingChord, wind], { gain: -3, reverb: 0.5, ...options });
}
