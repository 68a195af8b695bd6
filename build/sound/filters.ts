import { SAMPLE_RATE } from './Recording.ts';

/**
 * A state-variable filter: it splits a sound into high, middle and low frequencies. It can be retuned while it runs.
 * The band filter doesn't change the volume of its centre frequency.
 */
export class Filter {
  private readonly band = new RunningSum();
  private readonly low = new RunningSum();
  /** Values are multiplied by this factor before they are added to a sum. It sets the frequency of the filter. */
  private gain = 0;
  private normalization = 0;

  constructor(
    private readonly kind: 'low' | 'band' | 'high',
    private readonly quality: number,
  ) {}

  tune(hertz: number): void {
    // At half the sample rate, the gain would be infinite.
    this.gain = Math.tan(Math.PI * Math.min(hertz / SAMPLE_RATE, 0.45));
    this.normalization = 1 / (1 + this.gain / this.quality + this.gain * this.gain);
  }

  /** Returns the next sample of the filtered sound. */
  apply(value: number): number {
    const high = this.highFrequencies(value);
    // Adding up the high frequencies over time gives the band, and adding up the band gives the low ones.
    const band = this.band.addTwice(this.gain * high);
    const low = this.low.addTwice(this.gain * band);
    if (this.kind === 'high') return high;
    if (this.kind === 'low') return low;
    // The band contains its centre frequency `quality` times as loud as the original sound.
    return band / this.quality;
  }

  /**
   * Removes the band and the low frequencies from a sample. Both depend on the result, so this solves the equations:
   *
   *     high = value - band / quality - low
   *     band = this.band.sum + gain * high
   *     low = this.low.sum + gain * band
   */
  private highFrequencies(value: number): number {
    const bandFactor = 1 / this.quality + this.gain;
    return (value - bandFactor * this.band.sum - this.low.sum) * this.normalization;
  }
}

/** Adds up values over time with the trapezoidal rule: the sum at a sample contains only half of its value. */
class RunningSum {
  /** The sum of all values so far, including both halves of the latest one. */
  sum = 0;

  /** Adds both halves of a value. Returns the sum after the first half. */
  addTwice(halfValue: number): number {
    const sumAtSample = this.sum + halfValue;
    this.sum = sumAtSample + halfValue;
    return sumAtSample;
  }
}

/** The three strongest resonances of an adult mouth. The volumes are relative to the first one. */
interface Vowel {
  readonly frequenciesHz: readonly [number, number, number];
  readonly volumes: readonly [number, number, number];
}

const VOWELS: Readonly<Record<string, Vowel>> = {
  a: { frequenciesHz: [800, 1200, 2600], volumes: [1, 0.6, 0.25] },
  e: { frequenciesHz: [450, 2000, 2700], volumes: [1, 0.45, 0.3] },
  i: { frequenciesHz: [290, 2300, 3100], volumes: [1, 0.35, 0.3] },
  o: { frequenciesHz: [450, 800, 2600], volumes: [1, 0.5, 0.12] },
  u: { frequenciesHz: [320, 700, 2400], volumes: [1, 0.3, 0.08] },
  // Closed lips, for "m" and "w".
  m: { frequenciesHz: [250, 1000, 2200], volumes: [1, 0.08, 0.04] },
};

/** Makes up for the frequencies that the mouth removes. */
const VOWEL_GAIN = 3;

/** Sounds like a mouth that forms one vowel after the other. */
export class VowelFilter {
  private readonly resonances = [
    { filter: new Filter('band', 6), volume: 0 },
    { filter: new Filter('band', 9), volume: 0 },
    { filter: new Filter('band', 10), volume: 0 },
  ];
  private readonly vowels: readonly Vowel[];

  /** `letters` are the vowels in order, for example "iau". */
  constructor(
    letters: string,
    private readonly mouthSize: number,
  ) {
    this.vowels = Array.from(letters, (letter) => {
      const vowel = VOWELS[letter];
      if (vowel) return vowel;
      const available = Object.keys(VOWELS).join(', ');
      throw new Error(`unknown vowel "${letter}" in "${letters}"; available: ${available}`);
    });
  }

  /** Forms a vowel, or a mixture of two neighbouring ones. `progress` is 0 for the first vowel and 1 for the last. */
  tune(progress: number): void {
    const position = progress * (this.vowels.length - 1);
    const before = this.vowels[Math.floor(position)]!;
    const after = this.vowels[Math.ceil(position)]!;
    const shareOfAfter = position % 1;
    for (const [i, resonance] of this.resonances.entries()) {
      const hertz = interpolate(before.frequenciesHz[i]!, after.frequenciesHz[i]!, shareOfAfter);
      // A larger mouth has a deeper voice.
      resonance.filter.tune(hertz / this.mouthSize);
      resonance.volume = interpolate(before.volumes[i]!, after.volumes[i]!, shareOfAfter);
    }
  }

  apply(value: number): number {
    let sum = 0;
    for (const { filter, volume } of this.resonances) sum += volume * filter.apply(value);
    return VOWEL_GAIN * sum;
  }
}

function interpolate(before: number, after: number, shareOfAfter: number): number {
  return before + (after - before) * shareOfAfter;
}

/** Removes low frequencies and any constant offset. */
export function removeRumble(samples: Float32Array, hertz: number): void {
  const decay = Math.exp((-2 * Math.PI * hertz) / SAMPLE_RATE);
  let previousInput = 0;
  let output = 0;
  for (let i = 0; i < samples.length; i++) {
    const value = samples[i]!;
    output = decay * (output + value - previousInput);
    previousInput = value;
    samples[i] = output;
  }
}
