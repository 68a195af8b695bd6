import { SAMPLE_RATE } from './Recording.ts';

/** A filter that may be tuned while it runs ("state variable"). Its narrowest band has the volume that went in. */
export class Filter {
  private first = 0;
  private second = 0;
  private g = 0;
  private scale = 0;

  constructor(
    private readonly kind: 'low' | 'band' | 'high',
    private readonly narrow: number,
  ) {}

  tune(hertz: number): void {
    this.g = Math.tan(Math.PI * Math.min(hertz / SAMPLE_RATE, 0.45));
    this.scale = 1 / (1 + this.g / this.narrow + this.g * this.g);
  }

  pass(value: number): number {
    const { g, narrow } = this;
    const high = (value - (1 / narrow + g) * this.first - this.second) * this.scale;
    const band = g * high + this.first;
    const low = g * band + this.second;
    this.first = g * high + band;
    this.second = g * band + low;
    return this.kind === 'high' ? high : this.kind === 'low' ? low : band / narrow;
  }
}

/** The three strongest resonances of a grown mouth, in hertz, and how loud the upper two are. */
const VOWELS: Readonly<Record<string, readonly [number, number, number, number, number]>> = {
  a: [800, 1200, 2600, 0.6, 0.25],
  e: [450, 2000, 2700, 0.45, 0.3],
  i: [290, 2300, 3100, 0.35, 0.3],
  o: [450, 800, 2600, 0.5, 0.12],
  u: [320, 700, 2400, 0.3, 0.08],
  // The closed lips of "m" and "w".
  m: [250, 1000, 2200, 0.08, 0.04],
};

/** A mouth that forms vowels, one after the other. */
export class Mouth {
  private readonly bands = [new Filter('band', 6), new Filter('band', 9), new Filter('band', 10)] as const;
  private second = 0;
  private third = 0;

  constructor(
    private readonly vowels: string,
    private readonly size: number,
  ) {
    for (const vowel of vowels) if (!VOWELS[vowel]) throw new Error(`no vowel "${vowel}" in "${vowels}"`);
  }

  tune(part: number): void {
    const place = part * (this.vowels.length - 1);
    const from = VOWELS[this.vowels[Math.floor(place)]!]!;
    const to = VOWELS[this.vowels[Math.ceil(place)]!]!;
    const between = (index: 0 | 1 | 2 | 3 | 4) => from[index] + (to[index] - from[index]) * (place % 1);
    this.bands[0].tune(between(0) / this.size);
    this.bands[1].tune(between(1) / this.size);
    this.bands[2].tune(between(2) / this.size);
    this.second = between(3);
    this.third = between(4);
  }

  pass(value: number): number {
    const [first, second, third] = this.bands;
    return 3 * (first.pass(value) + this.second * second.pass(value) + this.third * third.pass(value));
  }
}

/** Fades out everything below a height, the resting place of the loudspeaker included. */
export function removeRumble(samples: Float32Array, hertz: number): void {
  const keep = Math.exp((-2 * Math.PI * hertz) / SAMPLE_RATE);
  let before = 0;
  let out = 0;
  for (let i = 0; i < samples.length; i++) {
    const value = samples[i]!;
    out = keep * (out + value - before);
    before = value;
    samples[i] = out;
  }
}
