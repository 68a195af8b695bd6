/**
 * A sound effect: layers of simple waves and noise, mixed. The builder brings every effect to the same
 * loudness; `gain` says which ones stay behind or stand out.
 *
 *     const drip = effect([tone(0.12, [500, 1400], { fall: 3 })], { room: 0.4 });
 */
export interface EffectSource {
  readonly kind: 'effect';
  readonly layers: readonly Layer[];
  /** How much of a room is heard, from 0 to 1. */
  readonly reverb: number;
  readonly echo?: Echo;
  /** Decibels against other effects. */
  readonly gain: number;
  /** For a sound that goes round: the seconds of a round, whole quarters. What is longer runs into the next one. */
  readonly round?: number;
}

export interface Echo {
  readonly seconds: number;
  /** How much of it comes back each time, from 0 to below 1. */
  readonly back: number;
}

/** A value over a layer's time: one that stays, or stations at even distances that it glides through. */
export type Course = number | readonly [number, number, ...number[]];

export type Wave = 'sine' | 'triangle' | 'square' | 'saw' | 'noise';

export interface Layer {
  readonly wave: Wave;
  readonly seconds: number;
  /** Seconds before it begins. */
  readonly at?: number;
  /** Hertz; noise has none. */
  readonly pitch?: Course;
  readonly volume?: Course;
  /** Seconds until it is fully there. */
  readonly attack?: number;
  /** How it dies away: 0 stays until the end, 1 fades evenly, 3 and more is struck. 2 if left out. */
  readonly fall?: number;
  readonly vibrato?: Swing;
  readonly tremolo?: Swing;
  /** Makes a sine ring like metal or glass: a second one, so many times as high, shakes it. */
  readonly ring?: { readonly ratio: number; readonly depth: Course };
  /** Semitones that the pitch strays by chance, as in throats and old machines. */
  readonly rough?: number;
  /** Hertz above which little is left. */
  readonly below?: Course;
  /** Hertz under which little is left. */
  readonly above?: Course;
  /** Hertz around which it sounds, and how narrowly: 1 is wide, 20 whistles. */
  readonly around?: Course;
  readonly narrow?: number;
  /** Spoken through a mouth that goes from vowel to vowel: "iau". */
  readonly vowels?: string;
  /** The size of that mouth: 1 is grown up, 0.7 a child, 0.5 a mouse, 1.5 a giant. */
  readonly mouth?: number;
  /** How hard it is driven: 0 is clean, 5 growls. */
  readonly drive?: number;
}

/** Times a second and how far: semitones for a vibrato, 0 to 1 for a tremolo. */
export interface Swing {
  readonly rate: number;
  readonly depth: number;
}

/** What every preset takes, so that games with the same effects sound different. */
export interface Variation {
  /** Semitones. */
  readonly higher?: number;
  /** Times as long. Sounds that go round keep their length. */
  readonly longer?: number;
  readonly reverb?: number;
  readonly echo?: Echo;
  readonly gain?: number;
  /** Another roll of the dice, where chance plays a part. */
  readonly seed?: number;
}

export function effect(
  layers: readonly (Layer | readonly Layer[])[],
  { higher = 0, longer = 1, reverb = 0, gain = 0, echo, round }: Variation & { readonly round?: number } = {},
): EffectSource {
  return {
    kind: 'effect',
    layers: layers.flat().map((layer) => varyLayer(layer, 2 ** (higher / 12), round ? 1 : longer)),
    reverb,
    gain,
    echo,
    round,
  };
}

function varyLayer(layer: Layer, pitchFactor: number, lengthFactor: number): Layer {
  if (pitchFactor === 1 && lengthFactor === 1) return layer;
  const { pitch, below, above, around, at = 0, seconds, mouth = 1 } = layer;
  return {
    ...layer,
    at: at * lengthFactor,
    seconds: seconds * lengthFactor,
    pitch: pitch && scaleCourse(pitch, pitchFactor),
    below: below && scaleCourse(below, pitchFactor),
    above: above && scaleCourse(above, pitchFactor),
    around: around && scaleCourse(around, pitchFactor),
    // A higher voice comes from a smaller head, but not that much smaller.
    mouth: mouth / Math.sqrt(pitchFactor),
  };
}

export function scaleCourse(course: Course, factor: number): Course {
  if (typeof course === 'number') return course * factor;
  const [first, second, ...rest] = course;
  return [first * factor, second * factor, ...rest.map((value) => value * factor)];
}
