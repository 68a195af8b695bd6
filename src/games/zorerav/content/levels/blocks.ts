import type { Block } from '#kit';
import type { Cell, LevelPlan } from './Plan.ts';
import { bottomYOf, CELL_PX, cellsOf, SCREEN_HEIGHT } from './Plan.ts';

/**
 * `ground` reaches down to the edge of the screen. `rock` and `board`, a thin plank, are in the air. `end` is an
 * invisible wall.
 */
export type BlockKind = 'ground' | 'rock' | 'board' | 'end';
export type LevelBlock = Block & { readonly kind: BlockKind };

const PLANK_THICKNESS = 20;
/** Ground can only be split at multiples of this width. Otherwise, its pattern would not continue. */
const PATTERN_WIDTH_PX = 80;
/** Invisible walls at both ends of a level, too high to climb. */
const END_WALL = { width: 40, height: 20_000 } as const;

/** Returns the height of the ground in each column, in squares. */
export function groundHeightsOf(cells: readonly Cell[], columns: number): number[] {
  const solidCells = new Set(cells.filter(({ letter }) => letter === '#').map(keyOf));
  return Array.from({ length: columns }, (_, column) => {
    let row = 0;
    while (solidCells.has(keyOf({ column, row }))) row++;
    return row;
  });
}
const keyOf = ({ column, row }: Pick<Cell, 'column' | 'row'>) => `${column},${row}`;

/** Groups consecutive columns. */
function consecutiveRuns(columns: readonly number[]): { start: number; length: number }[] {
  const runs: { start: number; length: number }[] = [];
  for (const column of [...columns].sort((a, b) => a - b)) {
    const last = runs.at(-1);
    if (last && last.start + last.length === column) last.length++;
    else runs.push({ start: column, length: 1 });
  }
  return runs;
}

/**
 * Returns exactly `count` blocks for the ground, rocks and planks of a level. The longest blocks are split until there
 * are enough.
 */
export function blocksOf(plan: LevelPlan, count: number): LevelBlock[] {
  const { cells, columns } = cellsOf(plan);
  const heights = groundHeightsOf(cells, columns);
  const groundBlocks = [...new Set(heights)].flatMap((height) =>
    consecutiveRuns(heights.flatMap((each, column) => (each === height ? column : []))).map((run) =>
      createBlock('ground', run, bottomYOf(height), SCREEN_HEIGHT - bottomYOf(height)),
    ),
  );
  const floatingBlocks = [...new Set(cells.map(({ row }) => row))].flatMap((row) => {
    const columnsWith = (letter: string) =>
      cells.flatMap((cell) =>
        cell.letter === letter && cell.row === row && row >= heights[cell.column]! ? cell.column : [],
      );
    const top = bottomYOf(row + 1);
    return [
      ...consecutiveRuns(columnsWith('#')).map((run) => createBlock('rock', run, top, CELL_PX)),
      ...consecutiveRuns(columnsWith('-')).map((run) => createBlock('board', run, top, PLANK_THICKNESS)),
    ];
  });
  const endWalls = [-END_WALL.width, columns * CELL_PX].map(
    (x): LevelBlock => ({ kind: 'end', x, y: SCREEN_HEIGHT - END_WALL.height, ...END_WALL }),
  );
  const blocks = [...groundBlocks, ...floatingBlocks, ...endWalls];
  if (blocks.length > count) throw new Error(`${plan.name} needs ${blocks.length} blocks, not ${count}`);
  while (blocks.length < count) splitLongestGround(blocks);
  return blocks.sort((a, b) => a.x - b.x);
}

const createBlock = (
  kind: BlockKind,
  { start, length }: { start: number; length: number },
  y: number,
  height: number,
): LevelBlock => ({ kind, x: start * CELL_PX, y, width: length * CELL_PX, height });

function splitLongestGround(blocks: LevelBlock[]): void {
  const longest = blocks
    .filter(({ kind }) => kind === 'ground')
    .reduce((longest, each) => (each.width > longest.width ? each : longest));
  const width = Math.round(longest.width / 2 / PATTERN_WIDTH_PX) * PATTERN_WIDTH_PX;
  const index = blocks.indexOf(longest);
  blocks.splice(
    index,
    1,
    { ...longest, width },
    { ...longest, x: longest.x + width, width: longest.width - width },
  );
}
