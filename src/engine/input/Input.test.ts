import { afterEach, beforeEach, expect, test } from 'vitest';
import type { PointerEvent, PointerEventType } from '#engine';
import { DisplayObject, gameClock, input, Script, stage } from '#engine';

const TYPES: PointerEventType[] = ['pointerDown', 'pointerMove', 'pointerUp', 'pointerLeave', 'click'];
let log: string[] = [];

beforeEach(() => {
  log = [];
});
afterEach(() => {
  input.releaseAll();
  stage.disposeChildren();
});

/** An object that can be pressed in its whole area. It logs all of its pointer events, except for moves. */
function addObject(
  name: string,
  area: readonly [x: number, y: number, size: number],
  parent: DisplayObject = stage,
) {
  const object = new DisplayObject();
  const [x, y, size] = area;
  object.name = name;
  object.touchableEverywhere = true;
  object.setSize(size, size);
  for (const type of TYPES) {
    if (type !== 'pointerMove') object.listen(type, null, () => log.push(`${name} ${type}`));
  }
  return parent.addChild(object.moveTo(x, y));
}

test('a pointer event goes from the child to its scripts and then to its parents, until it is stopped', () => {
  const parent = addObject('parent', [100, 100, 200]);
  const child = addObject('child', [50, 50, 50], parent);
  class ClickStopper extends Script {
    override pointerDown({ x, y, target }: PointerEvent) {
      log.push(`script ${x} ${y} ${target.name}`);
    }
    override click(event: PointerEvent) {
      event.stop();
    }
  }
  child.addScript(new ClickStopper());
  input.down(0, 160, 170);
  input.up(0, 160, 170);
  expect(log).toEqual([
    'child pointerDown',
    'script 160 170 child',
    'parent pointerDown',
    'child pointerUp',
    'parent pointerUp',
    'child click',
  ]);
});

test('isOverButton is true over a button and its children, but not over the background', () => {
  const button = addObject('button', [100, 0, 100], addObject('ground', [0, 0, 300]));
  addObject('icon', [0, 0, 50], button);
  button.onClick = () => {};
  const isOver = [50, 120, 180].map((x) => {
    input.move(0, x, 20);
    return input.isOverButton;
  });
  expect(isOver).toEqual([false, true, true]);
});

test('a press stays with its object when a window opens over it or the object is disposed', () => {
  const list = addObject('list', [0, 0, 300]);
  const row = addObject('row', [0, 0, 100], list);
  input.down(1, 50, 50);
  addObject('window', [0, 0, 600]);
  input.up(1, 50, 50);
  expect(log).toEqual(['row pointerDown', 'list pointerDown', 'row pointerUp', 'list pointerUp']);

  stage.children.at(-1)?.dispose();
  log = [];
  input.down(1, 50, 50);
  row.dispose();
  input.up(1, 700, 50);
  expect(log).toEqual(['row pointerDown', 'list pointerDown', 'list pointerUp']);
});

test('releasing a finger clicks only those pressed objects that are still under it', () => {
  const button = addObject('button', [0, 0, 100]);
  addObject('icon', [0, 0, 50], button);
  addObject('title', [50, 0, 50], button);
  input.down(1, 25, 25);
  input.move(1, 75, 25);
  input.up(1, 75, 25);
  expect(log).toEqual([
    'icon pointerDown',
    'button pointerDown',
    'icon pointerLeave',
    'icon pointerUp',
    'button pointerUp',
    'button click',
  ]);
  log = [];
  input.down(1, 25, 25);
  input.move(1, 500, 25);
  input.up(1, 500, 25);
  expect(log.slice(2)).toEqual([
    'icon pointerLeave',
    'button pointerLeave',
    'icon pointerUp',
    'button pointerUp',
  ]);
});

test.each(['pointerDown', 'pointerMove'] as const)(
  'a repeated press never clicks, even if a listener of %s fails',
  (type) => {
    const button = addObject('button', [0, 0, 100]);
    button.listen(type, null, () => {
      throw new Error('no such weapon');
    });
    const window = addObject('window', [0, 0, 600]);
    input.down(1, 50, 50);
    window.dispose();

    expect(() => input.pressAgain(button)).toThrow('no such weapon');
    input.up(1, 50, 50);

    expect(log).toContain('button pointerUp');
    expect(log).not.toContain('button click');
  },
);

test('two objects can be pressed at the same time, and events list all fingers', () => {
  const stick = addObject('stick', [0, 0, 100]);
  addObject('button', [200, 0, 100]);
  const receivedTouches: unknown[] = [];
  stick.listen('pointerMove', null, (event: PointerEvent) => receivedTouches.push(event.touches));
  gameClock.pause(stick);
  input.down(1, 50, 50);
  input.down(2, 250, 50);
  input.move(1, 60, 50);
  input.up(2, 250, 50);
  input.move(1, 70, 50);
  gameClock.resume(stick);
  expect(log).toEqual(['stick pointerDown', 'button pointerDown', 'button pointerUp', 'button click']);
  expect(receivedTouches).toEqual([
    [
      { id: 1, x: 60, y: 50 },
      { id: 2, x: 250, y: 50 },
    ],
    [{ id: 1, x: 70, y: 50 }],
  ]);
});

test.each<{ name: string; change: (top: DisplayObject) => void; receiver: string }>([
  { name: 'is touchable', change: () => {}, receiver: 'top' },
  { name: 'is untouchable', change: (top) => (top.touchable = false), receiver: 'under' },
  {
    name: 'is untouchable but blocks touches',
    change: (top) => void Object.assign(top, { touchable: false, blocksTouches: true }),
    receiver: '',
  },
  { name: 'is hidden', change: (top) => (top.visible = false), receiver: 'under' },
  {
    name: 'is touchable only on its children',
    change: (top) => (top.touchableEverywhere = false),
    receiver: 'under',
  },
  { name: 'is moved behind the other by zIndex', change: (top) => (top.zIndex = -1), receiver: 'under' },
  { name: 'is rotated away from the point', change: (top) => (top.angle = 180), receiver: 'under' },
  { name: 'has a scale of 0', change: (top) => top.scale.set(0), receiver: 'under' },
])('a press reaches the right object when the top one $name', ({ change, receiver }) => {
  addObject('under', [0, 0, 100]);
  change(addObject('top', [0, 0, 100]));
  input.down(1, 50, 50);
  expect(log).toEqual(receiver ? [`${receiver} pointerDown`] : []);
});

test('children outside of their parent can be pressed, unless the parent clips its content', () => {
  const parent = addObject('parent', [0, 0, 100]);
  addObject('child', [150, 0, 50], parent);
  input.down(1, 175, 25);
  parent.clipsContent = true;
  input.down(2, 175, 25);
  expect(log).toEqual(['child pointerDown', 'parent pointerDown']);
});

test('each key press is sent once to every script, and releaseAll() releases the key', () => {
  class KeyRecorder extends Script {
    override keyDown(code: number) {
      log.push(`down ${code}`);
    }
    override keyUp(code: number) {
      log.push(`up ${code}`);
    }
  }
  addObject('deep', [0, 0, 10], addObject('parent', [0, 0, 10])).addScript(new KeyRecorder());
  input.keyDown(65);
  input.keyDown(65);
  input.releaseAll();
  expect([log, input.isDown(65)]).toEqual([['down 65', 'up 65'], false]);
});
