/*
 * Checks the physics module through real display objects, the real update loop and planck, without
 * mocks. Helpers put bodies into the `layer` and `world` that are created anew for each test, then
 * time advances in fixed steps, and the tests compare positions, contacts and counts. Places and
 * sizes are in pixels from the upper left corner unless an anchor is set, while velocities are in
 * metres a second and y points down. A change to an object or its body reaches planck at the start
 * of the next step, so tests make their changes first and then run time.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { DisplayObject, gameClock, runFor, runStep, Script, STEP_MS, stage, updateLoop } from '#engine';
import type { BodyOptions } from './index.ts';
import { Body, jumpHeight, jumpSpeed, PhysicsWorld, PIXELS_PER_METRE, Rope } from './index.ts';

/**
 * Length of a step in seconds, because speeds and gravity are given per second.
 */
const STEP = STEP_MS / 1000;
/** Gravity in platform games: 10 m/s² times a gravity scale of 10. */
const GRAVITY = 100;
/** After this time on the ground, a body is no longer updated until something wakes it. */
const TIME_TO_REST_MS = 3000;
/**
 * The gravity scale has to agree with `GRAVITY`: 10 times the world's default gravity of 10 gives
 * 100. Planck multiplies the frictions of both bodies, so a friction of 0 here lets a hero slide
 * on everything, whatever the other surface has.
 */
const HERO_BODY: Partial<BodyOptions> = {
  type: 'dynamic',
  fixedRotation: true,
  friction: 0,
  gravityScale: 10,
};

let layer: DisplayObject;
let world: PhysicsWorld;

beforeEach(() => {
  layer = stage.addChild(new DisplayObject());
  world = layer.addScript(new PhysicsWorld());
});
// The stage is shared by all tests. A layer that stayed on it would keep its world running in the
// next test.
afterEach(() => layer.dispose());

/**
 * Without options the body is static, which suits floors, walls and platforms. Size and place are
 * set before the script is added, so the body starts with its final shape.
 */
function addBody(x: number, y: number, width: number, height: number, options?: Partial<BodyOptions>) {
  const object = new DisplayObject();
  object.setSize(width, height);
  layer.addChild(object.moveTo(x, y));
  return { object, body: object.addScript(new Body(options)) };
}

/** Adds a wide static body. `y` is its upper edge. */
function addFloor(y: number): void {
  addBody(-500, y, 1000, 50);
}

/** Adds boxes of 50 × 50 px side by side, starting at x = 0. `y` is their upper edge. */
function addRowOfBoxes(count: number, y: number): void {
  // Neighbours share an edge without a gap, for example at x = 50 and x = 100. These inner corners
  // are what a sliding body could get stuck on.
  for (let i = 0; i < count; i++) addBody(i * 50, y, 50, 50);
}

/** Records which objects its owner touches and leaves, such as "touches platform". */
class ContactRecorder extends Script {
  /**
   * Tests keep a reference to this array, so it must be extended and never replaced.
   */
  contacts: string[] = [];
  constructor(private readonly onBegin?: (other: DisplayObject) => void) {
    super();
  }
  override contactBegin(other: DisplayObject): void {
    // Recorded before the callback runs, so the entry exists even if the callback disposes the
    // object or the whole world.
    this.contacts.push(`touches ${other.name}`);
    this.onBegin?.(other);
  }
  override contactEnd(other: DisplayObject): void {
    this.contacts.push(`leaves ${other.name}`);
  }
}

/** Returns how far a body falls from rest. Each step first changes its speed, then its position. */
function fallDistancePx(gravity: number, steps: number): number {
  // After step k the speed is k · gravity · STEP, so that step covers k · gravity · STEP². The sum
  // of 1 to n is n(n + 1) / 2: three steps give 1 + 2 + 3 = 6 parts, where the usual formula for
  // continuous motion would give only 4.5.
  const metres = (gravity * STEP ** 2 * steps * (steps + 1)) / 2;
  return metres * PIXELS_PER_METRE;
}

describe('moving', () => {
  it('a falling body covers the distance that follows from its gravity and the time', () => {
    const start = { x: 10, y: 20 };
    const { object } = addBody(start.x, start.y, 30, 30, { type: 'dynamic', gravityScale: 3 });
    const gravity = 3 * 10;

    const steps = 30;
    runFor(steps * STEP_MS);

    expect(object.y).toBeCloseTo(start.y + fallDistancePx(gravity, steps), 6);
    expect(object.x).toBeCloseTo(start.x);
  });

  it.each([25, 13.3, 8])('a jump at %d m/s reaches the calculated height', (speed) => {
    const { object, body } = addBody(0, 0, 40, 60, HERO_BODY);

    // Negative, because y points down. It is set once; from then on gravity alone changes it.
    body.velocity.y = -speed;
    let reachedHeight = 0;
    for (let step = 0; step < 60; step++) {
      runStep();
      reachedHeight = Math.max(reachedHeight, -object.y);
    }

    // `jumpHeight` takes metres a second but returns pixels, so it can be compared with the
    // object's path. `jumpSpeed` must lead back to the speed.
    const calculatedHeight = jumpHeight(speed, GRAVITY);
    expect(Math.abs(reachedHeight - calculatedHeight)).toBeLessThan(0.2);
    expect(jumpSpeed(calculatedHeight, GRAVITY)).toBeCloseTo(speed);
  });

  it('an enlarged and mirrored object lands with its lower edge on the floor, even after its size has changed', () => {
    const floorY = 300;
    addFloor(floorY);
    const { object: box } = addBody(0, 0, 40, 40, HERO_BODY);
    // With this anchor, the position of the box is the middle of its lower edge.
    box.setAnchor(0.5, 1);
    // The negative factor mirrors the box, but its half size stays positive. With its pivot at
    // (20, 40), the centre lies (20 - 40) · 2 = 40 px above its position, and half its height is
    // also 40 px, so the lower edge is at the position itself.
    box.scale.set(-2, 2);

    runFor(1500);
    // With 0 digits, a difference of less than 0.5 px is accepted. Resting bodies overlap
    // slightly, so an exact match can't be expected.
    expect(box.y).toBeCloseTo(floorY, 0);

    // The new size replaces the fixture of a body that already rests. Lifting the box makes it
    // land again with the new shape.
    box.setSize(40, 20);
    box.y -= 60;
    runFor(1500);
    expect(box.y).toBeCloseTo(floorY, 0);
    expect(box.x).toBeCloseTo(0);
  });

  it('a ball lands with its lower edge on the floor', () => {
    const floorY = 300;
    addFloor(floorY);
    const { object: ball } = addBody(200, 0, 60, 60, { ...HERO_BODY, shape: 'circle' });

    runFor(1500);

    expect(ball.y + ball.height).toBeCloseTo(floorY, 0);
  });

  it('pausing the game clock or scrolling the layer does not change how a body falls', () => {
    // Both falls start at the same place in the same world. The position is copied and the object
    // disposed, so that the first body can't get in the way of the second.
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

    // Compared exactly: the same number of steps from the same start must give the same numbers.
    expect(interrupted).toEqual(uninterrupted);
  });

  it('a resting body falls when code moves its platform away', () => {
    const { object: platform } = addBody(0, 100, 200, 50);
    const { object: hero } = addBody(50, 60, 40, 40, HERO_BODY);
    runFor(TIME_TO_REST_MS);
    expect(hero.y).toBeCloseTo(60, 0);

    // The hero sleeps by now. It only falls because moving the platform wakes the bodies around
    // its old place.
    platform.x = 1000;
    runFor(500);

    expect(hero.y).toBeGreaterThan(200);
  });

  it('a resting body notices an object that is placed on it', () => {
    addFloor(100);
    const { object: hero, body } = addBody(50, 60, 40, 40, HERO_BODY);
    const { contacts } = hero.addScript(new ContactRecorder());
    const { object: hunter } = addBody(600, 60, 40, 40);
    hunter.name = 'hunter';
    runFor(TIME_TO_REST_MS);
    // Planck sets the velocity to exactly 0 when a body falls asleep, so this shows that the hero
    // really sleeps before the hunter arrives.
    expect(body.velocity).toEqual({ x: 0, y: 0 });

    // The hero is 40 px wide, so the two overlap by 10 px.
    hunter.x = hero.x + 30;
    runFor(100);

    expect(contacts).toContain('touches hunter');
  });
});

describe('platforms', () => {
  const SPEEDS_METRES_PER_SECOND = [1, 4, 8, 13, 20];
  const [WALL_X, FLOOR_Y] = [100, 200];
  const HERO_WIDTH = 40;
  // 100 - 40 - 5 = 55, which leaves a gap of 5 px between the hero's right edge and the wall.
  const JUST_LEFT_OF_WALL_X = WALL_X - HERO_WIDTH - 5;

  /** Adds a hero who stands at `FLOOR_Y`, and lets their position settle. */
  function addStandingHero(x: number) {
    const height = 60;
    const hero = addBody(x, FLOOR_Y - height, HERO_WIDTH, height, HERO_BODY);
    runFor(500);
    return hero;
  }

  it.each(SPEEDS_METRES_PER_SECOND)('a body slides smoothly over a row of boxes at %d m/s', (speed) => {
    const [boxCount, boxWidth] = [60, 50];
    addRowOfBoxes(boxCount, FLOOR_Y);
    const { object: hero, body } = addStandingHero(10);
    const start = { x: hero.x, y: hero.y };
    const pixelsPerStep = speed * PIXELS_PER_METRE * STEP;
    // A fast body stops before it reaches the end of the row.
    const maxDistance = boxCount * boxWidth - 200;
    // The row is 3000 px long, so a body may cover at most 2800 px. Slow bodies reach the limit of
    // 240 steps first.
    const steps = Math.min(240, Math.floor(maxDistance / pixelsPerStep));

    for (let step = 0; step < steps; step++) {
      body.velocity.x = speed;
      runStep();
      expect(Math.abs(hero.y - start.y)).toBeLessThan(0.5);
      expect(body.grounded).toBe(true);
    }

    // A single step in which a corner held the hero back would be missing from this distance.
    expect(hero.x - start.x).toBeCloseTo(steps * pixelsPerStep, 3);
  });

  it('a ball rolls smoothly over a row of boxes and hardly loses speed', () => {
    addRowOfBoxes(40, 200);
    const { object: ball, body } = addBody(10, 155, 40, 40, {
      ...HERO_BODY,
      shape: 'circle',
      fixedRotation: false,
    });
    runFor(500);
    const startY = ball.y;
    const startSpeed = 6;

    // Set only once, unlike in the test above, so that any speed lost at the corners stays lost
    // and shows up at the end.
    body.velocity.x = startSpeed;
    for (let step = 0; step < 240; step++) {
      runStep();
      expect(Math.abs(ball.y - startY)).toBeLessThan(1);
    }

    expect(body.velocity.x).toBeGreaterThan(startSpeed - 0.2);
  });

  it.each(SPEEDS_METRES_PER_SECOND)(
    'a body that is pushed against a wall at %d m/s can still jump, and does not enter the wall',
    (pushSpeed) => {
      addFloor(FLOOR_Y);
      // A wall of boxes, 600 px high.
      for (let y = FLOOR_Y - 600; y < FLOOR_Y; y += 50) addBody(WALL_X, y, 50, 50);
      const { object: hero, body } = addStandingHero(JUST_LEFT_OF_WALL_X);
      const standingY = hero.y;
      // Hides the imported function of the same name within this test.
      const jumpSpeed = 25;

      body.velocity.y = -jumpSpeed;
      const heights: number[] = [];
      const rightEdges: number[] = [];
      for (let step = 0; step < 40; step++) {
        // Only the horizontal speed is renewed. The vertical one is left to gravity, or the jump
        // would never end.
        body.velocity.x = pushSpeed;
        runStep();
        heights.push(standingY - hero.y);
        rightEdges.push(hero.x + hero.width);
      }

      // A wall corner that caught the hero on the way up would make the jump lower than one in
      // free air.
      expect(Math.max(...heights)).toBeCloseTo(jumpHeight(jumpSpeed, GRAVITY), 0);
      expect(heights.at(-1), 'height after landing').toBeCloseTo(0, 0);
      expect(Math.max(...rightEdges)).toBeLessThan(WALL_X + 1);
    },
  );

  it('a body is grounded when it stands on the floor, but not when it only touches a wall', () => {
    addFloor(FLOOR_Y);
    const wall = addBody(WALL_X, 0, 50, FLOOR_Y);
    // The hero starts with its lower edge 60 px above the floor, so it is still falling during the
    // first 100 ms.
    const { object: hero, body } = addBody(JUST_LEFT_OF_WALL_X, FLOOR_Y - 100, HERO_WIDTH, 40, HERO_BODY);
    const pushAgainstWall = (ms: number) => {
      for (let i = 0; i < ms / STEP_MS; i++) {
        body.velocity.x = 5;
        runStep();
      }
    };

    pushAgainstWall(100);
    expect([...body.touching]).toEqual([wall.object]);
    // The wall's normal is at a right angle to gravity, so none of the weight presses on it, and
    // the share stays below the 0.7 that ground needs.
    expect(body.grounded).toBe(false);

    // The hero falls to the floor.
    pushAgainstWall(500);
    expect(body.grounded).toBe(true);

    // In the air again, the hero is no longer grounded.
    hero.y = FLOOR_Y - 180;
    pushAgainstWall(50);
    expect(body.grounded).toBe(false);
  });
});

it('a rope keeps its load within its length until it is removed', () => {
  const loadStartY = 50;
  const hook = addBody(0, 0, 40, 40);
  const load = addBody(0, loadStartY, 40, 40, HERO_BODY);
  const rope = hook.object.addScript(new Rope(hook.body, load.body, 300));

  // At first, the rope is loose.
  const stepsInFreeFall = 9;
  runFor(stepsInFreeFall * STEP_MS);
  // Both objects have the same size, so the distance between their centres equals the difference
  // of their y: 50 px at first, far less than the rope's 300.
  expect(load.object.y).toBeCloseTo(loadStartY + fallDistancePx(GRAVITY, stepsInFreeFall), 3);
  runFor(2000);
  expect(load.object.y).toBeCloseTo(300, 0);

  // A shorter rope pulls its load up, even if the hook has no shape.
  hook.body.shape = 'none';
  // The joint connects bodies, not fixtures, so it outlasts the hook's shape. The load hangs still
  // by now and has to be woken by the new length.
  rope.length = 200;
  runFor(2000);
  expect(load.object.y).toBeCloseTo(200, 0);

  hook.object.removeScript(rope);
  runFor(500);
  expect(load.object.y).toBeGreaterThan(rope.length + 200);
  expect(world.jointCount).toBe(0);
});

describe('contacts', () => {
  const PLATFORM_Y = 100;

  /** Adds two heroes side by side, who fall on the same platform. `onContact` runs when one of them touches an object. */
  function dropTwoHeroesOnPlatform({ onContact }: { onContact?: (other: DisplayObject) => void } = {}) {
    const platform = addBody(0, PLATFORM_Y, 200, 50);
    platform.object.name = 'platform';
    const addHero = (name: string, x: number) => {
      // The heroes start 10 px above the platform and 60 px apart, so they touch the platform but
      // not each other.
      const hero = addBody(x, PLATFORM_Y - 50, 40, 40, HERO_BODY);
      hero.object.name = name;
      return { ...hero, contactRecorder: hero.object.addScript(new ContactRecorder(onContact)) };
    };
    const left = addHero('left hero', 10);
    const right = addHero('right hero', 110);
    const platformContactRecorder = platform.object.addScript(new ContactRecorder());
    return { platform, left, right, platformContactRecorder };
  }

  it('both bodies are notified once when a contact begins and once when it ends', () => {
    const { left, platformContactRecorder } = dropTwoHeroesOnPlatform();

    runFor(1000);
    expect(left.contactRecorder.contacts).toEqual(['touches platform']);

    left.object.x = -500;
    runFor(50);
    expect(left.contactRecorder.contacts).toEqual(['touches platform', 'leaves platform']);
    // Sorted because the order in which the two heroes land doesn't matter here.
    expect(platformContactRecorder.contacts.sort()).toEqual([
      'leaves left hero',
      'touches left hero',
      'touches right hero',
    ]);
  });

  it('only the first of two bodies touches an object that is disposed on contact', () => {
    const { platform, left, right } = dropTwoHeroesOnPlatform({ onContact: (other) => other.dispose() });

    runFor(1000);

    const contacts = [...left.contactRecorder.contacts, ...right.contactRecorder.contacts];
    // Disposing the platform ends its contact with the first hero in the same round. The other
    // hero's waiting contact is dropped, as the platform has no rigid body any more, and so its
    // end isn't reported either.
    expect(contacts).toEqual(['touches platform', 'leaves platform']);
    expect(platform.object.disposed).toBe(true);
    expect(left.body.touching.size).toBe(0);
    expect(right.body.touching.size).toBe(0);
    expect(left.object.y).toBeGreaterThan(PLATFORM_Y + 100);
    expect(world.bodyCount).toBe(2);
  });

  it('a contact listener can stop a body, remove its shape and move another body away', () => {
    // `right` and `left` are declared further down. That works because contacts are only delivered
    // while time runs, after both have been assigned.
    const moveRightHeroAway = () => (right.object.y = -5000);
    const onContact = () => {
      left.body.type = 'static';
      left.body.shape = 'none';
      moveRightHeroAway();
    };
    const { left, right } = dropTwoHeroesOnPlatform({ onContact });

    runFor(300);
    const yAfterContact = left.object.y;
    runFor(300);
    // Compared exactly, as a static body is never moved by a step.
    const hasLeftHeroStopped = left.object.y === yAfterContact;
    expect(hasLeftHeroStopped).toBe(true);
    const isRightHeroFarAbove = right.object.y < 0;
    expect(isRightHeroFarAbove).toBe(true);

    // Without a shape, the left hero falls through the platform.
    left.body.type = 'dynamic';
    runFor(500);
    expect(left.object.y).toBeGreaterThan(PLATFORM_Y + 100);
  });

  it('a contact listener can dispose the whole world, with its bodies and ropes', () => {
    // Counted with the world but before the rope exists. One less at the end therefore means that
    // both the world and the rope have left the loop.
    const updatableCountBefore = updateLoop.size;
    const disposeWorld = () => layer.dispose();
    const { left, right } = dropTwoHeroesOnPlatform({ onContact: disposeWorld });
    right.object.addScript(new Rope(left.body, right.body, 300));

    runFor(1000);

    const contacts = [...left.contactRecorder.contacts, ...right.contactRecorder.contacts];
    // The end of the contact is not heard, because the hero's own body has left the world too.
    expect(contacts, 'contacts until the world was disposed').toEqual(['touches platform']);
    expect(world.bodyCount).toBe(0);
    expect(world.jointCount).toBe(0);
    // Only the world itself was updated before.
    expect(updateLoop.size).toBe(updatableCountBefore - 1);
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

  it('a body starts to fall when its layer gets a physics world', () => {
    const otherLayer = stage.addChild(new DisplayObject());
    const object = otherLayer.addChild(createFallingObject());
    runFor(100);
    expect(object.y).toBe(0);

    // The object was there first, so the world has to find the bodies of existing children when it
    // awakes.
    otherLayer.addScript(new PhysicsWorld());
    runFor(100);

    expect(object.y).toBeGreaterThan(0);
    otherLayer.dispose();
  });

  it('a body can be moved to another world, and removed from it', () => {
    const otherLayer = stage.addChild(new DisplayObject());
    const otherWorld = otherLayer.addScript(new PhysicsWorld());
    const object = otherLayer.addChild(createFallingObject());
    runStep();
    expect(otherWorld.bodyCount).toBe(1);

    // The body leaves its old world before it gets a rigid body in the new one, so it never counts
    // in both.
    layer.addChild(object);
    runStep();
    expect(world.bodyCount).toBe(1);
    expect(otherWorld.bodyCount).toBe(0);

    // The world notices at its next update that the object's parent is no longer its layer, hence
    // the step before the check.
    layer.removeChild(object);
    runStep();
    expect(world.bodyCount).toBe(0);

    otherLayer.dispose();
    // The object has no parent now, so disposing a layer wouldn't reach it.
    object.dispose();
  });
});
