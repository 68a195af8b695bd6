import type { sfx } from '#kit';
import { Filter, VowelFilter } from './filters.ts';
import { SAMPLE_RATE, secondsToSamples } from './Recording.ts';
import { addEcho, addReverb } from './reverb.ts';

/** Pitch and filters are updated only after this number of samples, which saves time and sounds the same. */
const SAMPLES_PER_CONTROL_STEP = 16;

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
  const seconds = Math.max(...layers.map((layer) => (layer.delaySeconds ?? 0) + layer.seconds));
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
  const start = secondsToSamples(layer.delaySeconds ?? 0);
  const count = secondsToSamples(layer.seconds);
  const wave = waveSamples(layer, count, createRandom(seed));
  for (const filter of filtersOf(layer)) applyFilter(wave, filter);
  for (let i = 0; i < count; i++) samples[start + i]! += applyDistortionAndVolume(wave[i]!, layer, i, count);
}

/** Returns the samples of a layer at full volume and without filters. */
function waveSamples(layer: sfx.Layer, count: number, random: () => number): Float64Array {
  const nextPitch = createPitchFunction(layer, random);
  const nextValue = createWave(layer, random);
  const samples = new Float64Array(count);
  let hertz = 0;
  for (let i = 0; i < count; i++) {
    const progress = i / count;
    const seconds = i / SAMPLE_RATE;
    if (i % SAMPLES_PER_CONTROL_STEP === 0) hertz = nextPitch(progress, seconds);
    const phaseStep = hertz / SAMPLE_RATE;
    samples[i] = nextValue(phaseStep, progress);
  }
  return samples;
}

/** Filters the samples of a whole layer. */
function applyFilter(samples: Float64Array, filter: LayerFilter): void {
  for (let i = 0; i < samples.length; i++) {
    const progress = i / samples.length;
    if (i % SAMPLES_PER_CONTROL_STEP === 0) filter.tune(progress);
    samples[i] = filter.apply(samples[i]!);
  }
}

/** Distorts sample `i` of a layer, and gives it the volume that the layer has at this time. */
function applyDistortionAndVolume(sample: number, layer: sfx.Layer, i: number, count: number): number {
  const { volume = 1, attack = 0.002, decay = 2, distortion = 0, tremolo } = layer;
  const progress = i / count;
  const seconds = i / SAMPLE_RATE;
  const distorted = distortion > 0 ? distort(sample, distortion) : sample;
  const tremoloGain = tremolo ? tremoloGainAt(seconds, tremolo) : 1;
  const volumeNow = interpolateLinearly(volume, progress);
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

/** Returns a function that calculates the pitch in hertz. `progress` goes from 0 to 1 while the layer plays. */
function createPitchFunction(layer: sfx.Layer, random: () => number) {
  const { pitch: pitchCurve = 0, vibrato, pitchJitter = 0 } = layer;
  const nextJitter = createPitchJitter(pitchJitter, random);
  return (progress: number, seconds: number): number => {
    // The curve lasts as long as the layer, but the vibrato has a speed of its own.
    const hertz = interpolateExponentially(pitchCurve, progress);
    const vibratoSemitones = vibrato ? vibratoAt(seconds, vibrato) : 0;
    const semitones = vibratoSemitones + nextJitter();
    return hertz * 2 ** (semitones / 12);
  };
}

/** Returns a deviation from the pitch in semitones that swings up and down. */
function vibratoAt(seconds: number, { depth, rate }: NonNullable<sfx.Layer['vibrato']>): number {
  return depth * Math.sin(seconds * rate * 2 * Math.PI);
}

/** Returns a function that calculates a random deviation from the pitch in semitones. It wanders instead of jumping. */
function createPitchJitter(strength: number, random: () => number): () => number {
  let deviation = 0;
  return () => {
    const goal = random() * strength;
    deviation += (goal - deviation) * 0.1;
    return deviation * MAX_JITTER_SEMITONES;
  };
}

/**
 * Returns the next sample of a wave. `phaseStep` is the change of its phase per sample, and `progress` is 0 at the
 * start of the layer and 1 at its end.
 */
type SampleGenerator = (phaseStep: number, progress: number) => number;

function createWave({ wave, frequencyModulation }: sfx.Layer, random: () => number): SampleGenerator {
  if (wave === 'noise') return random;
  if (frequencyModulation) return createModulatedSine(frequencyModulation);
  let phase = 0;
  return (phaseStep) => {
    phase = (phase + phaseStep) % 1;
    return WAVES[wave](phase, phaseStep);
  };
}

type FrequencyModulation = NonNullable<sfx.Layer['frequencyModulation']>;

/** Returns a sine wave whose phase is moved back and forth by another one, the modulator. */
function createModulatedSine({ ratio, depth }: FrequencyModulation): SampleGenerator {
  // Both phases go from 0 to 1 in each cycle.
  let phase = 0;
  let modulatorPhase = 0;
  return (phaseStep, progress) => {
    phase = (phase + phaseStep) % 1;
    modulatorPhase = (modulatorPhase + phaseStep * ratio) % 1;
    const modulation = interpolateLinearly(depth, progress) * Math.sin(2 * Math.PI * modulatorPhase);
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
  saw: (phase: number, step: number) => 0.6 * (2 * phase - 1 - waveJumpCorrection(phase, step)),
  square: (phase: number, step: number) =>
    0.5 *
    ((phase < 0.5 ? 1 : -1) + waveJumpCorrection(phase, step) - waveJumpCorrection((phase + 0.5) % 1, step)),
};

/**
 * Smooths the jump at phase 0 ("PolyBLEP"), because a sharp jump would add wrong tones. Only the last sample before the
 * jump and the first one after it are changed. `step` is the change of the phase per sample.
 */
function waveJumpCorrection(phase: number, step: number): number {
  const isFirstAfterJump = phase < step;
  if (isFirstAfterJump) return -waveJumpCorrectionAt(phase / step);
  const isLastBeforeJump = phase > 1 - step;
  if (isLastBeforeJump) return waveJumpCorrectionAt((1 - phase) / step);
  return 0;
}

/** Falls from 1 at the jump to 0 at a distance of one sample. */
function waveJumpCorrectionAt(distance: number): number {
  return distance * distance - 2 * distance + 1;
}

/** A filter that changes while the layer plays. */
interface LayerFilter {
  tune(progress: number): void;
  apply(value: number): number;
}

/** Returns the filters of a layer in the order in which they are applied. */
function filtersOf(layer: sfx.Layer): LayerFilter[] {
  const { lowPass, highPass, bandPass, bandSharpness = 1, vowels, mouthSize = 1 } = layer;
  const filters: LayerFilter[] = [];
  if (vowels) filters.push(new VowelFilter(vowels, mouthSize));
  if (bandPass) filters.push(createCurveFilter(bandPass, new Filter('band', bandSharpness)));
  if (lowPass) filters.push(createCurveFilter(lowPass, new Filter('low', PASS_FILTER_QUALITY)));
  if (highPass) filters.push(createCurveFilter(highPass, new Filter('high', PASS_FILTER_QUALITY)));
  return filters;
}

/** Returns a filter whose frequency follows a curve. */
function createCurveFilter(curve: sfx.ValueCurve, filter: Filter): LayerFilter {
  return {
    tune: (progress) => filter.tune(interpolateExponentially(curve, progress)),
    apply: (value) => filter.apply(value),
  };
}

function interpolateLinearly(curve: sfx.ValueCurve, progress: number): number {
  if (typeof curve === 'number') return curve;
  const position = progress * (curve.length - 1);
  const index = Math.floor(position);
  const from = curve[index]!;
  return from + ((curve[index + 1] ?? from) - from) * (position - index);
}

/** Interpolates pitches between the values of a curve: each octave takes the same time. */
function interpolateExponentially(curve: sfx.ValueCurve, progress: number): number {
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
