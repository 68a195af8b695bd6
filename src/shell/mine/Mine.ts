import type { Box } from '#engine';
import { DisplayObject } from '#engine';
import type { BlockParts } from './Block.ts';
import { Block } from './Block.ts';
import type { OreRow } from './generateOres.ts';
import { COLUMN_COUNT, generateOres } from './generateOres.ts';

/** The width and height of a block. */
const BLOCK_SIZE_PX = 74;
/** There is room for so many lines over the surface. */
const SKY_LINE_COUNT = 6;
/** Where the ground begins. */
export const SURFACE_Y = SKY_LINE_COUNT * BLOCK_SIZE_PX;
/** The page of blocks with the sky above them. */
const SURFACE_PAGE = 'surface';

/** The first line lies under the surface, which is line 0. */
export const lineAt = (y: number) => Math.floor(y / BLOCK_SIZE_PX) - SKY_LINE_COUNT;
const columnAt = (x: number) => Math.floor(x / BLOCK_SIZE_PX);

/** A blow reaches the digger's own column and some before him, in his own line and as many above and below it. */
export interface MiningHit {
  readonly direction: -1 | 1;
  /** Cells. */
  readonly rangeInBlocks: number;
  readonly damage: number;
}

/**
 * A mine seen from the side, with nothing dug yet. It can have 1,684 blocks: each line is built when it comes into
 * view.
 */
export class Mine<Ore extends OreRow> extends DisplayObject {
  /** By line and column; null where nothing is in the way, or not any more. */
  private readonly m_oreList: (Block<Ore> | null)[][] = [];
  private readonly oresByLine: readonly (readonly (Ore | null)[])[];
  /** Nobody digs through what lies under the last line. */
  readonly floor: Box;

  constructor(
    ores: readonly Ore[],
    private readonly createBlockParts: () => BlockParts,
  ) {
    super();
    this.oresByLine = generateOres(ores);
    this.floor = {
      x: 0,
      y: (SKY_LINE_COUNT + this.oresByLine.length) * BLOCK_SIZE_PX,
      width: COLUMN_COUNT * BLOCK_SIZE_PX,
      height: BLOCK_SIZE_PX,
    };
  }

  /** Whether whoever has his feet at this height stands on the floor. */
  isAtBottom(y: number): boolean {
    return lineAt(y) >= this.oresByLine.length - 1;
  }

  /** Builds all lines down to a depth. */
  buildTo(y: number): void {
    for (const ores of this.oresByLine.slice(this.m_oreList.length, lineAt(y) + 1)) {
      const line = this.m_oreList.length;
      this.m_oreList.push(ores.map((ore, column) => ore && this.createBlock(ore, line, column)));
    }
  }

  private createBlock(ore: Ore, line: number, column: number): Block<Ore> {
    const block = new Block(this.createBlockParts(), ore, line ? ore.Icon : SURFACE_PAGE);
    this.addChild(block.view).moveTo(column * BLOCK_SIZE_PX, (SKY_LINE_COUNT + line) * BLOCK_SIZE_PX);
    return block;
  }

  /** What one can stand on, or run against, in an area. */
  obstaclesIn({ x, y, width, height }: Box): Box[] {
    const columns = [columnAt(x), columnAt(x + width)] as const;
    const blocks = [...this.blocksBetween([lineAt(y), lineAt(y + height)], columns)];
    return [this.floor, ...blocks.map(({ block }) => block.view)];
  }

  /** Strikes every block that somebody's blow reaches, and tells how many of each ore that broke. */
  hit({ x, y, width, height }: Box, { direction, rangeInBlocks, damage }: MiningHit): Map<Ore, number> {
    const [line, ownColumn] = [lineAt(y + height), columnAt(x + width / 2)];
    const farthestColumn = ownColumn + direction * rangeInBlocks;
    const broken = new Map<Ore, number>();
    const lines = [line - rangeInBlocks, line + rangeInBlocks] as const;
    for (const { block, lineBlocks, column } of this.blocksBetween(lines, [
      Math.min(ownColumn, farthestColumn),
      Math.max(ownColumn, farthestColumn),
    ])) {
      if (!block.hit(damage)) continue;
      lineBlocks[column] = null;
      const { data } = block.data;
      broken.set(data, (broken.get(data) ?? 0) + 1);
    }
    return broken;
  }

  private *blocksBetween(lines: readonly [number, number], columns: readonly [number, number]) {
    for (const lineBlocks of this.m_oreList.slice(Math.max(0, lines[0]), Math.max(0, lines[1] + 1))) {
      for (let column = columns[0]; column <= columns[1]; column++) {
        const block = lineBlocks[column];
        if (block) yield { block, lineBlocks, column };
      }
    }
  }
}
