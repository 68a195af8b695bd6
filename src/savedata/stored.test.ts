import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { MemoryStorage, storage, useStorage } from '#engine';
import { GameData } from './GameData.ts';
import { storedFlag, storedList, storedNumber, storedNumbers } from './stored.ts';

const KEY = 'stroll.value';
const isText = (entry: unknown): entry is string => typeof entry === 'string';

const storedValues = {
  number: storedNumber(KEY, 7, 'strolled'),
  flag: storedFlag(KEY),
  'flag with initial value true': storedFlag(KEY, true),
  numbers: storedNumbers(KEY),
  list: storedList(KEY, isText),
};

beforeEach(() => useStorage(new MemoryStorage()));

test.each([
  ['number', 1.1, '1.1', 7],
  ['flag', true, '1', false],
  ['flag with initial value true', false, '0', true],
  ['numbers', [3, 5, 5], '3 5 5', []],
  ['numbers', [], null, []],
  ['list', ['a', 'b'], '["a","b"]', []],
] as const)(
  'a %s is stored when it is set, and reset when all data is cleared',
  (kind, value, text, first) => {
    const stored: { value: unknown } = storedValues[kind];
    expect(stored.value).toEqual(first);
    stored.value = value;
    expect([stored.value, storage.read(KEY)]).toEqual([value, text]);
    GameData.inst.clearData();
    expect(stored.value).toEqual(first);
  },
);

test.each([
  ['number', 'many', 7],
  ['number', '', 7],
  ['number', 'undefined', 7],
  ['flag', 'true', false],
  ['numbers', '3 x  5', [3, 5]],
  ['list', '["a",1,null]', ['a']],
  ['list', '{"0":"a"}', []],
  ['list', '["a"', []],
] as const)('only the valid part of a damaged %s is used: "%s"', (kind, text, value) => {
  storage.write(KEY, text);
  expect(storedValues[kind].value).toEqual(value);
});

test('every change sends an event', () => {
  const listener = vi.fn(() => storedValues.number.value);
  EventBus.On('strolled', null, listener);
  storedValues.number.value++;
  storedValues.number.clear();
  expect(listener.mock.results.map(({ value }) => value)).toEqual([8, 7]);
});
