import type { EffectOptions, EffectSource, Layer } from '../Effect.ts';
import { effect } from '../Effect.ts';
import { delayed, hertzOf, scatteredOverTime, sequence, struck, swish, tone } from '../layers.ts';

/** Sound effects of gifts, finds and purchases. */

/** Notes that always sound good together, in semitones. */
const PENTATONIC_STEPS = [0, 2, 4, 7, 9, 12, 14, 16, 19, 21, 24];

const brightNote = (semitones: number, seconds: number): Layer[] => [
  ...struck('chime', hertzOf(semitones), seconds),
  tone(seconds * 0.5, hertzOf(semitones), { wave: 'square', lowPass: 3200, volume: 0.18, decay: 3 }),
];

/** One coin: two bright notes. */
export function coin(options: EffectOptions = {}): EffectSource {
  return effect([brightNote(23, 0.1), delayed(0.07, brightNote(28, 0.45))], {
    gain: -3,
    reverb: 0.1,
    ...options,
  });
}

/** A handful of falling coins. */
export function coins(options: EffectOptions = {}): EffectSource {
  const { seed = 1 } = options;
  const clinks = scatteredOverTime({ count: 14, seconds: 0.85, seed }, (chance) =>
    struck('metal', 1900 * (1 + chance.next() * 0.9), 0.13 + chance.next() * 0.12),
  );
  return effect([clinks], { gain: -2, reverb: 0.12, ...options });
}

/** A small object that is picked up. */
export function pickup(options: EffectOptions = {}): EffectSource {
  return effect(
    [
      tone(0.11, [hertzOf(7), hertzOf(19)], { wave: 'triangle', decay: 1 }),
      delayed(0.07, brightNote(24, 0.14), { volume: 0.5 }),
    ],
    { gain: -5, ...options },
  );
}

/** Rising bells for gifts and finished tasks. */
export function reward(options: EffectOptions = {}): EffectSource {
  const scale = [12, 16, 19, 24, 28];
  const gapSeconds = 0.075;
  const risingNotes = sequence(gapSeconds, scale, (semitones) => brightNote(semitones, 0.35));
  const highNote = brightNote(28, 0.9);
  const lowerNote = struck('chime', hertzOf(23), 0.8);
  const ending = delayed(gapSeconds * scale.length, [...highNote, ...lowerNote], { volume: 0.8 });
  return effect([risingNotes, ending], { reverb: 0.25, ...options });
}

/** A glittering gem or star. */
export function sparkle(options: EffectOptions = {}): EffectSource {
  const { seed = 3 } = options;
  const glints = scatteredOverTime({ count: 11, seconds: 0.6, seed }, (chance) =>
    struck('chime', hertzOf(chance.pick(PENTATONIC_STEPS) + 31), 0.35),
  );
  return effect([glints], { gain: -5, reverb: 0.35, ...options });
}

/** A short fanfare for a new level or an upgrade. */
export function levelUp(options: EffectOptions = {}): EffectSource {
  const opening = sequence(0.09, [0, 4, 7], (semitones) => brassNote(semitones, 0.12));
  const finalChord = [12, 7, 16].flatMap((semitones) => brassNote(semitones, 0.75));
  return effect(
    [
      opening,
      delayed(0.28, finalChord, { volume: 0.55 }),
      delayed(0.28, brightNote(36, 0.8), { volume: 0.4 }),
      swish(0.5, [600, 5000], { volume: 0.25 }),
    ],
    { reverb: 0.25, ...options },
  );
}

/** Two voices, slightly out of tune, sound fuller than one. */
function brassNote(semitones: number, seconds: number): Layer[] {
  const pitch = hertzOf(semitones);
  const brass = { wave: 'saw', decay: 0.8 } as const;
  return [
    tone(seconds, pitch, { ...brass, lowPass: [800, 3600, 2400], attack: 0.015 }),
    tone(seconds, pitch * 1.006, { ...brass, lowPass: [800, 3000, 2000], attack: 0.02 }),
  ];
}

/** A lock that opens, then three bright notes. */
export function unlock(options: EffectOptions = {}): EffectSource {
  const lockClicks = sequence(0.07, [900, 1170], (pitch) => struck('metal', pitch, 0.07));
  const risingNotes = sequence(0.08, [12, 19, 24], (semitones) => brightNote(semitones, 0.5));
  return effect([lockClicks, delayed(0.17, risingNotes)], { gain: -2, reverb: 0.2, ...options });
}
