import { beforeEach, expect, test } from 'vitest';
import { driver, runFor } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { makeNextVideoLast } from '#tests/harness/makeNextVideoLast';
import { SupermanResultWnd } from '../../../src/games/zadurivUduduzuv/SupermanResultWnd.ts';
import type { Player } from './zadurivHero.ts';
import { chase, ending, startChase, steady, waitAt } from './zadurivHero.ts';

const reckless: Player = { lookMs: 150, misses: 0, hit: -1000 };

beforeEach(startChase);

test('lost by flying into everything, tried again and won, and home', () => {
  click('SupermanGameWnd/pauseBtn');
  click('SupermanPauseWnd/continue');
  driver.seed(3);
  chase(reckless);
  expect(ending()?.uiOpenData?.result).toBe(1);
  click('SupermanResultWnd/retryBtn');
  runFor(300);
  chase(steady);
  expect(ending()?.uiOpenData?.result).toBe(0);
  click('SupermanResultWnd/homeBtn');
  runFor(500);
  expect(driver.windows()).not.toContain('SupermanGameWnd');
});

test('whoever has hurt the enemy may chase on, for a video, or go home', () => {
  const lose = () => WindowMgr.Instance.openWindow(SupermanResultWnd, { result: 1, isHurt: true });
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
  expect(ending()?.uiOpenData?.result).toBe(1);
});
