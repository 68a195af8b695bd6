/*
 * Drives the shared `input` with pointer and key calls, and checks which display objects and
 * scripts are told, in which order, and whether a click follows. The tests build small trees under
 * the shared `stage` with `addObject`, whose listeners append to `log`. Positions passed to
 * `input` are in stage units, but those passed to `addObject` are relative to the parent. `input`
 * and `stage` outlive a test, so held presses, held keys and objects must be cleared between
 * tests.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { PointerEvent, PointerEventType } from '#engine';
import { DisplayObject, gameClock, input, MOUSE_ID, Script, stage } from '#engine';

const TYPES: PointerEventType[] = ['pointerDown', 'pointerMove', 'pointerUp', 'pointerLeave', 'click'];
/**
 * Any id other than `MOUSE_ID` counts as a finger: it is listed in `touches`, and its target is
 * found with `objectForFinger` instead of `objectAt`.
 */
const FINGER = 1;
/** The pointer events that objects have received, such as "button click". */
let log: string[] = [];

beforeEach(() => {
  log = [];
});
// Some tests end with a finger still down. Without the release, that press and its touch would
// stay in `input` and show up in the next test. Releasing comes first, while the objects can still
// receive the events.
afterEach(() => {
  input.releaseAll();
  stage.disposeChildren();
});

/** An object that can be pressed in its whole area. It logs all of its pointer events, except for moves. */
function addObject(
  name: string,
  { x, y, size }: { x: number; y: number; size: number },
  parent: DisplayObject = stage,
) {
  const object = new DisplayObject();
  object.name = name;
  // Without this, the empty area of an object would not catch a press, only its children would.
  object.touchableEverywhere = true;
  object.setSize(size, size);
  for (const type of TYPES) {
    // Moves are left out so that the exact lists below stay short. The listener reads the variable
    // `log` when it runs, so a test may replace the array after creating its objects.
    if (type !== 'pointerMove') object.listen(type, null, () => log.push(`${name} ${type}`));
  }
  return parent.addChild(object.moveTo(x, y));
}

test('a pointer event goes from the child to its scripts and then to its parents, unless a script stops it', () => {
  const parent = addObject('parent', { x: 100, y: 100, size: 200 });
  // Covers 150 to 200 on the stage in both directions, because its position is added to that of
  // the parent.
  const child = addObject('child', { x: 50, y: 50, size: 50 }, parent);
  class ChildScript extends Script {
    override pointerDown({ x, y, target }: PointerEvent) {
      log.push(`script of ${target.name} at ${x}, ${y}`);
    }
    override click(event: PointerEvent) {
      event.stop();
    }
  }
  child.addScript(new ChildScript());

  // The script sees the stage position 160, 170, not the position inside the child, which would be
  // 10, 20.
  input.down(MOUSE_ID, 160, 170);
  expect(log).toEqual(['child pointerDown', 'script of child at 160, 170', 'parent pointerDown']);

  // Sends 'pointerUp' before 'click'. The script stops only the click, so the parent still logs
  // its 'pointerUp', and the checks look for single entries instead of the whole list.
  input.up(MOUSE_ID, 160, 170);
  expect(log).toContain('child click');
  expect(log).not.toContain('parent click');
});

test.each([
  { place: 'the background', x: 50, isOverButton: false },
  { place: 'the icon of a button', x: 120, isOverButton: true },
  { place: 'a button', x: 180, isOverButton: true },
])('while the mouse is over $place, isOverButton is $isOverButton', ({ x, isOverButton }) => {
  const background = addObject('background', { x: 0, y: 0, size: 300 });
  const button = addObject('button', { x: 100, y: 0, size: 100 }, background);
  addObject('icon', { x: 0, y: 0, size: 50 }, button);
  // An empty handler is enough, because hovering only checks whether `onClick` is null on the
  // object under the mouse or one of its ancestors. That is why the icon at 120 counts as well.
  button.onClick = () => {};

  input.move(MOUSE_ID, x, 20);

  expect(input.isOverButton).toBe(isOverButton);
});

test('a finger lifted over a new window sends pointerUp to the pressed object, but no click', () => {
  const list = addObject('list', { x: 0, y: 0, size: 300 });
  addObject('row', { x: 0, y: 0, size: 100 }, list);

  input.down(FINGER, 50, 50);
  addObject('window', { x: 0, y: 0, size: 600 });
  // The window is now on top here. It shares no ancestor with the row except the stage, which
  // doesn't log, so no click appears.
  input.up(FINGER, 50, 50);

  expect(log).toEqual(['row pointerDown', 'list pointerDown', 'row pointerUp', 'list pointerUp']);
});

test('when a pressed object is disposed, its parent still receives the end of the press', () => {
  const list = addObject('list', { x: 0, y: 0, size: 300 });
  const row = addObject('row', { x: 0, y: 0, size: 100 }, list);

  input.down(FINGER, 50, 50);
  row.dispose();
  // The receivers were fixed when the press began, and disposed ones are skipped. The finger is
  // lifted outside of the list, which ends at 300, because at 50 the list would also log a click.
  input.up(FINGER, 700, 50);

  expect(log).toEqual(['row pointerDown', 'list pointerDown', 'list pointerUp']);
});

test.each([
  {
    place: 'the title',
    x: 75,
    clicked: 'only the button',
    // Objects are told about the end of each press that has begun on them.
    events: ['icon pointerLeave', 'icon pointerUp', 'button pointerUp', 'button click'],
  },
  {
    place: 'a point outside',
    x: 500,
    clicked: 'nothing',
    events: ['icon pointerLeave', 'button pointerLeave', 'icon pointerUp', 'button pointerUp'],
  },
])('a finger that slides from the icon of a button to $place clicks $clicked', ({ x, events }) => {
  const button = addObject('button', { x: 0, y: 0, size: 100 });
  addObject('icon', { x: 0, y: 0, size: 50 }, button);
  addObject('title', { x: 50, y: 0, size: 50 }, button);

  input.down(FINGER, 25, 25);
  // 'pointerLeave' goes to single objects and doesn't rise to parents. At 75 the title is hit, so
  // the button is still under the finger as its ancestor and only the icon is left. At 500 both
  // are left.
  input.move(FINGER, x, 25);
  input.up(FINGER, x, 25);

  expect(log).toEqual(['icon pointerDown', 'button pointerDown', ...events]);
});

test.each(['pointerDown', 'pointerMove'] as const)(
  'a press that began on a window never clicks the button below it, even after an error in %s',
  (type) => {
    const button = addObject('button', { x: 0, y: 0, size: 100 });
    const failingListener = () => {
      throw new Error('no such weapon');
    };
    button.listen(type, null, failingListener);
    const window = addObject('window', { x: 0, y: 0, size: 600 });

    // The player presses the window. When it closes, the game passes the press on to the button.
    input.down(FINGER, 50, 50);
    window.dispose();
    // The held press is ended and started again on the button, with its click ruled out before any
    // listener runs. The error therefore leaves a registered press that can't click, whether it
    // comes from 'pointerDown' or from the move that follows.
    expect(() => input.repeatHeldPressesOn(button)).toThrow('no such weapon');

    input.up(FINGER, 50, 50);
    expect(log).toContain('button pointerUp');
    expect(log).not.toContain('button click');
  },
);

test('two fingers can press two objects at the same time, even during a pause', () => {
  addObject('stick', { x: 0, y: 0, size: 100 });
  addObject('button', { x: 200, y: 0, size: 100 });
  const [stickFinger, buttonFinger] = [1, 2];
  const pauseWindow = {};
  gameClock.pause(pauseWindow);

  input.down(stickFinger, 50, 50);
  input.down(buttonFinger, 250, 50);
  input.up(buttonFinger, 250, 50);
  // Resumed before the check, so that a failed expectation doesn't leave the shared clock paused
  // for later tests.
  gameClock.resume(pauseWindow);

  expect(log).toEqual(['stick pointerDown', 'button pointerDown', 'button pointerUp', 'button click']);
});

test('a pointer event lists all fingers that are down', () => {
  const stick = addObject('stick', { x: 0, y: 0, size: 100 });
  const onMove = vi.fn();
  stick.listen('pointerMove', null, ({ touches }: PointerEvent) => onMove(touches));
  const otherTouch = { id: 2, x: 250, y: 50 };
  input.down(1, 50, 50);
  input.down(otherTouch.id, otherTouch.x, otherTouch.y);

  // Updating finger 1 keeps its place in the map of touches, so it is still listed before finger
  // 2.
  input.move(1, 60, 50);
  expect(onMove).toHaveBeenLastCalledWith([{ id: 1, x: 60, y: 50 }, otherTouch]);

  input.up(otherTouch.id, otherTouch.x, otherTouch.y);
  input.move(1, 70, 50);
  expect(onMove).toHaveBeenLastCalledWith([{ id: 1, x: 70, y: 50 }]);
});

test.each<{ name: string; change: (top: DisplayObject) => void; receiver: 'top' | 'bottom' | 'none' }>([
  { name: 'is touchable', change: () => {}, receiver: 'top' },
  { name: 'is untouchable', change: (top) => (top.touchable = false), receiver: 'bottom' },
  {
    name: 'is untouchable but blocks touches',
    // The top object is still the one found at the point, but an untouchable target has no
    // receivers, so the press doesn't fall through to the bottom one.
    change: (top) => void Object.assign(top, { touchable: false, blocksTouches: true }),
    receiver: 'none',
  },
  { name: 'is hidden', change: (top) => (top.visible = false), receiver: 'bottom' },
  {
    name: 'is touchable only on its children',
    change: (top) => (top.touchableEverywhere = false),
    receiver: 'bottom',
  },
  { name: 'is moved behind the other by zIndex', change: (top) => (top.zIndex = -1), receiver: 'bottom' },
  { name: 'is rotated away from the point', change: (top) => (top.angle = 180), receiver: 'bottom' },
  { name: 'has a scale of 0', change: (top) => top.scale.set(0), receiver: 'bottom' },
])('when the top one of two objects $name, the receiver of a press is: $receiver', ({ change, receiver }) => {
  addObject('bottom', { x: 0, y: 0, size: 100 });
  // Added last, so it lies above the bottom object until `change` alters that.
  change(addObject('top', { x: 0, y: 0, size: 100 }));

  input.down(FINGER, 50, 50);

  expect(log).toEqual(receiver === 'none' ? [] : [`${receiver} pointerDown`]);
});

test('children outside of their parent can be pressed, unless the parent clips its content', () => {
  const parent = addObject('parent', { x: 0, y: 0, size: 100 });
  addObject('child', { x: 150, y: 0, size: 50 }, parent);

  input.down(1, 175, 25);
  expect(log).toEqual(['child pointerDown', 'parent pointerDown']);

  log = [];
  parent.clipsContent = true;
  // A second finger is used because the first is still down. The point is 75 units outside of the
  // parent, so with clipping neither object is hit.
  input.down(2, 175, 25);
  expect(log).toEqual([]);
});

test('a script is told once when a key is pressed, and once when releaseAll() releases it', () => {
  class KeyRecorder extends Script {
    override keyDown(code: number) {
      log.push(`down ${code}`);
    }
    override keyUp(code: number) {
      log.push(`up ${code}`);
    }
  }
  const window = addObject('window', { x: 0, y: 0, size: 600 });
  // Keys are sent through the whole tree below the stage, so the script needs no focus and may sit
  // on a nested object.
  addObject('hero', { x: 0, y: 0, size: 100 }, window).addScript(new KeyRecorder());

  const keyA = 65;
  // While a key is held, the browser repeats this event.
  input.keyDown(keyA);
  // Ignored, because the code is already in the set of held keys.
  input.keyDown(keyA);
  expect(log).toEqual([`down ${keyA}`]);

  input.releaseAll();
  expect(log.slice(1)).toEqual([`up ${keyA}`]);
  expect(input.isDown(keyA)).toBe(false);
});
