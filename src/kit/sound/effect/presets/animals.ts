/*
 * Builds the sound effects for animal voices in two ways. Beasts come from a table of layer lists
 * that is filled once, when the module loads, and shared by later calls. Bird song is generated
 * anew on each call from a seed, so its notes can vary. Both paths end in `effect`, with default
 * settings that the caller's options can replace.
 */
import type { Course, EffectSource, Layer, Variation } from '../Effect.ts';
import { effect } from '../Effect.ts';
import type { Shape } from '../layers.ts';
import { noise, row, scatter, someHertz, tone } from '../layers.ts';

/** Beasts and birds, a little larger than life. */

const call = (seconds: number, pitch: Course, vowels: string, throat: Shape = {}): Layer[] => [
  tone(seconds, pitch, { wave: 'saw', vowels, attack: 0.03, fall: 0.7, rough: 0.6, ...throat }),
];

/**
 * Where a call repeats, the factors multiply its pitches: the dog's second bark starts at 230 *
 * 0.92 = 211.6. The chicken also uses the index, so its third cluck lasts 0.3 instead of 0.08. The
 * keys are the names that `animal` accepts.
 */
const ANIMALS = {
  dog: row(0.2, [1, 0.92], (factor) => [
    ...call(0.13, [230 * factor, 420 * factor, 210 * factor], 'uao', { attack: 0.01, rough: 2, drive: 2 }),
    noise(0.08, { around: 1100, volume: 0.25 }),
  ]),
  cat: call(0.65, [480, 720, 640, 430], 'miaau', { mouth: 0.75, vibrato: { rate: 6, depth: 0.3 } }),
  cow: call(1.3, [105, 150, 145, 110], 'muuoum', { mouth: 1.4, attack: 0.12, rough: 0.8 }),
  sheep: call(0.8, [330, 350, 310], 'meea', {
    tremolo: { rate: 11, depth: 0.7 },
    vibrato: { rate: 11, depth: 0.8 },
  }),
  pig: row(0.2, [0.8, 1], (factor) =>
    call(0.15, [130 * factor, 190 * factor, 120 * factor], 'oeo', {
      rough: 6,
      drive: 3,
      tremolo: { rate: 42, depth: 0.8 },
    }),
  ),
  horse: call(1.1, [900, 1250, 800, 480], 'iea', {
    vibrato: { rate: 13, depth: 1.8 },
    rough: 1.5,
    mouth: 1.1,
  }),
  chicken: row(0.16, [1, 0.95, 1.5], (factor, index) =>
    call(index === 2 ? 0.3 : 0.08, [420 * factor, 640 * factor, 380 * factor], 'oa', {
      mouth: 0.65,
      attack: 0.008,
    }),
  ),
  duck: row(0.19, [1, 0.94, 0.9], (factor) =>
    call(0.14, [310 * factor, 260 * factor], 'ea', { mouth: 0.8, rough: 3, drive: 3, attack: 0.01 }),
  ),
  frog: row(0.26, [1, 1.05], (factor) =>
    call(0.2, [120 * factor, 170 * factor], 'oa', {
      tremolo: { rate: 48, depth: 0.95 },
      mouth: 0.9,
      drive: 2,
    }),
  ),
  mouse: row(0.1, [1, 1.12, 0.95], (factor) => [
    tone(0.07, [2300 * factor, 3300 * factor, 2500 * factor], { fall: 1 }),
  ]),
  monkey: row(0.13, [1, 1.15, 1.3, 1.5], (factor) =>
    call(0.1, [330 * factor, 620 * factor, 400 * factor], 'ua', { mouth: 0.75, attack: 0.012 }),
  ),
  wolf: call(1.9, [260, 520, 540, 500, 300], 'uoouu', {
    attack: 0.15,
    vibrato: { rate: 5, depth: 0.25 },
    rough: 0.3,
  }),
  /** Lions, bears, dinosaurs. */
  beast: [
    ...call(1.1, [95, 140, 120, 60], 'aoau', {
      mouth: 1.5,
      rough: 7,
      drive: 5,
      tremolo: { rate: 31, depth: 0.6 },
    }),
    noise(1.1, { around: [500, 900, 300], volume: 0.6, attack: 0.08, fall: 1 }),
  ],
  insect: [
    tone(0.7, [210, 250, 225], {
      wave: 'saw',
      above: 500,
      below: 3200,
      tremolo: { rate: 95, depth: 0.5 },
      attack: 0.1,
    }),
  ],
};

export function animal(of: keyof typeof ANIMALS, options: Variation = {}): EffectSource {
  // `options` comes last, so a `gain` in it replaces the -3 and isn't added to it.
  return effect([ANIMALS[of]], { gain: -3, ...options });
}

/** A small bird: every seed sings another verse. */
export function bird(options: Variation & { readonly notes?: number } = {}): EffectSource {
  const { notes = 5, seed = 1 } = options;
  // The time span grows with the number of notes, by default 5 * 0.12 = 0.6, so longer verses
  // aren't denser.
  const verse = scatter(notes, notes * 0.12, seed, (chance) => {
    const pitch = someHertz(chance, 2300, 4200);
    // Length, bend and vibrato are drawn in this order, so an added or moved draw changes the
    // verses of existing seeds. A draw of 0.5 gives a length of 0.09 or a middle pitch of 1.05
    // times the first; below about 0.42 the pitch dips instead.
    return tone(0.05 + chance.next() * 0.08, [pitch, pitch * (0.75 + chance.next() * 0.6), pitch], {
      attack: 0.01,
      fall: 0.8,
      vibrato: { rate: 30, depth: chance.next() * 1.5 },
    });
  });
  return effect([verse], { gain: -7, room: 0.2, ...options });
}
