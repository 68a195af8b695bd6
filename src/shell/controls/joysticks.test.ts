/*
 * Drives the joysticks with simulated fingers, mouse and keys and compares the events they send
 * through `EventBus`. Listeners registered before each test write the arguments of both event
 * types into one list, in the order of sending, and the `take` helpers empty it, so each
 * expectation sees only what is new. A test first adds a joystick and then, if needed, an object
 * that covers it, since later children lie on top. The position of the knob is checked separately,
 * as not every input moves it.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Script } from '#engine';
import { DisplayObject, input, MOUSE_ID, runStep, stage } from '#engine';
import { HjmWorldJoystick } from './HjmWorldJoystick.ts';
import { horizontalPartOf, RELEASED } from './joystickAngle.ts';
import { SteeringJoystick } from './SteeringJoystick.ts';
import { TouchJoystick } from './TouchJoystick.ts';

/** Angles of the directions, in radians. */
const [UP, RIGHT, DOWN, LEFT] = [-Math.PI / 2, 0, Math.PI / 2, Math.PI];
/**
 * y grows downwards, so angles above the horizontal are negative; this one lies halfway between
 * `UP` and `RIGHT`.
 */
const UP_RIGHT = -Math.PI / 4;
const [W, A, D, SPACE, ARROW_LEFT] = [87, 65, 68, 32, 37];
/** Position of the knob while nobody steers. */
const CENTER = { x: 200, y: 500 } as const;
/**
 * Identifies the listeners of these tests, so that `offAllCaller()` can remove both at once.
 */
const listener = {};
/** The arguments of each event: the angle of the joystick first, then others that depend on the joystick. */
let sentEvents: unknown[][] = [];
/**
 * The knob of the joystick added last; `addJoystickArea()` replaces it.
 */
let knob: DisplayObject;

// A joystick event is stored with all its arguments, a mouse move as a list with one entry. Both
// then fit the same helpers.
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

/** Adds a joystick component that covers the stage, with its knob at `CENTER`. */
function addJoystickArea(): DisplayObject {
  const owner = stage.addChild(new DisplayObject());
  owner.touchableEverywhere = true;
  owner.setSize(stage.width, stage.height);
  knob = new DisplayObject();
  const base = new DisplayObject();
  owner.addChild(base, knob);
  knob.setSize(80, 80);
  // Puts the upper left corner at (160, 460), so that the middle of the knob, which is 80 wide and
  // high, is at `CENTER`.
  knob.moveTo(CENTER.x - 40, CENTER.y - 40);
  return owner;
}

/**
 * The script is added last, when the area already has its size and its two children.
 */
function addJoystick(script: Script): void {
  addJoystickArea().addScript(script);
}

/** Returns the events that were sent since the last call. */
const takeEvents = () => sentEvents.splice(0);

/** Returns the angles that were sent since the last call. */
const takeSentAngles = () => takeEvents().map(([angle]) => angle);
/**
 * Rounded, because positions calculated from an angle can be off by tiny fractions.
 */
const knobPosition = () => ({ x: Math.round(knob.x), y: Math.round(knob.y) });

/** Adds an object that keeps touches from the joystick behind it, such as a button or a window. */
function coverStage(width: number, height: number): DisplayObject {
  // Must come after the joystick, or it would lie behind it.
  const cover = stage.addChild(new DisplayObject());
  cover.touchableEverywhere = true;
  cover.setSize(width, height);
  return cover;
}

// `TouchJoystick` also sends whether the movement begins, and whether it is a flick.
const begin = (angle: number) => [angle, true];
const flick = (angle: number) => [angle, false, true];
const RELEASED_BY_FINGER = [RELEASED, false, false];

test('one finger steers and flicks TouchJoystick while another one drags on the screen', () => {
  addJoystick(new TouchJoystick());
  const [steeringFinger, draggingFinger] = [1, 2];

  // 100 above the centre, which gives the angle `UP`.
  input.down(steeringFinger, CENTER.x, CENTER.y - 100);
  expect(takeEvents()).toEqual([begin(UP)]);

  input.down(draggingFinger, 900, 300);
  // A third finger doesn't take over.
  input.down(3, 100, 100);
  // The second finger sends its movement since its last position, here (10, -4), and no angle. The
  // third finger has sent nothing.
  input.move(draggingFinger, 900 + 10, 300 - 4);
  expect(takeEvents()).toEqual([[{ x: 10, y: -4 }]]);

  // A long movement upwards is a flick.
  input.move(steeringFinger, CENTER.x, CENTER.y - 200);
  expect(takeEvents()).toEqual([flick(UP)]);

  input.up(steeringFinger, CENTER.x, CENTER.y - 200);
  // After the release by a finger both flags are sent as false, and the knob returns to the
  // centre.
  expect(takeEvents()).toEqual([RELEASED_BY_FINGER]);
  expect(knobPosition()).toEqual(CENTER);
});

test('a joystick steers from its new position when its component has been moved', () => {
  addJoystick(new TouchJoystick());
  const componentPosition = { x: 40, y: 30 };
  // Moves the component after its script was added, so a centre in stage coordinates remembered
  // from then would be wrong.
  knob.parent?.position.copyFrom(componentPosition);

  // The finger is given in stage coordinates, so it needs the offset of the component. The knob
  // below is relative to the component and doesn't.
  input.down(1, componentPosition.x + CENTER.x + 60, componentPosition.y + CENTER.y);

  expect(takeSentAngles()).toEqual([RIGHT]);
  expect(knobPosition()).toEqual({ x: CENTER.x + 60, y: CENTER.y });
});

test('TouchJoystick reacts to keys but not to the mouse', () => {
  addJoystick(new TouchJoystick());

  // The mouse press is on a spot where a finger would steer, so the empty list is due to the mouse
  // alone.
  input.down(MOUSE_ID, CENTER.x, CENTER.y - 100);
  input.up(MOUSE_ID, CENTER.x, CENTER.y - 100);
  expect(takeEvents()).toEqual([]);

  input.keyDown(D);
  input.keyUp(D);
  // A release by key is sent with the angle alone, unlike one by finger, which has two more
  // arguments.
  expect(takeEvents()).toEqual([begin(RIGHT), [RELEASED]]);
});

/** Maximum distance of the knob of `SteeringJoystick` from its centre. */
const RING_RADIUS = 100;

/** The events of `SteeringJoystick` contain nothing but the angle. */
const eventsWithAngles = (...angles: readonly number[]) => angles.map((angle) => [angle]);

test("the knob of SteeringJoystick can't leave its ring", () => {
  addJoystick(new SteeringJoystick());

  // Exactly on the ring still counts as inside.
  input.down(MOUSE_ID, CENTER.x + RING_RADIUS, CENTER.y);
  input.move(MOUSE_ID, CENTER.x, CENTER.y - 2 * RING_RADIUS);
  // The pointer is 200 above the centre, but the knob stops at 100 in the same direction.
  expect(knobPosition()).toEqual({ x: CENTER.x, y: CENTER.y - RING_RADIUS });

  input.up(MOUSE_ID, CENTER.x, CENTER.y - 2 * RING_RADIUS);
  expect(knobPosition()).toEqual(CENTER);
  expect(takeEvents()).toEqual(eventsWithAngles(RIGHT, UP, RELEASED));
});

test('a press outside the ring of SteeringJoystick sends no direction, but the next press inside the ring does', () => {
  addJoystick(new SteeringJoystick());
  // One pixel further out than the ring.
  const outsideX = CENTER.x + RING_RADIUS + 1;

  input.down(MOUSE_ID, outsideX, CENTER.y);
  expect(takeSentAngles()).toEqual([]);

  input.up(MOUSE_ID, outsideX, CENTER.y);
  // Lifting the pointer sends `RELEASED` even though no direction came before it.
  expect(takeSentAngles()).toEqual([RELEASED]);

  input.down(MOUSE_ID, CENTER.x + RING_RADIUS, CENTER.y);
  expect(takeSentAngles()).toEqual([RIGHT]);
});

test('a joystick ignores a finger that presses a button', () => {
  addJoystick(new TouchJoystick());
  const buttonSize = 100;
  coverStage(buttonSize, buttonSize);
  const [buttonFinger, steeringFinger] = [1, 2];

  input.down(buttonFinger, buttonSize / 2, buttonSize / 2);
  input.down(steeringFinger, CENTER.x + 100, CENTER.y);
  // The joystick never followed this finger, so lifting it must not release the steering.
  input.up(buttonFinger, buttonSize / 2, buttonSize / 2);

  expect(takeSentAngles()).toEqual([RIGHT]);
});

test('a second finger can steer a joystick only after the first one has released it', () => {
  addJoystick(new TouchJoystick());
  const [firstFinger, secondFinger] = [1, 2];
  const rightOfCenter = [CENTER.x + 100, CENTER.y] as const;
  const belowCenter = [CENTER.x, CENTER.y + 100] as const;

  input.down(firstFinger, ...rightOfCenter);
  input.down(secondFinger, ...belowCenter);
  // This finger was ignored when it went down, so lifting it sends nothing either.
  input.up(secondFinger, ...belowCenter);
  expect(takeSentAngles()).toEqual([RIGHT]);

  input.up(firstFinger, ...rightOfCenter);
  // The second finger has to press anew after the release.
  input.down(secondFinger, ...belowCenter);
  expect(takeSentAngles()).toEqual([RELEASED, DOWN]);
});

test('a finger keeps steering when it slides over a button or off the screen', () => {
  addJoystick(new TouchJoystick());
  coverStage(100, CENTER.y - 100);
  // At (50, 350), on the cover, which reaches to x = 100 and y = 400. Equal distances to the left
  // and upwards give the angle -3π/4.
  const overButton = { x: CENTER.x - 150, y: CENTER.y - 150 };
  // At the height of the centre, so the angle is exactly `LEFT`.
  const offScreen = { x: -9, y: CENTER.y };

  input.down(1, CENTER.x, CENTER.y + 100);
  input.move(1, overButton.x, overButton.y);
  input.move(1, offScreen.x, offScreen.y);
  input.up(1, offScreen.x, offScreen.y);

  const upLeft = (-3 * Math.PI) / 4;
  expect(takeSentAngles()).toEqual([DOWN, upLeft, LEFT, RELEASED]);
});

test('keys steer SteeringJoystick without moving its knob, and two keys together steer diagonally', () => {
  addJoystick(new SteeringJoystick());

  input.keyDown(W);
  input.keyDown(D);
  // D is still down, so the direction changes from diagonal to `RIGHT` without a release in
  // between.
  input.keyUp(W);
  input.keyUp(D);

  expect(takeEvents()).toEqual(eventsWithAngles(UP, UP_RIGHT, RIGHT, RELEASED));
  expect(knobPosition()).toEqual(CENTER);
});

test('keys other than W A S D do not affect SteeringJoystick', () => {
  addJoystick(new SteeringJoystick());
  input.keyDown(D);
  // Drops the event of D, which stays pressed, so that any reaction to the space key would show.
  takeSentAngles();

  input.keyDown(SPACE);
  input.keyUp(SPACE);

  expect(takeSentAngles()).toEqual([]);
});

test('a joystick ignores the keys while a finger steers', () => {
  addJoystick(new SteeringJoystick());
  input.keyDown(D);
  takeSentAngles();

  // The finger takes over from the held key directly: `DOWN` is sent without a `RELEASED` before
  // it.
  input.down(1, CENTER.x, CENTER.y + 50);
  input.keyDown(A);
  input.keyUp(A);
  expect(takeSentAngles()).toEqual([DOWN]);

  // The D key is still held.
  input.up(1, CENTER.x, CENTER.y + 50);
  // Lifting the finger sends the release first and then at once the direction of the key that is
  // still down.
  expect(takeSentAngles()).toEqual([RELEASED, RIGHT]);
  input.keyUp(D);
  expect(takeSentAngles()).toEqual([RELEASED]);
});

/** Divides the screen into two halves, each with its own joystick, and returns the knobs. */
function addJoysticksOfTwoPlayers(): DisplayObject[] {
  return [0, 1].map((player) => {
    const half = addJoystickArea();
    // Replaces the full size given by `addJoystickArea()`. Player 0 gets the left half, player 1
    // the right one.
    half.setSize(stage.width / 2, stage.height);
    half.moveTo((player * stage.width) / 2, 0);
    new HjmWorldJoystick(half, player).init();
    // Read right after this player's area was added, before the next one overwrites the variable.
    return knob;
  });
}

/** Returns the events of these joysticks, which contain the player. */
const takePlayerEvents = () => takeEvents().map(([angle, player]) => ({ player, angle }));

test('two players at one screen steer independently with their fingers', () => {
  const [leftKnob] = addJoysticksOfTwoPlayers();
  // The knob has the same place within each half, so on the stage the right one is half a stage
  // further.
  const rightCenter = { x: stage.width / 2 + CENTER.x, y: CENTER.y };
  const [leftFinger, rightFinger] = [1, 2];

  input.down(leftFinger, CENTER.x + 50, CENTER.y);
  input.down(rightFinger, rightCenter.x, rightCenter.y + 50);
  expect(takePlayerEvents()).toEqual([
    { player: 0, angle: RIGHT },
    { player: 1, angle: DOWN },
  ]);

  // The left player's finger slides into the other half.
  input.move(leftFinger, rightCenter.x, rightCenter.y);
  input.up(rightFinger, rightCenter.x, rightCenter.y + 50);
  // The finger is much further away, but the ring holds the knob at 100 from its centre.
  expect(leftKnob!.x).toBe(CENTER.x + RING_RADIUS);
  input.up(leftFinger, rightCenter.x, rightCenter.y);
  expect(takePlayerEvents()).toEqual([
    { player: 0, angle: RIGHT },
    { player: 1, angle: RELEASED },
    { player: 0, angle: RELEASED },
  ]);
});

test('two players at one screen steer independently with their keys', () => {
  addJoysticksOfTwoPlayers();

  input.keyDown(D);
  input.keyDown(ARROW_LEFT);
  // Only player 0 lets go; the arrow key goes on steering for player 1 and sends nothing new.
  input.keyUp(D);

  expect(takePlayerEvents()).toEqual([
    { player: 0, angle: RIGHT },
    { player: 1, angle: LEFT },
    { player: 0, angle: RELEASED },
  ]);
});

test.each([
  {
    by: 'finger',
    press: () => input.down(1, CENTER.x + 50, CENTER.y),
    release: () => input.up(1, CENTER.x + 50, CENTER.y),
  },
  { by: 'key', press: () => input.keyDown(D), release: () => input.keyUp(D) },
])(
  'a joystick held by a $by steers in every step, but not while a window covers it',
  ({ press, release }) => {
    addJoystick(new SteeringJoystick());
    press();
    // Drops what the press itself has sent, so that the next expectation sees only the event of
    // the step.
    takeEvents();
    runStep();
    expect(takeEvents()).toEqual(eventsWithAngles(RIGHT));

    const window = coverStage(stage.width, stage.height);
    runStep();
    // Covering the joystick sends a single release, and further steps beneath the window stay
    // silent.
    expect(takeEvents()).toEqual(eventsWithAngles(RELEASED));
    runStep();
    expect(takeEvents()).toEqual([]);

    window.dispose();
    runStep();
    // The finger or key was never lifted, so steering resumes without a new press.
    expect(takeEvents()).toEqual(eventsWithAngles(RIGHT));

    release();
    runStep();
    // One release in total, although both the lifting and a step have happened.
    expect(takeEvents()).toEqual(eventsWithAngles(RELEASED));
  },
);

test('horizontalPartOf() is positive to the right, negative to the left and otherwise 0', () => {
  const signsFor = (...angles: readonly number[]) =>
    angles.map((angle) => Math.sign(horizontalPartOf(angle)));

  // Any angle to the right will do: the cosine of -π/4 is about 0.71, so its sign is 1.
  expect(signsFor(RIGHT, UP_RIGHT)).toEqual([1, 1]);
  expect(signsFor(LEFT)).toEqual([-1]);
  // The cosine of π/2 is about 6e-17 in floating point, whose sign would be 1 and let the hero
  // creep sideways if it were not rounded to 0.
  expect(signsFor(UP, DOWN, RELEASED)).toEqual([0, 0, 0]);
});
