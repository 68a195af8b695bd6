import { afterEach, beforeEach, expect, test } from 'vitest';
import { DisplayObject, Point, Rectangle, runFor, stage } from '#engine';
import { ScreenShake } from '../effects/ScreenShake.ts';
import { AvoidHeroOverlap } from './AvoidHeroOverlap.ts';
import { borderWallsOf } from './boxes.ts';
import { centerMapOnTarget } from './centerMapOnTarget.ts';
import { fall } from './fall.ts';
import { PathFinder } from './PathFinder.ts';
import { scrollMapTo } from './scrollMapTo.ts';
import { walk } from './walk.ts';

let map: DisplayObject;
let player: DisplayObject;

beforeEach(() => {
  map = new DisplayObject();
  player = map.addChild(new DisplayObject());
  player.setSize(40, 100);
  player.setAnchor(0.5, 1);
});
afterEach(() => map.dispose());

test('the map follows somebody, as far as it reaches', () => {
  stage.addChild(map).setSize(3000, 600);
  const placeFor = (x: number) => {
    player.moveTo(x, 500);
    scrollMapTo(map, player);
    return [map.x, map.y];
  };
  // Lower than the screen, it lies at the foot of it.
  expect([placeFor(100), placeFor(1000), placeFor(2900)]).toEqual([
    [0, 120],
    [640 - 1000, 120],
    [1280 - 3000, 120],
  ]);
});

test('who stands at an edge is seen beside the controls of the screen', () => {
  stage.addChild(map).setSize(3000, 2000);
  const placeFor = (x: number, y: number) => {
    player.moveTo(x, y);
    scrollMapTo(map, player, { above: 100, below: 130, side: 300 });
    return [map.x, map.y];
  };
  expect([placeFor(20, 100), placeFor(2980, 2000)]).toEqual([
    [300, 100],
    [1280 - 3000 - 300, 720 - 2000 - 130],
  ]);
});

test('foes who stand where the hero stands are seen apart and near, on their side, and struck where they stand', () => {
  stage.addChild(map);
  player.moveTo(500, 500);
  const foes = [0, 1, 2].map(() => {
    const foe = map.addChild(new DisplayObject());
    foe.setSize(80, 100);
    foe.setAnchor(0.5, 1);
    // They look at him: their own right is the map's left.
    foe.scaleX = -1;
    foe.moveTo(525, 500).addScript(new AvoidHeroOverlap(player));
    return foe;
  });
  runFor(1000);
  const seen = [player, ...foes].map((who) => who.middleIn(map));
  const apart = seen.flatMap((a, i) => seen.slice(i + 1).map((b) => Math.hypot(a.x - b.x, a.y - b.y)));
  expect(Math.min(...apart)).toBeGreaterThan(40);
  const [, ...theirs] = seen;
  expect(Math.min(...theirs.map(({ x }) => x))).toBeGreaterThan(525);
  expect(Math.max(...theirs.map(({ x, y }) => Math.hypot(x - 525, y - 450)))).toBeLessThan(125);
  expect(foes.map((foe) => foe.boundsInParent().x)).toEqual([485, 485, 485]);
});

test.each([
  [80, 200],
  [200, 80],
])('whoever stands with a giant is seen before it, whoever came first', (...widths) => {
  stage.addChild(map);
  player.moveTo(500, 500);
  const lowered = widths.map((width) => {
    const foe = map.addChild(new DisplayObject());
    foe.setSize(width, width);
    foe.setAnchor(0.5, 1);
    foe.moveTo(525, 500).addScript(new AvoidHeroOverlap(player));
    return { width, foe };
  });
  runFor(1000);
  const [small, giant] = lowered.sort((a, b) => a.width - b.width).map(({ foe }) => foe.drawOffsetY);
  expect(giant).toBe(0);
  expect(small).toBeGreaterThan(10);
});

test('a heavy blow shakes a map where it stands, and soon no more', () => {
  const tremor = new ScreenShake();
  tremor.begin(1);
  const ways = Array.from({ length: 40 }, () => {
    map.moveTo(-300, -100);
    tremor.shake(map);
    return Math.hypot(map.x + 300, map.y + 100);
  });
  expect(Math.max(...ways)).toBeGreaterThan(8);
  expect(Math.max(...ways)).toBeLessThan(20);
  expect(ways.at(-1)).toBe(0);
});

test('one half of a split screen follows its own player', () => {
  const half = stage.addChild(new DisplayObject().moveTo(640, 0));
  half.setSize(640, 720);
  half.addChild(map).setSize(3000, 2000);
  const placeFor = (x: number, y: number) => {
    player.moveTo(x, y);
    centerMapOnTarget(player, map, half, new Point());
    return [map.x, map.y];
  };
  expect([placeFor(1000, 900), placeFor(100, 100), placeFor(2900, 1900)]).toEqual([
    [320 - 1000, 360 - 900],
    [0, 0],
    [640 - 3000, 720 - 2000],
  ]);
  half.dispose();
});

test('who walks against a wall slides along it', () => {
  const walls = [new Rectangle(200, 0, 50, 1000)];
  player.moveTo(175, 500);
  walk(player, 5, 5, walls);
  expect([player.x, player.y]).toEqual([180, 505]);
  walk(player, 5, 5, walls);
  expect([player.x, player.y]).toEqual([180, 510]);
});

test('who has come into a wall walks out, but into no other one, nor off the map', () => {
  map.setSize(3000, 1000);
  const walls = [new Rectangle(200, 0, 50, 1000), new Rectangle(250, 0, 50, 1000), ...borderWallsOf(map)];
  player.moveTo(228, 999);
  walk(player, 5, 5, walls);
  expect([player.x, player.y]).toEqual([228, 999]);
  walk(player, -60, 0, walls);
  walk(player, 60, 0, walls);
  expect(player.x).toBe(168);
});

test('a jump rises through a board, lands on it and leaves its end', () => {
  const speed = { y: 0 };
  const grounds = [new Rectangle(0, 500, 1000, 50), new Rectangle(100, 400, 200, 20)];
  const stepsUntilStanding = () => {
    let steps = 1;
    while (!fall(player, speed, grounds)) steps++;
    return steps;
  };
  player.moveTo(110, 300);
  stepsUntilStanding();
  expect(player.y).toBe(399);
  player.x = 79;
  stepsUntilStanding();
  player.x = 110;
  expect([player.y, speed.y, stepsUntilStanding()]).toEqual([499, 0, 1]);
  speed.y = -13;
  stepsUntilStanding();
  expect(player.y).toBe(399);
});

test('the way across an open map leads over it, not off one edge and in at the other', () => {
  const ways = new PathFinder({ width: 2000, height: 800 }, [new Rectangle(900, 100, 80, 600)]);
  const next = ways.nextWaypoint({ x: 1700, y: 400 }, [new Rectangle(100, 300, 200, 200)]);
  expect(next!.x).toBeLessThan(1700);
});
