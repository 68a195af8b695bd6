/*
 * Checks how `EventBus` turns a payload and a tag into listener arguments, how listeners are
 * removed by caller, and that the event constants match their names. The tests share one bus, so
 * listeners under `window` are cleared after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { EventBus } from './EventBus.ts';
import { EventNames } from './EventNames.ts';

const EVENT_NAME = 'something';
const window = {};

afterEach(() => EventBus.offAllCaller(window));

// With the tag 'shop', null is first replaced by {}, so the listener gets { mvctype: 'shop' }.
test.each<[description: string, payload: unknown, tag: string | undefined, args: unknown[]]>([
  ['no arguments if the event has no payload', undefined, undefined, []],
  ['no arguments for null', null, undefined, []],
  ['no arguments for 0', 0, undefined, []],
  ['a number', 7, undefined, [7]],
  ['the entries of a list as separate arguments', [0.5, true], undefined, [0.5, true]],
  ['an object', { x: 1 }, undefined, [{ x: 1 }]],
  ['an object with the tag if there is no payload', null, 'shop', [{ mvctype: 'shop' }]],
  ['an object to which the tag is added', { x: 1 }, 'shop', [{ x: 1, mvctype: 'shop' }]],
])('a listener receives %s', (_payload, payload, tag, args) => {
  const received: unknown[][] = [];
  EventBus.On(EVENT_NAME, window, (...all: unknown[]) => received.push(all));

  EventBus.Send(EVENT_NAME, payload, tag);

  // The outer list also proves that the listener ran exactly once, before `Send` returned.
  expect(received).toEqual([args]);
});

test('offAllCaller removes all listeners of a caller, but none of others', () => {
  const otherCaller = {};
  const listener = () => {};
  EventBus.On(EVENT_NAME, window, listener);
  EventBus.On(EVENT_NAME, otherCaller, listener);
  EventBus.On('another event', window, listener);

  EventBus.offAllCaller(window);

  expect(EventBus.HasListener(EVENT_NAME)).toBe(true);
  expect(EventBus.HasListener('another event')).toBe(false);
  // The hook clears only `window`, so this listener must be removed here.
  EventBus.Off(EVENT_NAME, otherCaller, listener);
  expect(EventBus.HasListener(EVENT_NAME)).toBe(false);
});

test('every constant for an event has its own name as its value', () => {
  // Static fields are enumerable, so `Object.entries` finds new constants without changes here.
  for (const [name, value] of Object.entries(EventNames)) expect(value).toBe(name);
});
