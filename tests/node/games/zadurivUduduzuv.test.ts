import { afterEach, beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { DisplayObject, input, runStep, STEP_MS } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { loadPackages } from '#tests/harness/loadPackages';
import { uiRoot } from '#toolkit';
import content from '../../../src/games/zadurivUduduzuv/content/ZadurivUduduzuv.ts';
import { QuadCollision } from '../../../src/games/zadurivUduduzuv/QuadCollision.ts';
import { SuperhumanAct } from '../../../src/games/zadurivUduduzuv/SuperhumanScript.ts';
import { SupermanEvents } from '../../../src/games/zadurivUduduzuv/SupermanEvents.ts';
import { ChaseOutcome, SupermanResultWnd } from '../../../src/games/zadurivUduduzuv/SupermanResultWnd.ts';
import { SupermanSceneCtrl } from '../../../src/games/zadurivUduduzuv/SupermanSceneCtrl.ts';
import {
  explosives,
  gameComp,
  SupermanUiBinder,
} from '../../../src/games/zadurivUduduzuv/ui/ZadurivUduduzuv.gen.ts';

/** A tenth of the scene's width. */
const TENTH_OF_WIDTH_PX = 128;
const HERO_X = TENTH_OF_WIDTH_PX;
const ENEMY_START_X = 7 * TENTH_OF_WIDTH_PX;
/** Further to the right, the enemy has escaped. */
const ENEMY_ESCAPE_X = 10 * TENTH_OF_WIDTH_PX;
/** The life bar shows one less after each ram, and the enemy is defeated below 0. */
const FULL_ENEMY_LIFE = 2;

// How the enemy moves relative to the hero.
const CATCH_UP_PX_PER_STEP = 0.8;
const ESCAPE_PX_PER_STEP = 0.5;
const PUSH_PX_PER_STEP = 5;
/** After a ram, the enemy immediately jumps ahead by this distance. Then the push begins. */
const RAM_JUMP_PX = 150;

let view: gameComp;
let chase: SupermanSceneCtrl;

beforeEach(() => {
  loadPackages([content]);
  SupermanUiBinder.bindAll();
  view = uiRoot.addChild(gameComp.createInstance());
  chase = new SupermanSceneCtrl(view);
});
afterEach(() => {
  chase.dispose();
  view.dispose();
});

const hero = () => view.m_Scene.m_superhuman1;
const enemy = () => view.m_Scene.m_superhuman2;
const enemyLife = () => view.m_superBar1.value;
const obstacles = () => view.m_Scene.m_explosivesScene.children;
const resultWindow = () => WindowMgr.Instance.getOpenWindow(SupermanResultWnd);
const result = () => resultWindow()?.uiOpenData?.result;

/** Runs the game without obstacles, by moving them out of the scene. */
function runSteps(steps: number): void {
  for (let i = 0; i < steps; i++) {
    for (const obstacle of obstacles()) obstacle.x = 5000;
    chase.onUpDate(STEP_MS);
    runStep();
  }
}

/** Moves the enemy directly in front of the hero, at the same height. */
function ramEnemy(): void {
  enemy().x = HERO_X + 20;
  hero().y = enemy().y;
  runSteps(1);
}

function defeatEnemy(): void {
  for (let ram = 0; ram < 3; ram++) ramEnemy();
  expect(result()).toBe(ChaseOutcome.EnemyDefeated);
}

function letEnemyEscape(): void {
  enemy().x = ENEMY_ESCAPE_X + 1;
  runSteps(1);
}

function retry(): void {
  resultWindow()?.close();
  EventBus.Send(SupermanEvents.MVC_RETRY);
}

test('without steering, the hero catches up with the enemy, but flies at another height and never hits it', () => {
  const stepsToCatchUp = (ENEMY_START_X - HERO_X) / CATCH_UP_PX_PER_STEP;

  runSteps(stepsToCatchUp + 400);

  expect(enemy().x).toBe(HERO_X);
  expect(enemyLife()).toBe(FULL_ENEMY_LIFE);
});

test('the hero comes closer to the enemy, but ramming the enemy pushes it ahead', () => {
  const { y: enemyStartY } = enemy();
  runSteps(180);
  expect(enemy().x).toBeCloseTo(ENEMY_START_X - 180 * CATCH_UP_PX_PER_STEP);

  ramEnemy();
  const xAfterRam = enemy().x;
  expect(xAfterRam).toBeGreaterThan(HERO_X + RAM_JUMP_PX);

  // The hero keeps flying towards the enemy, but the push is faster.
  runSteps(60);
  expect(enemy().x).toBeCloseTo(xAfterRam + 60 * (PUSH_PX_PER_STEP - CATCH_UP_PX_PER_STEP));
  expect(enemy().y, 'height of the enemy').toBe(enemyStartY);
});

test('the hero defeats the enemy by ramming it three times', () => {
  ramEnemy();
  expect(enemyLife()).toBe(FULL_ENEMY_LIFE - 1);

  ramEnemy();
  expect(result()).toBeUndefined();

  ramEnemy();
  expect(result()).toBe(ChaseOutcome.EnemyDefeated);
  expect(enemyLife()).toBe(FULL_ENEMY_LIFE - 3);
});

test('a retry after a victory starts the same chase again', () => {
  const chaseState = () => ({
    enemyX: enemy().x,
    enemyY: enemy().y,
    enemyLife: enemyLife(),
    heroAnimation: chase.superhumanScript.currentAct,
    isChaseRunning: chase.isSupermanMove,
  });
  const newChase = {
    enemyX: ENEMY_START_X,
    enemyY: enemy().y,
    enemyLife: FULL_ENEMY_LIFE,
    heroAnimation: SuperhumanAct.shanbi,
    isChaseRunning: true,
  };
  expect(chaseState()).toEqual(newChase);

  defeatEnemy();
  expect(chase.isSupermanMove).toBe(false);
  retry();
  expect(chaseState()).toEqual(newChase);

  // The rams of the old chase no longer push the enemy.
  runSteps(180);
  expect(enemy().x).toBeCloseTo(ENEMY_START_X - 180 * CATCH_UP_PX_PER_STEP);

  // The hero can win again.
  defeatEnemy();
});

/** Waits until this number of obstacles is flying, and returns them. They can't hit the hero yet. */
function waitForObstacles(count: number): readonly DisplayObject[] {
  const findFlyingObstacles = () =>
    obstacles().filter(
      (obstacle) => obstacle instanceof explosives && obstacle.m_state.selectedPage === 'flying',
    );
  for (let i = 0; i < 120 && findFlyingObstacles().length < count; i++) runSteps(1);
  const flyingObstacles = findFlyingObstacles().slice(0, count);
  expect(flyingObstacles).toHaveLength(count);
  return flyingObstacles;
}

/** Lets obstacles hit the hero, one in each step. */
function hitHeroWithObstacles(count: number): void {
  for (const obstacle of waitForObstacles(count)) {
    obstacle.moveTo(HERO_X, hero().y + 110);
    chase.onUpDate(STEP_MS);
  }
}

/** Runs one step, and returns how far the enemy gets ahead in it. A negative distance means that the hero catches up. */
function enemyLeadGainedInOneStep(): number {
  const xBefore = enemy().x;
  runSteps(1);
  return enemy().x - xBefore;
}

test('a hero who hits an obstacle falls behind the enemy, and falls behind faster after a second hit', () => {
  hitHeroWithObstacles(1);
  expect(enemyLeadGainedInOneStep()).toBeCloseTo(ESCAPE_PX_PER_STEP);

  retry();
  hitHeroWithObstacles(2);
  expect(enemyLeadGainedInOneStep()).toBeCloseTo(ESCAPE_PX_PER_STEP + PUSH_PX_PER_STEP);
});

test('a hero who has avoided obstacles for a while keeps catching up with the enemy despite a hit', () => {
  runSteps(100);

  hitHeroWithObstacles(1);

  expect(enemyLeadGainedInOneStep()).toBeCloseTo(-CATCH_UP_PX_PER_STEP);
});

test('after the enemy has escaped, the player can only revive if the hero has rammed it before', () => {
  const revivePage = () => resultWindow()?.view.m_revive.selectedPage;

  letEnemyEscape();
  // A revive would be the same as a new chase.
  expect({ result: result(), revive: revivePage() }).toEqual({
    result: ChaseOutcome.EnemyEscaped,
    revive: 'none',
  });

  retry();
  ramEnemy();
  letEnemyEscape();
  expect({ result: result(), revive: revivePage() }).toEqual({
    result: ChaseOutcome.EnemyEscaped,
    revive: 'offered',
  });
});

test('a revive removes the obstacles and brings the escaped enemy back, but does not restore its life', () => {
  ramEnemy();
  waitForObstacles(1);
  letEnemyEscape();

  EventBus.Send(SupermanEvents.MVC_REVIVE);

  expect({ enemyX: enemy().x, enemyLife: enemyLife(), obstacles: obstacles() }).toEqual({
    enemyX: ENEMY_START_X,
    enemyLife: FULL_ENEMY_LIFE - 1,
    obstacles: [],
  });
});

test('the city in the background fills even the widest screen', () => {
  const widestScreenPx = 1600;
  const { m_skyScene, m_phantomMap, m_buildingMap, m_mapScene } = view.m_Scene;

  runSteps(1);

  for (const row of [m_skyScene, m_phantomMap, m_buildingMap, m_mapScene]) {
    const lastPiece = row.children.at(-1)!;
    expect(row.x + lastPiece.x + lastPiece.width).toBeGreaterThan(widestScreenPx);
  }
});

test('the hero ignores a second finger while the first one drags', () => {
  const [firstFinger, secondFinger] = [1, 2];
  const { y: heroStartY } = hero();
  input.down(firstFinger, 640, 300);

  input.down(secondFinger, 640, 600);
  input.move(secondFinger, 640, 650);
  input.move(firstFinger, 640, 290);
  input.up(secondFinger, 640, 650);

  // The first finger still drags the hero.
  input.move(firstFinger, 640, 280);
  input.up(firstFinger, 640, 280);
  expect(hero().y - heroStartY).toBe(280 - 300);
});

interface BoxSetup {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  /** Rotation around the upper left corner, in degrees. */
  readonly angle?: number;
}

/** Creates a box with markers at its corners, and returns its quad. */
function quadOf({ x, y, width, height, angle = 0 }: BoxSetup) {
  const box = view.addChild(new DisplayObject().moveTo(x, y));
  box.angle = angle;
  const corner = (cx: number, cy: number) => box.addChild(new DisplayObject().moveTo(cx, cy));
  const [m_0, m_1, m_2, m_3] = [corner(0, 0), corner(width, 0), corner(width, height), corner(0, height)];
  return QuadCollision.getQuadPoints({ m_0, m_1, m_2, m_3 });
}

test('`getQuadPoints()` returns the coordinates of the corners multiplied by two', () => {
  const [, , lowerRightCorner] = quadOf({ x: 30, y: 40, width: 10, height: 20 });
  expect(lowerRightCorner).toEqual({ x: 2 * (30 + 10), y: 2 * (40 + 20) });
});

// A box whose right edge is at x = 150, and others next to it or across it.
const BOX = { x: 100, y: 100, width: 50, height: 50 };
const TOUCHING_BOX = { x: 150, y: 100, width: 20, height: 20 };
const SEPARATE_BOX = { x: 151, y: 100, width: 20, height: 20 };
const CROSSING_BAR = { x: 80, y: 120, width: 90, height: 10 };
/** Its left corner is at x = 140. Without the rotation, its left edge would be at x = 175. */
const ROTATED_BOX = { x: 175, y: 90, width: 50, height: 50, angle: 45 };

test.each([
  [
    'both collision checks find a box that touches the other one',
    TOUCHING_BOX,
    { simple: true, corner: true },
  ],
  ['no collision check finds a separate box', SEPARATE_BOX, { simple: false, corner: false }],
  [
    'only the simple collision check finds a bar that crosses a box without a corner inside',
    CROSSING_BAR,
    { simple: true, corner: false },
  ],
  [
    'only the collision check for corners takes the rotation of a box into account',
    ROTATED_BOX,
    { simple: false, corner: true },
  ],
])('%s', (_title, other, isFound) => {
  const [quad, otherQuad] = [quadOf(BOX), quadOf(other)];

  expect({
    simple: QuadCollision.ifbox(quad, otherQuad),
    corner: QuadCollision.isQuadOverlap(quad, otherQuad),
  }).toEqual(isFound);
});
