import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { HjmWorldMapItem, HjmWorldTool } from '#core/rows/hjmWorld';
import { TableMgr } from '#core/TableMgr';
import type { Box } from '#engine';
import { clamp, Script, stage } from '#engine';
import { middleOf, overlap } from '#shell/map/boxes';
import type { Component } from '#toolkit';
import type { Belongings } from '../Belongings.ts';
import { HJMW_CELL_SIZE_PX } from '../constants.ts';
import { parseItemIds } from '../items.ts';
import { HjmwMapItemScript } from './HjmwMapItemScript.ts';
import type { World } from './World.ts';

/** More than any map has. */
const CELLS_PER_ROW = 1024;
const cellNumberAt = (x: number, y: number) =>
  Math.floor(y / HJMW_CELL_SIZE_PX) * CELLS_PER_ROW + Math.floor(x / HJMW_CELL_SIZE_PX);

/** Returns where the cell at a position begins. If the position is outside the map, returns the cell at the edge. */
const snapToCell = (position: number, mapSize: number) =>
  Math.floor(clamp(position, 0, mapSize - 1) / HJMW_CELL_SIZE_PX) * HJMW_CELL_SIZE_PX;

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

  /** When a player enters another cell, the blocks around them are shown. */
  override update(): void {
    this.world.players.forEach((player, i) => {
      const cell = cellNumberAt(player.x, player.y);
      if (cell === this.lastPlayerCells[i]) return;
      this.lastPlayerCells[i] = cell;
      this.showBlocksAround(player, this.world.maps[i]!);
    });
  }

  /**
   * Blocks get a view when a player comes close. Near the edges of the map, the player isn't in the middle of the
   * screen, so the area is larger than the screen.
   */
  private showBlocksAround({ x, y }: PointData, map: Component): void {
    const { width, height } = stage;
    const area = { x: x - width, y: y - height, width: 2 * width, height: 2 * height };
    for (const block of this.findBlocksIn(area)) block.showOn(map);
  }

  /** `x` and `y` are the upper left corner of a cell. */
  addBlock(row: HjmWorldMapItem, x: number, y: number, { isPlacedByPlayer = false } = {}): void {
    const cell = cellNumberAt(x, y);
    const blocksInCell = this.blocksByCell.get(cell) ?? [];
    const newBlock = new HjmwMapItemScript(row, x, y, isPlacedByPlayer);
    this.blocksByCell.set(cell, [...blocksInCell, newBlock]);
  }

  /** Places an item in the cell at this position, and saves it. */
  placeItem({ MapItemId = 0 }: HjmWorldTool, x: number, y: number, belongings: Belongings): void {
    const row = TableMgr.inst.sys_HjmWorldMapItem.getData(MapItemId);
    if (!row) return;
    const { map } = this.world;
    const cellX = snapToCell(x, map.width);
    const cellY = snapToCell(y, map.height);
    this.addBlock(row, cellX, cellY, { isPlacedByPlayer: true });
    belongings.addPlacedItem({ id: row.ID, x: cellX, y: cellY });
    // Makes `update` show the blocks around the players again, with the new one.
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
    // The area may begin in the middle of a cell, so the search goes one cell further.
    const endX = area.x + area.width + HJMW_CELL_SIZE_PX;
    const endY = area.y + area.height + HJMW_CELL_SIZE_PX;
    for (let y = area.y; y < endY; y += HJMW_CELL_SIZE_PX) {
      for (let x = area.x; x < endX; x += HJMW_CELL_SIZE_PX) {
        const blocksInCell = this.blocksByCell.get(cellNumberAt(x, y)) ?? [];
        found.push(...blocksInCell.filter((block) => overlap(block, area)));
      }
    }
    return found;
  }

  /** Returns the blocks in an area that characters can't walk through. */
  findSolidBlocksIn(area: Box): HjmwMapItemScript[] {
    return this.findBlocksIn(area).filter(({ isSolid }) => isSolid);
  }

  private onPlayerAttack(area: Box, damage: number, roleIndex = 0): void {
    for (const block of this.findBlocksIn(area)) {
      const isDestroyed = block.takeDamage(damage);
      if (isDestroyed) this.destroyBlock(block, this.world.roles[roleIndex]!.own);
    }
  }

  /** The player gets experience, and the content of the block falls to the ground. */
  private destroyBlock(block: HjmwMapItemScript, belongings: Belongings): void {
    const { row, x, y, isPlacedByPlayer } = block;
    this.removeBlock(block);
    belongings.exp += row.Exp ?? 0;
    const center = middleOf(block);
    this.world.showDustCloud(center.x, center.y);
    EventBus.Send(EventNames.MVC_Hjmw_KILL_DROP_ITEM, [center.x, center.y, parseItemIds(row.Drop), row.Coin]);
    if (isPlacedByPlayer) belongings.removePlacedItem({ id: row.ID, x, y });
  }

  private removeBlock(block: HjmwMapItemScript): void {
    const cell = cellNumberAt(block.x, block.y);
    const remainingBlocks = this.blocksByCell.get(cell)?.filter((other) => other !== block) ?? [];
    if (remainingBlocks.length) this.blocksByCell.set(cell, remainingBlocks);
    else this.blocksByCell.delete(cell);
    block.dispose();
  }
}
