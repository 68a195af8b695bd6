/*
 * Places plain display objects on the shared stage, sends presses through `input`, and checks
 * which button's listener reacts. A helper adds each button with an enlarged touch area and a
 * listener that writes to `pressedName`, which `press` clears, fills by pressing and returns. The
 * cases cover the size of that area, the choice between neighbouring or nested buttons, and
 * buttons that can't be reached. The stage and the input state outlive a test, so both are cleared
 * after each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DisplayObject, input, MOUSE_ID, stage } from '#engine';

/** Fingers can press every button in an area of at least this size. */
const MIN_TOUCH_SIZE = 88;

type Area = Readonly<Record<'x' | 'y' | 'width' | 'height', number>>;
let pressedName: string | null = null;

beforeEach(() => {
  pressedName = null;
});
afterEach(() => {
  input.releaseAll();
  stage.disposeChildren();
});

function addObject(
  name: string,
  { x, y, width, height }: Area,
  parent: DisplayObject = stage,
): DisplayObject {
  const object = parent.addChild(new DisplayObject().moveTo(x, y));
  object.name = name;
  // Without this, a press inside an object that has no children would hit nothing.
  object.touchableEverywhere = true;
  object.setSize(width, height);
  return object;
}

/** An object with an enlarged touch area. */
function addButton(name: string, area: Area, parent?: DisplayObject): DisplayObject {
  const object = addObject(name, area, parent);
  object.minTouchSize = MIN_TOUCH_SIZE;
  object.listen('pointerDown', null, () => {
    // Keeps the first name only: the event goes on to the ancestors, so a press on `buy` would
    // otherwise end up as `row`.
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

test('a small button also reacts to fingers just beside it', () => {
  const [start, size] = [100, 48];
  const end = start + size;
  // (88 - 48) / 2 = 20, so the touch area reaches from 80 to 168 on both axes.
  const margin = (MIN_TOUCH_SIZE - size) / 2;

  addButton('shop', { x: start, y: start, width: size, height: size });

  const [withinTopLeft, withinBottomRight] = [start - margin + 1, end + margin - 1];
  expect(press(withinTopLeft, withinTopLeft)).toBe('shop');
  expect(press(withinBottomRight, withinBottomRight)).toBe('shop');
  const [tooFarLeft, tooFarDown] = [start - margin - 1, end + margin + 1];
  expect(press(tooFarLeft, start)).toBeNull();
  expect(press(start, tooFarDown)).toBeNull();
});

test('a small button does not react to the mouse beside it', () => {
  addButton('shop', { x: 100, y: 100, width: 48, height: 48 });

  expect(press(99, 110, MOUSE_ID)).toBeNull();
  expect(press(101, 110, MOUSE_ID)).toBe('shop');
});

test('a button that is scaled down still has the minimum touch area', () => {
  const scale = 0.5;
  const hud = addObject('hud', { x: 0, y: 0, width: 1280, height: 720 });
  hud.scale.set(scale);
  const button = { x: 200, y: 200, width: 96, height: 96 };

  addButton('shop', button, hud);

  // On the stage, the button covers 100 to 148, so its middle is at 124 and its touch area starts
  // at 124 - 44 = 80.
  const middle = (button.x + button.width / 2) * scale;
  const edgeOfTouchArea = middle - MIN_TOUCH_SIZE / 2;
  expect(press(edgeOfTouchArea + 1, middle)).toBe('shop');
  expect(press(edgeOfTouchArea - 1, middle)).toBeNull();
});

test('a button is clicked by a finger that goes down and up just beside it', () => {
  const onClick = vi.fn();
  addButton('shop', { x: 100, y: 100, width: 48, height: 48 }).onClick = onClick;

  // Both points are off the button, which covers 100 to 148, but within its margin of 20.
  input.down(1, 90, 90);
  input.up(1, 160, 160);

  expect(onClick).toHaveBeenCalledOnce();
});

test('between two buttons, a finger presses the nearer one', () => {
  addButton('left', { x: 100, y: 100, width: 40, height: 40 });
  addButton('right', { x: 160, y: 100, width: 40, height: 40 });

  // Both touch areas contain this point. It is 9 units from `left`, which ends at 140, and 11 from
  // `right`.
  expect(press(149, 110)).toBe('left');
  expect(press(151, 110)).toBe('right');
});

test('the touch area of a small button ends where a large button begins', () => {
  const edge = 150;
  addButton('small', { x: 100, y: 100, width: 40, height: 40 });
  addButton('large', { x: 100, y: edge, width: 300, height: 100 });

  expect(press(120, edge - 1)).toBe('small');
  // The finger is still within the margin of 24 around `small`, but `large` has a listener and
  // doesn't contain the centre of `small`, so it keeps the press.
  expect(press(120, edge + 1)).toBe('large');
});

test.each<{ state: string; change: (shop: DisplayObject) => void }>([
  { state: 'hidden', change: (shop) => (shop.visible = false) },
  { state: 'untouchable', change: (shop) => (shop.touchable = false) },
  { state: 'off the stage', change: (shop) => void shop.moveTo(1281, 100) },
  {
    state: 'covered by a window',
    change: () => void addObject('window', { x: 90, y: 0, width: 600, height: 600 }),
  },
  {
    state: 'covered by a window next to the finger',
    // The finger at 95 is not on this window, but the button's nearest point, (101, 101), is.
    change: () => void addObject('window', { x: 100, y: 0, width: 600, height: 600 }),
  },
  {
    state: 'clipped by a list',
    change: (shop) => {
      // The list contains the finger at y = 95, but ends above the button, which starts at y =
      // 100.
      const list = addObject('list', { x: 0, y: 0, width: 1280, height: 99 });
      list.clipsContent = true;
      list.addChild(shop);
    },
  },
])('a finger just beside a button does not press it if the button is $state', ({ change }) => {
  const shop = addButton('shop', { x: 100, y: 100, width: 40, height: 40 });

  change(shop);

  expect(press(95, 95)).toBeNull();
  // Matters for the button at x = 1281: the finger is 11 units away, within the margin of 24.
  const nextToButtonOffStage = press(1270, 110);
  expect(nextToButtonOffStage).toBeNull();
});

test.each([
  { place: 'just left of the button', x: 490, y: 50, pressed: 'buy' },
  { place: 'far left of the button', x: 470, y: 50, pressed: 'row' },
  { place: 'below the button, in the same row', x: 520, y: 90, pressed: 'buy' },
  { place: 'in the next row, near the button', x: 520, y: 109, pressed: 'next row' },
])('in a list with a button in each row, a finger $place presses $pressed', ({ x, y, pressed }) => {
  const row = addButton('row', { x: 0, y: 0, width: 600, height: 100 });
  // Its touch area covers x from 480 to 568 and y from 6 to 94. As a child of the row, it takes
  // priority over the row's own listener there.
  addButton('buy', { x: 500, y: 26, width: 48, height: 48 }, row);
  addButton('next row', { x: 0, y: 108, width: 600, height: 100 });

  expect(press(x, y)).toBe(pressed);
});
