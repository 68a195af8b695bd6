/*
 * Checks how the current level is read from storage and written back, with a fresh in-memory
 * storage for each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { MemoryStorage, storage, useStorage } from '#engine';
import { ZuriDevoData } from './ZuriDevoData.ts';

const KEY = 'zuriDevo.level';

beforeEach(() => useStorage(new MemoryStorage()));

test.each([
  { stored: null, level: 1 },
  { stored: '', level: 1 },
  { stored: 'NaN', level: 1 },
  { stored: 'undefined', level: 1 },
  { stored: '3', level: 3 },
])('the game starts with level $level when the stored text is $stored', ({ stored, level }) => {
  if (stored !== null) storage.write(KEY, stored);
  expect(new ZuriDevoData().currentLevel).toBe(level);
});

test('the stored level increases with each win and restarts after the last level', () => {
  const data = new ZuriDevoData();
  // Nothing is stored yet, so counting starts at 1; the third win gives 4, which the setter turns
  // into 1.
  for (const nextLevel of ['2', '3', '1']) {
    data.currentLevel++;
    expect(storage.read(KEY)).toBe(nextLevel);
  }
});
