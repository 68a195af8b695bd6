/*
 * Checks the helpers for held buttons with whole sequences of input, comparing the complete record
 * at the end or after each phase. Each test puts plates on the shared `stage`, sends events
 * through `input` and runs steps where a reaction depends on time. The cleanup releases all input,
 * ends the pause and empties the stage, because the next test uses the same objects.
 */
import { afterEach, expect, test } from 'vitest';
import { DisplayObject, gameClock, input, runFor, runStep, stage } from '#engine';
import { Button } from '#toolkit';
import { attackWhileHeld } from './attackWhileHeld.ts';
import { ButtonKey } from './ButtonKey.ts';
import { repeatWhileHeld } from './repeatWhileHeld.ts';
import { trackHeldButton } from './trackHeldButton.ts';

const [A, D, J, SPACE] = [65, 68, 74, 32];
const pauser = {};

afterEach(() => {
  input.releaseAll();
  gameClock.resume(pauser);
  stage.disposeChildren();
});

/**
 * Plates end at y = 100, and a later one lies above an earlier one.
 */
function plate(x: number, width: number): DisplayObject {
  const object = stage.addChild(new DisplayObject().moveTo(x, 0));
  object.touchableEverywhere = true;
  object.setSize(width, 100);
  return object;
}

const openWindow = () => plate(0, stage.width);

test('of fingers and keys the latest leads, and the one before it again when that is let go', () => {
  const [left, right] = [plate(0, 100), plate(200, 100)];
  const heard: string[] = [];
  const name = (held: DisplayObject | null) => (held ? (held === left ? 'left' : 'right') : 'none');
  // Each entry names the button held before and the one held now, as in 'none left'.
  trackHeldButton(
    [
      [left, 'A'],
      [right, 'D'],
    ],
    (held, before) => heard.push(`${name(before)} ${name(held)}`),
  );
  input.down(1, 50, 50);
  input.down(2, 250, 50);
  // The right finger leads already, so this changes nothing, and neither do SPACE and the release
  // of A below.
  input.up(1, 50, 50);
  input.keyDown(A);
  input.keyDown(SPACE);
  input.keyDown(D);
  input.keyUp(A);
  // D still holds the right button, so only its release reports 'right none'.
  input.up(2, 250, 50);
  input.keyUp(D);
  // From one to the next, and off them.
  input.down(1, 50, 50);
  input.move(1, 250, 50);
  input.move(1, 250, 500);
  const changes = ['none left', 'left right', 'right left', 'left right', 'right none'];
  // The first five entries come from the mixed fingers and keys, the last three from the slide.
  expect(heard).toEqual([...changes, 'none left', 'left right', 'right none']);
});

test('who begins a new run while a button is held hears of it in the next step', () => {
  let run = 0;
  const button = plate(0, 100);
  input.keyDown(A);
  trackHeldButton([[button, 'A']], (held) => {
    if (held) run++;
  });
  runStep();
  expect(run).toBe(1);
  // Stands for the start of a new run: the next step alone brings the value back to 1, though the
  // key was not pressed again.
  run = 0;
  runStep();
  expect(run).toBe(1);
});

test.each([
  ['finger', () => input.down(1, 50, 50), () => input.up(1, 50, 50)],
  ['mouse', () => input.down(0, 50, 50), () => input.up(0, 50, 50)],
  ['key', () => input.keyDown(J), () => input.keyUp(J)],
])('a %s strikes at once and in every step, but not beneath a window nor in a pause', (_, press, lift) => {
  let strikes = 0;
  const button = plate(0, 100);
  attackWhileHeld(button, 'J', () => strikes++);
  const inThreeSteps = () => {
    // Leaves out the strike of the press itself, so three steps give exactly 3.
    strikes = 0;
    for (let i = 0; i < 3; i++) runStep();
    return strikes;
  };
  press();
  expect(strikes).toBe(1);
  expect(inThreeSteps()).toBe(3);
  const window = openWindow();
  expect(inThreeSteps()).toBe(0);
  window.dispose();
  expect(inThreeSteps()).toBe(3);
  gameClock.pause(pauser);
  expect(inThreeSteps()).toBe(0);
  gameClock.resume(pauser);
  expect(inThreeSteps()).toBe(3);
  gameClock.pause(pauser);
  // Lifted during the pause, so nothing may strike after it ends.
  lift();
  gameClock.resume(pauser);
  expect(inThreeSteps()).toBe(0);
  // Pressed again, so that the disposal and not the release ends the strikes.
  press();
  button.dispose();
  expect(inThreeSteps()).toBe(0);
});

// The number is how many clicks one key press must cause. The free button shows that the key works
// at all.
test.each<[string, (button: DisplayObject) => unknown, number]>([
  ['is free', () => {}, 1],
  ['lies beneath a window', openWindow, 0],
  [
    'lies beneath a window that opens',
    () => Object.assign(openWindow(), { touchable: false, blocksTouches: true }),
    0,
  ],
  ['is gray', (button) => Object.assign(button, { touchable: false }), 0],
  ['is on another page', (button) => Object.assign(button.parent!, { renderable: false }), 0],
  ['stands still in a pause', () => gameClock.pause(pauser), 0],
])('a key clicks a button that %s as often as a finger could', (_, change, clicks) => {
  let clicked = 0;
  const button = plate(0, 100);
  // Takes the button off the stage and onto a page, whose `renderable` one case switches off.
  stage.addChild(new DisplayObject()).addChild(button);
  button.onClick = () => clicked++;
  button.addScript(new ButtonKey('J'));
  change(button);
  input.keyDown(J);
  expect(clicked).toBe(clicks);
});

test('a button that counts does so once for a tap, and goes on when it stays held', () => {
  let count = 0;
  const button = stage.addChild(new Button());
  button.setSize(100, 100);
  repeatWhileHeld(button, () => count++);
  input.down(1, 50, 50);
  runFor(100);
  input.up(1, 50, 50);
  runFor(1000);
  expect(count).toBe(1);
  input.down(1, 50, 50);
  runFor(1000);
  // One of these counts is left from the tap.
  expect(count).toBeGreaterThan(20);
});
