import type { Art, PartSource } from '#kit';
import { Chance, picture } from '#kit';
import { groundHeightsOf } from './blocks.ts';
import type { Cell } from './Plan.ts';
import { bottomYOf, CELL_PX } from './Plan.ts';

/** Average distance between two decorations. */
const SPACING_CELLS = 13;
/** Thickness of the snow or stones on top of the ground. */
const COVER_HEIGHT_PX = 44;

/** Decorations whose origins are at the same height. */
export interface DecorationLayer {
  readonly y: number;
  readonly items: readonly Art[];
}

/**
 * Places decorations in or in front of the ground, wherever it is high enough for them. Otherwise, high ground would be
 * a bare wall.
 */
export function groundDecorationsOf(
  cells: readonly Cell[],
  columns: number,
  layers: readonly DecorationLayer[],
): PartSource[] {
  const chance = new Chance(columns);
  const heights = groundHeightsOf(cells, columns);
  const hasSpace = ({ width, y: topOffset }: Art, column: number, y: number) => {
    const halfWidthCells = Math.ceil(width / 2 / CELL_PX);
    const groundHeights = heights.slice(Math.max(column - halfWidthCells, 0), column + halfWidthCells + 1);
    const top = bottomYOf(heights[column] ?? 0) + COVER_HEIGHT_PX;
    return groundHeights.every((each) => each === heights[column]) && top < y + topOffset;
  };
  let lastItem: Art | undefined;
  return layers.flatMap(({ y, items }, layer) =>
    Array.from({ length: Math.floor(columns / SPACING_CELLS) }, (_, i) => {
      const column = Math.round((i + layer / layers.length + chance.between(0.1, 0.4)) * SPACING_CELLS);
      const fittingItems = items.filter((art) => art !== lastItem && hasSpace(art, column, y));
      if (fittingItems.length === 0) return [];
      lastItem = chance.pick(fittingItems);
      return picture(lastItem, { x: (column + 0.5) * CELL_PX, y });
    }).flat(),
  );
}
