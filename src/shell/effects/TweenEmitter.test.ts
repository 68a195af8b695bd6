import { afterEach, expect, test } from 'vitest';
import { DisplayObject, runFor, stage } from '#engine';
import type { PackageData } from '#toolkit';
import { UiPackage } from '#toolkit';
import { GetRandNub2, parseColor, TweenEmitter } from './TweenEmitter.ts';

const PARTICLE_NAME = 'tww';

const data: PackageData = {
  id: 'particle',
  name: 'Home',
  sheets: [],
  resolution: 1,
  items: { a: { type: 'component', kind: 'component', name: PARTICLE_NAME, width: 5, height: 5, parts: [] } },
};

afterEach(() => {
  stage.disposeChildren();
});

/** Leaves a trail of particles that shrink and fade for a second, 50 pixels above a hero. */
function startTrail() {
  UiPackage.add('test/Home', data);
  const hero = stage.addChild(new DisplayObject()).moveTo(300, 300);
  const offset = [0, -50] as const;
  const intervalMs = [10, 10] as const;
  const size = [20, 20] as const;
  const lifetimeMs = [1000, 1000] as const;
  const noColors = [] as const;
  const inHundredths = true;
  const shrinkAndFade = { Scale: [-1, -1, inHundredths], alpha: [-1, -0.5, inHundredths] } as const;
  const emitter = TweenEmitter.create(
    hero,
    PARTICLE_NAME,
    offset,
    intervalMs,
    size,
    lifetimeMs,
    noColors,
    shrinkAndFade,
  );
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
