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

test('the map scrolls with the player up to its edges', () => {
  stage.addChild(map).setSize(3000, 600);
  const mapPositionFor = (x: number) => {
    player.moveTo(x, 500);
    scrollMapTo(map, player);
    return [map.x, map.y];
  };
  // The map is lower than the screen, so it is aligned with the bottom.
  expect([mapPositionFor(100), mapPositionFor(1000), mapPositionFor(2900)]).toEqual([
    [0, 120],
    [640 - 1000, 120],
    [1280 - 3000, 120],
  ]);
});

test('with margins, the map scrolls beyond its edges', () => {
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

test("enemies at the hero's position are drawn side by side, but keep their real position", () => {
  stage.addChild(map);
  player.moveTo(500, 500);
  const enemies = [0, 1, 2].map(() => {
    const enemy = map.addChild(new DisplayObject());
    enemy.setSize(80, 100);
    enemy.setAnchor(0.5, 1);
    // Turned towards the hero, so their x axis is mirrored.
    enemy.scaleX = -1;
    enemy.moveTo(525, 500).addScript(new AvoidHeroOverlap(player));
    return enemy;
  });
  runFor(1000);
  const drawnPositions = [player, ...enemies].map((character) => character.middleIn(map));
  const distances = drawnPositions.flatMap((a, i) =>
    drawnPositions.slice(i + 1).map((b) => Math.hypot(a.x - b.x, a.y - b.y)),
  );
  expect(Math.min(...distances)).toBeGreaterThan(40);
  const [, ...enemyPositions] = drawnPositions;
  expect(Math.min(...enemyPositions.map(({ x }) => x))).toBeGreaterThan(525);
  expect(Math.max(...enemyPositions.map(({ x, y }) => Math.hypot(x - 525, y - 450)))).toBeLessThan(125);
  expect(enemies.map((enemy) => enemy.boundsInParent().x)).toEqual([485, 485, 485]);
});

test.each([
  [80, 200],
  [200, 80],
])('a small enemy is drawn in front of a giant, in any order of arrival', (...widths) => {
  stage.addChild(map);
  player.moveTo(500, 500);
  const enemies = widths.map((width) => {
    const enemy = map.addChild(new DisplayObject());
    enemy.setSize(width, width);
    enemy.setAnchor(0.5, 1);
    enemy.moveTo(525, 500).addScript(new AvoidHeroOverlap(player));
    return { width, enemy };
  });
  runFor(1000);
  const [small, giant] = enemies.sort((a, b) => a.width - b.width).map(({ enemy }) => enemy.drawOffsetY);
  expect(giant).toBe(0);
  expect(small).toBeGreaterThan(10);
});

test('ScreenShake moves the map and soon stops', () => {
  const screenShake = new ScreenShake();
  screenShake.begin(1);
  const offsets = Array.from({ length: 40 }, () => {
    map.moveTo(-300, -100);
    screenShake.shake(map);
    return Math.hypot(map.x + 300, map.y + 100);
  });
  expect(Math.max(...offsets)).toBeGreaterThan(8);
  expect(Math.max(...offsets)).toBeLessThan(20);
  expect(offsets.at(-1)).toBe(0);
});

test('centerMapOnTarget follows the player of one half of the screen', () => {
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

test('a player who walks against a wall slides along it', () => {
  const walls = [new Rectangle(200, 0, 50, 1000)];
  player.moveTo(175, 500);
  walk(player, 5, 5, walls);
  expect([player.x, player.y]).toEqual([180, 505]);
  walk(player, 5, 5, walls);
  expect([player.x, player.y]).toEqual([180, 510]);
});

test('a player inside a wall can leave it, but not enter another one', () => {
  map.setSize(3000, 1000);
  const walls = [new Rectangle(200, 0, 50, 1000), new Rectangle(250, 0, 50, 1000), ...borderWallsOf(map)];
  player.moveTo(228, 999);
  walk(player, 5, 5, walls);
  expect([player.x, player.y]).toEqual([228, 999]);
  walk(player, -60, 0, walls);
  walk(player, 60, 0, walls);
  expect(player.x).toBe(168);
});

test('a player can jump through a platform from below and land on it', () => {
  const speed = { y: 0 };
  const platforms = [new Rectangle(0, 500, 1000, 50), new Rectangle(100, 400, 200, 20)];
  const stepsUntilStanding = () => {
    let steps = 1;
    while (!fall(player, speed, platforms)) steps++;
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

test("paths don't wrap around the edges of the map", () => {
  const pathFinder = new PathFinder({ width: 2000, height: 800 }, [new Rectangle(900, 100, 80, 600)]);
  const next = pathFinder.nextWaypoint({ x: 1700, y: 400 }, [new Rectangle(100, 300, 200, 200)]);
  expect(next!.x).toBeLessThan(1700);
});
