import { afterEach, beforeEach, expect, test } from 'vitest';
import { DisplayObject, Point, Rectangle, runFor, stage } from '#engine';
import { ScreenShake } from '../effects/ScreenShake.ts';
import { AvoidHeroOverlap } from './AvoidHeroOverlap.ts';
import { borderWallsOf } from './boxes.ts';
import { centerMapOnTarget } from './centerMapOnTarget.ts';
import { fall, GROUND_GAP_PX } from './fall.ts';
import { PathFinder } from './PathFinder.ts';
import { scrollMapTo } from './scrollMapTo.ts';
import { walk } from './walk.ts';

/** Size of the stage in tests. */
const SCREEN = { width: 1280, height: 720 } as const;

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

test('the map scrolls with the player up to its edges', () => {
  const size = { width: 3000, height: 600 };
  stage.addChild(map).setSize(size.width, size.height);
  const mapPositionFor = (playerX: number) => {
    player.moveTo(playerX, 500);
    scrollMapTo(map, player);
    return positionOf(map);
  };

  // The map is lower than the screen, so it is aligned with the bottom.
  const y = SCREEN.height - size.height;
  expect(mapPositionFor(100)).toEqual({ x: 0, y });
  expect(mapPositionFor(1000)).toEqual({ x: SCREEN.width / 2 - 1000, y });
  expect(mapPositionFor(size.width - 100)).toEqual({ x: SCREEN.width - size.width, y });
});

test('with margins, the map scrolls beyond its edges', () => {
  const size = { width: 3000, height: 2000 };
  stage.addChild(map).setSize(size.width, size.height);
  const margins = { above: 100, below: 130, side: 300 };

  const nearTopLeft = { x: 20, y: 100 };
  player.moveTo(nearTopLeft.x, nearTopLeft.y);
  scrollMapTo(map, player, margins);
  expect(positionOf(map)).toEqual({ x: margins.side, y: margins.above });

  const nearBottomRight = { x: size.width - 20, y: size.height };
  player.moveTo(nearBottomRight.x, nearBottomRight.y);
  scrollMapTo(map, player, margins);
  expect(positionOf(map)).toEqual({
    x: SCREEN.width - size.width - margins.side,
    y: SCREEN.height - size.height - margins.below,
  });
});

/** Adds an enemy close to the player. It is drawn beside everyone whom it would cover. */
function addEnemyAt(x: number, y: number, width: number, height: number): DisplayObject {
  const enemy = map.addChild(new DisplayObject());
  enemy.setSize(width, height);
  enemy.setAnchor(0.5, 1);
  enemy.moveTo(x, y).addScript(new AvoidHeroOverlap(player));
  return enemy;
}

/** Returns the distance of each pair of points. */
function distancesBetween(points: readonly Point[]): number[] {
  return points.flatMap((a, i) => points.slice(i + 1).map((b) => Math.hypot(a.x - b.x, a.y - b.y)));
}

test('enemies at the same position are drawn side by side, but keep their real position', () => {
  stage.addChild(map);
  player.moveTo(500, 500);
  const size = { width: 80, height: 100 };
  const besidePlayer = { x: player.x + 25, y: player.y };
  const enemies = [0, 1, 2].map(() => addEnemyAt(besidePlayer.x, besidePlayer.y, size.width, size.height));
  // Enemies that look to the left are mirrored.
  for (const enemy of enemies) enemy.scaleX = -1;

  runFor(1000);

  const drawnMiddleOf = (fighter: DisplayObject) => fighter.middleIn(map);
  const distances = distancesBetween([player, ...enemies].map(drawnMiddleOf));
  expect(Math.min(...distances)).toBeGreaterThan(size.width / 2);

  const realMiddle = { x: besidePlayer.x, y: besidePlayer.y - size.height / 2 };
  const maxShiftPx = 125;
  for (const { x, y } of enemies.map(drawnMiddleOf)) {
    expect(x, 'is drawn on its side of the player').toBeGreaterThan(realMiddle.x);
    expect(Math.hypot(x - realMiddle.x, y - realMiddle.y), 'is drawn nearby').toBeLessThan(maxShiftPx);
  }

  const realLeftEdges = enemies.map((enemy) => enemy.boundsInParent().x);
  expect(new Set(realLeftEdges)).toEqual(new Set([besidePlayer.x - size.width / 2]));
});

test.each([
  ['small enemy', 'giant'],
  ['giant', 'small enemy'],
] as const)(
  'a small enemy is drawn further down the screen than a giant at the same position if the %s comes first',
  (...arrivals) => {
    stage.addChild(map);
    player.moveTo(500, 500);
    const sizes = { 'small enemy': 80, giant: 200 };
    const enemies = new Map<string, DisplayObject>();
    for (const kind of arrivals) {
      const size = sizes[kind];
      enemies.set(kind, addEnemyAt(525, 500, size, size));
    }

    runFor(1000);

    expect(enemies.get('giant')!.drawOffsetY).toBe(0);
    expect(enemies.get('small enemy')!.drawOffsetY).toBeGreaterThan(10);
  },
);

test('ScreenShake moves the map and soon stops', () => {
  const screenShake = new ScreenShake();
  const scrolledTo = { x: -300, y: -100 };
  const strongestHit = 1;
  const maxSteps = 40;

  screenShake.begin(strongestHit);
  const shakeDistances = Array.from({ length: maxSteps }, () => {
    // Games scroll the map in each step before they shake it.
    map.moveTo(scrolledTo.x, scrolledTo.y);
    screenShake.shake(map);
    return Math.hypot(map.x - scrolledTo.x, map.y - scrolledTo.y);
  });

  const largestDistancePx = Math.max(...shakeDistances);
  expect(largestDistancePx).toBeGreaterThan(8);
  expect(largestDistancePx).toBeLessThan(20);
  expect(shakeDistances.at(-1)).toBe(0);
});

test('on a split screen, the map scrolls with its player up to the edges of the map', () => {
  const half = stage.addChild(new DisplayObject().moveTo(SCREEN.width / 2, 0));
  half.setSize(SCREEN.width / 2, SCREEN.height);
  const size = { width: 3000, height: 2000 };
  half.addChild(map).setSize(size.width, size.height);
  const mapPositionFor = (x: number, y: number) => {
    player.moveTo(x, y);
    centerMapOnTarget(player, map, half, new Point());
    return positionOf(map);
  };

  const inMiddle = mapPositionFor(1000, 900);
  const atTopLeft = mapPositionFor(100, 100);
  const atBottomRight = mapPositionFor(size.width - 100, size.height - 100);

  expect(inMiddle).toEqual({ x: half.width / 2 - 1000, y: half.height / 2 - 900 });
  expect(atTopLeft).toEqual({ x: 0, y: 0 });
  expect(atBottomRight).toEqual({ x: half.width - size.width, y: half.height - size.height });
  half.dispose();
});

test('a player who walks against a wall slides along it', () => {
  const wall = new Rectangle(200, 0, 50, 1000);
  const xAtWall = wall.x - player.width / 2;
  player.moveTo(xAtWall - 5, 500);

  walk(player, 5, 5, [wall]);
  expect(positionOf(player)).toEqual({ x: xAtWall, y: 505 });

  walk(player, 5, 5, [wall]);
  expect(positionOf(player)).toEqual({ x: xAtWall, y: 510 });
});

test('a player inside a wall can leave it, but not enter it again or enter another one', () => {
  map.setSize(3000, 1000);
  const wall = new Rectangle(200, 0, 50, 1000);
  const wallToTheRight = new Rectangle(wall.right, 0, 50, 1000);
  const walls = [wall, wallToTheRight, ...borderWallsOf(map)];
  const distanceToOthers = 2;
  // The position of the player is the middle of their feet.
  const insideWall = {
    x: wallToTheRight.x - distanceToOthers - player.width / 2,
    y: map.height - distanceToOthers,
  };
  player.moveTo(insideWall.x, insideWall.y);

  // To the right is the other wall. Below the player is the border of the map, which is also a wall.
  walk(player, 5, 5, walls);
  expect(positionOf(player)).toEqual(insideWall);

  const wayOut = wall.width + 10;
  walk(player, -wayOut, 0, walls);
  expect(player.x).toBe(insideWall.x - wayOut);

  walk(player, wayOut, 0, walls);
  expect(player.x).toBe(insideWall.x - wayOut);
});

const GROUND = new Rectangle(0, 500, 1000, 50);
const PLATFORM = new Rectangle(100, 400, 200, 20);

/** Lets the player fall or rise until they stand on the ground or on the platform. Returns the number of steps. */
function runUntilStanding(speed: { y: number }): number {
  let steps = 1;
  while (!fall(player, speed, [GROUND, PLATFORM])) steps++;
  return steps;
}

test('a player lands on a platform, and on the ground after walking off the platform', () => {
  const speed = { y: 0 };
  player.moveTo(110, 300);
  runUntilStanding(speed);
  expect(player.y).toBe(PLATFORM.y - GROUND_GAP_PX);

  const besidePlatform = PLATFORM.x - player.width / 2 - 1;
  player.x = besidePlatform;
  runUntilStanding(speed);
  expect({ y: player.y, speed: speed.y }).toEqual({ y: GROUND.y - GROUND_GAP_PX, speed: 0 });

  const stepsOfStandingPlayer = runUntilStanding(speed);
  expect(stepsOfStandingPlayer).toBe(1);
});

test('a player can jump through a platform from below and land on it', () => {
  const jumpSpeed = { y: -13 };
  player.moveTo(110, GROUND.y - GROUND_GAP_PX);

  runUntilStanding(jumpSpeed);

  expect(player.y).toBe(PLATFORM.y - GROUND_GAP_PX);
});

test("paths don't wrap around the edges of the map", () => {
  const wall = new Rectangle(900, 100, 80, 600);
  const pathFinder = new PathFinder({ width: 2000, height: 800 }, [wall]);

  const targetLeftOfWall = new Rectangle(100, 300, 200, 200);
  const waypoint = pathFinder.nextWaypoint({ x: 1700, y: 400 }, [targetLeftOfWall]);

  expect(waypoint!.x).toBeLessThan(1700);
});
