import { afterEach, expect, test } from 'vitest';
import { bus, DisplayObject, Drawable, gameClock, runFor, Script, stage, Tween } from '#engine';

afterEach(() => {
  stage.disposeChildren();
});

function addObject(width: number, height: number, parent: DisplayObject = stage): DisplayObject {
  const object = new DisplayObject();
  object.setSize(width, height);
  return parent.addChild(object);
}

test('bounds and converted points are correct with anchor, scale, mirroring and rotation', () => {
  const parent = addObject(200, 100);
  parent.moveTo(100, 50).scale.set(2, 2);
  const hero = addObject(20, 40, parent);
  hero.setAnchor(0.5, 1);
  hero.moveTo(50, 60).scale.set(-2, 1);
  expect(hero.boundsInParent()).toMatchObject({ x: 30, y: 20, width: 40, height: 40 });
  // The right edge of a mirrored figure is on the left.
  expect(hero.convertPointTo(stage, { x: 20, y: 0 })).toMatchObject({ x: 160, y: 90 });

  hero.angle = 90;
  const turnedBounds = hero.boundsInParent();
  expect([turnedBounds.x, turnedBounds.y, turnedBounds.width, turnedBounds.height].map(Math.round)).toEqual([
    50, 40, 40, 40,
  ]);

  const sibling = addObject(10, 10);
  sibling.moveTo(10, 10);
  expect(parent.convertPointTo(sibling, { x: 0, y: 0 })).toMatchObject({ x: 90, y: 40 });
  // `width` and `height` ignore the scale, `getBounds()` of the drawing library includes it.
  expect([hero.width, hero.height]).toEqual([20, 40]);
  hero.angle = 0;
  hero.setSize(10, 10);
  expect(hero.getBounds()).toMatchObject({ x: 180, y: 150, width: 40, height: 20 });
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
      log.push(`destroy ${this.owner.parent === null}`);
      this.owner.dispose();
    }
  }
  const owner = new DisplayObject();
  const walker = owner.addScript(new Walker());
  expect([log, owner.getScript(Walker)]).toEqual([['awake'], walker]);
  runFor(50);
  stage.addChild(owner);
  runFor(34);
  owner.dispose();
  owner.dispose();
  runFor(50);
  expect(log).toEqual(['awake', 'update', 'update', 'destroy false']);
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
  runFor(10);
  runFor(500);
  bus.send('bang');
  child.send('own');
  expect(log).toEqual([]);
  expect([child.disposed, stage.children.length, gameClock.timerCount]).toEqual([true, 0, 0]);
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
  let awake = false;
  class Late extends Script {
    override awake() {
      awake = true;
    }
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
  gameClock.once(10, disposed, () => {
    awake = true;
  });
  stage.addChild(disposed);
  runFor(100);
  expect([awake, disposed.x, stage.children.length]).toEqual([false, 5, 0]);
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
