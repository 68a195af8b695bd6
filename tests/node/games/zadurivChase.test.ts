import { beforeEach, expect, test } from 'vitest';
import { driver, runFor } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { makeNextVideoLast } from '#tests/harness/makeNextVideoLast';
import { ChaseOutcome, SupermanResultWnd } from '../../../src/games/zadurivUduduzuv/SupermanResultWnd.ts';
import type { Player } from './zadurivHero.ts';
import { playChase, resultWindow, startChase, steadyPlayer, waitAt } from './zadurivHero.ts';

const carelessPlayer: Player = { decisionIntervalMs: 150, aimErrorPx: 0, hitCost: -1000 };

beforeEach(startChase);

const isOpen = (windowName: string) => driver.windows().includes(windowName);

test('the player can retry and win a chase after losing it', () => {
  // A pause doesn't end the chase.
  click('SupermanGameWnd/pauseBtn');
  click('SupermanPauseWnd/continue');
  driver.seed(3);
  playChase(carelessPlayer);
  expect(resultWindow()?.uiOpenData?.result).toBe(ChaseOutcome.EnemyEscaped);

  click('SupermanResultWnd/retryBtn');
  runFor(300);
  playChase(steadyPlayer);
  expect(resultWindow()?.uiOpenData?.result).toBe(ChaseOutcome.EnemyDefeated);

  click('SupermanResultWnd/homeBtn');
  runFor(500);
  expect(isOpen('SupermanGameWnd')).toBe(false);
});

/** The enemy has escaped after at least one ram, so the result window offers a revive. */
const showEscapeResult = () =>
  WindowMgr.Instance.openWindow(SupermanResultWnd, { result: ChaseOutcome.EnemyEscaped, wasRammed: true });

test('the chase continues after a video if the enemy has escaped', () => {
  const videoMs = 1000;
  showEscapeResult();
  makeNextVideoLast(videoMs);

  click('SupermanResultWnd/reviveBtn');
  expect(isOpen('SupermanResultWnd')).toBe(true);

  runFor(2 * videoMs);
  expect(isOpen('SupermanResultWnd')).toBe(false);
});

test('the player can leave the game instead of watching a video', () => {
  showEscapeResult();
  click('SupermanResultWnd/homeBtn2');
  runFor(500);
  expect(isOpen('SupermanGameWnd')).toBe(false);
});

test('the player loses the chase by waiting at the upper edge of the screen', () => {
  const upperEdge = 0;
  waitAt(upperEdge);
  expect(resultWindow()?.uiOpenData?.result).toBe(ChaseOutcome.EnemyEscaped);
});
