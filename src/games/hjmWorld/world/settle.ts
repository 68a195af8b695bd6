import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { HjmWorldMapItem } from '#core/rows/hjmWorld';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { Box } from '#engine';
import { Rectangle } from '#engine';
import type { MapItem } from '#savedata/parts/HjmWorld';
import { areasNamed, overlap } from '#shell/map/boxes';
import { HJMW_CELL } from '../constants.ts';
import { HjmwMapItemType } from '../kinds.ts';
import type { Map as WorldMap } from '../ui/GameHjmWorld.gen.ts';
import type { FoeKind } from './foes.ts';
import { foeOfRing, RINGS, RINGS_PER_BOSS } from './foes.ts';
import type { World } from './World.ts';
import { HjmwMonster } from './HjmwMonster.ts';
import { spawn } from './spawn.ts';

/** Around the home nothing grows that stands in the way. */
const HOME_SIZE = 600;
/** Clusters of trees and heaps: how many of each kind, and how long. */
const [FEWEST_CLUSTERS, MOST_CLUSTERS] = [5, 9];
const [SHORTEST, LONGEST] = [2, 5];
/** Flowers and grass of each kind. */
const SCATTERED = 50;
/** On a full map nobody looks for a free cell for ever. */
const MOST_LOOKS = 100;

/** Lets a world grow: what was built stands there again, all else is new each time. */
export function settle(world: World, { m_bare }: WorldMap, built: readonly MapItem[]): void {
  const { sys_HjmWorldMapItem } = TableMgr.inst;
  EventBus.On(EventNames.MVC_Hjmw_KILL_DROP_ITEM, world.drops, world.drops.scatter);
  for (const { id, x, y } of built) {
    const row = sys_HjmWorldMapItem.getData(id);
    if (row) world.blocks.put(row, x, y, true);
  }
  const plants = sys_HjmWorldMapItem.getArr().filter(({ Type }) => Type === HjmwMapItemType.Normal);
  const bare = [...world.mines, ...areasNamed(m_bare, 'bare')];
  const free = [homeOf(world), ...bare];
  for (const row of plants) if (!row.More) growClusters(world, row, free);
  for (const row of plants) if (row.More) scatter(world, row, bare);
  populate(world);
}

function homeOf({ middle: { x, y } }: World): Box {
  return new Rectangle(x - HOME_SIZE / 2, y - HOME_SIZE / 2, HOME_SIZE, HOME_SIZE);
}

function growClusters(world: World, row: HjmWorldMapItem, free: readonly Box[]): void {
  for (let left = between(FEWEST_CLUSTERS, MOST_CLUSTERS); left > 0; left--) {
    const start = findFreeCell(world);
    const [dx, dy] = Math.random() < 0.5 ? [HJMW_CELL, 0] : [0, HJMW_CELL];
    const length = between(SHORTEST, LONGEST);
    for (let i = 0; start && i < length; i++) {
      const cell = { x: start.x + i * dx, y: start.y + i * dy };
      if (!world.blocks.isFree(cell.x, cell.y) || isWithin(free, cell)) break;
      world.blocks.put(row, cell.x, cell.y, false);
    }
  }
}

const isWithin = (areas: readonly Box[], { x, y }: PointData) =>
  areas.some((area) => overlap(area, { x, y, width: HJMW_CELL, height: HJMW_CELL }));

function scatter(world: World, row: HjmWorldMapItem, free: readonly Box[]): void {
  for (let left = SCATTERED; left > 0; left--) {
    const cell = findFreeCell(world);
    if (cell && !isWithin(free, cell)) world.blocks.put(row, cell.x, cell.y, false);
  }
}

/** So far from the right and the lower edge that the longest cluster has room. */
function findFreeCell({ map, blocks }: World): PointData | null {
  const pick = (room: number) => Utils.MakeRandomInt(Math.ceil(room / HJMW_CELL) - LONGEST + 1) * HJMW_CELL;
  for (let looks = 0; looks < MOST_LOOKS; looks++) {
    const [x, y] = [pick(map.width), pick(map.height)];
    if (blocks.isFree(x, y)) return { x, y };
  }
  return null;
}

/** As many monsters in each ring around the home as its number says, the farther the stronger. */
function populate(world: World): void {
  const width = Math.min(world.middle.x, world.middle.y) / (RINGS + 1);
  for (let ring = 1; ring <= RINGS; ring++) {
    for (let i = 0; i < ring; i++) {
      const isBoss = ring % RINGS_PER_BOSS === 0 && i === 0;
      const kind: FoeKind = isBoss ? HjmwMapItemType.Boss : HjmwMapItemType.Monster;
      const distance = ring * width + Utils.MakeRandomInt(width);
      spawn(world, new HjmwMonster(foeOfRing(kind, ring), world), distance);
    }
  }
}

/** A whole number, both ends included. */
const between = (least: number, most: number) => Utils.MakeRandomInt(most + 1, least);
