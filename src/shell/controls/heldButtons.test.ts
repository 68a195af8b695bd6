import { afterEach, expect, test, vi } from 'vitest';
import { DisplayObject, gameClock, input, runFor, runStep, stage } from '#engine';
import { Button } from '#toolkit';
import { attackWhileHeld } from './attackWhileHeld.ts';
import { ButtonKey } from './ButtonKey.ts';
import { repeatWhileHeld } from './repeatWhileHeld.ts';
import { trackHeldButton } from './trackHeldButton.ts';

const [A, D, J, OTHER_KEY] = [65, 68, 74, 32];
const pauseOwner = {};

afterEach(() => {
  input.releaseAll();
  gameClock.resume(pauseOwner);
  stage.disposeChildren();
});

function addTouchArea(x: number, width: number): DisplayObject {
  const object = stage.addChild(new DisplayObject().moveTo(x, 0));
  object.touchableEverywhere = true;
  object.setSize(width, 100);
  return object;
}

const coverScreen = () => addTouchArea(0, stage.width);

/** Adds a left and a right button, and records which one counts. */
function trackTwoButtons() {
  const [left, right] = [addTouchArea(0, 100), addTouchArea(200, 100)];
  const changes: string[] = [];
  let lastHeld = 'none';
  const nameOf = (held: DisplayObject | null) => (held ? (held === left ? 'left' : 'right') : 'none');
  trackHeldButton(
    [
      [left, 'A'],
      [right, 'D'],
    ],
    (held, before) => {
      expect(nameOf(before)).toBe(lastHeld);
      lastHeld = nameOf(held);
      changes.push(lastHeld);
    },
  );
  const [overLeft, overRight] = [50, 250];
  /** Returns the names of the buttons that have counted since the last call, in order. */
  const takeChanges = () => changes.splice(0);
  return { takeChanges, overLeft, overRight, leftKey: A, rightKey: D };
}

test('of two held buttons, the one that was pressed last counts', () => {
  const { takeChanges, overLeft, overRight } = trackTwoButtons();
  const [leftFinger, rightFinger] = [1, 2];

  input.down(leftFinger, overLeft, 50);
  input.down(rightFinger, overRight, 50);
  expect(takeChanges()).toEqual(['left', 'right']);

  input.up(rightFinger, overRight, 50);
  expect(takeChanges()).toEqual(['left']);

  input.down(rightFinger, overRight, 50);
  input.up(leftFinger, overLeft, 50);
  expect(takeChanges()).toEqual(['right']);

  input.up(rightFinger, overRight, 50);
  expect(takeChanges()).toEqual(['none']);
});

test('the key of a button counts like a finger on it', () => {
  const { takeChanges, overRight, leftKey, rightKey } = trackTwoButtons();

  input.down(1, overRight, 50);
  input.keyDown(leftKey);
  expect(takeChanges()).toEqual(['right', 'left']);

  input.keyDown(OTHER_KEY);
  input.keyUp(leftKey);
  expect(takeChanges()).toEqual(['right']);

  // The key keeps holding the button when the finger is lifted.
  input.keyDown(rightKey);
  input.up(1, overRight, 50);
  expect(takeChanges()).toEqual([]);
  input.keyUp(rightKey);
  expect(takeChanges()).toEqual(['none']);
});

test('a finger that slides over two buttons holds only the one below it', () => {
  const { takeChanges, overLeft, overRight } = trackTwoButtons();

  input.down(1, overLeft, 50);
  input.move(1, overRight, 50);
  input.move(1, overRight, 500);

  expect(takeChanges()).toEqual(['left', 'right', 'none']);
});

test('a button that is already held when its tracking begins is reported from the first step', () => {
  const button = addTouchArea(0, 100);
  let stepsWithButton = 0;
  input.keyDown(A);

  trackHeldButton([[button, 'A']], (held) => {
    if (held) stepsWithButton++;
  });

  runStep();
  expect(stepsWithButton).toBe(1);
  runStep();
  expect(stepsWithButton).toBe(2);
});

const pointers = [
  { by: 'finger', press: () => input.down(1, 50, 50), release: () => input.up(1, 50, 50) },
  { by: 'mouse', press: () => input.down(0, 50, 50), release: () => input.up(0, 50, 50) },
  { by: 'key', press: () => input.keyDown(J), release: () => input.keyUp(J) },
];

/** Adds a button that attacks while it is held. */
function addAttackButton() {
  const button = addTouchArea(0, 100);
  let attacks = 0;
  attackWhileHeld(button, 'J', () => attacks++);
  /** Returns the number of attacks since the last call. */
  const takeAttacks = () => {
    const newAttacks = attacks;
    attacks = 0;
    return newAttacks;
  };
  const attacksInThreeSteps = () => {
    takeAttacks();
    for (let i = 0; i < 3; i++) runStep();
    return takeAttacks();
  };
  return { button, takeAttacks, attacksInThreeSteps };
}

test.each(pointers)(
  'an attack button that is held by a $by attacks at once, then in every step',
  ({ press, release }) => {
    const { takeAttacks, attacksInThreeSteps } = addAttackButton();

    press();
    expect(takeAttacks()).toBe(1);
    expect(attacksInThreeSteps()).toBe(3);

    // A release counts even during a pause.
    gameClock.pause(pauseOwner);
    release();
    gameClock.resume(pauseOwner);
    expect(attacksInThreeSteps()).toBe(0);
  },
);

test.each(pointers)(
  'an attack button that is held by a $by does not attack behind a window, in a pause or after its disposal',
  ({ press }) => {
    const { button, attacksInThreeSteps } = addAttackButton();
    press();

    const window = coverScreen();
    expect(attacksInThreeSteps()).toBe(0);
    window.dispose();
    expect(attacksInThreeSteps()).toBe(3);

    gameClock.pause(pauseOwner);
    expect(attacksInThreeSteps()).toBe(0);
    gameClock.resume(pauseOwner);
    expect(attacksInThreeSteps()).toBe(3);

    button.dispose();
    expect(attacksInThreeSteps()).toBe(0);
  },
);

test.each<{ state: string; change: (button: DisplayObject) => unknown; clicks: number }>([
  { state: 'visible', change: () => {}, clicks: 1 },
  { state: 'behind a window', change: coverScreen, clicks: 0 },
  {
    state: 'behind a window that is opening',
    change: () => Object.assign(coverScreen(), { touchable: false, blocksTouches: true }),
    clicks: 0,
  },
  { state: 'disabled', change: (button) => Object.assign(button, { touchable: false }), clicks: 0 },
  {
    state: 'on a hidden page',
    change: (button) => Object.assign(button.parent!, { renderable: false }),
    clicks: 0,
  },
  { state: 'paused', change: () => gameClock.pause(pauseOwner), clicks: 0 },
])('the key of a button that is $state clicks it $clicks times', ({ change, clicks }) => {
  const page = stage.addChild(new DisplayObject());
  const button = page.addChild(addTouchArea(0, 100));
  const onClick = vi.fn();
  button.onClick = onClick;
  button.addScript(new ButtonKey('J'));
  change(button);

  input.keyDown(J);

  expect(onClick).toHaveBeenCalledTimes(clicks);
});

test('repeatWhileHeld counts a tap once and repeats while the button is held', () => {
  const button = stage.addChild(new Button());
  button.setSize(100, 100);
  let count = 0;
  repeatWhileHeld(button, () => count++);

  input.down(1, 50, 50);
  runFor(100);
  input.up(1, 50, 50);
  runFor(1000);
  expect(count).toBe(1);

  input.down(1, 50, 50);
  runFor(1000);
  expect(count).toBeGreaterThan(20);
});
