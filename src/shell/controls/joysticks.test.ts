import { afterEach, beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Script } from '#engine';
import { DisplayObject, input, stage } from '#engine';
import { SteeringJoystick } from './SteeringJoystick.ts';
import { RELEASED } from './stick.ts';
import { TouchJoystick } from './TouchJoystick.ts';

const UP = -Math.PI / 2;
const [W, D] = [87, 68];
const listener = {};
let sent: unknown[][] = [];
let knob: DisplayObject;

beforeEach(() => {
  sent = [];
  EventBus.On(EventNames.MVC_JOYSTICK_MOVE, listener, (...payload: unknown[]) => sent.push(payload));
  EventBus.On(EventNames.MVC_MOUSE_MOVE, listener, (move: unknown) => sent.push([move]));
});
afterEach(() => {
  input.releaseAll();
  EventBus.offAllCaller(listener);
  stage.disposeChildren();
});

/** A joystick component over the whole stage, with its knob in the middle of (x, y). */
function attach(script: Script, x: number, y: number): void {
  const owner = stage.addChild(new DisplayObject());
  owner.solid = true;
  owner.setSize(stage.width, stage.height);
  owner.addChild(new DisplayObject());
  knob = owner.addChild(new DisplayObject());
  knob.setSize(80, 80);
  knob.moveTo(x - 40, y - 40);
  owner.addScript(script);
}

test('one thumb steers and flicks while another finger drags', () => {
  attach(new TouchJoystick(), 200, 500);
  expect([knob.x, knob.y]).toEqual([200, 500]);
  input.down(1, 200, 400);
  input.down(2, 900, 300);
  input.down(3, 100, 100);
  input.move(1, 200, 300);
  input.move(2, 910, 296);
  input.up(3, 100, 100);
  input.up(1, 200, 300);
  expect(sent).toEqual([
    [UP, true],
    // Each movement tells of all fingers.
    [UP, false, true],
    [{ x: 0, y: 0 }],
    [UP, false, true],
    [{ x: 10, y: -4 }],
    [RELEASED, false, false],
  ]);
  expect([knob.x, knob.y]).toEqual([200, 500]);
});

test('the knob stays under the thumb wherever its component stands', () => {
  attach(new TouchJoystick(), 100, 100);
  knob.parent?.position.set(40, 500);
  input.down(1, 240, 600);
  expect([knob.x, knob.y]).toEqual([200, 100]);
  expect(sent).toEqual([[0, true]]);
});

test('a mouse leaves the thumb stick alone, the keys steer it', () => {
  attach(new TouchJoystick(), 200, 500);
  input.down(0, 200, 400);
  input.up(0, 200, 400);
  input.keyDown(D);
  input.keyUp(D);
  expect(sent).toEqual([[0, true], [RELEASED]]);
});

test('the wheel is held within its ring, and its knob stays there', () => {
  attach(new SteeringJoystick(), 200, 200);
  input.down(0, 301, 200);
  input.up(0, 301, 200);
  expect(sent).toEqual([[RELEASED]]);
  input.down(0, 300, 200);
  input.move(0, 200, 0);
  expect([knob.x, knob.y].map(Math.round)).toEqual([200, 100]);
  input.up(0, 200, 0);
  input.keyDown(W);
  input.keyUp(W);
  expect(sent).toEqual([[RELEASED], [0], [UP], [RELEASED], [UP], [RELEASED]]);
  expect([knob.x, knob.y]).toEqual([200, 200]);
});
