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
export function blocksOf(rows: readonly string[], isIncluded: (x: number, y: number) => boolean): Block[] {
  const blocks: Block[] = [];
  rows.forEach((row, y) => {
    for (let x = 0; x < row.length; x++) {
      const startX = x;
      while (x < row.length && isIncluded(x, y)) x++;
      const width = x - startX;
      if (!width) continue;
      const blockAbove = blocks.findIndex(
        (block) => block.x === startX && block.width === width && block.y + block.height === y,
      );
      if (blockAbove < 0) blocks.push({ x: startX, y, width, height: 1 });
      else blocks[blockAbove] = { ...blocks[blockAbove]!, height: blocks[blockAbove]!.height + 1 };
    }
  });
  return blocks;
}

/** The same in pixels, for squares of some size. */
export const scaledBlock = (factor: number, { x, y, width, height }: Block): Block => ({
  x: x * factor,
  y: y * factor,
  width: width * factor,
  height: height * factor,
});
