import type { Color } from '#kit';
import { oreColors } from '#kit';

export interface Mineral {
  readonly color: Color;
  /** What the mineral looks like in the bag. */
  readonly form: 'clod' | 'stone' | 'ingot' | 'gem';
}

/** In the order of the tables. Later ones are deeper and more valuable. */
export const minerals: readonly Mineral[] = [
  { color: '#a9744a', form: 'clod' },
  { color: '#a3a8b6', form: 'stone' },
  { color: oreColors.coal, form: 'stone' },
  { color: oreColors.copper, form: 'ingot' },
  { color: '#dfe3ea', form: 'ingot' },
  { color: '#e0412a', form: 'stone' },
  { color: '#2f62d8', form: 'stone' },
  { color: oreColors.gold, form: 'ingot' },
  { color: '#f23f86', form: 'gem' },
  { color: oreColors.diamond, form: 'gem' },
  { color: oreColors.amethyst, form: 'gem' },
  { color: oreColors.emerald, form: 'gem' },
];

/** Colour of the rock around a mineral. */
export const rockColorOf = (mineralIndex: number): Color =>
  mineralIndex === 0 ? '#a9744a' : mineralIndex % 2 ? '#8f95a6' : '#8a8296';

/** Returns an object with numbered keys, such as `{ ks_1: …, ks_2: … }`. The tables use these names for pictures. */
export const withNumberedKeys = <T>(
  prefix: string,
  values: readonly T[],
  firstNumber = 1,
): Record<string, T> => Object.fromEntries(values.map((value, i) => [`${prefix}${firstNumber + i}`, value]));
