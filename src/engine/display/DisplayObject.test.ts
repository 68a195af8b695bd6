/*
 * Checks display objects from outside, through the public members of the engine: their geometry,
 * the life of their scripts, their disposal and when they are redrawn. The tests put objects on
 * the one shared `stage`, or leave them off it on purpose, and then read bounds, converted points
 * or a log of calls. Time passes only where a test calls `runFor`, so timers, tweens and script
 * updates must be set up before that call. Expected positions are written as sums, to show which
 * size, scale or offset each part comes from.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { bus, DisplayObject, Drawable, gameClock, runFor, Script, STEP_MS, stage, Tween } from '#engine';

// The stage outlives each test, so objects left on it would keep their scripts and timers running
// in the next one and would be counted in `stage.children`.
afterEach(() => {
  stage.disposeChildren();
});

/**
 * The default also applies when `parent` is passed as undefined, which is how `addFigure` reaches
 * the stage without naming it.
 */
function addObject(width: number, height: number, parent: DisplayObject = stage): DisplayObject {
  const object = new DisplayObject();
  object.setSize(width, height);
  return parent.addChild(object);
}

/** Adds a figure whose position is that of its feet, in the middle of its lower edge. */
function addFigure(width: number, height: number, parent?: DisplayObject): DisplayObject {
  const figure = addObject(width, height, parent);
  figure.setAnchor(0.5, 1);
  return figure;
}

test.each([
  { angle: 0, bounds: { x: 500 - 40 / 2, y: 300 - 90, width: 40, height: 90 } },
  // The figure lies on its side, with its feet on the left.
  { angle: 90, bounds: { x: 500, y: 300 - 40 / 2, width: 90, height: 40 } },
])(
  'the feet of a mirrored figure stay in place when it is rotated by $angle degrees',
  ({ angle, bounds }) => {
    const figure = addFigure(20, 90).moveTo(500, 300);

    // Mirrored, and twice as wide.
    figure.scale.set(-2, 1);
    // At 90 degrees the drawn width of 40 becomes the height. The sine and cosine leave tiny
    // rounding errors, hence `toBeCloseTo` below.
    figure.angle = angle;

    const { x, y, width, height } = figure.boundsInParent();
    expect(x).toBeCloseTo(bounds.x);
    expect(y).toBeCloseTo(bounds.y);
    expect(width).toBeCloseTo(bounds.width);
    expect(height).toBeCloseTo(bounds.height);
  },
);

test('width and height of an object ignore its scale', () => {
  const figure = addFigure(20, 90);

  figure.scale.set(-2, 1);

  // The getters return the stored size. The drawn width of 40 appears only in bounds such as those
  // of `boundsInParent()`.
  expect(figure).toMatchObject({ width: 20, height: 90 });
});

test('getBounds() returns the new bounds after an object has been resized', () => {
  const figure = addFigure(20, 90).moveTo(500, 300);
  figure.scale.set(-2, 1);
  // The old bounds are now stored, and must not be returned later.
  figure.getBounds();

  figure.setSize(10, 60);

  // The feet are still at 500, 300. The figure is drawn twice as wide as its size.
  expect(figure.getBounds()).toMatchObject({ x: 500 - 20 / 2, y: 300 - 60, width: 20, height: 60 });
});

test('convertPointTo() takes mirrored and scaled objects into account', () => {
  const room = addObject(200, 100).moveTo(100, 50);
  room.scale.set(2);
  // The figure is 20 px wide and stands at 50, so its edges are at 40 and 60. Its top is at 5.
  const figure = addFigure(20, 90, room).moveTo(50, 95);
  figure.scale.set(-1, 1);
  const garden = addObject(200, 100).moveTo(10, 20);

  // The mirrored figure puts its own x of 20 at 50 - (20 - 10) = 40 in the room, and its top at 95
  // - 90 = 5. The result is 170, 40.
  const topRight = figure.convertPointTo(garden, { x: 20, y: 0 });

  // In the mirror image, the right edge is the one at 40. The room is drawn at twice its size.
  expect(topRight).toMatchObject({ x: 100 + 2 * 40 - 10, y: 50 + 2 * 5 - 20 });
});

test('a script is updated only while its owner is on the stage', () => {
  const log: string[] = [];
  class Walker extends Script {
    override awake() {
      log.push('awake');
    }
    override update() {
      log.push('update');
    }
  }
  const owner = new DisplayObject();

  // `awake` runs inside `addScript`, even without a stage. Updates have to wait, because an object
  // outside of the stage finds no clock among its ancestors.
  const walker = owner.addScript(new Walker());
  runFor(2 * STEP_MS);
  expect(owner.getScript(Walker)).toBe(walker);
  expect(log).toEqual(['awake']);

  stage.addChild(owner);
  runFor(2 * STEP_MS);
  expect(log).toEqual(['awake', 'update', 'update']);
});

test('a script is destroyed once, while its owner is still on the stage', () => {
  const parentsWhenDestroyed: unknown[] = [];
  class Walker extends Script {
    override destroy() {
      parentsWhenDestroyed.push(this.owner.parent);
      this.owner.dispose();
    }
  }
  const owner = addObject(10, 10);
  owner.addScript(new Walker());

  // `dispose()` sets its flag first and removes the scripts before it leaves the parent. So
  // `destroy` still sees the stage, and the call to `dispose()` inside it returns at once.
  owner.dispose();
  owner.dispose();

  expect(parentsWhenDestroyed).toEqual([stage]);
});

test('after a script has disposed an object, nothing of the object and its children runs any more', () => {
  const onCall = vi.fn();
  const parent = addObject(10, 10);
  const child = addObject(10, 10, parent);
  class ParentDisposer extends Script {
    override update = () => parent.dispose();
  }
  class LaterScript extends Script {
    override update = () => onCall('update');
  }
  // The order matters: the disposer comes first, so the later script is still due in the same step
  // when its owner disappears.
  const scripts = [child.addScript(new ParentDisposer()), child.addScript(new LaterScript())];
  // Scripts own timers and bus listeners separately from their object, so both kinds of owner are
  // tested.
  for (const owner of [parent, child, ...scripts]) {
    gameClock.loop(20, owner, () => onCall('timer'));
    bus.on('bang', owner, () => onCall('event for all'));
  }
  for (const object of [parent, child]) {
    Tween.to(object, { x: 100 }, 20, { done: () => onCall('tween') });
    object.listen('press', null, () => onCall('event of the object'));
  }

  // The first script disposes both objects in the first step.
  runFor(500);
  bus.send('bang');
  for (const object of [parent, child]) object.send('press');

  expect(onCall).not.toHaveBeenCalled();
  expect(child.disposed).toBe(true);
  expect(stage.children).toHaveLength(0);
  // Silent callbacks are not enough: a timer that stayed registered would still be counted here.
  expect(gameClock.timerCount).toBe(0);
});

test('an object with a new size is still scaled around its middle', () => {
  const wheel = addObject(20, 20);
  wheel.pivotAround(0.5, 0.5);

  // The centre is kept as a fraction, so it moves from 10 to 50 px. At scale 0.2 the left edge is
  // then at 50 - 0.2 * 50 = 40; with the old centre it would be at 8.
  wheel.setSize(100, 100);
  wheel.scale.set(0.2);

  const middle = 100 / 2;
  expect(wheel.boundsInParent()).toMatchObject({ x: middle - 10, y: middle - 10, width: 20, height: 20 });
});

test('using a disposed object throws no error and shows nothing on the stage', () => {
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
  // Runs well past the 10 given to the tween and the timer, so either would have shown its effect
  // by now.
  runFor(100);

  expect(onCall).not.toHaveBeenCalled();
  // The 5 comes from `moveTo`, which still works after disposal. A running tween would have moved
  // x towards 50.
  expect(disposed.x).toBe(5);
  expect(stage.children).toHaveLength(0);
});

test('an object is redrawn when the screen resolution has changed while it was off the stage', () => {
  const drawnPixelRatios: number[] = [];
  class Letter extends Drawable {
    protected updateDrawElements() {
      drawnPixelRatios.push(stage.pixelRatio);
      return [];
    }
  }
  const letter = new Letter();
  const drawAt = (pixelRatio: number) => {
    stage.pixelRatio = pixelRatio;
    // Reading the elements draws them, if they are out of date.
    void letter.elements;
  };

  // The first read draws because no ratio has been stored yet, the third because 1 differs from 2.
  // The repeated values reuse the stored elements.
  for (const pixelRatio of [1, 1, 2, 2]) drawAt(pixelRatio);

  expect(drawnPixelRatios).toEqual([1, 2]);
  // The ratio belongs to the shared stage, so a 2 left here would carry over to later tests.
  stage.pixelRatio = 1;
});
