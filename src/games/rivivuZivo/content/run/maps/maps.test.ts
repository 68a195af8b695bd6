import { describe, expect, test } from 'vitest';
import { clamp } from '#engine';
import type { Block, ComponentSource } from '#kit';
import { overlap } from '#shell/map/boxes';
import { ENEMY_COUNT, ENEMY_SIGHT_RANGE } from '../../../constants.ts';
import { maps, schoolPlans } from './index.ts';

/** Distance that a player walks per step. */
const STEP_PX = 4;
/** Distance between the points that are checked. */
const GRID_PX = 20;
const MIN_BOX_GAP_PX = 10;
/** The names of all boxes start with this. */
const BOX_PREFIX = 'mbx';

const partsNamed = ({ parts }: ComponentSource, namePrefix: string): Block[] =>
  parts.flatMap((part) => {
    if (!part.name?.startsWith(namePrefix)) return [];
    const { x = 0, y = 0, width = 0, height = 0 } = part;
    const size = part.part === 'component' ? part.item : { width, height };
    return [{ x, y, width: size.width, height: size.height }];
  });

/** Returns the only part with this name. */
const partNamed = (map: ComponentSource, name: string): Block => partsNamed(map, name)[0]!;

const contains = ({ x, y, width, height }: Block, px: number, py: number) =>
  px >= x && px < x + width && py >= y && py < y + height;

/** Finds all points of a grid that a player can reach from the start. */
function findReachablePoints(map: ComponentSource): readonly (readonly [x: number, y: number])[] {
  const walls = partsNamed(map, 'wall');
  const start = partNamed(map, 'StarPoint');
  const visitedKeys = new Set<number>();
  const reachable: [number, number][] = [];
  const columns = map.width / GRID_PX;
  const pointsToVisit: [number, number][] = [[start.x, start.y]];
  for (let point = pointsToVisit.pop(); point; point = pointsToVisit.pop()) {
    const [x, y] = point;
    const key = Math.floor(y / GRID_PX) * columns + Math.floor(x / GRID_PX);
    if (visitedKeys.has(key) || walls.some((wall) => contains(wall, x, y))) continue;
    visitedKeys.add(key);
    reachable.push(point);
    const isOutside = x < 0 || y < 0 || x > map.width || y > map.height;
    if (!isOutside)
      pointsToVisit.push([x + GRID_PX, y], [x - GRID_PX, y], [x, y + GRID_PX], [x, y - GRID_PX]);
  }
  return reachable;
}

/** Distance between two blocks along the axis on which they are farther apart. Negative if they overlap. */
const distanceBetween = (a: Block, b: Block): number =>
  Math.max(a.x - b.x - b.width, b.x - a.x - a.width, a.y - b.y - b.height, b.y - a.y - a.height);

/** The drawn part of a box. Most of the rest is the area in front of it, from which players open the box. */
const visibleAreaOf = (box: Block): Block => ({ x: box.x + 18, y: box.y + 20, width: 84, height: 70 });

/** Distance from a point to the nearest point of a block. */
const distanceTo = (block: Block, { x, y }: Block): number =>
  Math.hypot(x - clamp(x, block.x, block.x + block.width), y - clamp(y, block.y, block.y + block.height));

describe.each(maps.map((map, i) => [schoolPlans[i]!.name, map] as const))('%s', (_name, map) => {
  const start = partNamed(map, 'StarPoint');
  const exit = partNamed(map, 'HomePoint');
  const boxes = partsNamed(map, BOX_PREFIX);
  const walls = partsNamed(map, 'wall');
  const enemies = partsNamed(map, 'Em');
  const reachablePoints = findReachablePoints(map);
  const isReachable = (area: Block) => reachablePoints.some(([x, y]) => contains(area, x, y));

  test('all boxes and the exit can be reached', () => {
    expect([...boxes, exit].filter((area) => !isReachable(area))).toEqual([]);
  });

  test('the player cannot leave the map through a gap between walls or through a thin wall', () => {
    const isOutside = ([x, y]: readonly [number, number]) =>
      x <= 0 || y <= 0 || x >= map.width || y >= map.height;
    // A step could take the player from one side of such a wall to the other.
    const isTooThin = ({ width, height }: Block) => Math.min(width, height) <= STEP_PX;

    expect(reachablePoints.filter(isOutside)).toEqual([]);
    expect(walls.filter(isTooThin)).toEqual([]);
  });

  test('all characters start at positions that can be reached', () => {
    const isNearReachablePoint = ({ x, y }: Block) =>
      isReachable({ x: x - GRID_PX, y: y - GRID_PX, width: GRID_PX * 2, height: GRID_PX * 2 });

    const characters = [...enemies, ...partsNamed(map, 'Npc')];

    expect(enemies.length).toBeGreaterThanOrEqual(ENEMY_COUNT);
    expect(characters.filter((character) => !isNearReachablePoint(character))).toEqual([]);
  });

  test('the player does not start at the exit', () => {
    expect(contains(exit, start.x, start.y)).toBe(false);
  });

  test('no enemy starts close to the start or the exit', () => {
    const [minDistanceToStart, minDistanceToExit] = [2 * ENEMY_SIGHT_RANGE, ENEMY_SIGHT_RANGE];
    const startPoint = { ...start, width: 0, height: 0 };

    const nearbyEnemies = enemies.filter(
      (enemy) =>
        distanceTo(startPoint, enemy) < minDistanceToStart || distanceTo(exit, enemy) < minDistanceToExit,
    );

    expect(nearbyEnemies).toEqual([]);
  });

  test('there is a gap between any two boxes', () => {
    const closePairs = boxes.flatMap((box, i) =>
      boxes
        .slice(i + 1)
        .filter((other) => distanceBetween(box, other) < MIN_BOX_GAP_PX)
        .map((other) => [box, other]),
    );

    expect(closePairs).toEqual([]);
  });

  test('no box overlaps a wall or furniture', () => {
    // Players can't walk through boxes, so there is a wall at the position of each box.
    const wallsOfBox = 1;

    const blockedBoxes = boxes.filter((box) => {
      const overlappingWalls = walls.filter((wall) => overlap(visibleAreaOf(box), wall));
      return overlappingWalls.length > wallsOfBox;
    });

    expect(blockedBoxes).toEqual([]);
  });
});

test('the first box and the exit of the first map are straight ahead of the start', () => {
  const firstMap = maps[0]!;
  const start = partNamed(firstMap, 'StarPoint');
  const exit = partNamed(firstMap, 'HomePoint');
  const path = { x: start.x, y: start.y, width: exit.x - start.x, height: 1 };
  const partsOnPath = (namePrefix: string) =>
    partsNamed(firstMap, namePrefix).filter((part) => overlap(part, path));

  const isExitAtHeightOfStart = contains(exit, exit.x, start.y);
  const [walls, boxes] = [partsOnPath('wall'), partsOnPath(BOX_PREFIX)];

  expect(isExitAtHeightOfStart).toBe(true);
  expect(walls).toEqual([]);
  expect(boxes).toHaveLength(1);
});
