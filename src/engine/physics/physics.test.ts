import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { DisplayObject, gameClock, runFor, runStep, Script, STEP_MS, stage, updateLoop } from '#engine';
import type { BodyOptions } from './index.ts';
import { Body, jumpHeight, jumpSpeed, PIXELS_PER_METRE, Rope, World } from './index.ts';

const STEP = STEP_MS / 1000;
/** Gravity in platform games: 10 m/s² times a gravity scale of 10. */
const GRAVITY = 100;
const HERO_BODY: Partial<BodyOptions> = {
  type: 'dynamic',
  fixedRotation: true,
  friction: 0,
  gravityScale: 10,
};

let layer: DisplayObject;
let world: World;

beforeEach(() => {
  layer = stage.addChild(new DisplayObject());
  world = layer.addScript(new World());
});
afterEach(() => layer.dispose());

function addBody(x: number, y: number, width: number, height: number, options?: Partial<BodyOptions>) {
  const object = new DisplayObject();
  object.setSize(width, height);
  layer.addChild(object.moveTo(x, y));
  return { object, body: object.addScript(new Body(options)) };
}

class ContactRecorder extends Script {
  contacts: string[] = [];
  constructor(private readonly onBegin?: (other: DisplayObject) => void) {
    super();
  }
  override contactBegin(other: DisplayObject): void {
    this.contacts.push(`+${other.name}`);
    this.onBegin?.(other);
  }
  override contactEnd(other: DisplayObject): void {
    this.contacts.push(`-${other.name}`);
  }
}

describe('moving', () => {
  it('a falling body covers the calculated distance', () => {
    const { object } = addBody(10, 20, 30, 30, { type: 'dynamic', gravityScale: 3 });
    runFor(500);
    const steps = 30;
    const fallenMetres = (30 * STEP ** 2 * steps * (steps + 1)) / 2;
    expect(object.y).toBeCloseTo(20 + fallenMetres * PIXELS_PER_METRE, 6);
    expect(object.x).toBeCloseTo(10);
  });

  it.each([25, 13.3, 8])('a jump reaches the calculated height at a speed of %d', (speed) => {
    const { object, body } = addBody(0, 0, 40, 60, HERO_BODY);
    body.velocity.y = -speed;
    let top = 0;
    for (let i = 0; i < 60; i++) {
      runStep();
      top = Math.min(top, object.y);
    }
    expect(Math.abs(-top - jumpHeight(speed, GRAVITY))).toBeLessThan(0.2);
    expect(jumpSpeed(jumpHeight(speed, GRAVITY), GRAVITY)).toBeCloseTo(speed);
  });

  it('boxes and circles match their objects with anchor, scale and mirroring', () => {
    addBody(-500, 300, 1000, 50);
    const box = addBody(0, 0, 40, 40, HERO_BODY);
    box.object.setAnchor(0.5, 1);
    box.object.scale.set(-2, 2);
    const ball = addBody(200, 0, 60, 60, { ...HERO_BODY, shape: 'circle' });
    runFor(1500);
    expect(box.object.y).toBeCloseTo(300, 0);
    expect(ball.object.y).toBeCloseTo(240, 0);
    box.object.setSize(40, 20);
    box.object.y -= 60;
    runFor(1500);
    expect(box.object.y).toBeCloseTo(300, 0);
    expect(box.object.x).toBeCloseTo(0);
  });

  it('pausing the game clock or scrolling the layer does not change how a body falls', () => {
    const positionAfterFall = (interrupt: () => void) => {
      const { object } = addBody(0, 0, 20, 20, { type: 'dynamic' });
      runFor(200);
      interrupt();
      runFor(200);
      const { x, y } = object;
      object.dispose();
      return { x, y };
    };
    const uninterrupted = positionAfterFall(() => {});
    const interrupted = positionAfterFall(() => {
      gameClock.pause(layer);
      runFor(1000);
      gameClock.resume(layer);
      layer.moveTo(-700, 30);
    });
    expect(interrupted).toEqual(uninterrupted);
  });

  it('moving an object moves its body and wakes sleeping bodies there', () => {
    addBody(0, 100, 200, 50);
    const { object: hero, body } = addBody(50, 60, 40, 40, HERO_BODY);
    const contactRecorder = hero.addScript(new ContactRecorder());
    runFor(2000);
    expect(body.velocity).toEqual({ x: 0, y: 0 });
    const { object: hunter } = addBody(600, 60, 40, 40);
    hunter.name = 'hunter';
    runFor(1000);
    hunter.x = 80;
    runFor(100);
    expect(contactRecorder.contacts).toContain('+hunter');
  });
});

describe('platforms', () => {
  const SPEEDS_METRES_PER_SECOND = [1, 4, 8, 13, 20];

  it.each(SPEEDS_METRES_PER_SECOND)(
    'a body slides over the joints between boxes at a speed of %d',
    (speed) => {
      for (let i = 0; i < 60; i++) addBody(i * 50, 200, 50, 50);
      const { object: hero, body } = addBody(10, 100, 40, 60, HERO_BODY);
      runFor(500);
      const { x, y } = hero;
      const steps = Math.min(240, Math.floor(2800 / (speed * PIXELS_PER_METRE * STEP)));
      for (let i = 0; i < steps; i++) {
        body.velocity.x = speed;
        runStep();
        expect(Math.abs(hero.y - y)).toBeLessThan(0.5);
        expect(body.grounded).toBe(true);
      }
      expect(hero.x - x).toBeCloseTo(steps * speed * PIXELS_PER_METRE * STEP, 3);
    },
  );

  it('a ball rolls over the joints between boxes', () => {
    for (let i = 0; i < 40; i++) addBody(i * 50, 200, 50, 50);
    const { object: ball, body } = addBody(10, 155, 40, 40, {
      ...HERO_BODY,
      shape: 'circle',
      fixedRotation: false,
    });
    runFor(500);
    const { y } = ball;
    body.velocity.x = 6;
    for (let i = 0; i < 240; i++) {
      runStep();
      expect(Math.abs(ball.y - y)).toBeLessThan(1);
    }
    expect(body.velocity.x).toBeGreaterThan(5.8);
  });

  it.each(SPEEDS_METRES_PER_SECOND)(
    'a body that is pushed against a wall of boxes at a speed of %d can still jump',
    (speed) => {
      for (let i = 0; i < 12; i++) addBody(100, i * 50 - 400, 50, 50);
      addBody(-100, 200, 200, 50);
      const { object: hero, body } = addBody(55, 140, 40, 60, HERO_BODY);
      runFor(500);
      const floor = hero.y;
      body.velocity.y = -25;
      let top = floor;
      for (let i = 0; i < 40; i++) {
        body.velocity.x = speed;
        runStep();
        top = Math.min(top, hero.y);
        expect(hero.x).toBeLessThan(61);
      }
      expect(floor - top).toBeCloseTo(jumpHeight(25, GRAVITY), 0);
      expect(hero.y).toBeCloseTo(floor, 0);
    },
  );

  it('a body is grounded only if something below supports it', () => {
    addBody(0, 200, 300, 50);
    addBody(100, 0, 50, 200);
    const { object: hero, body } = addBody(55, 100, 40, 40, HERO_BODY);
    const pushRight = (ms: number) => {
      for (let i = 0; i < ms / STEP_MS; i++) {
        body.velocity.x = 5;
        runStep();
      }
      return body.grounded;
    };
    expect(pushRight(100)).toBe(false);
    expect(body.touching.size).toBe(1);
    expect(pushRight(500)).toBe(true);
    hero.y = 20;
    expect(pushRight(50)).toBe(false);
  });
});

describe('ropes', () => {
  it('a rope is loose up to its length, and holds a body without a shape', () => {
    const a = addBody(0, 0, 40, 40);
    const b = addBody(0, 50, 40, 40, HERO_BODY);
    const rope = a.object.addScript(new Rope(a.body, b.body, 300));
    runFor(150);
    expect(b.object.y).toBeCloseTo(50 + GRAVITY * STEP ** 2 * 45 * PIXELS_PER_METRE, 3);
    runFor(2000);
    expect(b.object.y).toBeCloseTo(300, 0);
    a.body.shape = 'none';
    rope.length = 200;
    runFor(2000);
    expect(b.object.y).toBeCloseTo(200, 0);
    a.object.removeScript(rope);
    runFor(500);
    expect(b.object.y).toBeGreaterThan(400);
    expect(world.jointCount).toBe(0);
  });
});

describe('contacts', () => {
  /** Two heroes side by side, both above the same platform. */
  function scene(onBegin: (other: DisplayObject) => void) {
    const platform = addBody(0, 100, 200, 50);
    platform.object.name = 'platform';
    const addHero = (name: string, x: number) => {
      const hero = addBody(x, 50, 40, 40, HERO_BODY);
      hero.object.name = name;
      return { ...hero, contactRecorder: hero.object.addScript(new ContactRecorder(onBegin)) };
    };
    const left = addHero('hero0', 10);
    const right = addHero('hero1', 110);
    const platformContactRecorder = platform.object.addScript(new ContactRecorder());
    return { platform, left, right, platformContactRecorder };
  }

  it('both bodies are notified once when a contact begins and once when it ends', () => {
    const { left, platformContactRecorder } = scene(() => {});
    runFor(1000);
    expect(left.contactRecorder.contacts).toEqual(['+platform']);
    left.object.x = -500;
    runFor(50);
    expect(left.contactRecorder.contacts).toEqual(['+platform', '-platform']);
    expect(platformContactRecorder.contacts.sort()).toEqual(['+hero0', '+hero1', '-hero0']);
  });

  it('only the first of two bodies touches an object that is disposed on contact', () => {
    const { platform, left, right } = scene((other) => other.dispose());
    runFor(1000);
    expect(left.contactRecorder.contacts.length + right.contactRecorder.contacts.length).toBe(2);
    expect(platform.object.disposed).toBe(true);
    expect(left.body.touching.size + right.body.touching.size).toBe(0);
    expect(left.object.y).toBeGreaterThan(200);
    expect(world.bodyCount).toBe(2);
  });

  it('contact listeners can make bodies static, remove their shapes and move them', () => {
    const { left, right } = scene(() => {
      left.body.type = 'static';
      left.body.shape = 'none';
      right.object.y = -5000;
    });
    runFor(300);
    const { y } = left.object;
    runFor(300);
    expect(left.object.y).toBe(y);
    expect(right.object.y).toBeLessThan(0);
    left.body.type = 'dynamic';
    runFor(500);
    expect(left.object.y).toBeGreaterThan(200);
  });

  it('contact listeners can dispose the whole world', () => {
    const updatableCount = updateLoop.size;
    const { left, right } = scene(() => layer.dispose());
    right.object.addScript(new Rope(left.body, right.body, 300));
    runFor(1000);
    expect(left.contactRecorder.contacts.length + right.contactRecorder.contacts.length).toBe(1);
    expect([world.bodyCount, world.jointCount]).toEqual([0, 0]);
    expect(updateLoop.size).toBe(updatableCount - 1);
  });
});

it('bodies can be added before their world, moved to another world and removed', () => {
  const otherLayer = stage.addChild(new DisplayObject());
  const object = new DisplayObject();
  object.setSize(20, 20);
  object.addScript(new Body({ type: 'dynamic' }));
  otherLayer.addChild(object);
  runFor(100);
  expect(object.y).toBe(0);
  const otherWorld = otherLayer.addScript(new World());
  runFor(100);
  expect(object.y).toBeGreaterThan(0);
  layer.addChild(object);
  runStep();
  expect([world.bodyCount, otherWorld.bodyCount]).toEqual([1, 0]);
  otherLayer.dispose();
  layer.removeChild(object);
  runStep();
  expect(world.bodyCount).toBe(0);
  object.dispose();
});
