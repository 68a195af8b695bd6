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
  const blocks: Block[] = [];
  rows.forEach((row, y) => {
    for (let x = 0; x < row.length; x++) {
      const startX = x;
      while (x < row.length && isIncluded(x, y)) x++;
      const width = x - startX;
      if (!width) continue;
      const indexAbove = blocks.findIndex(
        (block) => block.x === startX && block.width === width && block.y + block.height === y,
      );
      if (indexAbove < 0) blocks.push({ x: startX, y, width, height: 1 });
      else blocks[indexAbove] = { ...blocks[indexAbove]!, height: blocks[indexAbove]!.height + 1 };
    }
  });
  return blocks;
}

/** Converts a rectangle from grid cells into pixels. `factor` is the size of a cell. */
export const scaledBlock = (factor: number, { x, y, width, height }: Block): Block => ({
  x: x * factor,
  y: y * factor,
  width: width * factor,
  height: height * factor,
});
