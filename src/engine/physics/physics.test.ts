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
    const gravity = 3 * 10;

    const steps = 30;
    runFor(steps * STEP_MS);

    const fallenMetres = (gravity * STEP ** 2 * steps * (steps + 1)) / 2;
    expect(object.y).toBeCloseTo(20 + fallenMetres * PIXELS_PER_METRE, 6);
    expect(object.x).toBeCloseTo(10);
  });

  it.each([25, 13.3, 8])('a jump reaches the calculated height at a speed of %d', (speed) => {
    const { object, body } = addBody(0, 0, 40, 60, HERO_BODY);

    body.velocity.y = -speed;
    let highestY = 0;
    for (let i = 0; i < 60; i++) {
      runStep();
      highestY = Math.min(highestY, object.y);
    }

    expect(Math.abs(-highestY - jumpHeight(speed, GRAVITY))).toBeLessThan(0.2);
    expect(jumpSpeed(jumpHeight(speed, GRAVITY), GRAVITY)).toBeCloseTo(speed);
  });

  it('a box matches its object with anchor, scale and mirroring, even after a change', () => {
    const floorY = 300;
    addBody(-500, floorY, 1000, 50);
    const { object: box } = addBody(0, 0, 40, 40, HERO_BODY);
    box.setAnchor(0.5, 1);
    box.scale.set(-2, 2);
    runFor(1500);
    expect(box.y).toBeCloseTo(floorY, 0);

    box.setSize(40, 20);
    box.y -= 60;
    runFor(1500);

    expect(box.y).toBeCloseTo(floorY, 0);
    expect(box.x).toBeCloseTo(0);
  });

  it('a circle matches the size of its object', () => {
    addBody(-500, 300, 1000, 50);
    const { object: ball } = addBody(200, 0, 60, 60, { ...HERO_BODY, shape: 'circle' });

    runFor(1500);

    expect(ball.y).toBeCloseTo(300 - ball.height, 0);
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
    const { object: hunter } = addBody(600, 60, 40, 40);
    hunter.name = 'hunter';
    runFor(3000);
    expect(body.velocity).toEqual({ x: 0, y: 0 });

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
      const pixelsPerStep = speed * PIXELS_PER_METRE * STEP;
      const steps = Math.min(240, Math.floor(2800 / pixelsPerStep));

      for (let i = 0; i < steps; i++) {
        body.velocity.x = speed;
        runStep();
        expect(Math.abs(hero.y - y)).toBeLessThan(0.5);
        expect(body.grounded).toBe(true);
      }

      expect(hero.x - x).toBeCloseTo(steps * pixelsPerStep, 3);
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
      const floorY = hero.y;
      const jumpSpeed = 25;

      body.velocity.y = -jumpSpeed;
      let highestY = floorY;
      for (let i = 0; i < 40; i++) {
        body.velocity.x = speed;
        runStep();
        highestY = Math.min(highestY, hero.y);
        expect(hero.x).toBeLessThan(61);
      }

      expect(floorY - highestY).toBeCloseTo(jumpHeight(jumpSpeed, GRAVITY), 0);
      expect(hero.y).toBeCloseTo(floorY, 0);
    },
  );

  it('a body is grounded only if something below supports it', () => {
    addBody(0, 200, 300, 50);
    const wall = addBody(100, 0, 50, 200);
    const { object: hero, body } = addBody(55, 100, 40, 40, HERO_BODY);
    const pushAgainstWall = (ms: number) => {
      for (let i = 0; i < ms / STEP_MS; i++) {
        body.velocity.x = 5;
        runStep();
      }
    };

    pushAgainstWall(100);
    expect([...body.touching]).toEqual([wall.object]);
    expect(body.grounded).toBe(false);

    pushAgainstWall(500);
    expect(body.grounded).toBe(true);

    hero.y = 20;
    pushAgainstWall(50);
    expect(body.grounded).toBe(false);
  });
});

describe('ropes', () => {
  /** Hangs a body 50 below a fixed one, on a longer rope. */
  function hangOnRope(length: number) {
    const hook = addBody(0, 0, 40, 40);
    const load = addBody(0, 50, 40, 40, HERO_BODY);
    const rope = hook.object.addScript(new Rope(hook.body, load.body, length));
    return { hook, load, rope };
  }

  it('a body on a rope falls freely until the rope is tight', () => {
    const { load } = hangOnRope(300);

    runFor(150);
    const steps = 9;
    const fallenMetres = (GRAVITY * STEP ** 2 * steps * (steps + 1)) / 2;
    expect(load.object.y).toBeCloseTo(50 + fallenMetres * PIXELS_PER_METRE, 3);

    runFor(2000);
    expect(load.object.y).toBeCloseTo(300, 0);
  });

  it('a shorter rope pulls its load up, even if it is fixed to a body without a shape', () => {
    const { hook, load, rope } = hangOnRope(300);
    runFor(2000);

    hook.body.shape = 'none';
    rope.length = 200;
    runFor(2000);

    expect(load.object.y).toBeCloseTo(200, 0);
  });

  it('removing a rope drops its load', () => {
    const { hook, load, rope } = hangOnRope(200);
    runFor(2000);

    hook.object.removeScript(rope);
    runFor(500);

    expect(load.object.y).toBeGreaterThan(400);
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

    const contacts = [...left.contactRecorder.contacts, ...right.contactRecorder.contacts];
    expect(contacts).toEqual(['+platform', '-platform']);
    expect(platform.object.disposed).toBe(true);
    expect(left.body.touching.size).toBe(0);
    expect(right.body.touching.size).toBe(0);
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

    const contacts = [...left.contactRecorder.contacts, ...right.contactRecorder.contacts];
    expect(contacts).toEqual(['+platform']);
    expect(world.bodyCount).toBe(0);
    expect(world.jointCount).toBe(0);
    expect(updateLoop.size).toBe(updatableCount - 1);
  });
});

describe('worlds', () => {
  /** Creates an object that falls as soon as it is in a world. */
  function createFallingObject(): DisplayObject {
    const object = new DisplayObject();
    object.setSize(20, 20);
    object.addScript(new Body({ type: 'dynamic' }));
    return object;
  }

  it('a body can be added before its world', () => {
    const otherLayer = stage.addChild(new DisplayObject());
    const object = otherLayer.addChild(createFallingObject());
    runFor(100);
    expect(object.y).toBe(0);

    otherLayer.addScript(new World());
    runFor(100);

    expect(object.y).toBeGreaterThan(0);
    otherLayer.dispose();
  });

  it('a body can be moved to another world and removed', () => {
    const otherLayer = stage.addChild(new DisplayObject());
    const otherWorld = otherLayer.addScript(new World());
    const object = otherLayer.addChild(createFallingObject());
    runStep();
    expect(otherWorld.bodyCount).toBe(1);

    layer.addChild(object);
    runStep();
    expect(world.bodyCount).toBe(1);
    expect(otherWorld.bodyCount).toBe(0);

    otherLayer.dispose();
    layer.removeChild(object);
    runStep();
    expect(world.bodyCount).toBe(0);
    object.dispose();
  });
});
