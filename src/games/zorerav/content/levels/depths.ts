import type { Art, PartSource } from '#kit';
import { Chance, picture } from '#kit';
import { heightsOf } from './blocks.ts';
import type { Cell } from './Plan.ts';
import { CELL, footOf, SCREEN_HEIGHT } from './Plan.ts';

/** Between two things in the ground, in squares. */
const SPACING = 13;
/** They lie in layers, counted from the lower edge of the screen. */
const LAYERS = [SCREEN_HEIGHT - 74, SCREEN_HEIGHT - 234] as const;
/** So deep reaches what covers the ground. */
const COVER = 44;

/** What lies in the ground, or is let into it, wherever it is deep enough: without it, heights would be bare walls. */
export function depthsOf(cells: readonly Cell[], columns: number, buried: readonly Art[]): PartSource[] {
  const chance = new Chance(columns);
  const heights = heightsOf(cells, columns);
  const hasRoom = ({ width, height }: Art, column: number, y: number) => {
    const half = Math.ceil(width / 2 / CELL);
    const over = heights.slice(Math.max(column - half, 0), column + half + 1);
    const top = footOf(heights[column] ?? 0) + COVER;
    return over.every((each) => each === heights[column]) && top < y - height / 2;
  };
  let last: Art | undefined;
  return LAYERS.flatMap((y, layer) =>
    Array.from({ length: Math.floor(columns / SPACING) }, (_, i) => {
      const column = Math.round((i + layer / LAYERS.length + chance.between(0.1, 0.4)) * SPACING);
      const fitting = buried.filter((art) => art !== last && hasRoom(art, column, y));
      if (fitting.length === 0) return [];
      last = chance.pick(fitting);
      return picture(last, { x: (column + 0.5) * CELL, y });
    }).flat(),
  );
}
