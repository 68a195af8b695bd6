import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { HjmWorldMapItem } from '#core/rows/hjmWorld';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { Box } from '#engine';
import { Rectangle } from '#engine';
import { areasNamedLike, overlap } from '#shell/map/boxes';
import { HJMW_CELL_SIZE_PX } from '../constants.ts';
import { HjmwMapItemType } from '../itemTypes.ts';
import type { Map as WorldMap } from '../ui/GameHjmWorld.gen.ts';
import { HjmwMonster } from './HjmwMonster.ts';
import type { MonsterKind } from './monsterStats.ts';
import { monsterStatsOfRing, RING_COUNT, RINGS_PER_BOSS } from './monsterStats.ts';
import { spawnMonster } from './spawnMonster.ts';
import type { World } from './World.ts';

/** No trees or heaps of ore grow in this area around the hut. */
const HUT_CLEARING_SIZE_PX = 600;
/** Number of clusters of each kind of tree or ore, and their length in cells. */
const [MIN_CLUSTERS, MAX_CLUSTERS] = [5, 9];
const [MIN_CLUSTER_CELLS, MAX_CLUSTER_CELLS] = [2, 5];
/** Number of tries to place flowers or grass of each kind. */
const PLANT_PLACING_TRIES = 50;
/** Limits the search for a free cell on a full map. */
const MAX_FREE_CELL_TRIES = 100;

/** Fills a new world with blocks and monsters. Placed items are at their old positions, everything else is random. */
export function fillWorld(world: World, { m_bare }: WorldMap): void {
  EventBus.On(EventNames.MVC_Hjmw_KILL_DROP_ITEM, world.drops, world.drops.scatterLoot);
  addPlacedItems(world);
  addRandomBlocks(world, [...world.mineEntrances, ...areasNamedLike(m_bare, 'bare')]);
  addMonsters(world);
}

/** Two players share the placed items, so those of the first player are complete. */
function addPlacedItems({ roles, blocks }: World): void {
  for (const { id, x, y } of roles[0]!.own.placedItems) {
    const row = TableMgr.inst.sys_HjmWorldMapItem.getData(id);
    if (row) blocks.addBlock(row, x, y, { isPlacedByPlayer: true });
  }
}

/** Nothing grows in `bareAreas`. Around the hut, there are only flowers and grass. */
function addRandomBlocks(world: World, bareAreas: readonly Box[]): void {
  const objectRows = TableMgr.inst.sys_HjmWorldMapItem.getArr();
  const blockRows = objectRows.filter(({ Type }) => Type === HjmwMapItemType.Normal);
  const treesAndOres = blockRows.filter(({ More: isSmall }) => !isSmall);
  const flowersAndGrass = blockRows.filter(({ More: isSmall }) => isSmall);
  for (const row of treesAndOres) addClusters(world, row, [hutAreaOf(world), ...bareAreas]);
  for (const row of flowersAndGrass) scatterPlants(world, row, bareAreas);
}

function hutAreaOf({ center: { x, y } }: World): Box {
  const size = HUT_CLEARING_SIZE_PX;
  return new Rectangle(x - size / 2, y - size / 2, size, size);
}

function addClusters(world: World, row: HjmWorldMapItem, areasToAvoid: readonly Box[]): void {
  const clusterCount = randomIntegerFromTo(MIN_CLUSTERS, MAX_CLUSTERS);
  for (let i = 0; i < clusterCount; i++) addCluster(world, row, areasToAvoid);
}

/** Adds a line of equal blocks that extends to the right or down. It ends early if something is in the way. */
function addCluster(world: World, row: HjmWorldMapItem, areasToAvoid: readonly Box[]): void {
  const start = findFreeCell(world);
  const isHorizontal = Math.random() < 0.5;
  const cellCount = randomIntegerFromTo(MIN_CLUSTER_CELLS, MAX_CLUSTER_CELLS);
  if (!start) return;
  for (let i = 0; i < cellCount; i++) {
    const offset = i * HJMW_CELL_SIZE_PX;
    const x = isHorizontal ? start.x + offset : start.x;
    const y = isHorizontal ? start.y : start.y + offset;
    if (!world.blocks.isCellFree(x, y) || isCellInAny(areasToAvoid, { x, y })) return;
    world.blocks.addBlock(row, x, y);
  }
}

function scatterPlants(world: World, row: HjmWorldMapItem, areasToAvoid: readonly Box[]): void {
  for (let i = 0; i < PLANT_PLACING_TRIES; i++) {
    const cell = findFreeCell(world);
    if (cell && !isCellInAny(areasToAvoid, cell)) world.blocks.addBlock(row, cell.x, cell.y);
  }
}

const isCellInAny = (areas: readonly Box[], { x, y }: PointData) =>
  areas.some((area) => overlap(area, { x, y, width: HJMW_CELL_SIZE_PX, height: HJMW_CELL_SIZE_PX }));

/** Returns a random cell without a block, or null if the search takes too long. */
function findFreeCell({ map, blocks }: World): PointData | null {
  for (let tries = 0; tries < MAX_FREE_CELL_TRIES; tries++) {
    const x = randomCellStart(map.width);
    const y = randomCellStart(map.height);
    if (blocks.isCellFree(x, y)) return { x, y };
  }
  return null;
}

/** Leaves enough space to the right and below for the longest cluster. */
function randomCellStart(mapSize: number): number {
  const cellCount = Math.ceil(mapSize / HJMW_CELL_SIZE_PX);
  return Utils.MakeRandomInt(cellCount - MAX_CLUSTER_CELLS + 1) * HJMW_CELL_SIZE_PX;
}

/**
 * Each ring around the hut has as many monsters as its number. In every third ring, the first one is a boss. Outer rings
 * have stronger monsters.
 */
function addMonsters(world: World): void {
  const ringWidth = Math.min(world.center.x, world.center.y) / (RING_COUNT + 1);
  for (let ring = 1; ring <= RING_COUNT; ring++) {
    for (let i = 0; i < ring; i++) {
      const isBoss = ring % RINGS_PER_BOSS === 0 && i === 0;
      const kind: MonsterKind = isBoss ? HjmwMapItemType.Boss : HjmwMapItemType.Monster;
      const distance = ring * ringWidth + Utils.MakeRandomInt(ringWidth);
      spawnMonster(world, new HjmwMonster(monsterStatsOfRing(kind, ring), world), distance);
    }
  }
}

/** Returns a random integer from `min` to `max`, including both. */
const randomIntegerFromTo = (min: number, max: number) => Utils.MakeRandomInt(max + 1, min);
