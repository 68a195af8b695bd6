import type { sfx } from '#kit';
import { Filter, VowelFilter } from './filters.ts';
import { SAMPLE_RATE, secondsToSamples } from './Recording.ts';
import { addEcho, addReverb } from './reverb.ts';

/** Pitch and filters are updated after this number of samples. */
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
  for (const [index, layer] of layers.entries()) addLayer(samples, layer, index + 1);
  if (echo) addEcho(samples, echo);
  if (reverb > 0) addReverb(samples, reverb);
  return samples;
}

function addLayer(samples: Float32Array, layer: sfx.Layer, seed: number): void {
  const start = secondsToSamples(layer.at ?? 0);
  const count = secondsToSamples(layer.seconds);
  const nextValue = createFilteredWave(layer, count, createRandom(seed));
  for (let i = 0; i < count; i++) samples[start + i]! += applyVolume(nextValue(i), layer, i, count);
}

/** Returns a function that calculates the next sample at full volume. */
function createFilteredWave(layer: sfx.Layer, count: number, random: () => number) {
  const nextPhaseStep = createPitch(layer, random);
  const nextValue = createWave(layer, random);
  const filters = filtersOf(layer);
  let phaseStep = 0;
  return (i: number): number => {
    const progress = i / count;
    if (i % CONTROL_SAMPLES === 0) {
      phaseStep = nextPhaseStep(progress, i / SAMPLE_RATE);
      for (const filter of filters) filter.tune(progress);
    }
    let value = nextValue(phaseStep, progress);
    for (const filter of filters) value = filter.apply(value);
    return value;
  };
}

/** Applies distortion, tremolo and volume to sample `i` of a layer. */
function applyVolume(sample: number, layer: sfx.Layer, i: number, count: number): number {
  const { volume = 1, attack = 0.002, decay = 2, distortion = 0, tremolo } = layer;
  const progress = i / count;
  const seconds = i / SAMPLE_RATE;
  let value = sample;
  if (distortion > 0) value = Math.tanh(value * (1 + distortion)) / Math.tanh(1 + distortion);
  if (tremolo) value *= 1 - tremolo.depth * (0.5 + 0.5 * Math.sin(seconds * tremolo.rate * 2 * Math.PI));
  const attackGain = attack > 0 ? Math.min(seconds / attack, 1) : 1;
  const endGain = Math.min((count - i) / (END_FADE_SECONDS * SAMPLE_RATE), 1);
  return value * linearValue(volume, progress) * attackGain * endGain * (1 - progress) ** decay;
}

/** Returns a function that calculates how far the wave advances per sample, as a share of its length. */
function createPitch({ pitch = 0, vibrato, pitchJitter = 0 }: sfx.Layer, random: () => number) {
  let deviation = 0;
  return (progress: number, seconds: number): number => {
    // The pitch wanders, because only a tenth of each random change is applied.
    deviation += (random() * pitchJitter - deviation) * 0.1;
    const vibratoSemitones = vibrato ? vibrato.depth * Math.sin(seconds * vibrato.rate * 2 * Math.PI) : 0;
    const semitones = vibratoSemitones + deviation * MAX_JITTER_SEMITONES;
    const hertz = exponentialValue(pitch, progress) * 2 ** (semitones / 12);
    return hertz / SAMPLE_RATE;
  };
}

/** Returns a function that calculates the next sample of the unfiltered wave. */
function createWave({ wave, frequencyModulation }: sfx.Layer, random: () => number) {
  if (wave === 'noise') return random;
  let phase = 0;
  let modulatorPhase = 0;
  return (phaseStep: number, progress: number): number => {
    phase = (phase + phaseStep) % 1;
    if (!frequencyModulation) return WAVES[wave](phase, phaseStep);
    modulatorPhase = (modulatorPhase + phaseStep * frequencyModulation.ratio) % 1;
    const modulation =
      linearValue(frequencyModulation.depth, progress) * Math.sin(2 * Math.PI * modulatorPhase);
    return Math.sin(2 * Math.PI * phase + modulation);
  };
}

/** Saw and square waves have smaller factors, because their overtones make them louder. */
const WAVES = {
  sine: (phase: number) => Math.sin(2 * Math.PI * phase),
  triangle: (phase: number) => 1 - 4 * Math.abs(((phase + 0.25) % 1) - 0.5),
  saw: (phase: number, step: number) => 0.6 * (2 * phase - 1 - jumpCorrection(phase, step)),
  square: (phase: number, step: number) =>
    0.5 * ((phase < 0.5 ? 1 : -1) + jumpCorrection(phase, step) - jumpCorrection((phase + 0.5) % 1, step)),
};

/** Smooths the jump in a waveform over two samples ("PolyBLEP"). A sharp jump would add wrong tones. */
function jumpCorrection(phase: number, step: number): number {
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

/** Returns the filters of a layer in the order in which they are applied. */
function filtersOf(layer: sfx.Layer): { tune(progress: number): void; apply(value: number): number }[] {
  const { lowPass, highPass, bandPass, bandSharpness = 1, vowels, mouthSize = 1 } = layer;
  // The frequency of these filters changes while the layer plays.
  const followCurve = (filter: Filter, curve: sfx.ValueCurve) => ({
    tune: (progress: number) => filter.tune(exponentialValue(curve, progress)),
    apply: (value: number) => filter.apply(value),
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

/** Returns a generator of numbers from -1 to 1. The same seed gives the same numbers. */
function createRandom(seed: number): () => number {
  let state = Math.imul(seed, 0x9e3779b1) | 1;
  return () => {
    state ^= state << 13;
    state ^= state >>> 17;
    state ^= state << 5;
    return state / 2 ** 31;
  };
}
