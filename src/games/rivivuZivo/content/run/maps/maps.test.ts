import { describe, expect, test } from 'vitest';
import { clamp } from '#engine';
import type { Block, ComponentSource } from '#kit';
import { ENEMY_SIGHT_RANGE } from '../../../constants.ts';
import { maps, schoolPlans } from './index.ts';

/** Distance that a player walks per step. */
const STEP_PX = 4;
/** Distance between the points that are checked. */
const GRID_PX = 20;

const partsNamed = ({ parts }: ComponentSource, namePrefix: string): Block[] =>
  parts.flatMap((part) => {
    if (!part.name?.startsWith(namePrefix)) return [];
    const { x = 0, y = 0, width = 0, height = 0 } = part;
    const size = part.part === 'component' ? part.item : { width, height };
    return [{ x, y, width: size.width, height: size.height }];
  });

const contains = ({ x, y, width, height }: Block, px: number, py: number) =>
  px >= x && px < x + width && py >= y && py < y + height;

/** Finds all points of a grid that a player can reach from the start. */
function reachablePoints(map: ComponentSource): readonly (readonly [x: number, y: number])[] {
  const walls = partsNamed(map, 'wall');
  const [start] = partsNamed(map, 'StarPoint');
  const visitedKeys = new Set<number>();
  const reachable: [number, number][] = [];
  const columns = map.width / GRID_PX;
  const pointsToVisit: [number, number][] = [[start!.x, start!.y]];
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

describe.each(maps.map((map, i) => [schoolPlans[i]!.name, map] as const))('%s', (_name, map) => {
  const points = reachablePoints(map);
  const isReachable = (area: Block) => points.some(([x, y]) => contains(area, x, y));

  test('all boxes and the exit can be reached, but not the area outside the map', () => {
    expect(points.every(([x, y]) => x > 0 && y > 0 && x < map.width && y < map.height)).toBe(true);
    expect(
      [...partsNamed(map, 'mbx'), ...partsNamed(map, 'HomePoint')].filter((area) => !isReachable(area)),
    ).toEqual([]);
    expect(partsNamed(map, 'wall').filter(({ width, height }) => Math.min(width, height) <= STEP_PX)).toEqual(
      [],
    );
  });

  test('all characters start at positions that can be reached', () => {
    const people = [...partsNamed(map, 'Em'), ...partsNamed(map, 'Npc')];
    expect(partsNamed(map, 'Em').length).toBeGreaterThanOrEqual(10);
    const surroundings = ({ x, y }: Block) => ({
      x: x - GRID_PX,
      y: y - GRID_PX,
      width: GRID_PX * 2,
      height: GRID_PX * 2,
    });
    expect(people.filter((point) => !isReachable(surroundings(point)))).toEqual([]);
    const [start, home] = [partsNamed(map, 'StarPoint')[0]!, partsNamed(map, 'HomePoint')[0]!];
    expect(contains(home, start.x, start.y)).toBe(false);
  });

  test('no enemy starts close to the start or the exit', () => {
    const [start, home] = [partsNamed(map, 'StarPoint')[0]!, partsNamed(map, 'HomePoint')[0]!];
    const nearbyEnemies = partsNamed(map, 'Em').filter(({ x, y }) => {
      const distanceToExit = Math.hypot(
        x - clamp(x, home.x, home.x + home.width),
        y - clamp(y, home.y, home.y + home.height),
      );
      return (
        Math.hypot(x - start.x, y - start.y) < ENEMY_SIGHT_RANGE * 2 || distanceToExit < ENEMY_SIGHT_RANGE
      );
    });
    expect(nearbyEnemies).toEqual([]);
  });

  test('boxes do not touch each other', () => {
    const boxes = partsNamed(map, 'mbx');
    const closePairs = boxes.flatMap((a, i) =>
      boxes
        .slice(i + 1)
        .filter(
          (b) =>
            Math.max(a.x - b.x - b.width, b.x - a.x - a.width) < 10 &&
            Math.max(a.y - b.y - b.height, b.y - a.y - a.height) < 10,
        )
        .map((b) => [a, b]),
    );
    expect(closePairs).toEqual([]);
  });

  test('no box overlaps a wall or furniture', () => {
    const walls = partsNamed(map, 'wall');
    const overlap = (a: Block, b: Block) =>
      a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
    // Each box has one wall of its own.
    const blockedAreas = partsNamed(map, 'mbx').map(({ x, y }) => ({
      x: x + 18,
      y: y + 20,
      width: 84,
      height: 70,
    }));
    expect(blockedAreas.filter((area) => walls.filter((wall) => overlap(area, wall)).length > 1)).toEqual([]);
  });
});

test('the first box and the exit of the first map are straight ahead of the start', () => {
  const [hall] = maps;
  const [start, home] = [partsNamed(hall!, 'StarPoint')[0]!, partsNamed(hall!, 'HomePoint')[0]!];
  const path = { x: start.x, y: start.y, width: home.x - start.x, height: 1 };
  const isOnPath = (area: Block) =>
    area.x < path.x + path.width &&
    area.x + area.width > path.x &&
    contains({ ...area, x: 0, width: 1 }, 0, path.y);
  expect(contains(home, home.x, start.y)).toBe(true);
  expect(partsNamed(hall!, 'wall').filter(isOnPath)).toEqual([]);
  expect(partsNamed(hall!, 'mbx').filter(isOnPath)).toHaveLength(1);
});
