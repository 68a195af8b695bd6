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
import { LevelOutcome, ZuriDevoResultWnd } from '../../../src/games/zuriDevo/ZuriDevoResultWnd.ts';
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

const resultWindow = () => WindowMgr.Instance.getOpenWindow(ZuriDevoResultWnd);
const result = () => resultWindow()?.uiOpenData?.result;

function startLevel(level: number): void {
  ZuriDevoData.inst.currentLevel = level;
  EventBus.Send(ZuriDevoEvents.MVC_NEXT_LEVEL);
}

// ---- Winning

const keyCounterText = () => view.m_keyNum.m_keyText.text;

/** Moves both players to the last part of the level, so that the rope lets them reach the door. */
function movePlayersNearDoor(): void {
  scene.player1.sprite.x = 3500;
  scene.player2.sprite.x = 3500;
}

test('a player without the key cannot go through the door, and gets a tip', () => {
  const { player1, levelComp } = scene;
  const door = levelComp.getChild('door')!;
  const tips = vi.spyOn(Tips, 'showTips').mockClear();
  movePlayersNearDoor();

  runInto(player1, 'door');

  expect({ isAtDoor: player1.body.touching.has(door), hasPassed: player1.isPass }).toEqual({
    isAtDoor: true,
    hasPassed: false,
  });
  expect(keyCounterText()).toBe('0/1');
  expect(tips).toHaveBeenCalledTimes(1);
});

test('the players win the level when both have gone through the unlocked door', () => {
  const { player1, player2, levelComp } = scene;
  const door = levelComp.getChild('door')!;
  const rope = levelComp.getChild('line')!;
  movePlayersNearDoor();
  EventBus.Send(ZuriDevoEvents.MVC_GET_KEY);
  expect(keyCounterText()).toBe('1/1');

  runInto(player1, 'door');
  expect({ hasPassed: player1.isPass, result: result() }).toEqual({ hasPassed: true, result: undefined });
  expect({ x: rope.x, y: rope.y }).toEqual({ x: door.x + door.width / 2, y: door.y + door.height / 2 });

  runInto(player2, 'door');
  expect({ result: result(), nextLevel: ZuriDevoData.inst.currentLevel }).toEqual({
    result: LevelOutcome.Won,
    nextLevel: 2,
  });
});

test('the players need a new key in the next level', () => {
  const tips = vi.spyOn(Tips, 'showTips');
  EventBus.Send(ZuriDevoEvents.MVC_GET_KEY);
  startLevel(1);
  run(200);
  movePlayersNearDoor();
  tips.mockClear();

  runInto(scene.player1, 'door');
  expect({ hasPassed: scene.player1.isPass, keys: keyCounterText() }).toEqual({
    hasPassed: false,
    keys: '0/1',
  });
  expect(tips).toHaveBeenCalledTimes(1);

  EventBus.Send(ZuriDevoEvents.MVC_GET_KEY);
  runInto(scene.player1, 'door');
  runInto(scene.player2, 'door');
  expect(result()).toBe(LevelOutcome.Won);
});

test('the game returns to the first level after the players win the last level', () => {
  startLevel(3);
  expect(view.m_level.text).toBe('第3关');

  scene.player1.isPass = true;
  scene.player2.isPass = true;
  EventBus.Send(ZuriDevoEvents.MVC_PASS);
  expect(resultWindow()?.view.m_goesOn.selectedPage).toBe('fromFirst');

  EventBus.Send(ZuriDevoEvents.MVC_NEXT_LEVEL);
  expect(view.m_level.text).toBe('第1关');
});

// ---- Moving

test("a player does not react to the other player's jump button", () => {
  const { player1 } = scene;
  const { y: floorY } = player1.sprite;
  player1.onJump(2);
  run(50);
  expect(player1.sprite.y).toBeCloseTo(floorY, 1);
});

test('a player in the air cannot jump again before touching something', () => {
  const { player1 } = scene;
  const { y: floorY } = player1.sprite;

  player1.onJump(1);
  run(160);
  expect(player1.sprite.y).toBeLessThan(floorY - 100);

  // A second jump would take longer than this.
  player1.onJump(1);
  run(400);
  expect(player1.sprite.y).toBeCloseTo(floorY, 1);
  expect(player1.isJump).toBe(true);
});

test('a player can push a standing partner, but not drag them along by the rope', () => {
  const { player1: partner, player2: walker } = scene;
  const ropeLengthPx = 300;
  const { x: startX } = partner.sprite;

  walker.direction = -1;
  run(700);
  const { x: pushedX } = partner.sprite;
  expect(pushedX).toBeLessThan(startX - 50);

  walker.direction = 1;
  run(1500);
  expect(partner.sprite.x).toBe(pushedX);
  expect(walker.sprite.x).toBeLessThan(pushedX + ropeLengthPx + 10);

  // The partner can still walk.
  partner.direction = 1;
  run(300);
  expect(partner.sprite.x).toBeGreaterThan(pushedX + 50);
});

test('a player can climb out of a gap by jumping from wall to wall', () => {
  startLevel(2);
  const { player1: partner, player2: climber, levelComp } = scene;
  // Removes the ground between two pieces of land. The partner holds the rope on the left one.
  const groundX = 2280;
  levelComp.children.find(({ x }) => x === groundX)?.dispose();
  partner.sprite.moveTo(groundX - 50, 180);
  run(200);
  const leftFloorY = partner.sprite.y;
  const rightFloorY = leftFloorY + 100;
  climber.sprite.moveTo(groundX + 40, leftFloorY + 200);
  run(500);
  expect(climber.sprite.y).toBeGreaterThan(leftFloorY + 200);

  // At each wall, the climber jumps and turns round.
  climber.direction = 1;
  for (let i = 0; i < 60 && climber.sprite.y > rightFloorY; i++) {
    if (climber.isJump) {
      climber.onJump(2);
      climber.direction *= -1;
    }
    run(16);
  }
  climber.direction = 1;
  run(200);
  climber.direction = 0;
  run(400);

  expect(climber.body.grounded).toBe(true);
  expect(climber.sprite.y).toBeLessThanOrEqual(rightFloorY + 1);
});

test('keys pressed during a pause have no effect afterwards', () => {
  const { velocity } = scene.player1.body;
  const tapJumpKey = () => {
    input.keyDown('W'.charCodeAt(0));
    input.releaseAll();
  };

  gameClock.pause(scene);
  tapJumpKey();
  gameClock.resume(scene);
  expect(velocity.y).toBeCloseTo(0);

  tapJumpKey();
  expect(velocity.y).toBeLessThan(0);
});

// ---- Reviving

/** Below this position, a player has fallen into the water and is lost. */
const LOST_Y = 1100;

test('the players cannot revive before they reach the first revive point', () => {
  scene.player1.sprite.y = LOST_Y;
  scene.player2.sprite.y = LOST_Y;
  run(20);

  const { m_result, m_revive } = resultWindow()!.view;
  expect({ result: m_result.selectedPage, revive: m_revive.selectedPage }).toEqual({
    result: 'lost',
    revive: 'none',
  });
});

/** Lets a player touch the first revive point. Returns the position of its middle. */
function touchRevivePoint(): number {
  const { player1, player2, levelComp } = scene;
  const flag = levelComp.children.find(({ name, x }) => name.includes('revive') && x === 1480)!;
  player2.sprite.moveTo(flag.x - 100, flag.y - 200);
  player1.sprite.moveTo(flag.x + 20, flag.y - 100);
  run(300);
  return flag.x + flag.width / 2;
}

test('the level is lost only when both players have fallen into the water', () => {
  const { player1, player2 } = scene;
  touchRevivePoint();

  player1.sprite.moveTo(600, LOST_Y);
  run(20);
  expect(result()).toBeUndefined();

  player2.sprite.moveTo(620, LOST_Y);
  run(500);
  expect({ result: result(), level: ZuriDevoData.inst.currentLevel }).toEqual({
    result: LevelOutcome.Lost,
    level: 1,
  });
});

test('both players continue at the last revive point after a revive', () => {
  const { player1, player2 } = scene;
  const revivePointX = touchRevivePoint();
  player1.sprite.moveTo(600, LOST_Y);
  player2.sprite.moveTo(620, LOST_Y);
  run(500);

  EventBus.Send(ZuriDevoEvents.MVC_REVIVE);

  // They fall from the sky, one above the other.
  expect({ x: player1.sprite.x, y: player1.sprite.y }).toEqual({ x: revivePointX, y: 150 });
  expect({ x: player2.sprite.x, y: player2.sprite.y }).toEqual({ x: revivePointX, y: 0 });
  expect(player1.body.velocity).toEqual({ x: 0, y: 0 });
});

test('the revive point of one level has no effect in the next one', () => {
  const levelStartX = 100;
  const groundY = 720;
  touchRevivePoint();

  EventBus.Send(ZuriDevoEvents.MVC_NEXT_LEVEL);
  EventBus.Send(ZuriDevoEvents.MVC_REVIVE);
  runFor(2000);

  expect(scene.player1.sprite.x).toBe(levelStartX);
  expect(scene.player1.sprite.y).toBeLessThan(groundY);
});
