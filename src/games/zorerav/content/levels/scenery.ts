import type { Art, PartSource } from '#kit';
import { Chance, picture } from '#kit';
import { groundHeightsOf } from './blocks.ts';
import type { Cell } from './Plan.ts';
import { bottomYOf, CELL_PX } from './Plan.ts';

/** Between two pieces of scenery, in squares. */
const SPACING_CELLS = 9;

/** On heights, what is tall would stand behind the bar of the way. */
const MIN_TOP_Y = 70;

/** The upper edge of the screen is so near to a ledge. */
const MAX_LEDGE_SCENERY_HEIGHT_PX = 120;

/** How many squares must be free beside something, by its letter. */
const FREE_CELLS_BESIDE: Readonly<Record<string, number>> = {
  P: 1,
  f: 1,
  F: 1,
  1: 3,
  2: 3,
  S: 3,
  E: 3,
  r: 3,
  B: 3,
};

/** Trees and the like, wherever there is room. */
export function sceneryOf(cells: readonly Cell[], columns: number, scenery: readonly Art[]): PartSource[] {
  const chance = new Chance(columns);
  const heights = groundHeightsOf(cells, columns);
  const hasSpace = (column: number, halfWidthCells: number) =>
    heights
      .slice(Math.max(column - halfWidthCells, 0), column + halfWidthCells + 1)
      .every((height) => height === heights[column]) &&
    cells.every(
      ({ letter, column: at }) =>
        !FREE_CELLS_BESIDE[letter] || Math.abs(at - column) >= FREE_CELLS_BESIDE[letter] + halfWidthCells,
    );
  const columnsToFill = Array.from({ length: Math.floor(columns / SPACING_CELLS) }, (_, i) =>
    Math.round((i + chance.between(0.2, 0.8)) * SPACING_CELLS),
  );
  let last: Art | undefined;
  return columnsToFill.flatMap((column) => {
    const fittingScenery = scenery.filter(
      (art) =>
        art !== last &&
        hasSpace(column, Math.ceil(art.width / 2 / CELL_PX)) &&
        bottomYOf(heights[column] ?? 0) - art.height > MIN_TOP_Y,
    );
    if (fittingScenery.length === 0) return [];
    last = chance.pick(fittingScenery);
    return picture(last, { x: (column + 0.5) * CELL_PX, y: bottomYOf(heights[column]!) + 4 });
  });
}

/** What grows on ledges in the air, where in the other game people wait. */
export function ledgeSceneryOf(
  cells: readonly Cell[],
  columns: number,
  scenery: readonly Art[],
): PartSource[] {
  const heights = groundHeightsOf(cells, columns);
  const lowScenery = scenery.find(({ height }) => height < MAX_LEDGE_SCENERY_HEIGHT_PX) ?? null;
  return cells
    .filter(({ letter, column, row }) => letter === 'p' && row > heights[column]!)
    .map(({ column, row }) => picture(lowScenery, { x: (column + 0.5) * CELL_PX, y: bottomYOf(row) + 4 }));
}
