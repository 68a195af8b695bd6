/** A rectangle on a map: in squares of its plan, or in pixels. */
export interface Block {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/**
 * The squares of a plan that belong to something, as few blocks: squares side by side become one row, and equal rows below
 * each other one block.
 */
export function blocksOf(rows: readonly string[], belongs: (x: number, y: number) => boolean): Block[] {
  const blocks: Block[] = [];
  rows.forEach((row, y) => {
    for (let x = 0; x < row.length; x++) {
      const from = x;
      while (x < row.length && belongs(x, y)) x++;
      const width = x - from;
      if (!width) continue;
      const above = blocks.findIndex(
        (block) => block.x === from && block.width === width && block.y + block.height === y,
      );
      if (above < 0) blocks.push({ x: from, y, width, height: 1 });
      else blocks[above] = { ...blocks[above]!, height: blocks[above]!.height + 1 };
    }
  });
  return blocks;
}

/** The same in pixels, for squares of some size. */
export const scaledBlock = (by: number, { x, y, width, height }: Block): Block => ({
  x: x * by,
  y: y * by,
  width: width * by,
  height: height * by,
});
