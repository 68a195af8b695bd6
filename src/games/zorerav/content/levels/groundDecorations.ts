import type { Art, PartSource } from '#kit';
import { Chance, picture } from '#kit';
import { groundHeightsOf } from './blocks.ts';
import type { Cell } from './Plan.ts';
import { bottomYOf, CELL_PX } from './Plan.ts';

/** Between two things in the ground, in squares. */
const SPACING_CELLS = 13;
/** So deep reaches what covers the ground. */
const COVER_HEIGHT_PX = 44;

/** What lies at one depth, with its origin there. */
export interface DecorationLayer {
  readonly y: number;
  readonly items: readonly Art[];
}

/** What lies in the ground, is let into it or lies before it, wherever it is deep enough: without it, heights would be bare walls. */
export function groundDecorationsOf(
  cells: readonly Cell[],
  columns: number,
  layers: readonly DecorationLayer[],
): PartSource[] {
  const chance = new Chance(columns);
  const heights = groundHeightsOf(cells, columns);
  const hasRoom = ({ width, y: topOffset }: Art, column: number, y: number) => {
    const halfWidthCells = Math.ceil(width / 2 / CELL_PX);
    const groundHeights = heights.slice(Math.max(column - halfWidthCells, 0), column + halfWidthCells + 1);
    const top = bottomYOf(heights[column] ?? 0) + COVER_HEIGHT_PX;
    return groundHeights.every((each) => each === heights[column]) && top < y + topOffset;
  };
  let last: Art | undefined;
  return layers.flatMap(({ y, items }, layer) =>
    Array.from({ length: Math.floor(columns / SPACING_CELLS) }, (_, i) => {
      const column = Math.round((i + layer / layers.length + chance.between(0.1, 0.4)) * SPACING_CELLS);
      const fittingItems = items.filter((art) => art !== last && hasRoom(art, column, y));
      if (fittingItems.length === 0) return [];
      last = chance.pick(fittingItems);
      return picture(last, { x: (column + 0.5) * CELL_PX, y });
    }).flat(),
  );
}
