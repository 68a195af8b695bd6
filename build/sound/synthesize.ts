import type { sfx } from '#kit';
import { Filter, Mouth } from './filters.ts';
import { SAMPLE_RATE, secondsToSamples } from './Recording.ts';
import { addEcho, addRoom } from './space.ts';

/** Pitch and filters follow their courses in steps of so many samples. */
const CONTROL_SAMPLES = 16;

/** Where a layer would end suddenly it fades for this long. */
const LAST_FADE = 0.004;

/** What a room or an echo may add behind the last layer. */
const SPACE_SECONDS = 2;

/** Plays an effect: one channel, not levelled yet. */
export function synthesize({ layers, reverb, echo }: sfx.EffectSource): Float32Array {
  const seconds = Math.max(...layers.map((layer) => (layer.at ?? 0) + layer.seconds));
  const space = reverb > 0 || echo ? SPACE_SECONDS : 0;
  const samples = new Float32Array(secondsToSamples(seconds + space) + 1);
  for (const [index, layer] of layers.entries()) addLayer(samples, layer, index + 1);
  if (echo) addEcho(samples, echo);
  if (reverb > 0) addRoom(samples, reverb);
  return samples;
}

function addLayer(samples: Float32Array, layer: sfx.Layer, seed: number): void {
  const { wave, pitch = 0, volume = 1, attack = 0.002, fall = 2, drive = 0, vibrato, tremolo, ring } = layer;
  const start = secondsToSamples(layer.at ?? 0);
  const count = secondsToSamples(layer.seconds);
  const chance = randomNumbers(seed);
  const filters = filtersOf(layer);
  let phase = 0;
  let ringPhase = 0;
  let step = 0;
  let stray = 0;
  for (let i = 0; i < count; i++) {
    const part = i / count;
    const seconds = i / SAMPLE_RATE;
    if (i % CONTROL_SAMPLES === 0) {
      stray += (chance() * (layer.rough ?? 0) - stray) * 0.1;
      const swing = vibrato ? vibrato.depth * Math.sin(seconds * vibrato.rate * 2 * Math.PI) : 0;
      step = (glide(pitch, part) * 2 ** ((swing + stray * 3) / 12)) / SAMPLE_RATE;
      for (const filter of filters) filter.tune(part);
    }
    phase = (phase + step) % 1;
    let value: number;
    if (wave === 'noise') value = chance();
    else if (ring) {
      ringPhase = (ringPhase + step * ring.ratio) % 1;
      value = Math.sin(2 * Math.PI * phase + line(ring.depth, part) * Math.sin(2 * Math.PI * ringPhase));
    } else value = WAVES[wave](phase, step);
    for (const filter of filters) value = filter.pass(value);
    if (drive > 0) value = Math.tanh(value * (1 + drive)) / Math.tanh(1 + drive);
    if (tremolo) value *= 1 - tremolo.depth * (0.5 + 0.5 * Math.sin(seconds * tremolo.rate * 2 * Math.PI));
    const rise = attack > 0 ? Math.min(seconds / attack, 1) : 1;
    const end = Math.min((count - i) / (LAST_FADE * SAMPLE_RATE), 1);
    samples[start + i]! += value * line(volume, part) * rise * end * (1 - part) ** fall;
  }
}

const WAVES = {
  sine: (phase: number) => Math.sin(2 * Math.PI * phase),
  triangle: (phase: number) => 1 - 4 * Math.abs(((phase + 0.25) % 1) - 0.5),
  saw: (phase: number, step: number) => 0.6 * (2 * phase - 1 - edge(phase, step)),
  square: (phase: number, step: number) =>
    0.5 * ((phase < 0.5 ? 1 : -1) + edge(phase, step) - edge((phase + 0.5) % 1, step)),
};

/** Rounds the jump of a wave over two samples ("PolyBLEP"): a sharp one would add tones that were never played. */
function edge(phase: number, step: number): number {
  if (phase < step) {
    const t = phase / step;
    return 2 * t - t * t - 1;
  }
  if (phase > 1 - step) {
    const t = (phase - 1) / step;
    return t * t + 2 * t + 1;
  }
  return 0;
}

function filtersOf(layer: sfx.Layer): { tune(part: number): void; pass(value: number): number }[] {
  const { below, above, around, narrow = 1, vowels, mouth = 1 } = layer;
  const along = (filter: Filter, course: sfx.Course) => ({
    tune: (part: number) => filter.tune(glide(course, part)),
    pass: (value: number) => filter.pass(value),
  });
  return [
    ...(vowels ? [new Mouth(vowels, mouth)] : []),
    ...(around ? [along(new Filter('band', narrow), around)] : []),
    ...(below ? [along(new Filter('low', 0.8), below)] : []),
    ...(above ? [along(new Filter('high', 0.8), above)] : []),
  ];
}

/** Straight from station to station. */
function line(course: sfx.Course, part: number): number {
  if (typeof course === 'number') return course;
  const place = part * (course.length - 1);
  const index = Math.floor(place);
  const from = course[index]!;
  return from + ((course[index + 1] ?? from) - from) * (place - index);
}

/** As the ear counts heights: each octave takes the same time. */
function glide(course: sfx.Course, part: number): number {
  if (typeof course === 'number') return course;
  const place = part * (course.length - 1);
  const index = Math.floor(place);
  const from = course[index]!;
  return from * ((course[index + 1] ?? from) / from) ** (place - index);
}

/** From -1 to 1, the same numbers for the same seed. */
function randomNumbers(seed: number): () => number {
  let state = Math.imul(seed, 0x9e3779b1) | 1;
  return () => {
    state ^= state << 13;
    state ^= state >>> 17;
    state ^= state << 5;
    return state / 2 ** 31;
  };
}
