/*
 * Runs two players through real levels and checks positions, the key counter and the result
 * window. A test places a player or sets a direction, lets time pass with run, and then reads the
 * sprites and bodies. Finding a key, starting a level and reviving are triggered over the event
 * bus. The helpers share the view and the scene that beforeEach has just built, so they must not
 * be called outside a test. The current level lives in a singleton that outlasts a test and has to
 * be set before the scene is created.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { Tips } from '#core/Tips';
import { gameClock, input, runFor, runStep } from '#engine';
import { middleOf } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import { loadPackages } from '#tests/harness/loadPackages';
import { Component, uiRoot } from '#toolkit';
import figures from '../../../src/games/zuriDevo/content/figures.ts';
import content from '../../../src/games/zuriDevo/content/zuriDevo.ts';
import { GameWnd, ZuriDevoUiBinder } from '../../../src/games/zuriDevo/ui/zuriDevo.gen.ts';
import { ZuriDevoData } from '../../../src/games/zuriDevo/ZuriDevoData.ts';
import { ZuriDevoEvents } from '../../../src/games/zuriDevo/ZuriDevoEvents.ts';
import type { ZuriDevoPlayer } from '../../../src/games/zuriDevo/ZuriDevoPlayer.ts';
import { LevelOutcome, ZuriDevoResultWnd } from '../../../src/games/zuriDevo/ZuriDevoResultWnd.ts';
import { ZuriDevoScene } from '../../../src/games/zuriDevo/ZuriDevoScene.ts';

/** Numbers of the players in events. */
const [PLAYER_1, PLAYER_2] = [1, 2];

let view: GameWnd;
let scene: ZuriDevoScene;

beforeEach(() => {
  loadPackages([content], [figures]);
  ZuriDevoUiBinder.bindAll();
  // A test can leave another number here, such as 2 after a win, so the level is set back first.
  ZuriDevoData.inst.currentLevel = 1;
  view = uiRoot.addChild(GameWnd.createInstance());
  scene = new ZuriDevoScene(view);
  run(200);
});
afterEach(() => {
  // The scene was built on the view, so it is disposed while the view still exists.
  scene.dispose();
  view.dispose();
});

/**
 * Updates the scene by hand before each engine step, counting one step per 16 ms. A remainder
 * costs a whole step: 200 ms gives 12.5, so the loop runs 13 times, and 20 ms gives 2 steps.
 */
function run(ms: number): void {
  for (let step = ms / 16; step > 0; step--) {
    scene.update();
    runStep();
  }
}

/** Places a player to the left of a component and lets them run into it. */
function runInto(runner: ZuriDevoPlayer, componentName: string, distance = 10): void {
  // The position of a component refers to its anchor. With y 500 and height 100, the bottom is at
  // 500 for an anchorY of 1, but at 600 for an anchorY of 0. The runner is placed with its feet on
  // that bottom line.
  const { x, y, width, height, anchorX, anchorY } = scene.levelComp.getChild(componentName)!;
  const bottomY = y + height * (1 - anchorY);
  runner.sprite.moveTo(x - width * anchorX - runner.sprite.width - distance, bottomY - runner.sprite.height);
  runner.direction = 1;
  run(400);
  // A direction stays in force until it is changed, so without this the player would keep walking
  // in later runs.
  runner.direction = 0;
}

const resultWindow = () => WindowMgr.Instance.getOpenWindow(ZuriDevoResultWnd);
/**
 * Undefined as long as no result window is open, which the tests use as the sign that the level is
 * still going on.
 */
const result = () => resultWindow()?.uiOpenData?.result;

/**
 * The event does not raise the number by itself: after startLevel(3) the view shows level 3. The
 * number therefore has to be set before the event is sent.
 */
function startLevel(level: number): void {
  ZuriDevoData.inst.currentLevel = level;
  EventBus.Send(ZuriDevoEvents.MVC_NEXT_LEVEL);
}

// ---- Winning

const keyCounterText = () => view.m_keyNum.m_keyText.text;

const findKey = () => EventBus.Send(ZuriDevoEvents.MVC_GET_KEY);

/** Moves both players to the last part of the level, so that the rope lets them reach the door. */
function movePlayersNearDoor(): void {
  scene.player1.sprite.x = 3500;
  scene.player2.sprite.x = 3500;
}

test('the players win when both have gone through the unlocked door', () => {
  const { player1, player2, levelComp } = scene;
  const [door, rope] = [levelComp.getChild('door')!, levelComp.getChild('line')!];
  movePlayersNearDoor();
  findKey();
  expect(keyCounterText()).toBe('1/1');

  // One player at the door is not enough: they count as passed, but no result may appear yet.
  runInto(player1, 'door');
  expect({ hasPassed: player1.isPass, result: result() }).toEqual({ hasPassed: true, result: undefined });
  expect({ x: rope.x, y: rope.y }, 'end of the rope').toEqual(middleOf(door));

  // The level number already moves to 2 with the win, before anybody asks for the next level.
  runInto(player2, 'door');
  expect({ result: result(), nextLevel: ZuriDevoData.inst.currentLevel }).toEqual({
    result: LevelOutcome.Won,
    nextLevel: 2,
  });
});

test('the door of each level is locked until the players find a new key', () => {
  // This key was found before the level starts, so it doesn't unlock the door.
  findKey();
  startLevel(1);
  run(200);
  // Read after the restart, so that the door and the players are those of the level being played.
  const { player1, player2, levelComp } = scene;
  const door = levelComp.getChild('door')!;
  movePlayersNearDoor();
  // Spying again on a method that is already spied on returns the same spy, so older calls are
  // cleared before exactly one is demanded below.
  const showTip = vi.spyOn(Tips, 'showTips').mockClear();

  runInto(player1, 'door');
  expect({ isAtDoor: player1.body.touching.has(door), hasPassed: player1.isPass }).toEqual({
    isAtDoor: true,
    hasPassed: false,
  });
  expect(keyCounterText()).toBe('0/1');
  expect(showTip).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('门锁着'));

  findKey();
  runInto(player1, 'door');
  runInto(player2, 'door');
  expect(result()).toBe(LevelOutcome.Won);
});

test('the game returns to the first level after the players win the last level', () => {
  startLevel(3);
  expect(view.m_level.text).toBe('第3关');

  // Sets the state after both have gone through the door, which saves walking through the whole
  // level.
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

  // The argument says whose jump button was pressed, and player 1 has to ignore the number 2.
  player1.onJump(PLAYER_2);
  run(50);

  expect(player1.sprite.y).toBeCloseTo(floorY, 1);
});

test('a player cannot jump again before landing', () => {
  const { player1 } = scene;
  const { y: floorY } = player1.sprite;
  player1.onJump(PLAYER_1);
  run(160);
  // Values of y grow downwards, so a smaller y means that the player is higher up.
  expect(player1.sprite.y).toBeLessThan(floorY - 100);

  // If this press in mid-air counted, the player would not be back on the floor after the time of
  // a single jump.
  player1.onJump(PLAYER_1);
  const timeToLandAfterOneJumpMs = 400;
  run(timeToLandAfterOneJumpMs);

  // The flag is true while the player is able to jump, not while they are jumping, hence the new
  // name.
  const { sprite, isJump: canJump } = player1;
  expect(sprite.y).toBeCloseTo(floorY, 1);
  expect(canJump).toBe(true);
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
  // The comparison is exact, because a taut rope must not move the standing partner by even a
  // fraction of a pixel.
  expect(partner.sprite.x).toBe(pushedX);
  expect(walker.sprite.x).toBeLessThan(pushedX + ropeLengthPx + 10);

  // The partner can still walk.
  partner.direction = 1;
  run(300);
  expect(partner.sprite.x).toBeGreaterThan(pushedX + 50);
});

const MIN_GAP_DEPTH_PX = 200;

/** Opens a gap between two pieces of land and puts a player into it. The partner stands on the left side. */
function putPlayerIntoGap() {
  startLevel(2);
  const { player1: partner, player2: climber, levelComp } = scene;
  const gapX = 2280;
  // The piece of ground is found by its exact x. If none matched, nothing would be removed, and
  // the check that the climber is deep in the gap is there to notice it.
  const groundInGap = levelComp.children.find(({ x }) => x === gapX);
  groundInGap?.dispose();
  partner.sprite.moveTo(gapX - 50, 180);
  run(200);
  // The partner has landed by now, so their y serves as the height of the left floor. The right
  // floor lies 100 px lower.
  const leftFloorY = partner.sprite.y;
  climber.sprite.moveTo(gapX + 40, leftFloorY + MIN_GAP_DEPTH_PX);
  run(500);
  return { climber, leftFloorY, rightFloorY: leftFloorY + 100 };
}

/** Lets a player jump at each wall and turn round, until they are as high as the floor beside the gap. */
function jumpFromWallToWall(climber: ZuriDevoPlayer, floorY: number): void {
  climber.direction = 1;
  // The limit of 60 rounds, about 960 ms, ends the loop even if the climber never gets high
  // enough. The test then fails in its checks instead of hanging.
  for (let step = 0; step < 60 && climber.sprite.y > floorY; step++) {
    // The climber can also jump while touching a wall. Turning round right after the jump carries
    // them to the opposite wall, where the next jump starts.
    if (climber.isJump) {
      climber.onJump(climber.playerIndex);
      climber.direction *= -1;
    }
    run(16);
  }
}

/** Lets a player who is high enough walk out of the gap to the right and land there. */
function stepOntoRightSide(climber: ZuriDevoPlayer): void {
  climber.direction = 1;
  run(200);
  climber.direction = 0;
  run(400);
}

test('a player can climb out of a gap by jumping from wall to wall', () => {
  const { climber, leftFloorY, rightFloorY } = putPlayerIntoGap();
  expect(climber.sprite.y, 'in the gap').toBeGreaterThan(leftFloorY + MIN_GAP_DEPTH_PX);

  jumpFromWallToWall(climber, rightFloorY);
  stepOntoRightSide(climber);

  expect(climber.body.grounded).toBe(true);
  expect(climber.sprite.y).toBeLessThanOrEqual(rightFloorY + 1);
});

test('keys pressed during a pause have no effect afterwards', () => {
  // This is the body's own velocity object, kept for the whole test. The later checks rely on the
  // body changing it in place.
  const { velocity } = scene.player1.body;
  const tapJumpKey = () => {
    input.keyDown('W'.charCodeAt(0));
    input.releaseAll();
  };

  gameClock.pause(scene);
  tapJumpKey();
  gameClock.resume(scene);
  expect(velocity.y).toBeCloseTo(0);

  // The same tap works once the pause is over, which shows that the first tap was dropped because
  // of the pause and not because the key does nothing.
  tapJumpKey();
  expect(velocity.y).toBeLessThan(0);
});

// ---- Reviving

function dropIntoWater({ sprite }: ZuriDevoPlayer): void {
  const belowWaterY = 1100;
  sprite.y = belowWaterY;
}

test('the players cannot revive before they reach the first revive point', () => {
  dropIntoWater(scene.player1);
  dropIntoWater(scene.player2);
  // Moving the sprite does not end the level by itself. The scene has to be updated before it
  // notices the fall.
  run(20);

  const { m_result, m_revive } = resultWindow()!.view;
  expect({ result: m_result.selectedPage, revive: m_revive.selectedPage }).toEqual({
    result: 'lost',
    revive: 'none',
  });
});

test('messages stay in front of the result window', () => {
  dropIntoWater(scene.player1);
  dropIntoWater(scene.player2);
  run(20);

  // Added after the result window has opened. The last child is drawn in front, so the window must
  // not move itself back to the end during the next steps.
  const message = uiRoot.addChild(new Component());
  run(20);

  expect(uiRoot.children.at(-1)).toBe(message);
});

/** Lets a player touch the first revive point. Returns the position of its middle. */
function touchRevivePoint(): number {
  const { player1, player2, levelComp } = scene;
  // The name alone may match other revive points, so the x of the first one is compared as well.
  const flag = levelComp.children.find(({ name, x }) => name.includes('revive') && x === 1480)!;
  player2.sprite.moveTo(flag.x - 100, flag.y - 200);
  player1.sprite.moveTo(flag.x + 20, flag.y - 100);
  run(300);
  return flag.x + flag.width / 2;
}

test('the players can continue at the last revive point after both have fallen into the water', () => {
  const { player1, player2 } = scene;
  const revivePointX = touchRevivePoint();

  dropIntoWater(player1);
  run(20);
  // A single player in the water does not lose the level while the partner is still standing.
  expect(result()).toBeUndefined();

  dropIntoWater(player2);
  run(500);
  expect({ result: result(), level: ZuriDevoData.inst.currentLevel }).toEqual({
    result: LevelOutcome.Lost,
    level: 1,
  });

  EventBus.Send(ZuriDevoEvents.MVC_REVIVE);
  // They fall from the sky, and the second player starts higher so that they don't overlap.
  const [skyY, higherSkyY] = [150, 0];
  // Checked before any time passes, since the players start to fall with the next step.
  expect(player1.sprite).toMatchObject({ x: revivePointX, y: skyY });
  expect(player2.sprite).toMatchObject({ x: revivePointX, y: higherSkyY });
  expect(player1.body.velocity).toEqual({ x: 0, y: 0 });
});

test('the revive point of one level has no effect in the next one', () => {
  const levelStartX = 100;
  const screenBottomY = 720;
  touchRevivePoint();

  // Nobody has won, so the number is still 1 and level 1 starts anew. The revive point touched
  // before must be forgotten all the same.
  EventBus.Send(ZuriDevoEvents.MVC_NEXT_LEVEL);
  EventBus.Send(ZuriDevoEvents.MVC_REVIVE);
  const timeToLandMs = 2000;
  runFor(timeToLandMs);

  expect(scene.player1.sprite.x).toBe(levelStartX);
  // A y above the bottom edge of the screen shows that the player has landed on the ground and not
  // dropped past it.
  expect(scene.player1.sprite.y).toBeLessThan(screenBottomY);
});
