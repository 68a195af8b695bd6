/*
 * Plays the first level through the keyboard with short taps and random choices, and expects a
 * win. Each turn moves one of the two characters, more often the one behind, and compares its
 * place before and after the tap. If it hardly moved, it hops over whatever is in the way.
 */
import { expect, test } from 'vitest';
import { driver, input, runFor } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { startGame } from '#tests/harness/startGame';
import { Component } from '#toolkit';
import figures from '../../../src/games/zuriDevo/content/figures.ts';
import content from '../../../src/games/zuriDevo/content/zuriDevo.ts';
import '../../../src/games/zuriDevo/launch.ts';
import { ZuriDevoData } from '../../../src/games/zuriDevo/ZuriDevoData.ts';
import { ZuriDevoGameWnd } from '../../../src/games/zuriDevo/ZuriDevoGameWnd.ts';
import { ZuriDevoResultWnd } from '../../../src/games/zuriDevo/ZuriDevoResultWnd.ts';

const TAP_MS = 100;
/** Who comes less far with a tap has something in its way. */
const BLOCKED_BELOW = 10;
/**
 * Ends the loop if the level is never finished. No result exists then, and the last check fails.
 */
const MOST_TURNS = 400;

const red = { part: 'Player1', right: 68, jump: 87 } as const;
const blue = { part: 'Player2', right: 39, jump: 38 } as const;
type Friend = typeof red | typeof blue;

function placeOf({ part }: Friend): number {
  const { m_levelRoot } = WindowMgr.Instance.getOpenWindow(ZuriDevoGameWnd)!.view;
  return m_levelRoot.childrenOf(Component)[0]!.getChild(part)!.x;
}

function tap(key: number): void {
  input.keyDown(key);
  runFor(TAP_MS);
  input.keyUp(key);
}

/**
 * Takes 450 ms: 100 for the jump, 50 to rise, 100 to move and 200 to land.
 */
function hop({ jump, right }: Friend): void {
  tap(jump);
  runFor(50);
  tap(right);
  runFor(200);
}

/** As the picture at the cliff shows it: the one in front walks on while the other jumps. */
function pullUp(front: Friend, behind: Friend): void {
  // The key stays down during all four hops, so the one in front walks for about 1800 ms.
  input.keyDown(front.right);
  for (let i = 0; i < 4; i++) hop(behind);
  input.keyUp(front.right);
}

test('who taps briefly and falls into every ditch wins the first level', () => {
  ZuriDevoData.inst.currentLevel = 1;
  startGame('ZuriDevo', content, figures);
  driver.seed(3);
  const ending = () => WindowMgr.Instance.getOpenWindow(ZuriDevoResultWnd)?.uiOpenData;
  for (let turn = 0; turn < MOST_TURNS && !ending(); turn++) {
    const [behind, front] = placeOf(red) < placeOf(blue) ? [red, blue] : [blue, red];
    if (Math.random() < 0.15) pullUp(front, behind);
    const friend = Math.random() < 0.6 ? behind : front;
    const before = placeOf(friend);
    tap(friend.right);
    // Going from 500 to 506 is a gain of 6, which is below 10, so the character hops.
    if (placeOf(friend) - before < BLOCKED_BELOW) hop(friend);
    runFor(200);
  }
  expect(ending()?.result).toBe(0);
});
