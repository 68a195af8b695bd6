import { afterEach, beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { DisplayObject, input, runStep, STEP_MS } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { loadPackages } from '#tests/harness/loadPackages';
import { uiRoot } from '#toolkit';
import content from '../../../src/games/zadurivUduduzuv/content/ZadurivUduduzuv.ts';
import { QuadCollision } from '../../../src/games/zadurivUduduzuv/QuadCollision.ts';
import { SupermanEvents } from '../../../src/games/zadurivUduduzuv/SupermanEvents.ts';
import { SupermanResultWnd } from '../../../src/games/zadurivUduduzuv/SupermanResultWnd.ts';
import { SupermanSceneCtrl } from '../../../src/games/zadurivUduduzuv/SupermanSceneCtrl.ts';
import {
  explosives,
  gameComp,
  SupermanUiBinder,
} from '../../../src/games/zadurivUduduzuv/ui/ZadurivUduduzuv.gen.ts';

/** A tenth of the scene's width. */
const TENTH_OF_WIDTH_PX = 128;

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

const enemy = () => view.m_Scene.m_superhuman2;
const result = () => WindowMgr.Instance.getOpenWindow(SupermanResultWnd)?.uiOpenData?.result;

/** Runs the game without obstacles, by moving them out of the scene. */
function runSteps(steps: number): void {
  for (let i = 0; i < steps; i++) {
    for (const obstacle of view.m_Scene.m_explosivesScene.children) obstacle.x = 5000;
    chase.onUpDate(STEP_MS);
    runStep();
  }
}

/** Moves the enemy directly in front of the hero, at the same height. */
function ramEnemy(): void {
  enemy().x = TENTH_OF_WIDTH_PX + 20;
  view.m_Scene.m_superhuman1.y = enemy().y;
  runSteps(1);
}

test('without steering, the hero never hits the enemy', () => {
  runSteps(1400);
  expect([enemy().x, view.m_superBar1.value]).toEqual([TENTH_OF_WIDTH_PX, 2]);
});

test('the hero defeats the enemy by ramming it three times', () => {
  const { y } = enemy();
  for (let round = 0; round < 2; round++) {
    const { currentAct } = chase.superhumanScript;
    expect([view.m_superBar1.value, currentAct, chase.isSupermanMove]).toEqual([2, 'shanbi', true]);
    runSteps(180);
    expect(enemy().x).toBeCloseTo(7 * TENTH_OF_WIDTH_PX - 180 * 0.8);
    ramEnemy();
    expect([view.m_superBar1.value, enemy().x > TENTH_OF_WIDTH_PX + 150]).toEqual([1, true]);
    const xAfterRam = enemy().x;
    runSteps(60);
    expect(enemy().x - xAfterRam).toBeCloseTo(60 * (5 - 0.8));
    ramEnemy();
    expect(result()).toBeUndefined();
    ramEnemy();
    expect([view.m_superBar1.value, result(), chase.isSupermanMove, enemy().y]).toEqual([-1, 0, false, y]);
    WindowMgr.Instance.getOpenWindow(SupermanResultWnd)?.close();
    EventBus.Send(SupermanEvents.MVC_RETRY);
  }
});

test('the enemy gets further ahead when two obstacles hit the hero in quick succession', () => {
  const enemyMoveAfterHit = (steps: number, hits = 1) => {
    EventBus.Send(SupermanEvents.MVC_RETRY);
    runSteps(steps);
    const layer = view.m_Scene.m_explosivesScene;
    const getFlyingObstacles = () =>
      layer.children.filter(
        (obstacle) => obstacle instanceof explosives && obstacle.m_state.selectedIndex === 0,
      );
    for (let i = 0; i < 120 && getFlyingObstacles().length < hits; i++) runSteps(1);
    for (const obstacle of getFlyingObstacles().slice(0, hits)) {
      obstacle.moveTo(TENTH_OF_WIDTH_PX, view.m_Scene.m_superhuman1.y + 110);
      chase.onUpDate(STEP_MS);
    }
    const xBefore = enemy().x;
    runSteps(1);
    return enemy().x - xBefore;
  };
  for (const [steps, hits, expectedMove] of [
    [20, 1, 0.5],
    [20, 2, 5.5],
    [200, 1, -0.8],
  ] as const)
    expect(enemyMoveAfterHit(steps, hits)).toBeCloseTo(expectedMove);
});

test('the enemy does not regain health when the player revives', () => {
  const letEnemyEscape = () => {
    enemy().x = 10 * TENTH_OF_WIDTH_PX + 1;
    runSteps(1);
    return [result(), WindowMgr.Instance.getOpenWindow(SupermanResultWnd)?.view.m_revive.selectedPage];
  };
  // No revive is offered before the first ram, because it would be the same as a new chase.
  expect(letEnemyEscape()).toEqual([1, 'none']);
  WindowMgr.Instance.getOpenWindow(SupermanResultWnd)?.close();
  EventBus.Send(SupermanEvents.MVC_RETRY);
  ramEnemy();
  expect(letEnemyEscape()).toEqual([1, 'offered']);
  const obstacleLayer = view.m_Scene.m_explosivesScene;
  for (let i = 0; i < 60 && obstacleLayer.children.length === 0; i++) {
    chase.isSupermanMove = true;
    runSteps(1);
  }
  expect(obstacleLayer.children.length).toBeGreaterThan(0);
  EventBus.Send(SupermanEvents.MVC_REVIVE);
  expect(obstacleLayer.children).toEqual([]);
  expect([enemy().x, view.m_superBar1.value]).toEqual([7 * TENTH_OF_WIDTH_PX, 1]);
});

test('the city in the background fills even the widest screen', () => {
  runSteps(1);
  const { m_skyScene, m_phantomMap, m_buildingMap, m_mapScene } = view.m_Scene;
  for (const row of [m_skyScene, m_phantomMap, m_buildingMap, m_mapScene]) {
    const last = row.children.at(-1)!;
    expect(row.x + last.x + last.width).toBeGreaterThan(1600);
  }
});

test('the hero ignores a second finger while the first one drags', () => {
  const hero = view.m_Scene.m_superhuman1;
  const start = hero.y;
  input.down(1, 640, 300);
  input.down(2, 640, 600);
  input.move(2, 640, 650);
  input.move(1, 640, 290);
  input.up(2, 640, 650);
  input.move(1, 640, 280);
  input.up(1, 640, 280);
  expect(hero.y - start).toBe(-20);
});

/** Creates a box with markers at its corners, and returns its quad. */
function quadOfBox(x: number, y: number, width: number, height: number, angle = 0) {
  const box = view.addChild(new DisplayObject().moveTo(x, y));
  box.angle = angle;
  const corner = (cx: number, cy: number) => box.addChild(new DisplayObject().moveTo(cx, cy));
  const [m_0, m_1, m_2, m_3] = [corner(0, 0), corner(width, 0), corner(width, height), corner(0, height)];
  return QuadCollision.getQuadPoints({ m_0, m_1, m_2, m_3 });
}

test('collisions are detected between boxes and between rotated quads', () => {
  expect(quadOfBox(30, 40, 10, 20)[2]).toEqual({ x: 2 * 40, y: 2 * 60 });
  const box = quadOfBox(100, 100, 50, 50);
  const cases = [
    { other: quadOfBox(150, 100, 20, 20), boxes: true, corners: true },
    { other: quadOfBox(151, 100, 20, 20), boxes: false, corners: false },
    // Two bars that cross like a plus sign: no corner of one is inside the other.
    { other: quadOfBox(80, 120, 90, 10), boxes: true, corners: false },
    // The check for boxes ignores rotation.
    { other: quadOfBox(175, 90, 50, 50, 45), boxes: false, corners: true },
  ];
  for (const { other, boxes, corners } of cases) {
    expect([QuadCollision.ifbox(box, other), QuadCollision.isQuadOverlap(box, other)]).toEqual([
      boxes,
      corners,
    ]);
  }
});
