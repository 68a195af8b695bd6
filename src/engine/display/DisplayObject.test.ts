import { afterEach, expect, test, vi } from 'vitest';
import { bus, DisplayObject, Drawable, gameClock, runFor, Script, stage, Tween } from '#engine';

afterEach(() => {
  stage.disposeChildren();
});

function addObject(width: number, height: number, parent: DisplayObject = stage): DisplayObject {
  const object = new DisplayObject();
  object.setSize(width, height);
  return parent.addChild(object);
}

/** Adds a hero to a parent that is moved to (100, 50) and twice as large. */
function addHeroToScaledParent() {
  const parent = addObject(200, 100);
  parent.moveTo(100, 50).scale.set(2, 2);
  const hero = addObject(20, 40, parent);
  hero.setAnchor(0.5, 1);
  hero.moveTo(50, 60);
  return { parent, hero };
}

test('the bounds of an object include its anchor, scale and mirroring', () => {
  const { hero } = addHeroToScaledParent();

  hero.scale.set(-2, 1);

  expect(hero.boundsInParent()).toMatchObject({ x: 50 - 20, y: 60 - 40, width: 2 * 20, height: 40 });
  // `width` and `height` ignore the scale.
  expect(hero).toMatchObject({ width: 20, height: 40 });
});

test('the bounds of an object include its rotation', () => {
  const { hero } = addHeroToScaledParent();
  hero.scale.set(-2, 1);

  hero.angle = 90;

  const { x, y, width, height } = hero.boundsInParent();
  expect({ x, y: Math.round(y), width: Math.round(width), height: Math.round(height) }).toEqual({
    x: 50,
    y: 60 - 20,
    width: 40,
    height: 2 * 20,
  });
});

test('getBounds() of the drawing library notices a new size', () => {
  const { hero } = addHeroToScaledParent();
  hero.scale.set(-2, 1);
  hero.getBounds();

  hero.setSize(10, 10);

  const [stageX, stageY] = [100 + 2 * 50, 50 + 2 * 60];
  expect(hero.getBounds()).toMatchObject({ x: stageX - 20, y: stageY - 20, width: 40, height: 20 });
});

test('the right edge of a mirrored figure is on the left of the stage', () => {
  const { hero } = addHeroToScaledParent();
  hero.scale.set(-2, 1);

  const topRight = hero.convertPointTo(stage, { x: hero.width, y: 0 });

  const [stageX, stageY] = [100 + 2 * 50, 50 + 2 * 60];
  expect(topRight).toMatchObject({ x: stageX - 2 * 20, y: stageY - 2 * 40 });
});

test('a point can be converted to the coordinates of a sibling', () => {
  const parent = addObject(200, 100).moveTo(100, 50);
  const sibling = addObject(10, 10).moveTo(10, 10);

  expect(parent.convertPointTo(sibling, { x: 0, y: 0 })).toMatchObject({ x: 100 - 10, y: 50 - 10 });
});

test('a script is updated while its owner is on the stage and destroyed with it', () => {
  const log: string[] = [];
  class Walker extends Script {
    override awake() {
      log.push('awake');
    }
    override update() {
      log.push('update');
    }
    override destroy() {
      log.push(this.owner.parent ? 'destroy while on the stage' : 'destroy too late');
      this.owner.dispose();
    }
  }
  const owner = new DisplayObject();

  const walker = owner.addScript(new Walker());
  expect(owner.getScript(Walker)).toBe(walker);
  runFor(50);
  expect(log).toEqual(['awake']);

  stage.addChild(owner);
  runFor(34);
  expect(log.slice(1)).toEqual(['update', 'update']);

  owner.dispose();
  owner.dispose();
  runFor(50);
  expect(log.slice(3)).toEqual(['destroy while on the stage']);
});

test('disposing an object inside a callback stops all timers, tweens and listeners of it and its children', () => {
  const log: string[] = [];
  const parent = addObject(10, 10);
  const child = addObject(10, 10, parent);
  class Bomb extends Script {
    override awake() {
      bus.on('bang', this, () => log.push('script heard'));
      gameClock.loop(17, this, () => log.push('script timer'));
    }
    override update() {
      parent.dispose();
    }
  }
  child.addScript(new Bomb());
  child.addScript(new Bomb());
  for (const object of [parent, child]) {
    Tween.to(object, { x: 100 }, 200, { done: () => log.push('tween') });
    bus.on('bang', object, () => log.push('heard'));
    object.listen('own', null, () => log.push('own'));
    gameClock.once(30, object, () => log.push('timer'));
  }

  runFor(510);
  bus.send('bang');
  child.send('own');

  expect(log).toEqual([]);
  expect(child.disposed).toBe(true);
  expect(stage.children).toHaveLength(0);
  expect(gameClock.timerCount).toBe(0);
});

test('the centre of rotation stays in place when the size changes', () => {
  const wheel = addObject(20, 20);
  wheel.pivotAround(0.5, 0.5);

  wheel.setSize(40, 40);
  wheel.scale.set(0.5);

  expect(wheel.boundsInParent()).toMatchObject({ x: 10, y: 10, width: 20, height: 20 });
});

test('using a disposed object has no effect and throws no error', () => {
  const disposed = addObject(10, 10);
  disposed.dispose();
  const onCall = vi.fn();
  class Late extends Script {
    override awake = onCall;
  }

  disposed.moveTo(5, 5).scale.set(2);
  disposed.text = 'late';
  disposed.visible = disposed.clipsContent = false;
  disposed.zIndex = 3;
  disposed.setSize(50, 50);
  disposed.addScript(new Late());
  disposed.addChild(new DisplayObject());
  disposed.addChildAt(new DisplayObject(), 7);
  disposed.removeChildren();
  disposed.boundsInParent();
  Tween.to(disposed, { x: 50 }, 10);
  gameClock.once(10, disposed, onCall);
  stage.addChild(disposed);
  runFor(100);

  expect(onCall).not.toHaveBeenCalled();
  expect(disposed.x).toBe(5);
  expect(stage.children).toHaveLength(0);
});

test('an object is redrawn when the screen resolution has changed while it was off the stage', () => {
  const drawnPixelRatios: number[] = [];
  class Letter extends Drawable {
    protected draw() {
      drawnPixelRatios.push(stage.pixelRatio);
      return [];
    }
  }
  const letter = new Letter();

  for (const pixelRatio of [1, 1, 2, 2]) {
    stage.pixelRatio = pixelRatio;
    expect(letter.elements).toEqual([]);
  }
  stage.pixelRatio = 1;

  expect(drawnPixelRatios).toEqual([1, 2]);
});
