/*
 * Simulates fingers, the mouse and keys through `input` and checks what the helpers for held
 * buttons report or trigger. Input events act on display objects that each test adds to the shared
 * `stage`, and the callbacks write into local counters or lists that the expectations then read.
 * Some reactions come directly from an input event, others only from a step, so tests call
 * `runStep()` or `runFor()` where time has to pass. `input`, `gameClock` and `stage` outlive a
 * single test and are therefore reset after each one.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { DisplayObject, gameClock, input, runFor, runStep, stage } from '#engine';
import { Button } from '#toolkit';
import { attackWhileHeld } from './attackWhileHeld.ts';
import { ButtonKey } from './ButtonKey.ts';
import { onPress } from './onPress.ts';
import { repeatWhileHeld } from './repeatWhileHeld.ts';
import { trackHeldButton } from './trackHeldButton.ts';

/**
 * Character codes of the keys. The helpers are given the letter, as in `'A'`, while `input` takes
 * the code, so both must name the same key. No button here is bound to `OTHER_KEY`.
 */
const [A, D, J, OTHER_KEY] = [65, 68, 74, 32];
/**
 * `pause()` and `resume()` are given this same object, so the cleanup can also end a pause that a
 * failed test has left behind.
 */
const pauseOwner = {};

afterEach(() => {
  input.releaseAll();
  gameClock.resume(pauseOwner);
  stage.disposeChildren();
});

/**
 * The area reaches from y = 0 to 100, so presses at y = 50 hit it and y = 500 lies off it. Objects
 * added later lie above earlier ones, which lets a second area cover a button.
 */
function addTouchArea(x: number, width: number): DisplayObject {
  const object = stage.addChild(new DisplayObject().moveTo(x, 0));
  object.touchableEverywhere = true;
  object.setSize(width, 100);
  return object;
}

/**
 * Has to be called after the button was added, or it would lie behind it.
 */
const coverScreen = () => addTouchArea(0, stage.width);

/** Adds a left and a right button, and records which one counts. */
function trackTwoButtons() {
  // The areas span x = 0 to 100 and 200 to 300, with a gap between them.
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
      // `before` has to be the button that was reported last, so the reports form a chain without
      // gaps.
      expect(nameOf(before)).toBe(lastHeld);
      lastHeld = nameOf(held);
      changes.push(lastHeld);
    },
  );
  const [overLeft, overRight] = [50, 250];
  /** Returns which buttons have been reported as held since the last call, in order. */
  const takeHeldButtons = () => changes.splice(0);
  // The tests with two buttons run no steps, so each recorded change comes directly from an input
  // event.
  return { takeHeldButtons, overLeft, overRight, leftKey: A, rightKey: D };
}

test('of two held buttons, the one that was pressed last counts', () => {
  const { takeHeldButtons, overLeft, overRight } = trackTwoButtons();
  const [leftFinger, rightFinger] = [1, 2];

  input.down(leftFinger, overLeft, 50);
  input.down(rightFinger, overRight, 50);
  expect(takeHeldButtons()).toEqual(['left', 'right']);

  // The left finger was never lifted, so its button counts again without a new press.
  input.up(rightFinger, overRight, 50);
  expect(takeHeldButtons()).toEqual(['left']);

  input.down(rightFinger, overRight, 50);
  // Lifting the finger whose button no longer counts changes nothing, so the list contains only
  // the press before it.
  input.up(leftFinger, overLeft, 50);
  expect(takeHeldButtons()).toEqual(['right']);

  input.up(rightFinger, overRight, 50);
  expect(takeHeldButtons()).toEqual(['none']);
});

test('the key of a button counts like a finger on it', () => {
  const { takeHeldButtons, overRight, leftKey, rightKey } = trackTwoButtons();

  input.down(1, overRight, 50);
  input.keyDown(leftKey);
  expect(takeHeldButtons()).toEqual(['right', 'left']);

  // The right button counts again, but only until its key is released.
  input.keyDown(rightKey);
  input.keyUp(rightKey);
  expect(takeHeldButtons()).toEqual(['right', 'left']);

  // The finger is still on the right button.
  input.keyDown(OTHER_KEY);
  // The other key reported nothing, and with both button keys up only the finger on the right
  // button remains.
  input.keyUp(leftKey);
  expect(takeHeldButtons()).toEqual(['right']);
});

test('a button with a finger on it and its key pressed is held until both are released', () => {
  const { takeHeldButtons, overRight, rightKey } = trackTwoButtons();
  input.down(1, overRight, 50);
  input.keyDown(rightKey);
  expect(takeHeldButtons()).toEqual(['right']);

  // The key still holds the same button, so there is no change to report.
  input.up(1, overRight, 50);
  expect(takeHeldButtons()).toEqual([]);

  input.keyUp(rightKey);
  expect(takeHeldButtons()).toEqual(['none']);
});

test('a finger that slides over two buttons holds only the one below it', () => {
  const { takeHeldButtons, overLeft, overRight } = trackTwoButtons();

  input.down(1, overLeft, 50);
  input.move(1, overRight, 50);
  // y = 500 is below the areas, which end at 100. The slide from left to right before it reports
  // no 'none' in between.
  input.move(1, overRight, 500);

  expect(takeHeldButtons()).toEqual(['left', 'right', 'none']);
});

test('a button that is already held when its tracking begins is reported from the first step', () => {
  const button = addTouchArea(0, 100);
  let stepsWithButton = 0;
  // The key goes down before tracking begins, so no input event can announce it; only the steps
  // can.
  input.keyDown(A);

  trackHeldButton([[button, 'A']], (held) => {
    if (held) stepsWithButton++;
  });

  runStep();
  expect(stepsWithButton).toBe(1);
  // A held button is reported again in each step, not only when it changes, so the count goes from
  // 1 to 2.
  runStep();
  expect(stepsWithButton).toBe(2);
});

/**
 * Pointer 0 is the mouse. The presses are functions because they may only happen once the test has
 * added its button, which covers (50, 50).
 */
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
    // Drops the attacks counted so far, such as the immediate one of the press, so that only those
    // of the three steps are returned.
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
    // If the release were lost in the pause, the button would go on attacking after `resume()`.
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
    // The press has lasted all the time, so the attacks go on without a new one.
    window.dispose();
    expect(attacksInThreeSteps()).toBe(3);

    gameClock.pause(pauseOwner);
    expect(attacksInThreeSteps()).toBe(0);
    gameClock.resume(pauseOwner);
    expect(attacksInThreeSteps()).toBe(3);

    // The pointer or key is still down here, so only the disposal can end the attacks.
    button.dispose();
    expect(attacksInThreeSteps()).toBe(0);
  },
);

test.each(pointers)(
  'onPress() ignores a $by that is already down when a window closes or the button appears',
  ({ press, release }) => {
    const button = addTouchArea(0, 100);
    const jump = vi.fn();
    onPress(button, 'J', jump);
    runStep();

    press();
    expect(jump).toHaveBeenCalledTimes(1);
    const firstWindow = coverScreen();
    runStep();
    // The press is still held when the window closes and must not count a second time.
    firstWindow.dispose();
    runStep();
    expect(jump, 'after a window that has opened during the press').toHaveBeenCalledTimes(1);

    release();
    const secondWindow = coverScreen();
    runStep();
    press();
    secondWindow.dispose();
    // Even this call, made while the press is still held, must not lead to another jump.
    input.repeatHeldPressesOn(stage);
    runStep();
    expect(jump, 'after a window that was open before the press').toHaveBeenCalledTimes(1);

    release();
    button.visible = false;
    runStep();
    press();
    button.visible = true;
    runStep();
    expect(jump, 'when the button has appeared').toHaveBeenCalledTimes(1);

    release();
    // Follows the release without a step in between and still counts as a new press.
    press();
    expect(jump, 'at a new press').toHaveBeenCalledTimes(2);
  },
);

/** Presses the key of a button after a change, and returns how often this has clicked the button. */
function countClicksAfter(change: (button: DisplayObject) => unknown): number {
  const page = stage.addChild(new DisplayObject());
  // Moves the button from the stage to a page of its own, so that a case can hide the page through
  // `button.parent`.
  const button = page.addChild(addTouchArea(0, 100));
  const onClick = vi.fn();
  button.onClick = onClick;
  button.addScript(new ButtonKey('J'));
  change(button);

  input.keyDown(J);

  return onClick.mock.calls.length;
}

test('the key of a button clicks it once, even while touches on the button are ignored', () => {
  const blockMs = 100;

  expect(countClicksAfter((button) => input.blockPressesAt(button.middleIn(stage), 100, blockMs))).toBe(1);

  // Lets the block run out, so that it can't swallow presses of the next test.
  runFor(blockMs);
});

// Each change is applied after the button has its key and before the key is pressed. Its return
// value is ignored.
test.each<[situation: string, change: (button: DisplayObject) => unknown]>([
  ['the button is behind a window', coverScreen],
  [
    'the button is behind a window that is opening',
    () => Object.assign(coverScreen(), { touchable: false, blocksTouches: true }),
  ],
  ['the button is disabled', (button) => Object.assign(button, { touchable: false })],
  ['the button is on a hidden page', (button) => Object.assign(button.parent!, { renderable: false })],
  ['the game is paused', () => gameClock.pause(pauseOwner)],
])('the key of a button does not click it while %s', (_situation, change) => {
  expect(countClicksAfter(change)).toBe(0);
});

test('repeatWhileHeld counts a tap once and repeats while the button is held', () => {
  const button = stage.addChild(new Button());
  button.setSize(100, 100);
  let count = 0;
  repeatWhileHeld(button, () => count++);

  input.down(1, 50, 50);
  // 100 ms is still a tap: the count stays at 1, also during the second after the release.
  runFor(100);
  input.up(1, 50, 50);
  runFor(1000);
  expect(count).toBe(1);

  input.down(1, 50, 50);
  runFor(1000);
  // The count still includes the 1 of the tap, so the held second has to add at least 20.
  expect(count).toBeGreaterThan(20);
});
