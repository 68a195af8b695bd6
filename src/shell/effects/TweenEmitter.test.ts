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

test('a particle starts at the offset from its owner, and shrinks', () => {
  const { hero } = startTrail();

  runFor(500);

  const [, particle] = stage.children;
  expect(particle).toMatchObject({ x: hero.x, y: hero.y - 50, width: 20 });
  expect(particle!.scaleX).toBeCloseTo(0.5, 1);
});

test('particles are reused', () => {
  startTrail();
  runFor(1100);
  const countAfterFirstLifetime = stage.children.length;

  runFor(3000);

  expect(stage.children.length).toBeLessThanOrEqual(countAfterFirstLifetime + 1);
});

test.each<{ event: string; remove: (hero: DisplayObject) => void }>([
  { event: 'removed', remove: (hero) => hero.removeFromParent() },
  { event: 'disposed', remove: (hero) => hero.dispose() },
])('an emitter stops when its owner is $event', ({ remove }) => {
  const { hero, emitter } = startTrail();
  expect(TweenEmitter.List.has(emitter.ID)).toBe(true);
  runFor(100);

  remove(hero);
  runFor(1200);

  expect(TweenEmitter.List.has(emitter.ID)).toBe(false);
  expect(stage.children).toHaveLength(0);
});

test('GetRandNub2 returns integers, including both limits', () => {
  const results = Array.from({ length: 500 }, () => GetRandNub2(-2, 1));

  expect([...new Set(results)].sort((a, b) => a - b)).toEqual([-2, -1, 0, 1]);
});

test('parseColor accepts three or six digits', () => {
  expect(parseColor('#F0a')).toEqual({ r: 255, g: 0, b: 170 });
  expect(parseColor('#0080ff')).toEqual({ r: 0, g: 128, b: 255 });
  expect(parseColor('#12345')).toBeNull();
});
