import type { Box } from '#engine';
import { DisplayObject } from '#engine';
import type { BlockParts } from './Block.ts';
import { Block } from './Block.ts';
import type { OreRow } from './generateOres.ts';
import { COLUMNS, generateOres } from './generateOres.ts';

/** The width and height of a block. */
const CELL = 74;
/** There is room for so many lines over the surface. */
const SKY_LINES = 6;
/** Where the ground begins. */
export const SURFACE_Y = SKY_LINES * CELL;
/** The page of blocks with the sky above them. */
const SURFACE_PAGE = 'surface';

/** The first line lies under the surface, which is line 0. */
export const lineAt = (y: number) => Math.floor(y / CELL) - SKY_LINES;
const columnAt = (x: number) => Math.floor(x / CELL);

/** A blow reaches the digger's own column and some before him, in his own line and as many above and below it. */
export interface Blow {
  readonly side: -1 | 1;
  /** Cells. */
  readonly reach: number;
  readonly damage: number;
}

/**
 * A mine seen from the side, with nothing dug yet. It can have 1,684 blocks: each line is built when it comes into
 * view.
 */
export class Mine<Ore extends OreRow> extends DisplayObject {
  /** By line and column; null where nothing is in the way, or not any more. */
  private readonly m_oreList: (Block<Ore> | null)[][] = [];
  private readonly lines: readonly (readonly (Ore | null)[])[];
  /** Nobody digs through what lies under the last line. */
  readonly floor: Box;

  constructor(
    ores: readonly Ore[],
    private readonly newBlock: () => BlockParts,
  ) {
    super();
    this.lines = generateOres(ores);
    this.floor = { x: 0, y: (SKY_LINES + this.lines.length) * CELL, width: COLUMNS * CELL, height: CELL };
  }

  /** Whether whoever has his feet at this height stands on the floor. */
  isAtBottom(y: number): boolean {
    return lineAt(y) >= this.lines.length - 1;
  }

  /** Builds all lines down to a depth. */
  buildTo(y: number): void {
    for (const ores of this.lines.slice(this.m_oreList.length, lineAt(y) + 1)) {
      const line = this.m_oreList.length;
      this.m_oreList.push(ores.map((ore, column) => ore && this.build(ore, line, column)));
    }
  }

  private build(ore: Ore, line: number, column: number): Block<Ore> {
    const block = new Block(this.newBlock(), ore, line ? ore.Icon : SURFACE_PAGE);
    this.addChild(block.view).moveTo(column * CELL, (SKY_LINES + line) * CELL);
    return block;
  }

  /** What one can stand on, or run against, in an area. */
  obstaclesIn({ x, y, width, height }: Box): Box[] {
    const columns = [columnAt(x), columnAt(x + width)] as const;
    const blocks = [...this.between([lineAt(y), lineAt(y + height)], columns)];
    return [this.floor, ...blocks.map(({ block }) => block.view)];
  }

  /** Strikes every block that somebody's blow reaches, and tells how many of each ore that broke. */
  hit({ x, y, width, height }: Box, { side, reach, damage }: Blow): Map<Ore, number> {
    const [line, own] = [lineAt(y + height), columnAt(x + width / 2)];
    const far = own + side * reach;
    const broken = new Map<Ore, number>();
    const lines = [line - reach, line + reach] as const;
    for (const { block, row, column } of this.between(lines, [Math.min(own, far), Math.max(own, far)])) {
      if (!block.hit(damage)) continue;
      row[column] = null;
      const { data } = block.data;
      broken.set(data, (broken.get(data) ?? 0) + 1);
    }
    return broken;
  }

  private *between(lines: readonly [number, number], columns: readonly [number, number]) {
    for (const row of this.m_oreList.slice(Math.max(0, lines[0]), Math.max(0, lines[1] + 1))) {
      for (let column = columns[0]; column <= columns[1]; column++) {
        const block = row[column];
        if (block) yield { block, row, column };
      }
    }
  }
}
