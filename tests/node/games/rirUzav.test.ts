import { beforeEach, expect, test } from 'vitest';
import { driver, runFor } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { startGame } from '#tests/harness/startGame';
import figures from '../../../src/games/rirUzav/content/figures.ts';
import content from '../../../src/games/rirUzav/content/rirUzav.ts';
import '../../../src/games/rirUzav/launch.ts';
import { RirUzavGameWnd } from '../../../src/games/rirUzav/RirUzavGameWnd.ts';

beforeEach(() => startGame('RirUzav', content, figures));

test('opens', () => {
  runFor(1000);
  expect(WindowMgr.Instance.getOpenWindow(RirUzavGameWnd)).toBeDefined();
  expect(driver.windows()).toBeDefined();
});
