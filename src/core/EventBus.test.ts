import { afterEach, expect, test } from 'vitest';
import { EventBus } from './EventBus.ts';
import { EventNames } from './EventNames.ts';

const NAME = 'something';
const window = {};

afterEach(() => EventBus.offAllCaller(window));

test.each<[what: string, payload: unknown, tag: string | undefined, args: unknown[]]>([
  ['nothing', undefined, undefined, []],
  ['null', null, undefined, []],
  ['0 as nothing', 0, undefined, []],
  ['a number', 7, undefined, [7]],
  ['a list as arguments', [0.5, true], undefined, [0.5, true]],
  ['an object', { x: 1 }, undefined, [{ x: 1 }]],
  ['a tag alone', null, 'shop', [{ mvctype: 'shop' }]],
  ['an object with a tag', { x: 1 }, 'shop', [{ x: 1, mvctype: 'shop' }]],
])('delivers %s', (_, payload, tag, args) => {
  const received: unknown[][] = [];
  EventBus.On(NAME, window, (...all: unknown[]) => received.push(all));
  EventBus.Send(NAME, payload, tag);
  expect(received).toEqual([args]);
});

test('a caller leaves with all that it listens to, and nobody else does', () => {
  const other = {};
  const listener = () => {};
  EventBus.On(NAME, window, listener);
  EventBus.On(NAME, other, listener);
  EventBus.On('more', window, listener);
  EventBus.offAllCaller(window);
  expect([EventBus.HasListener(NAME), EventBus.HasListener('more')]).toEqual([true, false]);
  EventBus.Off(NAME, other, listener);
  expect(EventBus.HasListener(NAME)).toBe(false);
});

test('every event is named as it is written', () => {
  for (const [name, value] of Object.entries(EventNames)) expect(value).toBe(name);
});
