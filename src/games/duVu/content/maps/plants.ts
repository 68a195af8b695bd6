import type { Art, PartSource } from '#kit';
import { bush, picture, rock, tree } from '#kit';
import { temple } from '../palette.ts';

export const maples = [1, 3, 2].map((seed) => tree(temple, 'autumn', seed));
export const green = bush({ ...temple, leaf: '#7f9a4e' }, 1);
const red = bush(temple, 2);
const stones = rock(temple, 2);

/** Bushes and rocks grow on top of thick walls only: nobody passes behind them. */
export const grows = (what: Art, x: number, y: number): PartSource => picture(what, { x, y });

export const bushes = (width: number, y: number): PartSource[] =>
  every(310, width).map((x, i) => grows([green, stones, red][i % 3]!, x, y));

/** Every so many pixels along an edge. */
export function every(step: number, length: number): number[] {
  return Array.from({ length: Math.floor(length / step) }, (_, i) => 130 + i * step);
}
