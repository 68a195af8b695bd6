import type { Art, PartSource } from '#kit';
import { Chance, picture } from '#kit';
import { groundHeightsOf } from './blocks.ts';
import type { Cell } from './Plan.ts';
import { bottomYOf, CELL_PX } from './Plan.ts';

/** Average distance between two trees or buildings. */
const SPACING_CELLS = 9;

/** Scenery must not reach higher than this. Otherwise, it would be behind the progress bar. */
const MIN_SCENERY_TOP_Y = 70;

/** Scenery on ledges must be smaller than this, because the highest ledges are near the top of the screen. */
const MAX_LEDGE_SCENERY_HEIGHT_PX = 120;

/**
 * Number of cells on each side of an object that are kept free of scenery. The keys are the letters of the objects in
 * the plan.
 */
const FREE_CELLS_BESIDE: Readonly<Record<string, number>> = {
  P: 1, // player
  f: 1, // fire
  F: 1, // fire
  1: 3, // hint board
  2: 3, // hint board
  S: 3, // checkpoint
  E: 3, // goal
  r: 3, // post where walkers turn back
  B: 3, // hunter
};

/** Places trees and buildings wherever there is enough space. */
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
  let lastScenery: Art | undefined;
  return columnsToFill.flatMap((column) => {
    const fittingScenery = scenery.filter(
      (art) =>
        art !== lastScenery &&
        hasSpace(column, Math.ceil(art.width / 2 / CELL_PX)) &&
        bottomYOf(heights[column] ?? 0) - art.height > MIN_SCENERY_TOP_Y,
    );
    if (fittingScenery.length === 0) return [];
    lastScenery = chance.pick(fittingScenery);
    return picture(lastScenery, { x: (column + 0.5) * CELL_PX, y: bottomYOf(heights[column]!) + 4 });
  });
}

/** Places low scenery on the ledges where ZoreravMeat has people to rescue. */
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
