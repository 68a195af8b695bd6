import type { Box } from '#engine';
import { DisplayObject } from '#engine';
import type { BlockParts } from './Block.ts';
import { Block } from './Block.ts';
import type { OreRow } from './generateOres.ts';
import { COLUMN_COUNT, generateOres } from './generateOres.ts';

/** Width and height of a block. */
const BLOCK_SIZE_PX = 74;
/** Number of lines above the surface. */
const SKY_LINE_COUNT = 6;
/** Top of the ground. */
export const SURFACE_Y = SKY_LINE_COUNT * BLOCK_SIZE_PX;
/** Page of blocks that are at the surface. */
const SURFACE_PAGE = 'surface';

/** Returns the number of a line. Line 0 is the surface. */
export const lineAt = (y: number) => Math.floor(y / BLOCK_SIZE_PX) - SKY_LINE_COUNT;
const columnAt = (x: number) => Math.floor(x / BLOCK_SIZE_PX);

interface BlockArea {
  readonly lines: readonly [first: number, last: number];
  readonly columns: readonly [first: number, last: number];
}

/** A hit with a tool. It reaches from the digger's own column forwards, and equally far up and down. */
export interface MiningHit {
  readonly direction: -1 | 1;
  readonly rangeInBlocks: number;
  readonly damage: number;
}

/** A mine seen from the side. It can have 1,684 blocks, so each line is created only when it comes into view. */
export class Mine<Ore extends OreRow> extends DisplayObject {
  /** By line and column; null where there is no block, or where it has been broken. */
  private readonly m_oreList: (Block<Ore> | null)[][] = [];
  private readonly oresByLine: readonly (readonly (Ore | null)[])[];
  /** The ground below the last line, which can't be broken. */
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

  /** Whether a character with its feet at this height is standing on the floor. */
  isAtBottom(y: number): boolean {
    // The feet are just above the floor, so they are in the last line.
    return lineAt(y) >= this.oresByLine.length - 1;
  }

  /** Creates all lines down to this height. */
  buildTo(y: number): void {
    const missingLines = this.oresByLine.slice(this.m_oreList.length, lineAt(y) + 1);
    for (const ores of missingLines) {
      const line = this.m_oreList.length;
      this.m_oreList.push(ores.map((ore, column) => ore && this.createBlock(ore, line, column)));
    }
  }

  private createBlock(ore: Ore, line: number, column: number): Block<Ore> {
    const isAtSurface = line === 0;
    const page = isAtSurface ? SURFACE_PAGE : ore.Icon;
    const block = new Block(this.createBlockParts(), ore, { line, column }, page);
    this.addChild(block.view).moveTo(column * BLOCK_SIZE_PX, (SKY_LINE_COUNT + line) * BLOCK_SIZE_PX);
    return block;
  }

  /** Returns everything in an area that a character can stand on or run into. */
  obstaclesIn({ x, y, width, height }: Box): Box[] {
    const blocks = this.blocksIn({
      lines: [lineAt(y), lineAt(y + height)],
      columns: [columnAt(x), columnAt(x + width)],
    });
    return [this.floor, ...[...blocks].map((block) => block.view)];
  }

  /** Hits all blocks in range of the digger. Returns the number of broken blocks by ore. */
  hit(digger: Box, attack: MiningHit): Map<Ore, number> {
    const brokenCounts = new Map<Ore, number>();
    for (const block of this.blocksIn(areaInRange(digger, attack))) {
      const isBroken = block.hit(attack.damage);
      if (!isBroken) continue;
      this.removeFromList(block);
      brokenCounts.set(block.ore, (brokenCounts.get(block.ore) ?? 0) + 1);
    }
    return brokenCounts;
  }

  /** The broken block stays visible, but it is no longer an obstacle. */
  private removeFromList({ position: { line, column } }: Block<Ore>): void {
    this.m_oreList[line]![column] = null;
  }

  private *blocksIn({ lines: [firstLine, lastLine], columns: [firstColumn, lastColumn] }: BlockArea) {
    // Lines above the surface have negative numbers and no blocks.
    const lines = this.m_oreList.slice(Math.max(0, firstLine), Math.max(0, lastLine + 1));
    for (const lineBlocks of lines) {
      for (let column = firstColumn; column <= lastColumn; column++) {
        const block = lineBlocks[column];
        if (block) yield block;
      }
    }
  }
}

/** Returns the blocks that a hit reaches: in front of the digger, but not behind, and equally far up and down. */
function areaInRange(digger: Box, { direction, rangeInBlocks }: MiningHit): BlockArea {
  const lineAtFeet = lineAt(digger.y + digger.height);
  const ownColumn = columnAt(digger.x + digger.width / 2);
  const farthestColumn = ownColumn + direction * rangeInBlocks;
  return {
    lines: [lineAtFeet - rangeInBlocks, lineAtFeet + rangeInBlocks],
    columns: [Math.min(ownColumn, farthestColumn), Math.max(ownColumn, farthestColumn)],
  };
}
