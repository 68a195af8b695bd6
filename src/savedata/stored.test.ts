import { beforeEach, expect, test } from 'vitest';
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
  { kind: 'number', initial: 7, value: 1.1, text: '1.1' },
  { kind: 'flag', initial: false, value: true, text: '1' },
  { kind: 'flag with initial value true', initial: true, value: false, text: '0' },
  { kind: 'numbers', initial: [], value: [3, 5, 5], text: '3 5 5' },
  { kind: 'numbers', initial: [], value: [], text: null },
  { kind: 'list', initial: [], value: ['a', 'b'], text: '["a","b"]' },
] as const)(
  '$kind: $value is stored as $text until all data is cleared',
  ({ kind, initial, value, text }) => {
    const stored: { value: unknown } = storedValues[kind];
    expect(stored.value).toEqual(initial);

    stored.value = value;
    expect(stored.value).toEqual(value);
    expect(storage.read(KEY)).toBe(text);

    GameData.inst.clearData();
    expect(stored.value).toEqual(initial);
  },
);

test.each([
  { kind: 'number', text: 'many', validPart: 7 },
  { kind: 'number', text: '', validPart: 7 },
  { kind: 'number', text: 'undefined', validPart: 7 },
  { kind: 'flag', text: 'true', validPart: false },
  { kind: 'numbers', text: '3 x  5', validPart: [3, 5] },
  { kind: 'list', text: '["a",1,null]', validPart: ['a'] },
  { kind: 'list', text: '{"0":"a"}', validPart: [] },
  { kind: 'list', text: '["a"', validPart: [] },
] as const)('$kind: only the valid part of the damaged text $text is used', ({ kind, text, validPart }) => {
  storage.write(KEY, text);

  expect(storedValues[kind].value).toEqual(validPart);
});

test('every change sends an event', () => {
  const { number } = storedValues;
  const valuesAtEvents: number[] = [];
  EventBus.On('strolled', null, () => valuesAtEvents.push(number.value));

  number.value = 8;
  number.clear();

  expect(valuesAtEvents).toEqual([8, 7]);
});
