import type { Color } from '#kit';
import { oreColors } from '#kit';

export interface Mineral {
  readonly color: Color;
  /** How it lies in the bag once it is dug out. */
  readonly as: 'clod' | 'stone' | 'ingot' | 'gem';
}

/** From the first to the deepest, as the tables count them. */
export const minerals: readonly Mineral[] = [
  { color: '#a9744a', as: 'clod' },
  { color: '#a3a8b6', as: 'stone' },
  { color: oreColors.coal, as: 'stone' },
  { color: oreColors.copper, as: 'ingot' },
  { color: '#dfe3ea', as: 'ingot' },
  { color: '#e0412a', as: 'stone' },
  { color: '#2f62d8', as: 'stone' },
  { color: oreColors.gold, as: 'ingot' },
  { color: '#f23f86', as: 'gem' },
  { color: oreColors.diamond, as: 'gem' },
  { color: oreColors.amethyst, as: 'gem' },
  { color: oreColors.emerald, as: 'gem' },
];

/** In what rock they lie: earth and coal in soil, all others in stone. */
export const rockOf = (i: number): Color => (i === 0 ? '#a9744a' : i % 2 ? '#8f95a6' : '#8a8296');

/** `{ ks_1: …, ks_2: … }`: pictures under the numbers by which the tables name them. */
export const numbered = <T>(prefix: string, things: readonly T[], first = 1): Record<string, T> =>
  Object.fromEntries(things.map((thing, i) => [`${prefix}${first + i}`, thing]));
