import type { Art, PartSource } from '#kit';
import { Chance, picture } from '#kit';
import { heightsOf } from './blocks.ts';
import type { Cell } from './Plan.ts';
import { CELL, footOf } from './Plan.ts';

/** Between two things in the ground, in squares. */
const SPACING = 13;
/** So deep reaches what covers the ground. */
const COVER = 44;

/** What lies at one depth, with its origin there. */
export interface Layer {
  readonly y: number;
  readonly things: readonly Art[];
}

/** What lies in the ground, is let into it or lies before it, wherever it is deep enough: without it, heights would be bare walls. */
export function depthsOf(cells: readonly Cell[], columns: number, layers: readonly Layer[]): PartSource[] {
  const chance = new Chance(columns);
  const heights = heightsOf(cells, columns);
  const hasRoom = ({ width, y: rise }: Art, column: number, y: number) => {
    const half = Math.ceil(width / 2 / CELL);
    const over = heights.slice(Math.max(column - half, 0), column + half + 1);
    const top = footOf(heights[column] ?? 0) + COVER;
    return over.every((each) => each === heights[column]) && top < y + rise;
  };
  let last: Art | undefined;
  return layers.flatMap(({ y, things }, layer) =>
    Array.from({ length: Math.floor(columns / SPACING) }, (_, i) => {
      const column = Math.round((i + layer / layers.length + chance.between(0.1, 0.4)) * SPACING);
      const fitting = things.filter((art) => art !== last && hasRoom(art, column, y));
      if (fitting.length === 0) return [];
      last = chance.pick(fitting);
      return picture(last, { x: (column + 0.5) * CELL, y });
    }).flat(),
  );
}
