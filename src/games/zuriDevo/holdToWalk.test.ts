import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { DisplayObject, input, runStep, stage } from '#engine';
import { holdToWalk } from './holdToWalk.ts';
import { ZuriDevoEvents } from './ZuriDevoEvents.ts';

const KEY_A = 65;
const KEY_D = 68;

/** All changes in order. A repeated event is recorded only once. */
let receivedEvents: string[];
const recordChange = (change: string) => {
  if (change !== receivedEvents.at(-1)) receivedEvents.push(change);
};
EventBus.On(ZuriDevoEvents.MVC_LEFT, null, (pressed: boolean) => recordChange(`left ${pressed}`));
EventBus.On(ZuriDevoEvents.MVC_RIGHT, null, (pressed: boolean) => recordChange(`right ${pressed}`));
EventBus.On(ZuriDevoEvents.MVC_JUMP, null, () => receivedEvents.push('jump'));

const BUTTON_SIZE_PX = 100;
const buttonAt = (x: number) => {
  const button = stage.addChild(new DisplayObject().moveTo(x, 0));
  button.touchableEverywhere = true;
  button.setSize(BUTTON_SIZE_PX);
  return button;
};

// The left and the right arrow touch each other. There is a gap before the jump button.
const [LEFT_ARROW_X, RIGHT_ARROW_X, JUMP_BUTTON_X] = [0, 100, 220];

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

test('a thumb can slide between the arrows, and stops the player next to them', () => {
  const besideButtonsX = 350;
  putThumbAt(LEFT_ARROW_X + 50);
  slideThumbTo(LEFT_ARROW_X + 60);
  slideThumbTo(RIGHT_ARROW_X + 50);
  slideThumbTo(besideButtonsX);
  slideThumbTo(LEFT_ARROW_X + 50);
  liftThumbAt(LEFT_ARROW_X + 50);

  expect(receivedEvents).toEqual(['left true', 'right true', 'right false', 'left true', 'left false']);
});

test('the player jumps once and keeps walking when the thumb slides to the jump button', () => {
  const gapX = JUMP_BUTTON_X - 10;
  putThumbAt(RIGHT_ARROW_X + 50);
  slideThumbTo(gapX);
  slideThumbTo(JUMP_BUTTON_X + 40);
  runStep();
  slideThumbTo(JUMP_BUTTON_X + 50);
  runStep();
  liftThumbAt(JUMP_BUTTON_X + 50);

  expect(receivedEvents).toEqual([
    'right true',
    'right false',
    'right true',
    'jump',
    'right true',
    'right false',
  ]);
});

test('the player keeps walking when a key is tapped while a thumb holds an arrow', () => {
  putThumbAt(RIGHT_ARROW_X + 50);
  for (const key of [KEY_D, KEY_A]) {
    input.keyDown(key);
    runStep();
    input.keyUp(key);
    runStep();
  }
  expect(receivedEvents.at(-1)).toBe('right true');

  liftThumbAt(RIGHT_ARROW_X + 50);
  expect(receivedEvents.at(-1)).toBe('right false');
});
