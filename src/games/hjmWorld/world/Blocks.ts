import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { HjmWorldMapItem, HjmWorldTool } from '#core/rows/hjmWorld';
import { TableMgr } from '#core/TableMgr';
import type { Box } from '#engine';
import { clamp, Script, stage } from '#engine';
import { middleOf, overlap } from '#shell/map/boxes';
import type { Belongings } from '../Belongings.ts';
import { HJMW_CELL } from '../constants.ts';
import { idsOf } from '../goods.ts';
import type { World } from './World.ts';
import { HjmwMapItemScript } from './HjmwMapItemScript.ts';

/** More than a map has in a row. */
const COLUMNS = 1024;
const cellOf = (x: number, y: number) => Math.floor(y / HJMW_CELL) * COLUMNS + Math.floor(x / HJMW_CELL);

/** All that stands in the cells of a world. They know what is near: what is far away costs nothing. */
export class Blocks extends Script {
  private readonly cells = new Map<number, readonly HjmwMapItemScript[]>();
  /** The cells of the players when they looked around the last time. */
  private readonly seenFrom: number[] = [];

  constructor(private readonly world: World) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_Hjmw_PLAYER_ATTACK, this, this.onPlayerAttack);
  }

  override update(): void {
    this.world.players.forEach(({ x, y }, i) => {
      if (cellOf(x, y) !== this.seenFrom[i]) this.showAround(x, y, i);
    });
  }

  /** Each player sees a map of his own. At its edges he is not in the middle of the screen. */
  private showAround(x: number, y: number, player: number): void {
    this.seenFrom[player] = cellOf(x, y);
    const [across, down] = [stage.width, stage.height];
    const area = { x: x - across, y: y - down, width: 2 * across, height: 2 * down };
    for (const block of this.in(area)) block.showOn(this.world.maps[player]!);
  }

  /** `x` and `y` are a cell's upper left corner. */
  put(row: HjmWorldMapItem, x: number, y: number, isBuilt: boolean): void {
    const cell = cellOf(x, y);
    this.cells.set(cell, [...(this.cells.get(cell) ?? []), new HjmwMapItemScript(row, x, y, isBuilt)]);
  }

  /** Puts up what somebody had in his hand, in the cell of a place. It will stand there again. */
  build({ MapItemId = 0 }: HjmWorldTool, x: number, y: number, own: Belongings): void {
    const row = TableMgr.inst.sys_HjmWorldMapItem.getData(MapItemId);
    if (!row) return;
    const { width, height } = this.world.map;
    const cornerOf = (place: number, room: number) =>
      Math.floor(clamp(place, 0, room - 1) / HJMW_CELL) * HJMW_CELL;
    const corner = { x: cornerOf(x, width), y: cornerOf(y, height) };
    this.put(row, corner.x, corner.y, true);
    own.build({ id: row.ID, ...corner });
    // Those who see it see it at once.
    this.seenFrom.length = 0;
  }

  isFree(x: number, y: number): boolean {
    return !this.cells.has(cellOf(x, y));
  }

  get all(): HjmwMapItemScript[] {
    return [...this.cells.values()].flat();
  }

  /** Those that reach into an area. */
  in(area: Box): HjmwMapItemScript[] {
    const found: HjmwMapItemScript[] = [];
    for (let y = area.y; y < area.y + area.height + HJMW_CELL; y += HJMW_CELL)
      for (let x = area.x; x < area.x + area.width + HJMW_CELL; x += HJMW_CELL)
        for (const block of this.cells.get(cellOf(x, y)) ?? []) if (overlap(block, area)) found.push(block);
    return found;
  }

  /** What stops somebody whose next step ends within an area. */
  wallsIn(area: Box): HjmwMapItemScript[] {
    return this.in(area).filter(({ isSolid }) => isSolid);
  }

  private onPlayerAttack(area: Box, damage: number, role = 0): void {
    for (const block of this.in(area)) if (block.strike(damage)) this.fell(block, role);
  }

  private fell(block: HjmwMapItemScript, role: number): void {
    const { row, x, y, isBuilt } = block;
    const { own } = this.world.roles[role]!;
    this.remove(block);
    own.exp += row.Exp ?? 0;
    const middle = middleOf(block);
    this.world.raiseDust(middle.x, middle.y);
    EventBus.Send(EventNames.MVC_Hjmw_KILL_DROP_ITEM, [middle.x, middle.y, idsOf(row.Drop), row.Coin]);
    if (isBuilt) own.unbuild({ id: row.ID, x, y });
  }

  private remove(block: HjmwMapItemScript): void {
    const cell = cellOf(block.x, block.y);
    const others = this.cells.get(cell)?.filter((other) => other !== block) ?? [];
    if (others.length) this.cells.set(cell, others);
    else this.cells.delete(cell);
    block.dispose();
  }
}
