import { afterEach, beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Script } from '#engine';
import { DisplayObject, input, MOUSE_ID, runStep, stage } from '#engine';
import { HjmWorldJoystick } from './HjmWorldJoystick.ts';
import { horizontalPartOf, RELEASED } from './joystickAngle.ts';
import { SteeringJoystick } from './SteeringJoystick.ts';
import { TouchJoystick } from './TouchJoystick.ts';

const UP = -Math.PI / 2;
const DOWN = Math.PI / 2;
const [W, A, D, SPACE, LEFT] = [87, 65, 68, 32, 37];
const listener = {};
/** The arguments of each event: the angle of the joystick first, then others that depend on the joystick. */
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

/** Returns the angles that were sent since the last call. */
const takeSentAngles = () => sentEvents.splice(0).map(([angle]) => angle);
const knobPosition = () => ({ x: Math.round(knob.x), y: Math.round(knob.y) });

function addButton(x: number, y: number): void {
  const button = stage.addChild(new DisplayObject().moveTo(x, y));
  button.touchableEverywhere = true;
  button.setSize(100);
}

test('one finger steers and flicks while another one drags', () => {
  const center = { x: 200, y: 500 };
  addJoystick(new TouchJoystick(), center.x, center.y);
  expect(knobPosition()).toEqual(center);
  const [steeringFinger, draggingFinger, ignoredFinger] = [1, 2, 3];

  input.down(steeringFinger, 200, 400);
  input.down(draggingFinger, 900, 300);
  input.down(ignoredFinger, 100, 100);
  input.move(steeringFinger, 200, 300);
  input.move(draggingFinger, 900 + 10, 300 - 4);
  input.up(ignoredFinger, 100, 100);
  input.up(steeringFinger, 200, 300);

  // After the angle, the joystick sends whether the movement begins, and whether it is a flick.
  const begin = [UP, true];
  const flick = [UP, false, true];
  const drag = [{ x: 10, y: -4 }];
  const release = [RELEASED, false, false];
  expect(sentEvents).toEqual([begin, flick, drag, release]);
  expect(knobPosition()).toEqual(center);
});

test('the knob follows the finger when its component has been moved', () => {
  addJoystick(new TouchJoystick(), 100, 100);
  const componentPosition = { x: 40, y: 500 };
  knob.parent?.position.copyFrom(componentPosition);

  input.down(1, 240, 600);

  expect(knobPosition()).toEqual({ x: 240 - componentPosition.x, y: 600 - componentPosition.y });
  expect(sentEvents).toEqual([[0, true]]);
});

test('TouchJoystick reacts to keys but not to the mouse', () => {
  addJoystick(new TouchJoystick(), 200, 500);

  input.down(MOUSE_ID, 200, 400);
  input.up(MOUSE_ID, 200, 400);
  expect(sentEvents).toEqual([]);

  input.keyDown(D);
  input.keyUp(D);
  expect(sentEvents).toEqual([[0, true], [RELEASED]]);
});

test("the knob of SteeringJoystick can't leave its ring", () => {
  const center = { x: 200, y: 200 };
  const radius = 100;
  addJoystick(new SteeringJoystick(), center.x, center.y);

  input.down(MOUSE_ID, center.x + radius, center.y);
  input.move(MOUSE_ID, center.x, center.y - 2 * radius);
  expect(knobPosition()).toEqual({ x: center.x, y: center.y - radius });

  input.up(MOUSE_ID, center.x, center.y - 2 * radius);
  expect(knobPosition()).toEqual(center);
  expect(takeSentAngles()).toEqual([0, UP, RELEASED]);
});

test('a press outside of the ring of SteeringJoystick does not steer', () => {
  addJoystick(new SteeringJoystick(), 200, 200);

  input.down(MOUSE_ID, 301, 200);
  input.up(MOUSE_ID, 301, 200);

  expect(takeSentAngles()).toEqual([RELEASED]);
});

test('SteeringJoystick reacts to keys', () => {
  addJoystick(new SteeringJoystick(), 200, 200);

  input.keyDown(W);
  input.keyUp(W);

  expect(takeSentAngles()).toEqual([UP, RELEASED]);
  expect(knobPosition()).toEqual({ x: 200, y: 200 });
});

test('a joystick only follows the finger that has grabbed it', () => {
  addJoystick(new TouchJoystick(), 200, 500);
  addButton(0, 0);
  const [buttonFinger, steeringFinger, nextFinger] = [1, 2, 3];

  input.down(buttonFinger, 50, 50);
  input.down(steeringFinger, 300, 500);
  input.up(buttonFinger, 50, 50);
  expect(takeSentAngles()).toEqual([0]);

  // Move over the button, then off the screen.
  input.move(steeringFinger, 50, 500);
  input.move(steeringFinger, 50, 50);
  input.move(steeringFinger, -9, 500);
  input.up(steeringFinger, -9, 500);
  const angleToButton = Math.atan2(50 - 500, 50 - 200);
  expect(takeSentAngles()).toEqual([Math.PI, angleToButton, Math.PI, RELEASED]);

  input.down(nextFinger, 200, 600);
  expect(takeSentAngles()).toEqual([DOWN]);
});

test('two keys steer diagonally, and the remaining key keeps steering', () => {
  addJoystick(new SteeringJoystick(), 200, 200);

  input.keyDown(D);
  input.keyDown(W);
  input.keyUp(W);

  const [right, upAndRight] = [0, -Math.PI / 4];
  expect(takeSentAngles()).toEqual([right, upAndRight, right]);
});

test('other keys do not steer', () => {
  addJoystick(new SteeringJoystick(), 200, 200);
  input.keyDown(D);
  takeSentAngles();

  input.keyDown(SPACE);
  input.keyUp(SPACE);

  expect(takeSentAngles()).toEqual([]);
});

test('a finger takes over from a key until it is lifted', () => {
  addJoystick(new SteeringJoystick(), 200, 200);
  input.keyDown(D);
  takeSentAngles();

  input.down(1, 200, 250);
  input.keyDown(A);
  input.keyUp(A);
  expect(takeSentAngles()).toEqual([DOWN]);

  input.up(1, 200, 250);
  expect(takeSentAngles()).toEqual([RELEASED, 0]);
  input.keyUp(D);
  expect(takeSentAngles()).toEqual([RELEASED]);
});

/** Divides the screen into two halves, each with a joystick at (200, 500). Returns the knobs. */
function addJoysticksOfTwoPlayers(): DisplayObject[] {
  return [0, 1].map((player) => {
    const half = addJoystickArea(200, 500);
    half.setSize(640, 720);
    half.moveTo(player * 640, 0);
    new HjmWorldJoystick(half, player).init();
    return knob;
  });
}

test('two players at one screen steer independently with their fingers', () => {
  const [leftKnob] = addJoysticksOfTwoPlayers();
  const [leftFinger, rightFinger] = [1, 2];

  input.down(leftFinger, 250, 500);
  input.down(rightFinger, 840, 550);
  // Into the other player's half.
  input.move(leftFinger, 900, 500);
  input.up(rightFinger, 840, 550);
  expect(leftKnob!.x).toBe(300);
  input.up(leftFinger, 900, 500);

  expect(sentEvents).toEqual([
    [0, 0],
    [DOWN, 1],
    [0, 0],
    [RELEASED, 1],
    [RELEASED, 0],
  ]);
});

test('two players at one screen steer independently with their keys', () => {
  addJoysticksOfTwoPlayers();

  input.keyDown(D);
  input.keyDown(LEFT);
  input.keyUp(D);

  expect(sentEvents).toEqual([
    [0, 0],
    [Math.PI, 1],
    [RELEASED, 0],
  ]);
});

test.each([
  { by: 'thumb', press: () => input.down(1, 250, 500), release: () => input.up(1, 250, 500) },
  { by: 'key', press: () => input.keyDown(D), release: () => input.keyUp(D) },
])('a joystick held by a $by steers in every step, except behind a window', ({ press, release }) => {
  addJoystick(new SteeringJoystick(), 200, 500);
  press();
  takeSentAngles();
  runStep();
  expect(takeSentAngles()).toEqual([0]);

  const window = stage.addChild(new DisplayObject());
  window.touchableEverywhere = true;
  window.setSize(stage.width, stage.height);
  runStep();
  runStep();
  expect(takeSentAngles()).toEqual([RELEASED]);

  window.dispose();
  runStep();
  expect(takeSentAngles()).toEqual([0]);

  release();
  runStep();
  expect(takeSentAngles()).toEqual([RELEASED]);
});

test.each([
  { direction: 'up', angle: UP, sign: 0 },
  { direction: 'down', angle: DOWN, sign: 0 },
  { direction: 'released', angle: RELEASED, sign: 0 },
  { direction: 'right', angle: 0, sign: 1 },
  { direction: 'left', angle: Math.PI, sign: -1 },
  { direction: 'up and right', angle: -Math.PI / 4, sign: 1 },
])('the horizontal part of $direction has the sign $sign', ({ angle, sign }) => {
  expect(Math.sign(horizontalPartOf(angle))).toBe(sign);
});
