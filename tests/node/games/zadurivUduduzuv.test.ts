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

function letEnemyEscape(): void {
  enemy().x = ENEMY_ESCAPE_X + 1;
  runSteps(1);
}

function retry(): void {
  resultWindow()?.close();
  EventBus.Send(SupermanEvents.MVC_RETRY);
}

test('without steering, the hero never hits the enemy', () => {
  const moreThanEnoughSteps = 1400;
  runSteps(moreThanEnoughSteps);

  expect({ enemyX: enemy().x, enemyLife: enemyLife() }).toEqual({
    enemyX: HERO_X,
    enemyLife: FULL_ENEMY_LIFE,
  });
});

test('the hero catches up with the enemy until a ram pushes the enemy ahead', () => {
  runSteps(180);
  expect(enemy().x).toBeCloseTo(ENEMY_START_X - 180 * CATCH_UP_PX_PER_STEP);

  ramEnemy();
  const xAfterRam = enemy().x;
  expect(xAfterRam).toBeGreaterThan(HERO_X + 150);

  runSteps(60);
  expect(enemy().x - xAfterRam).toBeCloseTo(60 * (PUSH_PX_PER_STEP - CATCH_UP_PX_PER_STEP));
});

test('the hero defeats the enemy by ramming it three times', () => {
  const { y: enemyY } = enemy();

  ramEnemy();
  expect(enemyLife()).toBe(FULL_ENEMY_LIFE - 1);

  ramEnemy();
  expect(result()).toBeUndefined();

  ramEnemy();
  expect({
    result: result(),
    enemyLife: enemyLife(),
    enemyY: enemy().y,
    isChaseRunning: chase.isSupermanMove,
  }).toEqual({
    result: ChaseOutcome.EnemyDefeated,
    enemyLife: FULL_ENEMY_LIFE - 3,
    enemyY,
    isChaseRunning: false,
  });
});

test('a retry after a victory starts the same chase again', () => {
  const chaseState = () => ({
    enemyLife: enemyLife(),
    heroAnimation: chase.superhumanScript.currentAct,
    isChaseRunning: chase.isSupermanMove,
  });
  const newChase = { enemyLife: FULL_ENEMY_LIFE, heroAnimation: SuperhumanAct.shanbi, isChaseRunning: true };
  expect(chaseState()).toEqual(newChase);

  for (let ram = 0; ram < 3; ram++) ramEnemy();
  retry();
  expect(chaseState()).toEqual(newChase);

  runSteps(180);
  expect(enemy().x).toBeCloseTo(ENEMY_START_X - 180 * CATCH_UP_PX_PER_STEP);
});

/** Lets obstacles hit the hero after some steps of a new chase. Returns how far the enemy then moves in one step. */
function enemyMoveAfterHits(hitCount: number, stepsBeforeHits: number): number {
  const findFlyingObstacles = () =>
    obstacles().filter(
      (obstacle) => obstacle instanceof explosives && obstacle.m_state.selectedPage === 'flying',
    );
  retry();
  runSteps(stepsBeforeHits);
  for (let i = 0; i < 120 && findFlyingObstacles().length < hitCount; i++) runSteps(1);

  for (const obstacle of findFlyingObstacles().slice(0, hitCount)) {
    obstacle.moveTo(HERO_X, hero().y + 110);
    chase.onUpDate(STEP_MS);
  }

  const xBefore = enemy().x;
  runSteps(1);
  return enemy().x - xBefore;
}

test('the enemy gets further ahead when two obstacles hit the hero in quick succession', () => {
  expect(enemyMoveAfterHits(1, 20)).toBeCloseTo(ESCAPE_PX_PER_STEP);
  expect(enemyMoveAfterHits(2, 20)).toBeCloseTo(ESCAPE_PX_PER_STEP + PUSH_PX_PER_STEP);
});

test('an obstacle does not stop a hero who has been catching up for a while', () => {
  const stepsLostPerHit = 100;
  expect(enemyMoveAfterHits(1, stepsLostPerHit + 10)).toBeCloseTo(-CATCH_UP_PX_PER_STEP);
});

test('the player can only revive if the hero has rammed the enemy', () => {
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

test('after a revive, the enemy is closer but has not regained any life', () => {
  ramEnemy();
  for (let i = 0; i < 60 && obstacles().length === 0; i++) runSteps(1);
  expect(obstacles().length).toBeGreaterThan(0);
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
  input.move(firstFinger, 640, 280);
  input.up(firstFinger, 640, 280);

  expect(hero().y - heroStartY).toBe(280 - 300);
});

/** Creates a box with markers at its corners, and returns its quad. */
function quadOfBox(x: number, y: number, width: number, height: number, angle = 0) {
  const box = view.addChild(new DisplayObject().moveTo(x, y));
  box.angle = angle;
  const corner = (cx: number, cy: number) => box.addChild(new DisplayObject().moveTo(cx, cy));
  const [m_0, m_1, m_2, m_3] = [corner(0, 0), corner(width, 0), corner(width, height), corner(0, height)];
  return QuadCollision.getQuadPoints({ m_0, m_1, m_2, m_3 });
}

/** A box, and other shapes next to it or across it. */
const createShapes = () => ({
  box: quadOfBox(100, 100, 50, 50),
  touchingBox: quadOfBox(150, 100, 20, 20),
  separateBox: quadOfBox(151, 100, 20, 20),
  /** Forms a plus sign with the box: no corner of one is inside the other. */
  crossingBar: quadOfBox(80, 120, 90, 10),
  /** Without its rotation, it would be next to the box. */
  rotatedBox: quadOfBox(175, 90, 50, 50, 45),
});

test('the corners of a quad are at twice the scale of the stage', () => {
  const [, , lowerRightCorner] = quadOfBox(30, 40, 10, 20);
  expect(lowerRightCorner).toEqual({ x: 2 * (30 + 10), y: 2 * (40 + 20) });
});

test('the collision check for boxes ignores rotation', () => {
  const { box, touchingBox, separateBox, crossingBar, rotatedBox } = createShapes();
  expect({
    touching: QuadCollision.ifbox(box, touchingBox),
    separate: QuadCollision.ifbox(box, separateBox),
    crossing: QuadCollision.ifbox(box, crossingBar),
    rotated: QuadCollision.ifbox(box, rotatedBox),
  }).toEqual({ touching: true, separate: false, crossing: true, rotated: false });
});

test('rotated quads collide when a corner of one is inside the other', () => {
  const { box, touchingBox, separateBox, crossingBar, rotatedBox } = createShapes();
  expect({
    touching: QuadCollision.isQuadOverlap(box, touchingBox),
    separate: QuadCollision.isQuadOverlap(box, separateBox),
    crossing: QuadCollision.isQuadOverlap(box, crossingBar),
    rotated: QuadCollision.isQuadOverlap(box, rotatedBox),
  }).toEqual({ touching: true, separate: false, crossing: false, rotated: true });
});
