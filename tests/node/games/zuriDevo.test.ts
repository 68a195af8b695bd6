import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { Tips } from '#core/Tips';
import { gameClock, input, runFor, runStep } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { loadPackages } from '#tests/harness/loadPackages';
import { uiRoot } from '#toolkit';
import figures from '../../../src/games/zuriDevo/content/figures.ts';
import content from '../../../src/games/zuriDevo/content/zuriDevo.ts';
import { GameWnd, ZuriDevoUiBinder } from '../../../src/games/zuriDevo/ui/zuriDevo.gen.ts';
import { ZuriDevoData } from '../../../src/games/zuriDevo/ZuriDevoData.ts';
import { ZuriDevoEvents } from '../../../src/games/zuriDevo/ZuriDevoEvents.ts';
import type { ZuriDevoPlayer } from '../../../src/games/zuriDevo/ZuriDevoPlayer.ts';
import { ZuriDevoResultWnd } from '../../../src/games/zuriDevo/ZuriDevoResultWnd.ts';
import { ZuriDevoScene } from '../../../src/games/zuriDevo/ZuriDevoScene.ts';

let view: GameWnd;
let scene: ZuriDevoScene;

beforeEach(() => {
  loadPackages([content], [figures]);
  ZuriDevoUiBinder.bindAll();
  ZuriDevoData.inst.currentLevel = 1;
  view = uiRoot.addChild(GameWnd.createInstance());
  scene = new ZuriDevoScene(view);
  run(200);
});
afterEach(() => {
  scene.dispose();
  view.dispose();
});

function run(ms: number): void {
  for (let step = ms / 16; step > 0; step--) {
    scene.update();
    runStep();
  }
}

/** Places a player to the left of a component and lets them run into it. */
function runInto(runner: ZuriDevoPlayer, componentName: string, distance = 10): void {
  const { x, y, width, height, anchorX, anchorY } = scene.levelComp.getChild(componentName)!;
  const bottomY = y + height * (1 - anchorY);
  runner.sprite.moveTo(x - width * anchorX - runner.sprite.width - distance, bottomY - runner.sprite.height);
  runner.direction = 1;
  run(400);
  runner.direction = 0;
}

const result = () => WindowMgr.Instance.getOpenWindow(ZuriDevoResultWnd)?.uiOpenData?.result;

test('the players win the level when both have gone through the unlocked door', () => {
  const tips = vi.spyOn(Tips, 'showTips');
  for (let attempt = 1; attempt <= 2; attempt++) {
    const { player1, player2 } = scene;
    player1.sprite.x = player2.sprite.x = 3500;
    runInto(player1, 'door');
    const door = scene.levelComp.getChild('door')!;
    expect([player1.body.touching.has(door), player1.isPass]).toEqual([true, false]);
    expect(view.m_keyNum.m_keyText.text).toBe('0/1');
    expect(tips).toHaveBeenCalledTimes(attempt);

    EventBus.Send(ZuriDevoEvents.MVC_GET_KEY);
    runInto(player1, 'door');
    expect([player1.isPass, view.m_keyNum.m_keyText.text, result()]).toEqual([true, '1/1', undefined]);
    const rope = scene.levelComp.getChild('line')!;
    expect([rope.x, rope.y]).toEqual([door.x + door.width / 2, door.y + door.height / 2]);
    runInto(player2, 'door');
    expect([result(), ZuriDevoData.inst.currentLevel]).toEqual([0, 2]);
    WindowMgr.Instance.getOpenWindow(ZuriDevoResultWnd)?.close();
    ZuriDevoData.inst.currentLevel = 1;
    EventBus.Send(ZuriDevoEvents.MVC_NEXT_LEVEL);
    run(200);
  }
});

test('the game returns to the first level after the players win the last level', () => {
  ZuriDevoData.inst.currentLevel = 3;
  EventBus.Send(ZuriDevoEvents.MVC_NEXT_LEVEL);
  expect(view.m_level.text).toBe('第3关');
  scene.player1.isPass = scene.player2.isPass = true;
  EventBus.Send(ZuriDevoEvents.MVC_PASS);
  const window = WindowMgr.Instance.getOpenWindow(ZuriDevoResultWnd)!;
  expect(window.view.m_goesOn.selectedPage).toBe('fromFirst');
  EventBus.Send(ZuriDevoEvents.MVC_NEXT_LEVEL);
  expect(view.m_level.text).toBe('第1关');
});

test('a player in the air cannot jump again before touching something', () => {
  const { player1 } = scene;
  const floorY = player1.sprite.y;
  player1.onJump(2);
  run(50);
  expect(player1.sprite.y).toBeCloseTo(floorY, 1);
  player1.onJump(1);
  run(160);
  const jumpY = player1.sprite.y;
  player1.onJump(1);
  run(400);
  expect(jumpY).toBeLessThan(floorY - 100);
  expect(player1.sprite.y).toBeCloseTo(floorY, 1);
  expect(player1.isJump).toBe(true);
});

test('a player cannot drag a standing partner along by the rope', () => {
  const { player1, player2 } = scene;
  const startX = player1.sprite.x;
  player2.direction = -1;
  run(700);
  const pushedX = player1.sprite.x;
  expect(pushedX).toBeLessThan(startX - 50);
  player2.direction = 1;
  run(1500);
  expect(player1.sprite.x).toBe(pushedX);
  expect(player2.sprite.x).toBeLessThan(pushedX + 310);
  player1.direction = 1;
  run(300);
  expect(player1.sprite.x).toBeGreaterThan(pushedX + 50);
});

test('a player can climb out of a gap by jumping from wall to wall', () => {
  ZuriDevoData.inst.currentLevel = 2;
  EventBus.Send(ZuriDevoEvents.MVC_NEXT_LEVEL);
  const { player1, player2 } = scene;
  // Removes the ground between the two pieces of land.
  scene.levelComp.children.find(({ x }) => x === 2280)?.dispose();
  player1.sprite.moveTo(2230, 180);
  run(200);
  const floor = player1.sprite.y;
  const otherFloor = floor + 100;
  player2.sprite.moveTo(2320, floor + 200);
  run(500);
  expect(player2.sprite.y).toBeGreaterThan(floor + 200);
  player2.direction = 1;
  for (let i = 0; i < 60 && player2.sprite.y > otherFloor; i++) {
    if (player2.isJump) {
      player2.onJump(2);
      player2.direction *= -1;
    }
    run(16);
  }
  player2.direction = 1;
  run(200);
  player2.direction = 0;
  run(400);
  expect(player2.body.grounded).toBe(true);
  expect(player2.sprite.y).toBeLessThanOrEqual(otherFloor + 1);
});

test('the players cannot revive before they reach the first revive point', () => {
  scene.player1.sprite.y = scene.player2.sprite.y = 1100;
  run(20);
  const view = WindowMgr.Instance.getOpenWindow(ZuriDevoResultWnd)?.view;
  expect([view?.m_result.selectedPage, view?.m_revive.selectedPage]).toEqual(['lost', 'none']);
});

test('both players continue at the last revive point after a revive', () => {
  const { player1, player2 } = scene;
  const flag = scene.levelComp.children.find(({ name, x }) => name.includes('revive') && x === 1480)!;
  player2.sprite.moveTo(flag.x - 100, flag.y - 200);
  player1.sprite.moveTo(flag.x + 20, flag.y - 100);
  run(300);
  player1.sprite.moveTo(600, 1100);
  run(20);
  expect(result()).toBeUndefined();
  player2.sprite.moveTo(620, 1100);
  run(500);
  expect([result(), ZuriDevoData.inst.currentLevel]).toEqual([1, 1]);

  EventBus.Send(ZuriDevoEvents.MVC_REVIVE);
  expect([player1.sprite.x, player1.sprite.y, player2.sprite.y]).toEqual([1520, 150, 0]);
  expect(player1.body.velocity).toEqual({ x: 0, y: 0 });

  EventBus.Send(ZuriDevoEvents.MVC_NEXT_LEVEL);
  EventBus.Send(ZuriDevoEvents.MVC_REVIVE);
  runFor(2000);
  expect(scene.player1.sprite.x).toBe(100);
  expect(scene.player1.sprite.y).toBeLessThan(720);
});

test('keys pressed during a pause have no effect afterwards', () => {
  const { velocity } = scene.player1.body;
  gameClock.pause(scene);
  input.keyDown(87);
  input.releaseAll();
  gameClock.resume(scene);
  expect(velocity.y).toBeCloseTo(0);
  input.keyDown(87);
  input.releaseAll();
  expect(velocity.y).toBeLessThan(0);
});
