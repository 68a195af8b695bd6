/*
 * Builds the sounds of biting, digging, breaking, opening and putting things down from short
 * layers, which go to `effect` with defaults that the caller's options can replace. Crumbs and
 * shards are scattered by the seed, which falls back to 1, while the other layers are fixed.
 * Sounds with several stages, such as the door and the chest, keep their order only through the
 * seconds given to `delayed`, so a longer stage may need later delays after it.
 */
import type { EffectOptions, EffectSource, Layer } from '../Effect.ts';
import { effect } from '../Effect.ts';
import type { Material } from '../layers.ts';
import {
  delayed,
  noise,
  randomPitch,
  scatteredOverTime,
  sequence,
  struck,
  swish,
  thump,
  tone,
} from '../layers.ts';

/** Sound effects of food, tools, doors, chests and breaking objects. */

const crumbLayers = (
  seconds: number,
  count: number,
  seed: number,
  minPitch: number,
  maxPitch: number,
): Layer[] =>
  scatteredOverTime({ count, seconds, seed }, (chance) =>
    noise(0.012 + chance.next() * 0.02, {
      bandPass: randomPitch(chance, minPitch, maxPitch),
      bandSharpness: 1.4,
      attack: 0.001,
    }),
  );

/** One bite. */
export function eat(options: EffectOptions = {}): EffectSource {
  // Fifteen crumbs in 0.12 s leave about 8 ms for each, less than their base length of 12 ms, so
  // they blur into one crunch.
  return effect([thump(0.06, 180, { volume: 0.4 }), crumbLayers(0.12, 15, options.seed ?? 1, 700, 3400)], {
    gain: -4,
    ...options,
  });
}

/**
 * Functions instead of fixed arrays, because the crumbs of every material depend on the seed of
 * the call.
 */
const DIGGING_LAYERS = {
  soil: (seed) => [
    thump(0.1, 130),
    noise(0.12, { bandPass: [1500, 600], bandSharpness: 0.7 }),
    ...crumbLayers(0.2, 9, seed, 400, 1500),
  ],
  // The crumbs wait 0.05 s and play at half volume, so they follow the blow instead of hiding it.
  stone: (seed) => [
    thump(0.07, 230),
    ...struck('stone', 880, 0.07),
    noise(0.02, { highPass: 2000 }),
    ...delayed(0.05, crumbLayers(0.25, 8, seed, 900, 2600), { volume: 0.5 }),
  ],
  ore: (seed) => [
    thump(0.06, 230),
    ...struck('metal', 1250, 0.4, { volume: 0.6 }),
    ...crumbLayers(0.15, 5, seed, 900, 2600),
  ],
  wood: (seed) => [
    thump(0.1, 190, { distortion: 2 }),
    ...struck('wood', 290, 0.13),
    ...crumbLayers(0.09, 6, seed, 900, 2500),
  ],
} satisfies Record<string, (seed: number) => Layer[]>;

/** One hit with a spade, pickaxe or axe. */
export function dig(
  options: EffectOptions & { readonly into?: keyof typeof DIGGING_LAYERS } = {},
): EffectSource {
  return effect(DIGGING_LAYERS[options.into ?? 'soil'](options.seed ?? 1), { gain: -3, ...options });
}

/** Material, lowest and highest pitch in hertz, and seconds that a shard rings. */
const SHARD_SOUNDS = {
  glass: ['glass', 1700, 4600, 0.28],
  wood: ['wood', 260, 900, 0.1],
  stone: ['stone', 260, 1100, 0.06],
  pot: ['stone', 900, 2600, 0.09],
} satisfies Record<string, readonly [Material, number, number, number]>;

/** An object that breaks, and its pieces falling one by one. */
export function breakApart(
  options: EffectOptions & { readonly of?: keyof typeof SHARD_SOUNDS } = {},
): EffectSource {
  const { of: object = 'glass', seed = 1 } = options;
  // The order of the tuple matters: both pitches are plain numbers, so the type check would not
  // notice if they were swapped.
  const [material, minPitch, maxPitch, ringSeconds] = SHARD_SOUNDS[object];
  const shards = scatteredOverTime({ count: 16, seconds: 0.55, seed }, (chance) => {
    const pitch = randomPitch(chance, minPitch, maxPitch);
    // Half the ring time is fixed and the draw adds to it: glass with a draw of 0.2 rings for 0.28
    // * 0.7 = 0.196 s.
    const seconds = ringSeconds * (0.5 + chance.next());
    return struck(material, pitch, seconds, { volume: 0.6 });
  });
  // The burst of noise sweeps down through the range of the shards, for glass from 4600 to 1700
  // Hz, so it matches the material without settings of its own.
  return effect(
    [
      thump(0.1, 200, { distortion: 2 }),
      noise(0.14, { bandPass: [maxPitch, minPitch], bandSharpness: 0.5 }),
      shards,
    ],
    { gain: -1, ...options },
  );
}

/** Squeaking hinges. */
function creakLayers(seconds: number, pitch: number): Layer[] {
  // The pitch rises, dips and rises again: 45 Hz gives 45, 67.5, 54 and 81. The band lies far
  // above that, so mainly the overtones of the saw wave are heard, which is why a wave rich in
  // overtones is needed.
  return [
    tone(seconds, [pitch, pitch * 1.5, pitch * 1.2, pitch * 1.8], {
      wave: 'saw',
      bandPass: [900, 1500, 1200],
      bandSharpness: 3,
      pitchJitter: 2,
      decay: 0.3,
      attack: 0.06,
    }),
  ];
}

/** A door that opens. */
export function door(options: EffectOptions = {}): EffectSource {
  const latch = [
    ...struck('metal', 950, 0.05, { volume: 0.5 }),
    noise(0.02, { bandPass: 2200, volume: 0.6 }),
  ];
  // The latch is over by 0.05 s, so a short silence separates it from the hinges.
  return effect([latch, delayed(0.08, creakLayers(0.6, 45), { volume: 0.8 })], {
    gain: -4,
    reverb: 0.15,
    ...options,
  });
}

/** The lid of a chest, then bright notes for its contents. */
export function openChest(options: EffectOptions = {}): EffectSource {
  const latch = struck('metal', 800, 0.08, { volume: 0.7 });
  const hinges = creakLayers(0.35, 55);
  const lidThud = [thump(0.12, 160), ...struck('wood', 240, 0.12)];
  // These pitches are already in hertz and need no conversion from semitones. They form a major
  // chord with its octave on top.
  const risingNotes = sequence(0.07, [1047, 1319, 1568, 2093], (pitch) => struck('chime', pitch, 0.7));
  // The hinges sound from 0.07 to 0.42 s. The lid lands just before they end, and the notes start
  // exactly as they stop, so a new hinge length means moving both later delays.
  return effect(
    [
      latch,
      delayed(0.07, hinges, { volume: 0.7 }),
      delayed(0.38, lidThud, { volume: 0.8 }),
      delayed(0.42, risingNotes),
    ],
    { gain: -1, reverb: 0.25, ...options },
  );
}

/** Something that is put down, stacked or built. */
export function put(options: EffectOptions & { readonly of?: Material } = {}): EffectSource {
  // The material changes only the ring; its pitch stays at 420 Hz and the thump is the same for
  // all.
  return effect([thump(0.08, 190), struck(options.of ?? 'wood', 420, 0.1, { volume: 0.7 })], {
    gain: -5,
    ...options,
  });
}

/** The fuse of a bomb, or an angry snake. */
export function hiss(options: EffectOptions = {}): EffectSource {
  // The swish stays at one pitch and ends at 0.5 s, leaving the rising noise to finish alone.
  return effect(
    [noise(0.8, { bandPass: [5200, 6400], bandSharpness: 1, attack: 0.05, decay: 0.7 }), swish(0.5, 3600)],
    {
      gain: -8,
      ...options,
    },
  );
}
