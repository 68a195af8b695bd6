import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { HjmWorldMapItem, HjmWorldTool } from '#core/rows/hjmWorld';
import { TableMgr } from '#core/TableMgr';
import type { Box } from '#engine';
import { clamp, Script, stage } from '#engine';
import { middleOf, overlap } from '#shell/map/boxes';
import type { Belongings } from '../Belongings.ts';
import { HJMW_CELL_SIZE_PX } from '../constants.ts';
import { parseItemIds } from '../items.ts';
import { HjmwMapItemScript } from './HjmwMapItemScript.ts';
import type { World } from './World.ts';

/** More than any map has. */
const CELLS_PER_ROW = 1024;
const cellNumberAt = (x: number, y: number) =>
  Math.floor(y / HJMW_CELL_SIZE_PX) * CELLS_PER_ROW + Math.floor(x / HJMW_CELL_SIZE_PX);

/**
 * All blocks of a world: trees, flowers, heaps of ore and so on. Each is in a cell of a grid, so that nearby blocks are
 * found quickly.
 */
export class Blocks extends Script {
  private readonly blocksByCell = new Map<number, readonly HjmwMapItemScript[]>();
  /** The cells in which the players were when blocks were last shown. */
  private readonly lastPlayerCells: number[] = [];

  constructor(private readonly world: World) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_Hjmw_PLAYER_ATTACK, this, this.onPlayerAttack);
  }

  override update(): void {
    this.world.players.forEach(({ x, y }, i) => {
      if (cellNumberAt(x, y) !== this.lastPlayerCells[i]) this.showBlocksAround(x, y, i);
    });
  }

  /**
   * Blocks get a view when a player comes close. Near the edges of the map, the player isn't in the middle of the
   * screen, so the area is larger than the screen.
   */
  private showBlocksAround(x: number, y: number, playerIndex: number): void {
    this.lastPlayerCells[playerIndex] = cellNumberAt(x, y);
    const [viewWidth, viewHeight] = [stage.width, stage.height];
    const area = { x: x - viewWidth, y: y - viewHeight, width: 2 * viewWidth, height: 2 * viewHeight };
    for (const block of this.findBlocksIn(area)) block.showOn(this.world.maps[playerIndex]!);
  }

  /** `x` and `y` are the upper left corner of a cell. */
  addBlock(row: HjmWorldMapItem, x: number, y: number, isPlacedByPlayer: boolean): void {
    const cell = cellNumberAt(x, y);
    this.blocksByCell.set(cell, [
      ...(this.blocksByCell.get(cell) ?? []),
      new HjmwMapItemScript(row, x, y, isPlacedByPlayer),
    ]);
  }

  /** Places an item in the cell at this position, and saves it. */
  placeItem({ MapItemId = 0 }: HjmWorldTool, x: number, y: number, own: Belongings): void {
    const row = TableMgr.inst.sys_HjmWorldMapItem.getData(MapItemId);
    if (!row) return;
    const { width, height } = this.world.map;
    const cellStartAt = (position: number, mapSize: number) =>
      Math.floor(clamp(position, 0, mapSize - 1) / HJMW_CELL_SIZE_PX) * HJMW_CELL_SIZE_PX;
    const corner = { x: cellStartAt(x, width), y: cellStartAt(y, height) };
    this.addBlock(row, corner.x, corner.y, true);
    own.addPlacedItem({ id: row.ID, ...corner });
    // This shows the new block in the next step.
    this.lastPlayerCells.length = 0;
  }

  isCellFree(x: number, y: number): boolean {
    return !this.blocksByCell.has(cellNumberAt(x, y));
  }

  get allBlocks(): HjmwMapItemScript[] {
    return [...this.blocksByCell.values()].flat();
  }

  /** Returns all blocks that overlap an area. */
  findBlocksIn(area: Box): HjmwMapItemScript[] {
    const found: HjmwMapItemScript[] = [];
    for (let y = area.y; y < area.y + area.height + HJMW_CELL_SIZE_PX; y += HJMW_CELL_SIZE_PX)
      for (let x = area.x; x < area.x + area.width + HJMW_CELL_SIZE_PX; x += HJMW_CELL_SIZE_PX)
        for (const block of this.blocksByCell.get(cellNumberAt(x, y)) ?? [])
          if (overlap(block, area)) found.push(block);
    return found;
  }

  /** Returns the blocks in an area that characters can't walk through. */
  findSolidBlocksIn(area: Box): HjmwMapItemScript[] {
    return this.findBlocksIn(area).filter(({ isSolid }) => isSolid);
  }

  private onPlayerAttack(area: Box, damage: number, roleIndex = 0): void {
    for (const block of this.findBlocksIn(area))
      if (block.takeDamage(damage)) this.destroyBlock(block, roleIndex);
  }

  private destroyBlock(block: HjmwMapItemScript, roleIndex: number): void {
    const { row, x, y, isPlacedByPlayer } = block;
    const { own } = this.world.roles[roleIndex]!;
    this.removeBlock(block);
    own.exp += row.Exp ?? 0;
    const center = middleOf(block);
    this.world.showDustCloud(center.x, center.y);
    EventBus.Send(EventNames.MVC_Hjmw_KILL_DROP_ITEM, [center.x, center.y, parseItemIds(row.Drop), row.Coin]);
    if (isPlacedByPlayer) own.removePlacedItem({ id: row.ID, x, y });
  }

  private removeBlock(block: HjmwMapItemScript): void {
    const cell = cellNumberAt(block.x, block.y);
    const others = this.blocksByCell.get(cell)?.filter((other) => other !== block) ?? [];
    if (others.length) this.blocksByCell.set(cell, others);
    else this.blocksByCell.delete(cell);
    block.dispose();
  }
}
