/** A rectangle on a map, in grid cells or in pixels. */
export interface Block {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/**
 * Combines the included cells of a grid into as few rectangles as possible: first neighbours in a row, then equal rows
 * below each other.
 */
export function mergeCellsIntoBlocks(
  rows: readonly string[],
  isIncluded: (x: number, y: number) => boolean,
): Block[] {
  const runs = rows.flatMap((row, y) => mergeCellsInRow(y, row.length, isIncluded));
  const blocks: Mutable<Block>[] = [];
  for (const run of runs) {
    const blockAbove = blocks.find((block) => isJustBelow(run, block));
    if (blockAbove) blockAbove.height++;
    else blocks.push(run);
  }
  return blocks;
}

type Mutable<T> = { -readonly [Key in keyof T]: T[Key] };

/** Returns the included cells of a row, with neighbours combined. */
function mergeCellsInRow(
  y: number,
  rowLength: number,
  isIncluded: (x: number, y: number) => boolean,
): Mutable<Block>[] {
  const runs: Mutable<Block>[] = [];
  for (let x = 0; x < rowLength; x++) {
    if (!isIncluded(x, y)) continue;
    const lastRun = runs.at(-1);
    if (lastRun && lastRun.x + lastRun.width === x) lastRun.width++;
    else runs.push({ x, y, width: 1, height: 1 });
  }
  return runs;
}

/** Whether a run continues a block downwards: it touches the block and is equally wide. */
function isJustBelow(run: Block, block: Block): boolean {
  return run.y === block.y + block.height && run.x === block.x && run.width === block.width;
}

/** Converts a rectangle from grid cells into pixels. `factor` is the size of a cell. */
export const scaledBlock = (factor: number, { x, y, width, height }: Block): Block => ({
  x: x * factor,
  y: y * factor,
  width: width * factor,
  height: height * factor,
});
