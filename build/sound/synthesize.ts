import type { sfx } from '#kit';
import { Filter, VowelFilter } from './filters.ts';
import { SAMPLE_RATE, secondsToSamples } from './Recording.ts';
import { addEcho, addReverb } from './reverb.ts';

/** Pitch and filters are updated only after this number of samples. */
const CONTROL_SAMPLES = 16;

/** Layers fade out at their end to avoid a click. */
const END_FADE_SECONDS = 0.004;

/** Low-pass and high-pass filters hardly emphasize the frequencies at their limit. */
const PASS_FILTER_QUALITY = 0.8;

/** Deviation from the pitch if `pitchJitter` is 1. */
const MAX_JITTER_SEMITONES = 3;

/** Extra time for reverb and echo after the last layer. */
const REVERB_TAIL_SECONDS = 2;

/** Generates an effect with one channel. Its loudness is set later. */
export function synthesize({ layers, reverb, echo }: sfx.EffectSource): Float32Array {
  const seconds = Math.max(...layers.map((layer) => (layer.at ?? 0) + layer.seconds));
  const tailSeconds = reverb > 0 || echo ? REVERB_TAIL_SECONDS : 0;
  // One more sample, because the start and the length of a layer are rounded separately.
  const samples = new Float32Array(secondsToSamples(seconds + tailSeconds) + 1);
  for (const [index, layer] of layers.entries()) {
    // Each layer gets other random numbers, but the same ones in every build.
    const seed = index + 1;
    addLayer(samples, layer, seed);
  }
  if (echo) addEcho(samples, echo);
  if (reverb > 0) addReverb(samples, reverb);
  return samples;
}

function addLayer(samples: Float32Array, layer: sfx.Layer, seed: number): void {
  const start = secondsToSamples(layer.at ?? 0);
  const count = secondsToSamples(layer.seconds);
  const nextValue = createFilteredWave(layer, count, createRandom(seed));
  for (let i = 0; i < count; i++) samples[start + i]! += shapeSample(nextValue(i), layer, i, count);
}

/** Returns a function that calculates the next sample at full volume. */
function createFilteredWave(layer: sfx.Layer, count: number, random: () => number) {
  const nextPhaseStep = createPitch(layer, random);
  const nextValue = createWave(layer, random);
  const filters = filtersOf(layer);
  let phaseStep = 0;
  return (i: number): number => {
    const progress = i / count;
    // Updating these for every sample would take much longer and sound the same.
    if (i % CONTROL_SAMPLES === 0) {
      phaseStep = nextPhaseStep(progress, i / SAMPLE_RATE);
      for (const filter of filters) filter.tune(progress);
    }
    let value = nextValue(phaseStep, progress);
    for (const filter of filters) value = filter.apply(value);
    return value;
  };
}

/** Distorts sample `i` of a layer, and gives it the volume that the layer has at this time. */
function shapeSample(sample: number, layer: sfx.Layer, i: number, count: number): number {
  const { volume = 1, attack = 0.002, decay = 2, distortion = 0, tremolo } = layer;
  const progress = i / count;
  const seconds = i / SAMPLE_RATE;
  const distorted = distortion > 0 ? distort(sample, distortion) : sample;
  const tremoloGain = tremolo ? tremoloGainAt(seconds, tremolo) : 1;
  const volumeNow = linearValue(volume, progress);
  const attackGain = attack > 0 ? Math.min(seconds / attack, 1) : 1;
  const endGain = Math.min((count - i) / (END_FADE_SECONDS * SAMPLE_RATE), 1);
  const decayGain = (1 - progress) ** decay;
  return distorted * tremoloGain * volumeNow * attackGain * endGain * decayGain;
}

/** Flattens the peaks of a wave. A sample of 1 stays as it is, and quieter ones become louder. */
function distort(sample: number, strength: number): number {
  return Math.tanh(sample * (1 + strength)) / Math.tanh(1 + strength);
}

/** Returns a volume that swings between 1 and `1 - depth`. */
function tremoloGainAt(seconds: number, { depth, rate }: NonNullable<sfx.Layer['tremolo']>): number {
  const swing = 0.5 + 0.5 * Math.sin(seconds * rate * 2 * Math.PI);
  return 1 - depth * swing;
}

/** Returns a function that calculates how far the wave advances per sample, as a share of its length. */
function createPitch({ pitch = 0, vibrato, pitchJitter = 0 }: sfx.Layer, random: () => number) {
  let deviation = 0;
  return (progress: number, seconds: number): number => {
    // The pitch wanders instead of jumping: each time, it moves a tenth of the way to a new random goal.
    const goal = random() * pitchJitter;
    deviation += (goal - deviation) * 0.1;
    const vibratoSemitones = vibrato ? vibrato.depth * Math.sin(seconds * vibrato.rate * 2 * Math.PI) : 0;
    const semitones = vibratoSemitones + deviation * MAX_JITTER_SEMITONES;
    const hertz = exponentialValue(pitch, progress) * 2 ** (semitones / 12);
    return hertz / SAMPLE_RATE;
  };
}

/**
 * Returns the next sample of a wave. `phaseStep` is the change of its phase per sample, and `progress` is 0 at the
 * start of the layer and 1 at its end.
 */
type NextSample = (phaseStep: number, progress: number) => number;

function createWave({ wave, frequencyModulation }: sfx.Layer, random: () => number): NextSample {
  if (wave === 'noise') return random;
  if (frequencyModulation) return createModulatedSine(frequencyModulation);
  let phase = 0;
  return (phaseStep) => {
    phase = (phase + phaseStep) % 1;
    return WAVES[wave](phase, phaseStep);
  };
}

/** Returns a sine wave whose phase is moved back and forth by another one, the modulator. */
function createModulatedSine({ ratio, depth }: NonNullable<sfx.Layer['frequencyModulation']>): NextSample {
  let phase = 0;
  let modulatorPhase = 0;
  return (phaseStep, progress) => {
    phase = (phase + phaseStep) % 1;
    modulatorPhase = (modulatorPhase + phaseStep * ratio) % 1;
    const modulation = linearValue(depth, progress) * Math.sin(2 * Math.PI * modulatorPhase);
    return Math.sin(2 * Math.PI * phase + modulation);
  };
}

/**
 * The value of each wave at a phase, which goes from 0 to 1 in each cycle. `step` is the change of the phase per
 * sample. Saw and square waves have smaller factors, because their overtones make them louder.
 */
const WAVES = {
  sine: (phase: number) => Math.sin(2 * Math.PI * phase),
  triangle: (phase: number) => 1 - 4 * Math.abs(((phase + 0.25) % 1) - 0.5),
  saw: (phase: number, step: number) => 0.6 * (2 * phase - 1 - jumpCorrection(phase, step)),
  square: (phase: number, step: number) =>
    0.5 * ((phase < 0.5 ? 1 : -1) + jumpCorrection(phase, step) - jumpCorrection((phase + 0.5) % 1, step)),
};

/**
 * Smooths the jump at phase 0 ("PolyBLEP"), because a sharp jump would add wrong tones. Only the last sample before the
 * jump and the first one after it are changed. `step` is the change of the phase per sample.
 */
function jumpCorrection(phase: number, step: number): number {
  const isFirstAfterJump = phase < step;
  if (isFirstAfterJump) {
    // Time since the jump in samples, from 0 to 1.
    const t = phase / step;
    // Rises from -1 to 0: the same as -((1 - t) ** 2).
    return 2 * t - t * t - 1;
  }
  const isLastBeforeJump = phase > 1 - step;
  if (isLastBeforeJump) {
    // Before the jump, the time is negative: from -1 to 0.
    const t = (phase - 1) / step;
    // Rises from 0 to 1: the same as (1 + t) ** 2.
    return t * t + 2 * t + 1;
  }
  return 0;
}

/** A filter that changes while the layer plays. */
interface LayerFilter {
  tune(progress: number): void;
  apply(value: number): number;
}

/** Returns the filters of a layer in the order in which they are applied. */
function filtersOf(layer: sfx.Layer): LayerFilter[] {
  const { lowPass, highPass, bandPass, bandSharpness = 1, vowels, mouthSize = 1 } = layer;
  // A vowel filter knows its frequencies. The other filters get theirs from a curve.
  const followCurve = (filter: Filter, curve: sfx.ValueCurve): LayerFilter => ({
    tune: (progress) => filter.tune(exponentialValue(curve, progress)),
    apply: (value) => filter.apply(value),
  });
  return [
    ...(vowels ? [new VowelFilter(vowels, mouthSize)] : []),
    ...(bandPass ? [followCurve(new Filter('band', bandSharpness), bandPass)] : []),
    ...(lowPass ? [followCurve(new Filter('low', PASS_FILTER_QUALITY), lowPass)] : []),
    ...(highPass ? [followCurve(new Filter('high', PASS_FILTER_QUALITY), highPass)] : []),
  ];
}

/** Interpolates linearly between the values of a curve. */
function linearValue(curve: sfx.ValueCurve, progress: number): number {
  if (typeof curve === 'number') return curve;
  const position = progress * (curve.length - 1);
  const index = Math.floor(position);
  const from = curve[index]!;
  return from + ((curve[index + 1] ?? from) - from) * (position - index);
}

/** Interpolates pitches between the values of a curve: each octave takes the same time. */
function exponentialValue(curve: sfx.ValueCurve, progress: number): number {
  if (typeof curve === 'number') return curve;
  const position = progress * (curve.length - 1);
  const index = Math.floor(position);
  const from = curve[index]!;
  return from * ((curve[index + 1] ?? from) / from) ** (position - index);
}

/** Returns a generator of numbers from -1 to 1 ("xorshift"). The same seed gives the same numbers. */
function createRandom(seed: number): () => number {
  // The factor makes the numbers of successive seeds very different. The state is always odd, because 0 would stay 0.
  let state = Math.imul(seed, 0x9e3779b1) | 1;
  return () => {
    state ^= state << 13;
    state ^= state >>> 17;
    state ^= state << 5;
    return state / 2 ** 31;
  };
}
