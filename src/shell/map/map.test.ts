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

const positionOf = ({ x, y }: DisplayObject) => ({ x, y });

test.each([
  { place: 'at the left edge', playerX: 100, mapX: 0 },
  { place: 'in the middle', playerX: 1000, mapX: stage.width / 2 - 1000 },
  { place: 'at the right edge', playerX: 2900, mapX: stage.width - 3000 },
])('the map scrolls with a player $place, but not beyond its edges', ({ playerX, mapX }) => {
  const height = 600;
  stage.addChild(map).setSize(3000, height);
  player.moveTo(playerX, 500);

  scrollMapTo(map, player);

  // The map is lower than the screen, so it is aligned with the bottom.
  expect(positionOf(map)).toEqual({ x: mapX, y: stage.height - height });
});

test('with margins, the map scrolls beyond its edges', () => {
  const margins = { above: 100, below: 130, side: 300 };
  stage.addChild(map).setSize(3000, 2000);

  player.moveTo(20, 100);
  scrollMapTo(map, player, margins);
  expect(positionOf(map)).toEqual({ x: margins.side, y: margins.above });

  player.moveTo(2980, 2000);
  scrollMapTo(map, player, margins);
  expect(positionOf(map)).toEqual({
    x: stage.width - map.width - margins.side,
    y: stage.height - map.height - margins.below,
  });
});

test("enemies at the hero's position are drawn side by side, but keep their real position", () => {
  stage.addChild(map);
  player.moveTo(500, 500);
  const enemyX = 525;
  const enemies = [0, 1, 2].map(() => {
    const enemy = map.addChild(new DisplayObject());
    enemy.setSize(80, 100);
    enemy.setAnchor(0.5, 1);
    // Turned towards the hero, so their x axis is mirrored.
    enemy.scaleX = -1;
    enemy.moveTo(enemyX, 500).addScript(new AvoidHeroOverlap(player));
    return enemy;
  });

  runFor(1000);

  const drawnCenters = [player, ...enemies].map((character) => character.middleIn(map));
  const distances = drawnCenters.flatMap((a, i) =>
    drawnCenters.slice(i + 1).map((b) => Math.hypot(a.x - b.x, a.y - b.y)),
  );
  expect(Math.min(...distances)).toBeGreaterThan(40);
  const [, ...enemyCenters] = drawnCenters;
  for (const { x, y } of enemyCenters) {
    expect(x).toBeGreaterThan(enemyX);
    expect(Math.hypot(x - enemyX, y - 450)).toBeLessThan(125);
  }
  for (const enemy of enemies) expect(enemy.boundsInParent().x).toBe(enemyX - enemy.width / 2);
});

test.each([
  { order: 'the small enemy arrives first', widths: [80, 200] },
  { order: 'the giant arrives first', widths: [200, 80] },
])('a small enemy is drawn in front of a giant when $order', ({ widths }) => {
  stage.addChild(map);
  player.moveTo(500, 500);
  const enemies = widths.map((width) => {
    const enemy = map.addChild(new DisplayObject());
    enemy.setSize(width, width);
    enemy.setAnchor(0.5, 1);
    return enemy.moveTo(525, 500);
  });
  for (const enemy of enemies) enemy.addScript(new AvoidHeroOverlap(player));

  runFor(1000);

  const [smallEnemy, giant] = enemies.sort((a, b) => a.width - b.width);
  expect(giant!.drawOffsetY).toBe(0);
  expect(smallEnemy!.drawOffsetY).toBeGreaterThan(10);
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

test.each([
  { place: 'in the middle', player: { x: 1000, y: 900 }, expected: { x: 320 - 1000, y: 360 - 900 } },
  { place: 'at the top left', player: { x: 100, y: 100 }, expected: { x: 0, y: 0 } },
  {
    place: 'at the bottom right',
    player: { x: 2900, y: 1900 },
    expected: { x: 640 - 3000, y: 720 - 2000 },
  },
])('centerMapOnTarget follows a player $place in one half of the screen', ({ player: target, expected }) => {
  const half = stage.addChild(new DisplayObject().moveTo(640, 0));
  half.setSize(640, 720);
  half.addChild(map).setSize(3000, 2000);
  player.moveTo(target.x, target.y);

  centerMapOnTarget(player, map, half, new Point());

  expect(positionOf(map)).toEqual(expected);
  half.dispose();
});

test('a player who walks against a wall slides along it', () => {
  const wall = new Rectangle(200, 0, 50, 1000);
  const xAtWall = wall.x - player.width / 2;
  player.moveTo(175, 500);

  walk(player, 5, 5, [wall]);
  expect(positionOf(player)).toEqual({ x: xAtWall, y: 505 });

  walk(player, 5, 5, [wall]);
  expect(positionOf(player)).toEqual({ x: xAtWall, y: 510 });
});

test('a player inside a wall can leave it, but not enter another one', () => {
  map.setSize(3000, 1000);
  const walls = [new Rectangle(200, 0, 50, 1000), new Rectangle(250, 0, 50, 1000), ...borderWallsOf(map)];
  const start = { x: 228, y: 999 };
  player.moveTo(start.x, start.y);

  walk(player, 5, 5, walls);
  expect(positionOf(player)).toEqual(start);

  walk(player, -60, 0, walls);
  expect(player.x).toBe(start.x - 60);
  // Now the player is outside, and the wall stops them.
  walk(player, 60, 0, walls);
  expect(player.x).toBe(start.x - 60);
});

test('a player can jump through a platform from below and land on it', () => {
  const speed = { y: 0 };
  const floor = new Rectangle(0, 500, 1000, 50);
  const platform = new Rectangle(100, 400, 200, 20);
  const stepsUntilLanding = () => {
    let steps = 1;
    while (!fall(player, speed, [floor, platform])) steps++;
    return steps;
  };

  player.moveTo(platform.x + 10, 300);
  stepsUntilLanding();
  expect(player.y).toBe(platform.y - 1);

  const besidePlatform = platform.x - player.width / 2 - 1;
  player.x = besidePlatform;
  stepsUntilLanding();
  expect(player.y).toBe(floor.y - 1);
  expect(speed.y).toBe(0);

  player.x = platform.x + 10;
  // Without a jump, the player stays on the floor.
  expect(stepsUntilLanding()).toBe(1);
  speed.y = -13;
  stepsUntilLanding();
  expect(player.y).toBe(platform.y - 1);
});

test("paths don't wrap around the edges of the map", () => {
  const wall = new Rectangle(900, 100, 80, 600);
  const pathFinder = new PathFinder({ width: 2000, height: 800 }, [wall]);
  const start = { x: 1700, y: 400 };
  const targetArea = new Rectangle(100, 300, 200, 200);

  const waypoint = pathFinder.nextWaypoint(start, [targetArea]);

  expect(waypoint!.x).toBeLessThan(start.x);
});
