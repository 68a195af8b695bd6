import { afterEach, expect, test } from 'vitest';
import { DisplayObject, runFor, stage } from '#engine';
import type { PackageData } from '#toolkit';
import { UiPackage } from '#toolkit';
import { GetRandNub2, parseColor, TweenEmitter } from './TweenEmitter.ts';

const data: PackageData = {
  id: 'particle',
  name: 'Home',
  sheets: [],
  resolution: 1,
  items: { a: { type: 'component', kind: 'component', name: 'tww', width: 5, height: 5, parts: [] } },
};

afterEach(() => {
  stage.disposeChildren();
});

function startTrail() {
  UiPackage.add('test/Home', data);
  const hero = stage.addChild(new DisplayObject()).moveTo(300, 300);
  const shrink = { alpha: [-1, -0.5, true], Scale: [-1, -1, true] } as const;
  const emitter = TweenEmitter.create(hero, 'tww', [0, -50], [10, 10], [20, 20], [1000, 1000], [], shrink);
  emitter.play();
  return { hero, emitter };
}

test('particles shrink and are reused', () => {
  startTrail();
  runFor(500);
  const [, first] = stage.children;
  expect([first!.x, first!.y, first!.width]).toEqual([300, 250, 20]);
  expect(first!.scaleX).toBeCloseTo(0.5, 1);
  runFor(600);
  const count = stage.children.length;
  runFor(3000);
  expect(stage.children.length).toBeLessThanOrEqual(count + 1);
});

test.each(['removed', 'disposed'])('an emitter stops when its owner is %s', (event) => {
  const { hero, emitter } = startTrail();
  expect(TweenEmitter.List.has(emitter.ID)).toBe(true);
  runFor(100);
  if (event === 'disposed') hero.dispose();
  else hero.removeFromParent();
  runFor(1200);
  expect([TweenEmitter.List.has(emitter.ID), stage.children.length]).toEqual([false, 0]);
});

test('parseColor accepts three or six digits', () => {
  const results = Array.from({ length: 500 }, () => GetRandNub2(-2, 1));
  expect([...new Set(results)].sort((a, b) => a - b)).toEqual([-2, -1, 0, 1]);
  expect(['#F0a', '#12345', '#0080ff'].map(parseColor)).toEqual([
    { r: 255, g: 0, b: 170 },
    null,
    { r: 0, g: 128, b: 255 },
  ]);
});
