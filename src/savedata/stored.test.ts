/*
 * Checks how stored values become text and back, and what they return when the text is missing or
 * damaged. The value objects are created once and share one key, while a fresh storage is
 * installed before each test. That works because a value reads the storage at every access.
 */
import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { MemoryStorage, storage, useStorage } from '#engine';
import { GameData } from './GameData.ts';
import { storedFlag, storedList, storedNumber, storedNumbers } from './stored.ts';

const KEY = 'stroll.value';
const INITIAL_NUMBER = 7;
const NUMBER_CHANGED = 'NUMBER_CHANGED';
const isText = (entry: unknown): entry is string => typeof entry === 'string';

const storedValues = {
  number: storedNumber(KEY, INITIAL_NUMBER, NUMBER_CHANGED),
  flag: storedFlag(KEY),
  'flag with initial value true': storedFlag(KEY, true),
  numbers: storedNumbers(KEY),
  list: storedList(KEY, isText),
};

beforeEach(() => useStorage(new MemoryStorage()));

test.each([
  { kind: 'number', initial: INITIAL_NUMBER, value: 1.1, text: '1.1' },
  { kind: 'flag', initial: false, value: true, text: '1' },
  { kind: 'flag with initial value true', initial: true, value: false, text: '0' },
  { kind: 'numbers', initial: [], value: [3, 5, 5], text: '3 5 5' },
  // An empty text is read as null.
  { kind: 'numbers', initial: [], value: [], text: null },
  { kind: 'list', initial: [], value: ['a', 'b'], text: '["a","b"]' },
] as const)(
  '$kind: $value is stored as $text, and "clear all data" restores the initial value $initial',
  ({ kind, initial, value, text }) => {
    // Widened to unknown because the kinds hold different value types, and one assignment has to
    // fit them all.
    const stored: { value: unknown } = storedValues[kind];
    expect(stored.value).toEqual(initial);

    stored.value = value;
    expect(stored.value).toEqual(value);
    expect(storage.read(KEY)).toBe(text);

    GameData.inst.clearData();
    expect(stored.value).toEqual(initial);
  },
);

// Number('') is 0, so the empty text gives 7 only because the storage reads it as null. For the
// flag, "true" becomes NaN, then the fallback 0, which is not 1.
test.each([
  { kind: 'number', text: 'many', initial: INITIAL_NUMBER },
  { kind: 'number', text: '', initial: INITIAL_NUMBER },
  { kind: 'number', text: 'undefined', initial: INITIAL_NUMBER },
  // A flag is stored as 0 or 1.
  { kind: 'flag', text: 'true', initial: false },
  { kind: 'list', text: '{"0":"a"}', initial: [] },
  { kind: 'list', text: '["a"', initial: [] },
] as const)(
  '$kind: the initial value $initial replaces the damaged text $text',
  ({ kind, text, initial }) => {
    storage.write(KEY, text);

    expect(storedValues[kind].value).toEqual(initial);
  },
);

// Splitting "3 x  5" at single spaces gives "3", "x", "" and "5"; the middle two parse to NaN and
// are dropped.
test.each([
  { kind: 'numbers', text: '3 x  5', validEntries: [3, 5] },
  { kind: 'list', text: '["a",1,null]', validEntries: ['a'] },
] as const)(
  '$kind: of the damaged text $text, only $validEntries is read',
  ({ kind, text, validEntries }) => {
    storage.write(KEY, text);

    expect(storedValues[kind].value).toEqual(validEntries);
  },
);

test('a stored value sends its event when it is changed or cleared', () => {
  const { number } = storedValues;
  const valuesAtEvents: number[] = [];
  // Reading the value inside the listener shows that the storage has already changed when the
  // event is sent.
  EventBus.On(NUMBER_CHANGED, null, () => valuesAtEvents.push(number.value));

  number.value = 8;
  number.clear();

  expect(valuesAtEvents).toEqual([8, INITIAL_NUMBER]);
});
