import { afterEach, beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Script } from '#engine';
import { DisplayObject, input, runStep, stage } from '#engine';
import { HjmWorldJoystick } from './HjmWorldJoystick.ts';
import { horizontalPartOf, RELEASED } from './joystickAngle.ts';
import { SteeringJoystick } from './SteeringJoystick.ts';
import { TouchJoystick } from './TouchJoystick.ts';

const UP = -Math.PI / 2;
const [W, A, D, SPACE, LEFT] = [87, 65, 68, 32, 37];
const listener = {};
let sentEvents: unknown[][] = [];
let knob: DisplayObject;

beforeEach(() => {
  sentEvents = [];
  EventBus.On(EventNames.MVC_JOYSTICK_MOVE, listener, (...payload: unknown[]) => sentEvents.push(payload));
  EventBus.On(EventNames.MVC_MOUSE_MOVE, listener, (move: unknown) => sentEvents.push([move]));
});
afterEach(() => {
  input.releaseAll();
  EventBus.offAllCaller(listener);
  stage.disposeChildren();
});

/** Adds a joystick component that covers the stage, and sets `knob`. The centre of the knob is at (x, y). */
function addJoystickArea(x: number, y: number): DisplayObject {
  const owner = stage.addChild(new DisplayObject());
  owner.touchableEverywhere = true;
  owner.setSize(stage.width, stage.height);
  knob = new DisplayObject();
  const base = new DisplayObject();
  owner.addChild(base, knob);
  knob.setSize(80, 80);
  knob.moveTo(x - 40, y - 40);
  return owner;
}

function addJoystick(script: Script, x: number, y: number): void {
  addJoystickArea(x, y).addScript(script);
}

function addButton(x: number, y: number): void {
  const button = stage.addChild(new DisplayObject().moveTo(x, y));
  button.touchableEverywhere = true;
  button.setSize(100);
}

test('one finger steers and flicks while another one drags', () => {
  addJoystick(new TouchJoystick(), 200, 500);
  expect([knob.x, knob.y]).toEqual([200, 500]);
  input.down(1, 200, 400);
  input.down(2, 900, 300);
  input.down(3, 100, 100);
  input.move(1, 200, 300);
  input.move(2, 910, 296);
  input.up(3, 100, 100);
  input.up(1, 200, 300);
  expect(sentEvents).toEqual([[UP, true], [UP, false, true], [{ x: 10, y: -4 }], [RELEASED, false, false]]);
  expect([knob.x, knob.y]).toEqual([200, 500]);
});

test('the knob follows the finger when its component has been moved', () => {
  addJoystick(new TouchJoystick(), 100, 100);
  knob.parent?.position.set(40, 500);
  input.down(1, 240, 600);
  expect([knob.x, knob.y]).toEqual([200, 100]);
  expect(sentEvents).toEqual([[0, true]]);
});

test('TouchJoystick reacts to keys but not to the mouse', () => {
  addJoystick(new TouchJoystick(), 200, 500);
  input.down(0, 200, 400);
  input.up(0, 200, 400);
  input.keyDown(D);
  input.keyUp(D);
  expect(sentEvents).toEqual([[0, true], [RELEASED]]);
});

test("the knob of SteeringJoystick can't leave its ring", () => {
  addJoystick(new SteeringJoystick(), 200, 200);
  input.down(0, 301, 200);
  input.up(0, 301, 200);
  expect(sentEvents).toEqual([[RELEASED]]);
  input.down(0, 300, 200);
  input.move(0, 200, 0);
  expect([knob.x, knob.y].map(Math.round)).toEqual([200, 100]);
  input.up(0, 200, 0);
  input.keyDown(W);
  input.keyUp(W);
  expect(sentEvents).toEqual([[RELEASED], [0], [UP], [RELEASED], [UP], [RELEASED]]);
  expect([knob.x, knob.y]).toEqual([200, 200]);
});

test('a joystick only follows the finger that has grabbed it', () => {
  addJoystick(new TouchJoystick(), 200, 500);
  addButton(0, 0);
  input.down(1, 50, 50);
  input.down(2, 300, 500);
  input.up(1, 50, 50);
  // Move over the button, then off the screen.
  input.move(2, 50, 500);
  input.move(2, 50, 50);
  input.move(2, -9, 500);
  input.up(2, -9, 500);
  input.down(3, 200, 600);
  const angles = sentEvents.map(([angle]) => angle);
  expect(angles).toEqual([0, Math.PI, Math.atan2(-450, -150), Math.PI, RELEASED, Math.PI / 2]);
});

test('two keys steer diagonally, and the remaining key keeps steering', () => {
  addJoystick(new SteeringJoystick(), 200, 200);
  input.keyDown(D);
  input.keyDown(SPACE);
  input.keyUp(SPACE);
  input.keyDown(W);
  input.keyUp(W);
  // The finger takes over. When it is lifted, the key steers again.
  input.down(1, 200, 250);
  input.keyDown(A);
  input.keyUp(A);
  input.up(1, 200, 250);
  input.keyUp(D);
  const angles = sentEvents.map(([angle]) => angle);
  expect(angles).toEqual([0, -Math.PI / 4, 0, Math.PI / 2, RELEASED, 0, RELEASED]);
});

test('two players at one screen steer independently', () => {
  const halves = [0, 1].map((role) => {
    const half = addJoystickArea(200, 500);
    half.setSize(640, 720);
    half.moveTo(role * 640, 0);
    new HjmWorldJoystick(half, role).init();
    return half;
  });
  input.down(1, 250, 500);
  input.down(2, 840, 550);
  // Into the other player's half.
  input.move(1, 900, 500);
  input.up(2, 840, 550);
  expect(halves[0]!.children[1]!.x).toBe(300);
  input.up(1, 900, 500);
  input.keyDown(D);
  input.keyDown(LEFT);
  input.keyUp(D);
  expect(sentEvents).toEqual([
    [0, 0],
    [Math.PI / 2, 1],
    [0, 0],
    [RELEASED, 1],
    [RELEASED, 0],
    [0, 0],
    [Math.PI, 1],
    [RELEASED, 0],
  ]);
});

test.each([
  ['thumb', () => input.down(1, 250, 500), () => input.up(1, 250, 500)],
  ['key', () => input.keyDown(D), () => input.keyUp(D)],
])('a held %s steers in every step, except behind a window', (_, press, release) => {
  addJoystick(new SteeringJoystick(), 200, 500);
  press();
  sentEvents = [];
  runStep();
  expect(sentEvents).toEqual([[0]]);
  const window = stage.addChild(new DisplayObject());
  window.touchableEverywhere = true;
  window.setSize(stage.width, stage.height);
  runStep();
  runStep();
  window.dispose();
  runStep();
  release();
  runStep();
  expect(sentEvents).toEqual([[0], [RELEASED], [0], [RELEASED]]);
});

test('horizontalPartOf is 0 for up, down and RELEASED', () => {
  const directions = [UP, -UP, RELEASED, 0, Math.PI, -Math.PI / 4].map((angle) =>
    Math.sign(horizontalPartOf(angle)),
  );
  expect(directions).toEqual([0, 0, 0, 1, -1, 1]);
});
