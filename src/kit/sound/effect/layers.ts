import { Chance } from '../../art/Chance.ts';
import type { Layer, ValueCurve, Wave } from './Effect.ts';
import { scaleValueCurve } from './Effect.ts';

export type LayerOptions = Omit<Layer, 'wave' | 'seconds' | 'pitch'>;

/** A clear tone. Several pitches make it glide. */
export function tone(
  seconds: number,
  pitch: ValueCurve,
  options: LayerOptions & { readonly wave?: Wave } = {},
): Layer {
  return { wave: 'sine', seconds, pitch, ...options };
}

/** A hiss without a pitch. Filters turn it into wind, water or gravel. */
export function noise(seconds: number, options: LayerOptions = {}): Layer {
  return { wave: 'noise', seconds, ...options };
}

/** The sound of something that moves quickly through the air. */
export function swish(seconds: number, centerPitch: ValueCurve, options: LayerOptions = {}): Layer {
  return noise(seconds, { bandPass: centerPitch, bandSharpness: 1.5, attack: seconds * 0.35, ...options });
}

/** The low thud at the start of hits, steps and shots. */
export function thump(seconds: number, startPitch: number, options: LayerOptions = {}): Layer {
  return tone(seconds, [startPitch, startPitch * 0.45, startPitch * 0.3], {
    decay: 2.5,
    distortion: 2.5,
    ...options,
  });
}

/** How materials ring when struck: pitch, volume and length of each partial tone relative to the lowest one. */
const PARTIALS_BY_MATERIAL = {
  wood: [
    [1, 1, 1],
    [2.57, 0.5, 0.6],
    [4.85, 0.25, 0.35],
  ],
  metal: [
    [1, 0.8, 1],
    [2.76, 0.7, 0.8],
    [5.4, 0.5, 0.6],
    [8.93, 0.35, 0.4],
  ],
  glass: [
    [1, 0.9, 1],
    [2.32, 0.6, 0.7],
    [4.25, 0.4, 0.5],
    [6.63, 0.3, 0.4],
  ],
  chime: [
    [1, 1, 1],
    [3.01, 0.25, 0.45],
    [6.1, 0.1, 0.2],
  ],
  skin: [
    [1, 1, 1],
    [1.59, 0.5, 0.6],
    [2.14, 0.35, 0.5],
    [2.65, 0.2, 0.3],
  ],
  stone: [
    [1, 1, 1],
    [1.83, 0.7, 0.7],
    [3.11, 0.6, 0.5],
    [4.37, 0.4, 0.3],
  ],
} as const;

export type Material = keyof typeof PARTIALS_BY_MATERIAL;

/** A hard object that is struck. `pitch` and `seconds` belong to its lowest partial tone. */
export function struck(
  material: Material,
  pitch: number,
  seconds: number,
  options: LayerOptions = {},
): Layer[] {
  return PARTIALS_BY_MATERIAL[material].map(([ratio, volume, lengthShare]) =>
    tone(seconds * lengthShare, pitch * ratio, {
      decay: 4,
      attack: 0.001,
      ...options,
      volume: scaleValueCurve(options.volume ?? 1, volume),
    }),
  );
}

/** Returns the layers with a delay, and optionally with another volume. */
export function delayed(
  seconds: number,
  layers: readonly Layer[],
  { volume = 1 }: { readonly volume?: number } = {},
): Layer[] {
  return layers.map((layer) => ({
    ...layer,
    delaySeconds: (layer.delaySeconds ?? 0) + seconds,
    volume: scaleValueCurve(layer.volume ?? 1, volume),
  }));
}

/** Plays the layers of each item `gap` seconds after those of the item before. */
export function sequence<T>(gap: number, items: readonly T[], makeLayers: (item: T) => Layer[]): Layer[] {
  return items.flatMap((item, index) => delayed(index * gap, makeLayers(item)));
}

/** Plays a sound several times, `gap` seconds apart. The index starts at 0. */
export function repeated(gap: number, count: number, makeLayers: (index: number) => Layer[]): Layer[] {
  return sequence(gap, [...Array(count).keys()], makeLayers);
}

/**
 * Spreads small sounds such as crumbs, sparks or bubbles over some time. Most of them come early, and the later ones
 * are quieter.
 */
export function scatteredOverTime(
  { count, seconds, seed }: { readonly count: number; readonly seconds: number; readonly seed: number },
  makeLayers: (chance: Chance) => Layer | Layer[],
): Layer[] {
  const chance = new Chance(seed);
  return Array.from({ length: count }, (_, index) => {
    const progress = ((index + chance.next() * 0.9) / count) ** 1.5;
    const layers = [makeLayers(chance)].flat();
    return delayed(progress * seconds, layers, { volume: 1 - progress * 0.7 });
  }).flat();
}

/** Returns a random pitch in hertz. High and low pitches are equally likely to the ear. */
export function randomPitch(chance: Chance, min: number, max: number): number {
  return min * (max / min) ** chance.next();
}

/** Returns the pitch in hertz of a note, given in semitones above middle C. */
export function hertzOf(semitones: number): number {
  return 261.63 * 2 ** (semitones / 12);
}

/** A volume that rises and falls like half a sine wave. */
const SWELL_VOLUMES = [0, 0.38, 0.71, 0.92, 1, 0.92, 0.71, 0.38, 0] as const;

/** Steady noise for a sound that loops. It consists of pieces: while one fades, the next one swells. */
export function endlessNoise(
  loopSeconds: number,
  { volume, ...options }: LayerOptions & { readonly volume: number },
): Layer[] {
  const pieceCount = 4;
  const overlapSeconds = loopSeconds / pieceCount;
  const piece = noise(overlapSeconds * 2, {
    ...options,
    volume: scaleValueCurve(SWELL_VOLUMES, volume),
    attack: 0,
    decay: 0,
  });
  return repeated(overlapSeconds, pieceCount, () => [piece]);
}
