/*
 * Tests walking and jumping with one thumb: it puts three buttons on the stage, feeds touches and
 * keys into the engine's input and compares the events that come out. The listeners are registered
 * once for all tests, while the buttons and the list of events are renewed before each test.
 * `runStep` advances the engine where a test needs more than the immediate reaction to an input.
 */
import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { DisplayObject, input, runStep, stage } from '#engine';
import { holdToWalk } from './holdToWalk.ts';
import { ZuriDevoEvents } from './ZuriDevoEvents.ts';

const KEY_A = 65;
const KEY_D = 68;

/** All changes in order. A repeated event is recorded only once. */
let receivedEvents: string[];
/**
 * Compares with the last entry only, so 'right true' is recorded again as soon as another event
 * has come between.
 */
const recordChange = (change: string) => {
  if (change !== receivedEvents.at(-1)) receivedEvents.push(change);
};
EventBus.On(ZuriDevoEvents.MVC_LEFT, null, (pressed: boolean) => recordChange(`left ${pressed}`));
EventBus.On(ZuriDevoEvents.MVC_RIGHT, null, (pressed: boolean) => recordChange(`right ${pressed}`));
// Jumps bypass `recordChange`, so two jumps in a row would both appear in the list and fail the
// test.
EventBus.On(ZuriDevoEvents.MVC_JUMP, null, () => receivedEvents.push('jump'));

const BUTTON_SIZE_PX = 100;
const buttonAt = (middleX: number) => {
  const button = stage.addChild(new DisplayObject().moveTo(middleX - BUTTON_SIZE_PX / 2, 0));
  button.touchableEverywhere = true;
  button.setSize(BUTTON_SIZE_PX);
  return button;
};

/** Middles of the buttons. The arrows touch each other, and there is a gap before the jump button. */
const [LEFT_ARROW_X, RIGHT_ARROW_X, JUMP_BUTTON_X] = [50, 150, 270];
/**
 * The right arrow covers x 100 to 200 and the jump button 220 to 320, so a thumb at 210 touches
 * neither.
 */
const GAP_X = 210;
const BESIDE_BUTTONS_X = 350;

beforeEach(() => {
  stage.removeChildren();
  receivedEvents = [];
  holdToWalk(1, [buttonAt(LEFT_ARROW_X), 'A'], [buttonAt(RIGHT_ARROW_X), 'D'], buttonAt(JUMP_BUTTON_X));
});

// The thumb is at the height of the buttons' centres.
const THUMB = 1;
const putThumbAt = (x: number) => input.down(THUMB, x, BUTTON_SIZE_PX / 2);
const slideThumbTo = (x: number) => input.move(THUMB, x, BUTTON_SIZE_PX / 2);
const liftThumbAt = (x: number) => input.up(THUMB, x, BUTTON_SIZE_PX / 2);

test('the player turns when the thumb slides to the other arrow, and stops when it leaves the arrows', () => {
  putThumbAt(LEFT_ARROW_X);
  slideThumbTo(LEFT_ARROW_X + 10);
  slideThumbTo(RIGHT_ARROW_X);
  slideThumbTo(BESIDE_BUTTONS_X);
  slideThumbTo(LEFT_ARROW_X);
  liftThumbAt(LEFT_ARROW_X);

  expect(receivedEvents).toEqual(['left true', 'right true', 'right false', 'left true', 'left false']);
});

test('the player jumps once and walks on when the thumb slides from an arrow to the jump button', () => {
  putThumbAt(RIGHT_ARROW_X);
  slideThumbTo(GAP_X);
  expect(receivedEvents, 'in the gap before the jump button').toEqual(['right true', 'right false']);

  receivedEvents = [];
  slideThumbTo(JUMP_BUTTON_X - 10);
  runStep();
  // The thumb is already on the jump button, so this is no second jump.
  slideThumbTo(JUMP_BUTTON_X);
  runStep();
  const walkOn = 'right true';
  expect(receivedEvents).toEqual([walkOn, 'jump', walkOn]);

  liftThumbAt(JUMP_BUTTON_X);
  expect(receivedEvents).toEqual([walkOn, 'jump', walkOn, 'right false']);
});

test('the player keeps walking when any arrow key is tapped while the thumb holds an arrow', () => {
  const [sameDirectionKey, otherDirectionKey] = [KEY_D, KEY_A];
  putThumbAt(RIGHT_ARROW_X);

  for (const key of [sameDirectionKey, otherDirectionKey]) {
    input.keyDown(key);
    runStep();
    input.keyUp(key);
    runStep();
  }
  // Looks at the last event only, so the opposite key may turn the player while it is down, as
  // long as the thumb wins afterwards.
  expect(receivedEvents.at(-1)).toBe('right true');

  liftThumbAt(RIGHT_ARROW_X);
  expect(receivedEvents.at(-1)).toBe('right false');
});
