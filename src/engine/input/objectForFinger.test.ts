import { afterEach, beforeEach, expect, test } from 'vitest';
import { DisplayObject, input, MOUSE_ID, stage } from '#engine';

type Area = readonly [x: number, y: number, width: number, height?: number];
let pressedName = '';

beforeEach(() => {
  pressedName = '';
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
  object.minTouchSize = 88;
  object.listen('pointerDown', null, () => {
    pressedName ||= name;
  });
  return object;
}

function press(x: number, y: number, finger = 1): string {
  pressedName = '';
  input.down(finger, x, y);
  input.cancel(finger);
  return pressedName;
}

test('fingers can press next to a small button, but the mouse must hit it', () => {
  addButton('shop', [100, 100, 48]);
  const points = [
    [81, 81],
    [167, 167],
    [79, 100],
    [100, 169],
  ] as const;
  expect(points.map(([x, y]) => press(x, y))).toEqual(['shop', 'shop', '', '']);
  expect([press(99, 110, MOUSE_ID), press(101, 110, MOUSE_ID)]).toEqual(['', 'shop']);
});

test('the touch area of a button keeps its size when its parent is scaled down', () => {
  const hud = addObject('hud', [0, 0, 1280, 720]);
  hud.scale.set(0.5);
  addButton('shop', [200, 200, 96], hud);
  expect([press(81, 110), press(79, 110)]).toEqual(['shop', '']);
});

test('a button is clicked when the finger goes down and up next to it', () => {
  const shop = addButton('shop', [100, 100, 48]);
  let clicks = 0;
  shop.onClick = () => clicks++;
  input.down(1, 90, 90);
  input.up(1, 160, 160);
  expect(clicks).toBe(1);
});

test('between two buttons, a finger presses the nearer one', () => {
  addButton('left', [100, 100, 40]);
  addButton('right', [160, 100, 40]);
  addButton('large', [100, 150, 300, 100]);
  expect([press(149, 110), press(151, 110), press(120, 151), press(120, 144)]).toEqual([
    'left',
    'right',
    'large',
    'left',
  ]);
});

test.each<{ name: string; change: (shop: DisplayObject) => void }>([
  { name: 'hidden', change: (shop) => (shop.visible = false) },
  { name: 'untouchable', change: (shop) => (shop.touchable = false) },
  { name: 'off the stage', change: (shop) => void shop.moveTo(1281, 100) },
  { name: 'covered by a window', change: () => void addObject('window', [90, 0, 600]) },
  { name: 'covered by a window next to the finger', change: () => void addObject('window', [100, 0, 600]) },
  {
    name: 'clipped by a list',
    change: (shop) => {
      const list = addObject('list', [0, 0, 1280, 99]);
      list.clipsContent = true;
      list.addChild(shop);
    },
  },
])('a button that is $name has no touch area', ({ change }) => {
  const shop = addButton('shop', [100, 100, 40]);
  change(shop);
  expect([press(95, 95), press(1270, 110)]).toEqual(['', '']);
});

test('the touch area of a button covers its own row, but not the next row', () => {
  const row = addButton('row', [0, 0, 600, 100]);
  addButton('buy', [500, 26, 48], row);
  addButton('next row', [0, 108, 600, 100]);
  expect([press(490, 50), press(470, 50), press(520, 90), press(520, 109)]).toEqual([
    'buy',
    'row',
    'buy',
    'next row',
  ]);
});
