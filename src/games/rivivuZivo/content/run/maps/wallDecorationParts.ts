import type { PartSource } from '#kit';
import { mergeCellsIntoBlocks, picture } from '#kit';
import type { SchoolPlan } from './SchoolPlan.ts';
import { CELL_SIZE } from './SchoolPlan.ts';
import { WALL_FRONT_CENTER_Y } from './walls.ts';

/** A decoration needs at least this many cells of a wall. */
const MIN_CELLS_PER_DECORATION = 3;

/** Places decorations on all walls without furniture in front, and the light of windows on the floor below. */
export function wallDecorationParts(
  { wallDecorations, furniture }: SchoolPlan,
  rows: readonly string[],
): readonly PartSource[] {
  const cellAt = (x: number, y: number) => rows[y]?.[x] ?? ' ';
  const outerWallRow = rows.findIndex((row) => row.includes('#'));
  /** Low furniture, such as benches and tables, doesn't cover the wall. */
  const isLow = (letter: string) => (furniture[letter]?.art.y ?? 0) > -CELL_SIZE;
  const isFreeWall = (x: number, y: number) =>
    cellAt(x, y) === '#' && !' #'.includes(cellAt(x, y + 1)) && isLow(cellAt(x, y + 1));
  let count = 0;
  return rows.flatMap((_, row) =>
    mergeCellsIntoBlocks(rows, (x, y) => y === row && isFreeWall(x, y)).flatMap(({ x, width }) => {
      const decorations = row === outerWallRow ? wallDecorations.outer : wallDecorations.inner;
      const decorationCount = decorations.length ? Math.floor(width / MIN_CELLS_PER_DECORATION) : 0;
      return Array.from({ length: decorationCount }, (_, i) => {
        const position = {
          x: (x + ((i + 0.5) * width) / decorationCount) * CELL_SIZE,
          y: row * CELL_SIZE + WALL_FRONT_CENTER_Y,
        };
        const { art, floorLight } = decorations[count++ % decorations.length]!;
        const lightParts = floorLight
          ? [picture(floorLight, { x: position.x, y: (row + 1) * CELL_SIZE })]
          : [];
        return [...lightParts, picture(art, position)];
      }).flat();
    }),
  );
}
