import { describe, expect, test } from 'vitest';
import { clamp } from '#engine';
import type { Block, ComponentSource } from '#kit';
import { ENEMY_SIGHT_RANGE } from '../../../constants.ts';
import { maps, schoolPlans } from './index.ts';

/** A player's step. */
const STEP = 4;
/** Squares of this size are looked at for the way. */
const GRID = 20;

const named = ({ parts }: ComponentSource, word: string): Block[] =>
  parts.flatMap((part) => {
    if (!part.name?.startsWith(word)) return [];
    const { x = 0, y = 0, width = 0, height = 0 } = part;
    const size = part.part === 'component' ? part.item : { width, height };
    return [{ x, y, width: size.width, height: size.height }];
  });

const holds = ({ x, y, width, height }: Block, px: number, py: number) =>
  px >= x && px < x + width && py >= y && py < y + height;

/** Every place that can be walked to from the start, on a grid. */
function reached(map: ComponentSource): readonly (readonly [x: number, y: number])[] {
  const walls = named(map, 'wall');
  const [start] = named(map, 'StarPoint');
  const seen = new Set<number>();
  const found: [number, number][] = [];
  const columns = map.width / GRID;
  const waiting: [number, number][] = [[start!.x, start!.y]];
  for (let place = waiting.pop(); place; place = waiting.pop()) {
    const [x, y] = place;
    const key = Math.floor(y / GRID) * columns + Math.floor(x / GRID);
    if (seen.has(key) || walls.some((wall) => holds(wall, x, y))) continue;
    seen.add(key);
    found.push(place);
    const isOutside = x < 0 || y < 0 || x > map.width || y > map.height;
    if (!isOutside) waiting.push([x + GRID, y], [x - GRID, y], [x, y + GRID], [x, y - GRID]);
  }
  return found;
}

describe.each(maps.map((map, i) => [schoolPlans[i]!.name, map] as const))('%s', (_name, map) => {
  const places = reached(map);
  const isReached = (area: Block) => places.some(([x, y]) => holds(area, x, y));

  test('nobody gets out, and everything can be reached', () => {
    expect(places.every(([x, y]) => x > 0 && y > 0 && x < map.width && y < map.height)).toBe(true);
    expect([...named(map, 'mbx'), ...named(map, 'HomePoint')].filter((area) => !isReached(area))).toEqual([]);
    expect(named(map, 'wall').filter(({ width, height }) => Math.min(width, height) <= STEP)).toEqual([]);
  });

  test('it has room for all, each where he can walk', () => {
    const people = [...named(map, 'Em'), ...named(map, 'Npc')];
    expect(named(map, 'Em').length).toBeGreaterThanOrEqual(10);
    const around = ({ x, y }: Block) => ({ x: x - GRID, y: y - GRID, width: GRID * 2, height: GRID * 2 });
    expect(people.filter((point) => !isReached(around(point)))).toEqual([]);
    const [start, home] = [named(map, 'StarPoint')[0]!, named(map, 'HomePoint')[0]!];
    expect(holds(home, start.x, start.y)).toBe(false);
  });

  test('nobody lies in wait where players come and go', () => {
    const [start, home] = [named(map, 'StarPoint')[0]!, named(map, 'HomePoint')[0]!];
    const lurk = named(map, 'Em').filter(({ x, y }) => {
      const toHome = Math.hypot(
        x - clamp(x, home.x, home.x + home.width),
        y - clamp(y, home.y, home.y + home.height),
      );
      return Math.hypot(x - start.x, y - start.y) < ENEMY_SIGHT_RANGE * 2 || toHome < ENEMY_SIGHT_RANGE;
    });
    expect(lurk).toEqual([]);
  });

  test('boxes stand apart', () => {
    const boxes = named(map, 'mbx');
    const near = boxes.flatMap((a, i) =>
      boxes
        .slice(i + 1)
        .filter(
          (b) =>
            Math.max(a.x - b.x - b.width, b.x - a.x - a.width) < 10 &&
            Math.max(a.y - b.y - b.height, b.y - a.y - a.height) < 10,
        )
        .map((b) => [a, b]),
    );
    expect(near).toEqual([]);
  });

  test('no box stands in something else', () => {
    const walls = named(map, 'wall');
    const meet = (a: Block, b: Block) =>
      a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
    // Each is a wall itself.
    const things = named(map, 'mbx').map(({ x, y }) => ({ x: x + 18, y: y + 20, width: 84, height: 70 }));
    expect(things.filter((thing) => walls.filter((wall) => meet(thing, wall)).length > 1)).toEqual([]);
  });
});

test('on the first map the first box and the way out lie straight ahead', () => {
  const [hall] = maps;
  const [start, home] = [named(hall!, 'StarPoint')[0]!, named(hall!, 'HomePoint')[0]!];
  const way = { x: start.x, y: start.y, width: home.x - start.x, height: 1 };
  const meets = (area: Block) =>
    area.x < way.x + way.width && area.x + area.width > way.x && holds({ ...area, x: 0, width: 1 }, 0, way.y);
  expect(holds(home, home.x, start.y)).toBe(true);
  expect(named(hall!, 'wall').filter(meets)).toEqual([]);
  expect(named(hall!, 'mbx').filter(meets)).toHaveLength(1);
});
