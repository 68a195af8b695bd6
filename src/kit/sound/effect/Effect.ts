/**
 * A sound effect, mixed from layers of simple waves and noise. The builder brings all effects to the same loudness;
 * `gain` makes one quieter or louder than the others.
 *
 *     const drip = effect([tone(0.12, [500, 1400], { decay: 3 })], { reverb: 0.4 });
 */
export interface EffectSource {
  readonly kind: 'effect';
  readonly layers: readonly Layer[];
  /** From 0, no reverb, to 1, the reverb of a large room. */
  readonly reverb: number;
  readonly echo?: Echo;
  /** Decibels relative to other effects. */
  readonly gain: number;
  /**
   * For endless sounds: length of the loop in seconds, a multiple of 0.25. Layers that are longer continue at its
   * start.
   */
  readonly loopSeconds?: number;
}

export interface Echo {
  readonly seconds: number;
  /** Volume of each repetition relative to the one before, from 0 to below 1. */
  readonly feedback: number;
}

/** A value during a layer: constant, or a curve through evenly spaced points. */
export type ValueCurve = number | readonly [number, number, ...number[]];

export type Wave = 'sine' | 'triangle' | 'square' | 'saw' | 'noise';

export interface Layer {
  readonly wave: Wave;
  readonly seconds: number;
  readonly delaySeconds?: number;
  /** Hertz. Noise has no pitch. */
  readonly pitch?: ValueCurve;
  readonly volume?: ValueCurve;
  /** Seconds until the full volume is reached. */
  readonly attack?: number;
  /**
   * How fast the sound fades: 0 stays at full volume, 1 fades evenly, 3 or more sounds like a strike. The default is 2.
   */
  readonly decay?: number;
  readonly vibrato?: Oscillation;
  readonly tremolo?: Oscillation;
  /**
   * Makes a sine ring like metal or glass, by frequency modulation: `ratio` is the modulator's pitch relative to the
   * layer's.
   */
  readonly frequencyModulation?: { readonly ratio: number; readonly depth: ValueCurve };
  /** Random changes of the pitch in semitones, as in voices and old machines. */
  readonly pitchJitter?: number;
  /** Low-pass filter: removes most of what is higher than this, in hertz. */
  readonly lowPass?: ValueCurve;
  /** High-pass filter: removes most of what is lower than this, in hertz. */
  readonly highPass?: ValueCurve;
  /** Band-pass filter: centre in hertz. With `bandSharpness` 1 the band is wide, with 20 it whistles. */
  readonly bandPass?: ValueCurve;
  readonly bandSharpness?: number;
  /** Sounds like a mouth that changes from one vowel to the next: "iau". */
  readonly vowels?: string;
  /** Size of the mouth: 1 is an adult, 0.7 a child, 0.5 a mouse, 1.5 a giant. */
  readonly mouthSize?: number;
  /** Distortion: 0 is clean, 5 growls. */
  readonly distortion?: number;
}

/** `rate` is per second; `depth` is in semitones for a vibrato and from 0 to 1 for a tremolo. */
export interface Oscillation {
  readonly rate: number;
  readonly depth: number;
}

/** Options of all presets. Games use them so that their effects don't all sound the same. */
export interface EffectOptions {
  /** Number of semitones by which the pitch is raised. */
  readonly semitonesHigher?: number;
  /** Factor for the length. Endless sounds ignore it. */
  readonly lengthFactor?: number;
  readonly reverb?: number;
  readonly echo?: Echo;
  readonly gain?: number;
  /** Changes the random parts of the sound. */
  readonly seed?: number;
}

/** Mixes layers into a sound effect and applies the options that all presets have. */
export function effect(
  layers: readonly (Layer | readonly Layer[])[],
  {
    semitonesHigher = 0,
    lengthFactor = 1,
    reverb = 0,
    gain = 0,
    echo,
    loopSeconds,
  }: EffectOptions & { readonly loopSeconds?: number } = {},
): EffectSource {
  return {
    kind: 'effect',
    layers: layers
      .flat()
      .map((layer) => varyLayer(layer, 2 ** (semitonesHigher / 12), loopSeconds ? 1 : lengthFactor)),
    reverb,
    gain,
    echo,
    loopSeconds,
  };
}

/** Changes the pitch and the length of a layer. */
function varyLayer(layer: Layer, pitchFactor: number, lengthFactor: number): Layer {
  if (pitchFactor === 1 && lengthFactor === 1) return layer;
  const { pitch, lowPass, highPass, bandPass, delaySeconds = 0, seconds, mouthSize = 1 } = layer;
  return {
    ...layer,
    delaySeconds: delaySeconds * lengthFactor,
    seconds: seconds * lengthFactor,
    pitch: pitch && scaleValueCurve(pitch, pitchFactor),
    lowPass: lowPass && scaleValueCurve(lowPass, pitchFactor),
    highPass: highPass && scaleValueCurve(highPass, pitchFactor),
    bandPass: bandPass && scaleValueCurve(bandPass, pitchFactor),
    // A higher voice comes from a smaller mouthSize, but the size changes less than the pitch.
    mouthSize: mouthSize / Math.sqrt(pitchFactor),
  };
}

/** Multiplies a constant value or all points of a curve. */
export function scaleValueCurve(curve: ValueCurve, factor: number): ValueCurve {
  if (typeof curve === 'number') return curve * factor;
  const [first, second, ...rest] = curve;
  return [first * factor, second * factor, ...rest.map((value) => value * factor)];
}
