/*
 * Plays whole chases through the real windows and checks how they end and what the player can do
 * afterwards. A new chase starts before each test. The helpers drag the hero and let game time
 * pass until a result window appears, and the tests then read the outcome from that window's open
 * data.
 */
import { beforeEach, expect, test } from 'vitest';
import { driver, runFor } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { makeNextVideoLast } from '#tests/harness/makeNextVideoLast';
import { ChaseOutcome, SupermanResultWnd } from '../../../src/games/zadurivUduduzuv/SupermanResultWnd.ts';
import type { Player } from './zadurivHero.ts';
import { playChase, resultWindow, scene, startChase, steadyPlayer, waitAt } from './zadurivHero.ts';

/** Flies into obstacles on purpose. */
const carelessPlayer: Player = { decisionIntervalMs: 150, aimErrorPx: 0, hitCost: -1000 };

beforeEach(startChase);

const isOpen = (windowName: string) => driver.windows().includes(windowName);

test('the player can pause a chase, lose it, retry, win and go home', () => {
  click('SupermanGameWnd/pauseBtn');
  click('SupermanPauseWnd/continue');
  // With these random obstacles, a careless player loses.
  driver.seed(3);
  playChase(carelessPlayer);
  expect(resultWindow()?.uiOpenData?.result).toBe(ChaseOutcome.EnemyEscaped);

  click('SupermanResultWnd/retryBtn');
  // `playChase()` stops as soon as it finds a result window, so the one from the lost chase has to
  // be gone before the next call.
  runFor(300);
  playChase(steadyPlayer);
  expect(resultWindow()?.uiOpenData?.result).toBe(ChaseOutcome.EnemyDefeated);

  click('SupermanResultWnd/homeBtn');
  runFor(500);
  expect(isOpen('SupermanGameWnd')).toBe(false);
});

/** Opens the result window as if the enemy had escaped after a ram. It offers a revive for a video. */
const showThatEnemyHasEscaped = () =>
  WindowMgr.Instance.openWindow(SupermanResultWnd, { result: ChaseOutcome.EnemyEscaped, wasRammed: true });

test('after a video, the hero chases the escaped enemy again', () => {
  const videoMs = 1000;
  const { m_superhuman1: hero, m_superhuman2: enemy } = scene();
  showThatEnemyHasEscaped();
  makeNextVideoLast(videoMs);

  click('SupermanResultWnd/reviveBtn');
  // The video still runs at this point, so the click alone must not close the window.
  expect(isOpen('SupermanResultWnd')).toBe(true);

  const timeToCloseWindowMs = 1000;
  runFor(videoMs + timeToCloseWindowMs);
  expect(isOpen('SupermanResultWnd')).toBe(false);

  // The hero stays in place horizontally or not, only the gap counts: it has to shrink within 100
  // ms.
  const distanceBefore = enemy.x - hero.x;
  runFor(100);
  expect(enemy.x - hero.x).toBeLessThan(distanceBefore);
});

test('the player can leave the game instead of watching a video', () => {
  showThatEnemyHasEscaped();

  click('SupermanResultWnd/homeBtn2');
  runFor(500);

  expect(isOpen('SupermanGameWnd')).toBe(false);
});

test('the player loses the chase by waiting at the upper edge of the screen', () => {
  const upperEdge = 0;

  // A share of 0 keeps the hero at the top, where it never dodges or aims.
  waitAt(upperEdge);

  expect(resultWindow()?.uiOpenData?.result).toBe(ChaseOutcome.EnemyEscaped);
});
