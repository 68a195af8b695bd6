import type { Art, PartSource } from '#kit';
import { bush, picture, rock, tree } from '#kit';
import { temple } from '../palette.ts';
import type { Area } from './walls.ts';

export const maples = [1, 3, 2].map((seed) => tree(temple, 'autumn', seed));
export const greenBush = bush({ ...temple, leaf: '#7f9a4e' }, 1);
const redBush = bush(temple, 2);
const rockArt = rock(temple, 2);

/** Use it on top of thick walls only, because characters are always drawn in front of plants. */
export const plantAt = (plant: Art, x: number, y: number): PartSource => picture(plant, { x, y });

/** Plants side by side on a flower bed, all below its upper edge. */
export function plantsOnBed([x, y, width, height]: Area): PartSource[] {
  const count = Math.max(1, Math.round(width / 80));
  return Array.from({ length: count }, (_, i) =>
    plantAt(
      [redBush, rockArt, greenBush][(i + x / 20) % 3]!,
      x + ((i + 0.5) * width) / count,
      y + height - 50,
    ),
  );
}

export const bushRow = (width: number, y: number): PartSource[] =>
  positionsAlong(310, width).map((x, i) => plantAt([greenBush, rockArt, redBush][i % 3]!, x, y));

/** Positions along an edge, `step` pixels apart. */
export function positionsAlong(step: number, length: number): number[] {
  return Array.from({ length: Math.floor(length / step) }, (_, i) => 130 + i * step);
}
