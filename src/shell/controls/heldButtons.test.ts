import { afterEach, expect, test } from 'vitest';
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

test('of several held buttons the latest counts; when it is released, the previous one does', () => {
  const [left, right] = [addTouchArea(0, 100), addTouchArea(200, 100)];
  const heldChanges: string[] = [];
  const nameOf = (held: DisplayObject | null) => (held ? (held === left ? 'left' : 'right') : 'none');
  trackHeldButton(
    [
      [left, 'A'],
      [right, 'D'],
    ],
    (held, before) => heldChanges.push(`${nameOf(before)} ${nameOf(held)}`),
  );
  input.down(1, 50, 50);
  input.down(2, 250, 50);
  input.up(1, 50, 50);
  input.keyDown(A);
  input.keyDown(SPACE);
  input.keyDown(D);
  input.keyUp(A);
  input.up(2, 250, 50);
  input.keyUp(D);
  // Slide from one button to the other, then off both.
  input.down(1, 50, 50);
  input.move(1, 250, 50);
  input.move(1, 250, 500);
  const expectedChanges = ['none left', 'left right', 'right left', 'left right', 'right none'];
  expect(heldChanges).toEqual([...expectedChanges, 'none left', 'left right', 'right none']);
});

test('a button that is held when a round begins already counts in the first step of the round', () => {
  let callCount = 0;
  const button = addTouchArea(0, 100);
  input.keyDown(A);
  trackHeldButton([[button, 'A']], (held) => {
    if (held) callCount++;
  });
  runStep();
  expect(callCount).toBe(1);
  callCount = 0;
  runStep();
  expect(callCount).toBe(1);
});

test.each([
  ['finger', () => input.down(1, 50, 50), () => input.up(1, 50, 50)],
  ['mouse', () => input.down(0, 50, 50), () => input.up(0, 50, 50)],
  ['key', () => input.keyDown(J), () => input.keyUp(J)],
])('holding a %s attacks in every step, except during a pause or behind a window', (_, press, release) => {
  let attacks = 0;
  const button = addTouchArea(0, 100);
  attackWhileHeld(button, 'J', () => attacks++);
  const attacksInThreeSteps = () => {
    attacks = 0;
    for (let i = 0; i < 3; i++) runStep();
    return attacks;
  };
  press();
  expect(attacks).toBe(1);
  expect(attacksInThreeSteps()).toBe(3);
  const window = coverScreen();
  expect(attacksInThreeSteps()).toBe(0);
  window.dispose();
  expect(attacksInThreeSteps()).toBe(3);
  gameClock.pause(pauseOwner);
  expect(attacksInThreeSteps()).toBe(0);
  gameClock.resume(pauseOwner);
  expect(attacksInThreeSteps()).toBe(3);
  gameClock.pause(pauseOwner);
  release();
  gameClock.resume(pauseOwner);
  expect(attacksInThreeSteps()).toBe(0);
  press();
  button.dispose();
  expect(attacksInThreeSteps()).toBe(0);
});

test.each<[string, (button: DisplayObject) => unknown, number]>([
  ['is visible', () => {}, 1],
  ['is behind a window', coverScreen, 0],
  [
    'is behind a window that is opening',
    () => Object.assign(coverScreen(), { touchable: false, blocksTouches: true }),
    0,
  ],
  ['is disabled', (button) => Object.assign(button, { touchable: false }), 0],
  ['is hidden', (button) => Object.assign(button.parent!, { renderable: false }), 0],
  ['is paused', () => gameClock.pause(pauseOwner), 0],
])('for a button that %s, its key works only if a touch would', (_, prepare, clicks) => {
  let clickCount = 0;
  const button = addTouchArea(0, 100);
  stage.addChild(new DisplayObject()).addChild(button);
  button.onClick = () => clickCount++;
  button.addScript(new ButtonKey('J'));
  prepare(button);
  input.keyDown(J);
  expect(clickCount).toBe(clicks);
});

test('repeatWhileHeld counts a tap once and repeats while the button is held', () => {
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
  expect(count).toBeGreaterThan(20);
});
