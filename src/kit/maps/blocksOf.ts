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
export function blocksOf(rows: readonly string[], isIncluded: (x: number, y: number) => boolean): Block[] {
  const blocks: Mutable<Block>[] = [];
  rows.forEach((row, y) => {
    for (const run of runsOf(row.length, (x) => isIncluded(x, y))) {
      const blockAbove = blocks.find(
        (block) => block.x === run.x && block.width === run.width && block.y + block.height === y,
      );
      if (blockAbove) blockAbove.height++;
      else blocks.push({ x: run.x, y, width: run.width, height: 1 });
    }
  });
  return blocks;
}

type Mutable<T> = { -readonly [Key in keyof T]: T[Key] };

/** Returns the included cells of a row, with neighbours combined. */
function runsOf(length: number, isIncluded: (x: number) => boolean): { x: number; width: number }[] {
  const runs: { x: number; width: number }[] = [];
  let currentRun: { x: number; width: number } | null = null;
  for (let x = 0; x < length; x++) {
    if (!isIncluded(x)) currentRun = null;
    else if (currentRun) currentRun.width++;
    else {
      currentRun = { x, width: 1 };
      runs.push(currentRun);
    }
  }
  return runs;
}

/** Converts a rectangle from grid cells into pixels. `factor` is the size of a cell. */
export const scaledBlock = (factor: number, { x, y, width, height }: Block): Block => ({
  x: x * factor,
  y: y * factor,
  width: width * factor,
  height: height * factor,
});
