import { expect, test } from 'vitest';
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

test('a second message replaces the first and is shown for its full time', () => {
  UiPackage.add('test/DovaVev', data);
  stage.addChild(uiRoot);
  CenterTips.showTips('first');
  runFor(1000);
  CenterTips.showTips('second');
  const [toast, ...others] = uiRoot.children;
  expect(others).toEqual([]);
  expect(toast).toMatchObject({ x: (stage.width - 300) / 2, y: stage.height / 2 - 50, alpha: 1 });
  runFor(1500);
  expect(toast!.parent).toBe(uiRoot);
  runFor(200);
  expect(uiRoot.children).toEqual([]);

  // The package may have been unloaded in the meantime, so the toast must be a new one.
  CenterTips.showTips('third');
  expect(uiRoot.children[0]).not.toBe(toast);
});
