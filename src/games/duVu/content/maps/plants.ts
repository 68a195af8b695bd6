import type { Art, PartSource } from '#kit';
import { bush, picture, rock, tree } from '#kit';
import { temple } from '../palette.ts';
import type { Area } from './walls.ts';

export const maples = [1, 3, 2].map((seed) => tree(temple, 'autumn', seed));
export const green = bush({ ...temple, leaf: '#7f9a4e' }, 1);
const red = bush(temple, 2);
const stones = rock(temple, 2);

/** Bushes and rocks grow on top of thick walls only: nobody passes behind them. */
export const grows = (what: Art, x: number, y: number): PartSource => picture(what, { x, y });

/** On top of a bed, side by side, and none higher than its upper edge. */
export function growsOn([x, y, width, height]: Area): PartSource[] {
  const count = Math.max(1, Math.round(width / 80));
  return Array.from({ length: count }, (_, i) =>
    grows([red, stones, green][(i + x / 20) % 3]!, x + ((i + 0.5) * width) / count, y + height - 50),
  );
}

export const bushes = (width: number, y: number): PartSource[] =>
  every(310, width).map((x, i) => grows([green, stones, red][i % 3]!, x, y));

/** Every so many pixels along an edge. */
export function every(step: number, length: number): number[] {
  return Array.from({ length: Math.floor(length / step) }, (_, i) => 130 + i * step);
}
