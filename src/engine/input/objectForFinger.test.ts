import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DisplayObject, input, MOUSE_ID, stage } from '#engine';

/** Fingers can press every button in an area of at least this size. */
const MIN_TOUCH_SIZE = 88;

type Area = readonly [x: number, y: number, width: number, height?: number];
let pressedName: string | null = null;

beforeEach(() => {
  pressedName = null;
});
afterEach(() => {
  input.releaseAll();
  stage.disposeChildren();
});

function addObject(name: string, [x, y, width, height]: Area, parent: DisplayObject = stage): DisplayObject {
  const object = parent.addChild(new DisplayObject().moveTo(x, y));
  object.name = name;
  object.touchableEverywhere = true;
  object.setSize(width, height);
  return object;
}

/** An object with an enlarged touch area. */
function addButton(name: string, area: Area, parent?: DisplayObject): DisplayObject {
  const object = addObject(name, area, parent);
  object.minTouchSize = MIN_TOUCH_SIZE;
  object.listen('pointerDown', null, () => {
    pressedName ??= name;
  });
  return object;
}

/** Presses a position, and returns the name of the button that reacts. */
function press(x: number, y: number, finger = 1): string | null {
  pressedName = null;
  input.down(finger, x, y);
  input.cancel(finger);
  return pressedName;
}

test('fingers can press next to a small button', () => {
  const [start, size] = [100, 48];
  const end = start + size;
  const margin = (MIN_TOUCH_SIZE - size) / 2;

  addButton('shop', [start, start, size]);

  expect(press(start - margin + 1, start - margin + 1)).toBe('shop');
  expect(press(end + margin - 1, end + margin - 1)).toBe('shop');
  expect(press(start - margin - 1, start)).toBeNull();
  expect(press(start, end + margin + 1)).toBeNull();
});

test('the mouse must hit a small button', () => {
  addButton('shop', [100, 100, 48]);

  expect(press(99, 110, MOUSE_ID)).toBeNull();
  expect(press(101, 110, MOUSE_ID)).toBe('shop');
});

test('the touch area of a button keeps its size when its parent is scaled down', () => {
  const hud = addObject('hud', [0, 0, 1280, 720]);
  hud.scale.set(0.5);

  addButton('shop', [200, 200, 96], hud);

  const [left, size] = [200 / 2, 96 / 2];
  const margin = (MIN_TOUCH_SIZE - size) / 2;
  expect(press(left - margin + 1, 110)).toBe('shop');
  expect(press(left - margin - 1, 110)).toBeNull();
});

test('a button is clicked when the finger goes down and up next to it', () => {
  const onClick = vi.fn();
  addButton('shop', [100, 100, 48]).onClick = onClick;

  input.down(1, 90, 90);
  input.up(1, 160, 160);

  expect(onClick).toHaveBeenCalledOnce();
});

test('between two buttons, a finger presses the nearer one', () => {
  addButton('left', [100, 100, 40]);
  addButton('right', [160, 100, 40]);

  expect(press(149, 110)).toBe('left');
  expect(press(151, 110)).toBe('right');
});

test('between a small and a large button, a finger presses the nearer one', () => {
  addButton('small', [100, 100, 40]);
  addButton('large', [100, 150, 300, 100]);

  expect(press(120, 144)).toBe('small');
  expect(press(120, 151)).toBe('large');
});

test.each<{ state: string; change: (shop: DisplayObject) => void }>([
  { state: 'hidden', change: (shop) => (shop.visible = false) },
  { state: 'untouchable', change: (shop) => (shop.touchable = false) },
  { state: 'off the stage', change: (shop) => void shop.moveTo(1281, 100) },
  { state: 'covered by a window', change: () => void addObject('window', [90, 0, 600]) },
  { state: 'covered by a window next to the finger', change: () => void addObject('window', [100, 0, 600]) },
  {
    state: 'clipped by a list',
    change: (shop) => {
      const list = addObject('list', [0, 0, 1280, 99]);
      list.clipsContent = true;
      list.addChild(shop);
    },
  },
])('fingers cannot press next to a button that is $state', ({ change }) => {
  const shop = addButton('shop', [100, 100, 40]);

  change(shop);

  expect(press(95, 95)).toBeNull();
  const nextToButtonOffStage = press(1270, 110);
  expect(nextToButtonOffStage).toBeNull();
});

test('the touch area of a button covers its own row, but not the next row', () => {
  const row = addButton('row', [0, 0, 600, 100]);
  addButton('buy', [500, 26, 48], row);
  addButton('next row', [0, 108, 600, 100]);

  expect(press(490, 50)).toBe('buy');
  expect(press(470, 50)).toBe('row');
  expect(press(520, 90)).toBe('buy');
  expect(press(520, 109)).toBe('next row');
});
