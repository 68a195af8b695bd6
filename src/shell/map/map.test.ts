/*
 * Checks how maps scroll, how crowded enemies are drawn, and how characters walk, fall and find
 * their way. The tests share a map with one player on it, both created anew for each test. Tests
 * that only need coordinates within the map leave it off the stage, while those on scrolling, on
 * enemies and on the arrow add it. Time passes only through `runFor` or through direct calls of a
 * step function, so the results don't depend on a real clock.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { DisplayObject, Point, Rectangle, runFor, STEP_MS, stage } from '#engine';
import { ScreenShake } from '../effects/ScreenShake.ts';
import { AvoidHeroOverlap } from './AvoidHeroOverlap.ts';
import { borderWallsOf } from './boxes.ts';
import { centerMapOnTarget } from './centerMapOnTarget.ts';
import { fall, GROUND_GAP_PX } from './fall.ts';
import { PathFinder } from './PathFinder.ts';
import { PathPointer } from './PathPointer.ts';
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
  // The player's position is the middle of the feet: at x = 225, the player covers 205 to 245.
  player.setAnchor(0.5, 1);
});
afterEach(() => map.dispose());

/**
 * Copies the numbers, so that a result stays as it was when the map moves again.
 */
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
  // Centring the player at 2900 would need 640 - 2900 = -2260 and show 540 px beyond the right
  // edge. The map therefore stops at 1280 - 3000 = -1720.
  expect(mapPositionFor(size.width - 100)).toEqual({ x: SCREEN.width - size.width, y });
});

test('with margins, the map scrolls beyond its edges', () => {
  const size = { width: 3000, height: 2000 };
  stage.addChild(map).setSize(size.width, size.height);
  const margins = { above: 100, below: 130, side: 300 };

  const nearTopLeft = { x: 20, y: 100 };
  player.moveTo(nearTopLeft.x, nearTopLeft.y);
  scrollMapTo(map, player, margins);
  // Centring would put the map at x = 640 - 20 = 620, but the margin limits it to 300. The player
  // has to be this close to the corner, or the limits would not take effect.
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

describe('three enemies at the same position', () => {
  const SIZE = { width: 80, height: 100 } as const;
  /** Slightly to the right of the player. */
  const FEET = { x: 525, y: 500 } as const;
  // The position is at the feet, so the middle is half the height above it: (525, 450).
  const REAL_MIDDLE = new Point(FEET.x, FEET.y - SIZE.height / 2);
  let enemies: readonly DisplayObject[];

  // Runs after the outer `beforeEach`, so the map and the player already exist.
  beforeEach(() => {
    stage.addChild(map);
    player.moveTo(500, 500);
    enemies = [0, 1, 2].map(() => addEnemyAt(FEET.x, FEET.y, SIZE.width, SIZE.height));
    // Enemies that look to the left are mirrored.
    for (const enemy of enemies) enemy.scaleX = -1;
    const timeToMoveApartMs = 1000;
    runFor(timeToMoveApartMs);
  });

  const drawnMiddleOf = (fighter: DisplayObject) => fighter.middleIn(map);
  const distanceBetween = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);

  test('the enemies are drawn apart from each other and from the player', () => {
    const middles = [player, ...enemies].map(drawnMiddleOf);
    // Takes each pair once. Four characters give six distances, and nobody is compared with
    // themselves, which would give 0.
    const distances = middles.flatMap((middle, i) =>
      middles.slice(i + 1).map((other) => distanceBetween(middle, other)),
    );

    expect(Math.min(...distances)).toBeGreaterThan(SIZE.width / 2);
  });

  test('the enemies are drawn near their real position, on the same side of the player', () => {
    const maxDistancePx = 125;

    for (const drawnMiddle of enemies.map(drawnMiddleOf)) {
      // Stricter than being to the right of the player at 500: the enemies may only move away from
      // the player, beyond 525.
      expect(drawnMiddle.x).toBeGreaterThan(REAL_MIDDLE.x);
      expect(distanceBetween(drawnMiddle, REAL_MIDDLE)).toBeLessThan(maxDistancePx);
    }
  });

  test('the enemies are hit at their real position, not where they are drawn', () => {
    const realLeftEdge = FEET.x - SIZE.width / 2;

    // The left edge is 525 - 40 = 485, however far the enemy is drawn from there.
    for (const enemy of enemies) expect(enemy.boundsInParent().x).toBe(realLeftEdge);
  });
});

test.each([
  ['small enemy', 'giant'],
  ['giant', 'small enemy'],
] as const)(
  'a small enemy is drawn lower on the screen than a giant at the same position (added first: %s)',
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

    // The giant keeps its height in both orders of arrival, so only the small enemy gives way
    // downwards.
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
  // Exactly 0, not just close to it: after the shake, the map must be where the game scrolled it.
  expect(shakeDistances.at(-1)).toBe(0);
});

test('on a split screen, the map scrolls with its player up to the edges of the map', () => {
  // This is the right half, so its own x isn't 0. The expected map positions are relative to the
  // half and must not contain that offset.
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
  // `afterEach` only disposes of the map, so the half would otherwise stay on the stage for later
  // tests.
  half.dispose();
});

test('a player who walks against a wall slides along it', () => {
  const wall = new Rectangle(200, 0, 50, 1000);
  const xAtWall = wall.x - player.width / 2;
  player.moveTo(xAtWall - 5, 500);

  walk(player, 5, 5, [wall]);
  expect(positionOf(player)).toEqual({ x: xAtWall, y: 505 });

  // The player now touches the wall at x = 180. Only the sideways part of the step is blocked, and
  // the feet still move down by 5.
  walk(player, 5, 5, [wall]);
  expect(positionOf(player)).toEqual({ x: xAtWall, y: 510 });
});

test('a player inside a wall can leave it, but not enter it again', () => {
  const wall = new Rectangle(200, 0, 50, 1000);
  player.moveTo(225, 500);

  // The player is 40 px wide, so only the second step leads out of the wall.
  walk(player, -30, 0, [wall]);
  walk(player, -30, 0, [wall]);
  expect(player.x).toBe(165);

  // At 195, the player's right side would be at 215, inside the wall. The step is dropped as a
  // whole, not shortened to end at the wall at 180.
  walk(player, 30, 0, [wall]);
  expect(player.x).toBe(165);
});

test('a player inside a wall can neither enter the next wall nor leave the map', () => {
  // `borderWallsOf` reads this size, which puts the lower border at y = 1000.
  map.setSize(3000, 1000);
  const wall = new Rectangle(200, 0, 50, 1000);
  const nextWall = new Rectangle(250, 0, 50, 1000);
  // The right side of the player is 2 px from the next wall, and the feet are 2 px from the lower edge of the map.
  const cornerOfWall = { x: 248 - player.width / 2, y: 998 };
  player.moveTo(cornerOfWall.x, cornerOfWall.y);

  // Each direction is blocked by a different wall: the right side would get to 253, beyond 250,
  // and the feet to 1003, beyond 1000.
  walk(player, 5, 5, [wall, nextWall, ...borderWallsOf(map)]);

  expect(positionOf(player)).toEqual(cornerOfWall);
});

const GROUND = new Rectangle(0, 500, 1000, 50);
const PLATFORM = new Rectangle(100, 400, 200, 20);

/** Lets the player fall or rise until they stand on the ground or on the platform. Returns the number of steps. */
function runUntilStanding(speed: { y: number }): number {
  // Starts at 1 because the call that lands ends the loop without being counted. The player must
  // be above something to land on, or the loop never ends.
  let steps = 1;
  while (!fall(player, speed, [GROUND, PLATFORM])) steps++;
  return steps;
}

test('a player lands on a platform, and on the ground after walking off the platform', () => {
  const speed = { y: 0 };
  // The player covers 90 to 130 and so is only partly above the platform, which begins at 100.
  // That is enough to land.
  player.moveTo(110, 300);
  runUntilStanding(speed);
  expect(player.y).toBe(PLATFORM.y - GROUND_GAP_PX);

  // At x = 79, the player's right side is at 99, just left of the platform.
  const besidePlatform = PLATFORM.x - player.width / 2 - 1;
  player.x = besidePlatform;
  runUntilStanding(speed);
  expect({ y: player.y, speed: speed.y }).toEqual({ y: GROUND.y - GROUND_GAP_PX, speed: 0 });

  // Gravity pulls at a standing player, too: the speed becomes 0.5, the ground counts as reached
  // again, and the player moves by 0 px.
  const stepsOfStandingPlayer = runUntilStanding(speed);
  expect(stepsOfStandingPlayer).toBe(1);
});

test('a player can jump through a platform from below and land on it', () => {
  // Gravity is added before the first move, so the player rises by 12.5, 12, 11.5 and so on, 162.5
  // px in total. The feet get from 499 to 336.5, well above the platform at 400.
  const jumpSpeed = { y: -13 };
  player.moveTo(110, GROUND.y - GROUND_GAP_PX);

  runUntilStanding(jumpSpeed);

  expect(player.y).toBe(PLATFORM.y - GROUND_GAP_PX);
});

test("paths don't wrap around the edges of the map", () => {
  const wall = new Rectangle(900, 100, 80, 600);
  const pathFinder = new PathFinder({ width: 2000, height: 800 }, [wall]);

  const targetLeftOfWall = new Rectangle(100, 300, 200, 200);
  // The wall blocks the direct line, so the squares are searched. If rows were joined at their
  // ends, the way over the right edge, seven squares away, would be shorter than the one around
  // the wall.
  const waypoint = pathFinder.nextWaypoint({ x: 1700, y: 400 }, [targetLeftOfWall]);

  expect(waypoint!.x).toBeLessThan(1700);
});

test('an arrow that reaches beyond a close goal points down at it instead', () => {
  stage.addChild(map);
  player.moveTo(500, 500);
  // Its middle is about 73 px from the player, which must be less than the arrow's usual distance.
  const goal = new Rectangle(540, 450, 60, 60);
  const arrow = map.addChild(new DisplayObject());
  const pointer = new PathPointer(player, new PathFinder({ width: 1000, height: 1000 }, []), () => [goal]);

  arrow.addScript(pointer).pointsDownAtCloseGoals = true;
  // One step is enough, because the pointer looks for the way in its first update.
  runFor(STEP_MS);

  const down = Math.PI / 2;
  expect(arrow.rotation).toBe(down);
  expect(arrow.x).toBe(goal.x + goal.width / 2);
  expect(arrow.y).toBeLessThan(goal.y);
});
