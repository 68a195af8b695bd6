import { beforeEach, expect, test } from 'vitest';
import { driver, runFor } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { makeNextVideoLast } from '#tests/harness/makeNextVideoLast';
import { SupermanResultWnd } from '../../../src/games/zadurivUduduzuv/SupermanResultWnd.ts';
import type { Player } from './zadurivHero.ts';
import { playChase, resultWindow, startChase, steady, waitAt } from './zadurivHero.ts';

const reckless: Player = { decisionIntervalMs: 150, aimErrorPx: 0, hitCost: -1000 };

beforeEach(startChase);

test('lost by flying into everything, tried again and won, and home', () => {
  click('SupermanGameWnd/pauseBtn');
  click('SupermanPauseWnd/continue');
  driver.seed(3);
  playChase(reckless);
  expect(resultWindow()?.uiOpenData?.result).toBe(1);
  click('SupermanResultWnd/retryBtn');
  runFor(300);
  playChase(steady);
  expect(resultWindow()?.uiOpenData?.result).toBe(0);
  click('SupermanResultWnd/homeBtn');
  runFor(500);
  expect(driver.windows()).not.toContain('SupermanGameWnd');
});

test('whoever has hurt the enemy may chase on, for a video, or go home', () => {
  const lose = () => WindowMgr.Instance.openWindow(SupermanResultWnd, { result: 1, wasRammed: true });
  lose();
  makeNextVideoLast(1000);
  click('SupermanResultWnd/reviveBtn');
  expect(driver.windows()).toContain('SupermanResultWnd');
  runFor(2000);
  expect(driver.windows()).not.toContain('SupermanResultWnd');
  lose();
  click('SupermanResultWnd/homeBtn2');
  runFor(500);
  expect(driver.windows()).not.toContain('SupermanGameWnd');
});

test('nobody wins who waits at the upper edge', () => {
  waitAt(0);
  expect(resultWindow()?.uiOpenData?.result).toBe(1);
});
