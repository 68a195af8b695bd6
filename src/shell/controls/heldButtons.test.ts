import { afterEach, expect, test, vi } from 'vitest';
import { DisplayObject, gameClock, input, runFor, runStep, stage } from '#engine';
import { Button } from '#toolkit';
import { attackWhileHeld } from './attackWhileHeld.ts';
import { ButtonKey } from './ButtonKey.ts';
import { repeatWhileHeld } from './repeatWhileHeld.ts';
import { trackHeldButton } from './trackHeldButton.ts';

const [A, D, J, SPACE] = [65, 68, 74, 32];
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

/** Adds a left and a right button, and records which one counts. Their keys are A and D. */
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
  /** Returns the changes since the last call. */
  const takeChanges = () => changes.splice(0);
  return { takeChanges, overLeft, overRight };
}

test('the button that was pressed last counts, and after its release the other one', () => {
  const { takeChanges, overLeft, overRight } = trackTwoButtons();
  const [firstFinger, secondFinger] = [1, 2];

  input.down(firstFinger, overLeft, 50);
  input.down(secondFinger, overRight, 50);
  expect(takeChanges()).toEqual(['left', 'right']);

  input.up(secondFinger, overRight, 50);
  expect(takeChanges()).toEqual(['left']);

  input.up(firstFinger, overLeft, 50);
  expect(takeChanges()).toEqual(['none']);
});

test('a button counts as long as a finger or its key holds it', () => {
  const { takeChanges, overLeft, overRight } = trackTwoButtons();
  const [leftFinger, rightFinger] = [1, 2];
  input.down(leftFinger, overLeft, 50);
  input.down(rightFinger, overRight, 50);
  takeChanges();

  input.up(leftFinger, overLeft, 50);
  expect(takeChanges()).toEqual([]);

  input.keyDown(A);
  input.keyDown(SPACE);
  expect(takeChanges()).toEqual(['left']);

  input.keyDown(D);
  input.keyUp(A);
  input.up(rightFinger, overRight, 50);
  expect(takeChanges()).toEqual(['right']);

  input.keyUp(D);
  expect(takeChanges()).toEqual(['none']);
});

test('a finger can slide from one button to the other, then off both', () => {
  const { takeChanges, overLeft, overRight } = trackTwoButtons();

  input.down(1, overLeft, 50);
  input.move(1, overRight, 50);
  input.move(1, overRight, 500);

  expect(takeChanges()).toEqual(['left', 'right', 'none']);
});

test('a button that is held when a round begins already counts in the first step of the round', () => {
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
  'a $by on the attack button attacks at once, then in every step until it is lifted',
  ({ press, release }) => {
    const { button, takeAttacks, attacksInThreeSteps } = addAttackButton();

    press();
    expect(takeAttacks()).toBe(1);
    expect(attacksInThreeSteps()).toBe(3);

    // The end of the press counts even during a pause.
    gameClock.pause(pauseOwner);
    release();
    gameClock.resume(pauseOwner);
    expect(attacksInThreeSteps()).toBe(0);

    // A button that no longer exists can't be held.
    press();
    button.dispose();
    expect(attacksInThreeSteps()).toBe(0);
  },
);

test.each(pointers)(
  'a $by on the attack button does not attack during a pause or behind a window',
  ({ press }) => {
    const { attacksInThreeSteps } = addAttackButton();
    press();

    const window = coverScreen();
    expect(attacksInThreeSteps()).toBe(0);
    window.dispose();
    expect(attacksInThreeSteps()).toBe(3);

    gameClock.pause(pauseOwner);
    expect(attacksInThreeSteps()).toBe(0);
    gameClock.resume(pauseOwner);
    expect(attacksInThreeSteps()).toBe(3);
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
