/*
 * Tests the toast of `CenterTips` through the children of `uiRoot`, with a small package in place
 * of the real one. `runFor` moves the time forward between the checks. `CenterTips` keeps its
 * toast in a static field, so the tests share it.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { runFor, stage } from '#engine';
import type { PackageData } from '#toolkit';
import { UiPackage, uiRoot } from '#toolkit';
import { CenterTips } from './CenterTips.ts';

const data: PackageData = {
  id: 'centrtip',
  name: 'DovaVev',
  sheets: [],
  resolution: 1,
  items: {
    a: {
      type: 'component',
      kind: 'component',
      name: 'TitleComp',
      width: 300,
      height: 50,
      parts: [{ part: 'text', name: 'context' }],
    },
  },
};

const [TOAST_WIDTH, TOAST_HEIGHT] = [300, 50];

beforeEach(() => {
  UiPackage.add('test/DovaVev', data);
  stage.addChild(uiRoot);
});
// Disposing the toast makes the next `showTips` create a new one, so no test starts with the toast
// of another.
afterEach(() => uiRoot.disposeChildren());

test('a message is centred horizontally, and appears just above the middle of the screen', () => {
  CenterTips.showTips('first');

  expect(uiRoot.children[0]).toMatchObject({
    x: (stage.width - TOAST_WIDTH) / 2,
    y: stage.height / 2 - TOAST_HEIGHT,
  });
});

test('a second message replaces the first and is shown for its full time', () => {
  const fullTimeMs = 1600;
  CenterTips.showTips('first');
  runFor(1000);

  CenterTips.showTips('second');
  const [toast, ...otherToasts] = uiRoot.children;
  expect(otherToasts).toEqual([]);
  // The toast starts again where the first message did, and isn't faded.
  expect(toast).toMatchObject({ y: stage.height / 2 - TOAST_HEIGHT, alpha: 1 });

  // 1500 ms after the second message, the toast is still there; at 1700 ms it is gone. Without a
  // restart, it would have disappeared 600 ms after the second message.
  runFor(fullTimeMs - 100);
  expect(uiRoot.children).toEqual([toast]);
  runFor(200);
  expect(uiRoot.children).toEqual([]);
});

test('a message gets a new toast when the previous one has disappeared', () => {
  CenterTips.showTips('first');
  const [firstToast] = uiRoot.children;
  runFor(2000);
  expect(uiRoot.children).toEqual([]);

  // Meanwhile, the package of the first toast may have been unloaded.
  CenterTips.showTips('second');

  expect(uiRoot.children[0]).not.toBe(firstToast);
});
