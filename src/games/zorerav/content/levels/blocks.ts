import type { Block } from '#kit';
import type { Cell, LevelPlan } from './Plan.ts';
import { CELL, cellsOf, footOf, SCREEN_HEIGHT } from './Plan.ts';

/** What a block is made of: ground down to the lower edge of the screen, a rock in the air, a board, or nothing to see. */
export type BlockKind = 'ground' | 'rock' | 'board' | 'end';
export type MadeBlock = Block & { readonly kind: BlockKind };

const BOARD_HEIGHT = 20;
/** Patterns of the ground join at multiples of this many pixels. */
const JOINT = 80;
/** Unseen, at both ends of a level; higher than anybody climbs. */
const END = { width: 40, height: 20_000 } as const;

/** The ground's height in each column, in squares. */
export function heightsOf(cells: readonly Cell[], columns: number): number[] {
  const solid = new Set(cells.filter(({ letter }) => letter === '#').map(keyOf));
  return Array.from({ length: columns }, (_, column) => {
    let row = 0;
    while (solid.has(keyOf({ column, row }))) row++;
    return row;
  });
}
const keyOf = ({ column, row }: Pick<Cell, 'column' | 'row'>) => `${column},${row}`;

/** Neighbours in one row that belong together. */
function runs(columns: readonly number[]): { start: number; length: number }[] {
  const found: { start: number; length: number }[] = [];
  for (const column of [...columns].sort((a, b) => a - b)) {
    const last = found.at(-1);
    if (last && last.start + last.length === column) last.length++;
    else found.push({ start: column, length: 1 });
  }
  return found;
}

/** A level's ground and boards in so many blocks: the longest ones are cut until there are enough. */
export function blocksOf(plan: LevelPlan, count: number): MadeBlock[] {
  const { cells, columns } = cellsOf(plan);
  const heights = heightsOf(cells, columns);
  const levels = [...new Set(heights)].flatMap((height) =>
    runs(heights.flatMap((each, column) => (each === height ? column : []))).map((run) =>
      block('ground', run, footOf(height), SCREEN_HEIGHT - footOf(height)),
    ),
  );
  const aloft = [...new Set(cells.map(({ row }) => row))].flatMap((row) => {
    const columnsOf = (letter: string) =>
      cells.flatMap((cell) =>
        cell.letter === letter && cell.row === row && row >= heights[cell.column]! ? cell.column : [],
      );
    const top = footOf(row + 1);
    return [
      ...runs(columnsOf('#')).map((run) => block('rock', run, top, CELL)),
      ...runs(columnsOf('-')).map((run) => block('board', run, top, BOARD_HEIGHT)),
    ];
  });
  const ends = [-END.width, columns * CELL].map(
    (x): MadeBlock => ({ kind: 'end', x, y: SCREEN_HEIGHT - END.height, ...END }),
  );
  const blocks = [...levels, ...aloft, ...ends];
  if (blocks.length > count) throw new Error(`${plan.name} needs ${blocks.length} blocks, not ${count}`);
  while (blocks.length < count) cutLongest(blocks);
  return blocks.sort((a, b) => a.x - b.x);
}

const block = (
  kind: BlockKind,
  { start, length }: { start: number; length: number },
  y: number,
  height: number,
): MadeBlock => ({ kind, x: start * CELL, y, width: length * CELL, height });

function cutLongest(blocks: MadeBlock[]): void {
  const longest = blocks
    .filter(({ kind }) => kind === 'ground')
    .reduce((longest, each) => (each.width > longest.width ? each : longest));
  const width = Math.round(longest.width / 2 / JOINT) * JOINT;
  const at = blocks.indexOf(longest);
  blocks.splice(
    at,
    1,
    { ...longest, width },
    { ...longest, x: longest.x + width, width: longest.width - width },
  );
}
