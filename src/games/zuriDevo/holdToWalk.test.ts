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

const buttonAt = (x: number) => {
  const button = stage.addChild(new DisplayObject().moveTo(x, 0));
  button.touchableEverywhere = true;
  button.setSize(100);
  return button;
};

beforeEach(() => {
  stage.removeChildren();
  receivedEvents = [];
  holdToWalk(1, [buttonAt(0), 'A'], [buttonAt(100), 'D'], buttonAt(220));
});

test('a thumb can slide between the arrows, and stops the player next to them', () => {
  input.down(1, 50, 50);
  input.move(1, 60, 50);
  input.move(1, 150, 50);
  input.move(1, 350, 50);
  input.move(1, 50, 50);
  input.up(1, 50, 50);
  expect(receivedEvents).toEqual(['left true', 'right true', 'right false', 'left true', 'left false']);
});

test('the player jumps once and keeps walking when the thumb slides to the jump button', () => {
  input.down(1, 150, 50);
  input.move(1, 210, 50);
  input.move(1, 260, 50);
  runStep();
  input.move(1, 270, 50);
  runStep();
  input.up(1, 270, 50);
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
  input.down(1, 150, 50);
  for (const key of [KEY_D, KEY_A]) {
    input.keyDown(key);
    runStep();
    input.keyUp(key);
    runStep();
  }
  expect(receivedEvents.at(-1)).toBe('right true');
  input.up(1, 150, 50);
  expect(receivedEvents.at(-1)).toBe('right false');
});
