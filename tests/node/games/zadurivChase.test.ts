import { beforeEach, expect, test } from 'vitest';
import { driver, runFor } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { makeNextVideoLast } from '#tests/harness/makeNextVideoLast';
import { SupermanResultWnd } from '../../../src/games/zadurivUduduzuv/SupermanResultWnd.ts';
import type { Player } from './zadurivHero.ts';
import { playChase, resultWindow, startChase, steadyPlayer, waitAt } from './zadurivHero.ts';

const carelessPlayer: Player = { decisionIntervalMs: 150, aimErrorPx: 0, hitCost: -1000 };

beforeEach(startChase);

test('the player can retry and win a chase after losing it', () => {
  click('SupermanGameWnd/pauseBtn');
  click('SupermanPauseWnd/continue');
  driver.seed(3);
  playChase(carelessPlayer);
  expect(resultWindow()?.uiOpenData?.result).toBe(1);
  click('SupermanResultWnd/retryBtn');
  runFor(300);
  playChase(steadyPlayer);
  expect(resultWindow()?.uiOpenData?.result).toBe(0);
  click('SupermanResultWnd/homeBtn');
  runFor(500);
  expect(driver.windows()).not.toContain('SupermanGameWnd');
});

test('the player can watch a video to continue after the enemy has escaped', () => {
  const showEscapeResult = () =>
    WindowMgr.Instance.openWindow(SupermanResultWnd, { result: 1, wasRammed: true });
  showEscapeResult();
  makeNextVideoLast(1000);
  click('SupermanResultWnd/reviveBtn');
  expect(driver.windows()).toContain('SupermanResultWnd');
  runFor(2000);
  expect(driver.windows()).not.toContain('SupermanResultWnd');
  showEscapeResult();
  click('SupermanResultWnd/homeBtn2');
  runFor(500);
  expect(driver.windows()).not.toContain('SupermanGameWnd');
});

test('the player loses the chase by waiting at the upper edge of the screen', () => {
  waitAt(0);
  expect(resultWindow()?.uiOpenData?.result).toBe(1);
});
