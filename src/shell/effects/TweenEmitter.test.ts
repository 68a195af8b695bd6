/*
 * Runs a real emitter on the stage and looks at the particles it leaves beside its owner, then
 * tests the two helper functions alone. Time passes only through `runFor`, which drives both the
 * emitter's loop and the particles' tweens. The particle pool is shared by all emitters of the
 * module, so a test may get particles that an earlier one used.
 */
import { afterEach, expect, test } from 'vitest';
import { DisplayObject, runFor, stage } from '#engine';
import type { PackageData } from '#toolkit';
import { UiPackage } from '#toolkit';
import { GetRandNub2, parseColor, TweenEmitter } from './TweenEmitter.ts';

const PARTICLE_NAME = 'tww';

/**
 * The emitter takes its particles from the package "Home". Under another name, `emit` would find
 * no component and release nothing.
 */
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

/** Distance from the owner to new particles. */
const OFFSET = { x: 0, y: -50 } as const;
const PARTICLE_SIZE = 20;
const LIFETIME_MS = 1000;

/** Adds a hero who leaves a trail of particles. They shrink to nothing and fade during their lifetime. */
function startTrail() {
  UiPackage.add('test/Home', data);
  const hero = stage.addChild(new DisplayObject()).moveTo(300, 300);
  const intervalMs = [10, 10] as const;
  const noColors = [] as const;
  const inHundredths = true;
  // Scale goes from 1 to 1 - 1 = 0, and alpha from 1 to a value between 0 and 0.5.
  const shrinkAndFade = { Scale: [-1, -1, inHundredths], alpha: [-1, -0.5, inHundredths] } as const;
  const emitter = TweenEmitter.create(
    hero,
    PARTICLE_NAME,
    [OFFSET.x, OFFSET.y],
    intervalMs,
    [PARTICLE_SIZE, PARTICLE_SIZE],
    [LIFETIME_MS, LIFETIME_MS],
    noColors,
    shrinkAndFade,
  );
  emitter.play();
  return { hero, emitter };
}

test('a particle appears at the given distance from its owner, and shrinks there', () => {
  const { hero } = startTrail();

  runFor(LIFETIME_MS / 2);

  // Particles are added to the hero's parent, so they follow the hero among the stage's children.
  const [, firstParticle] = stage.children;
  expect(firstParticle).toMatchObject({
    x: hero.x + OFFSET.x,
    y: hero.y + OFFSET.y,
    width: PARTICLE_SIZE,
  });
  expect(firstParticle!.scaleX).toBeCloseTo(0.5, 1);
});

test('the number of particles stays the same after the first ones have disappeared', () => {
  startTrail();
  runFor(LIFETIME_MS + 100);
  const particleCount = stage.children.length;

  runFor(3 * LIFETIME_MS);

  // One more is allowed, because a particle can appear shortly before an old one is removed.
  expect(stage.children.length).toBeLessThanOrEqual(particleCount + 1);
});

test.each<{ event: string; remove: (hero: DisplayObject) => void }>([
  { event: 'removed', remove: (hero) => hero.removeFromParent() },
  { event: 'disposed', remove: (hero) => hero.dispose() },
])('an emitter stops when its owner is $event', ({ remove }) => {
  const { hero, emitter } = startTrail();
  expect(TweenEmitter.List.has(emitter.ID)).toBe(true);
  runFor(100);

  remove(hero);
  // The emitter notices the loss of its owner at its next `emit`. Particles already in flight
  // still finish their tween, which takes up to `LIFETIME_MS`.
  runFor(LIFETIME_MS + 200);

  expect(TweenEmitter.List.has(emitter.ID)).toBe(false);
  expect(stage.children).toHaveLength(0);
});

test('GetRandNub2 returns integers, including both limits', () => {
  const results = Array.from({ length: 500 }, () => GetRandNub2(-2, 1));

  // With 500 draws from four values, a missing one is practically impossible. The default sort
  // compares text and would put -1 before -2.
  expect([...new Set(results)].sort((a, b) => a - b)).toEqual([-2, -1, 0, 1]);
});

test('parseColor accepts three or six digits', () => {
  // Three digits are doubled, so `a` becomes `aa`, which is 170.
  expect(parseColor('#F0a')).toEqual({ r: 255, g: 0, b: 170 });
  expect(parseColor('#0080ff')).toEqual({ r: 0, g: 128, b: 255 });
  expect(parseColor('#12345')).toBeNull();
});
