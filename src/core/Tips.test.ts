/*
 * Shows toasts from a minimal package, moves the engine's time on with `runFor` and compares what
 * is left under `uiRoot`. Both tests share `uiRoot` and the static `Tips.tipsList`, so each must
 * leave them without toasts for the next.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { gameClock, runFor, stage } from '#engine';
import type { PackageData } from '#toolkit';
import { UiPackage, uiRoot } from '#toolkit';
import { Tips } from './Tips.ts';

const HEIGHT = 50;
/** After this time, a toast begins to fade out. */
const DISPLAY_MS = 2000;
const FADE_MS = 300;
const data: PackageData = {
  id: 'toastpkg',
  name: 'Loading',
  sheets: [],
  resolution: 1,
  items: {
    a: { type: 'component', kind: 'component', name: 'tipsComp', width: 300, height: HEIGHT, parts: [] },
  },
};

beforeEach(() => {
  UiPackage.add('test/Loading', data);
  stage.addChild(uiRoot);
});
// Longer than display and fade together (2000 + 300 ms), so toasts left over from a failed test
// are gone before the next one.
afterEach(() => runFor(3000));

const positions = () => uiRoot.children.map(({ y }) => Math.round(y));

test('toasts are stacked, and the others move up when the oldest disappears', () => {
  const [top, gap] = [30, 10];
  const secondPosition = top + HEIGHT + gap;
  Tips.showTips('first');
  runFor(500);
  Tips.showTips('second');
  expect(positions()).toEqual([top, secondPosition]);

  const untilFirstFades = DISPLAY_MS - 500;
  // About 2050 ms after it appeared, the first toast is 50 ms into its fade, and the second is on
  // its way from y = 90 to 30.
  runFor(untilFirstFades + 50);
  const [oldest, next] = uiRoot.children;
  expect(oldest!.scaleX).toBeLessThan(1);
  expect(next!.y).toBeLessThan(secondPosition);
  const toastsThatStay = Tips.tipsList;
  expect(toastsThatStay).toEqual([next]);

  runFor(FADE_MS + 50);
  expect(positions()).toEqual([top]);

  // The second toast disappears half a second after the first one.
  runFor(500);
  expect(positions()).toEqual([]);
});

test('toasts disappear even while the game is paused', () => {
  gameClock.pause(Tips);

  Tips.showTips('paused');
  runFor(DISPLAY_MS + FADE_MS + 200);
  gameClock.resume(Tips);

  expect(uiRoot.children).toHaveLength(0);
});
