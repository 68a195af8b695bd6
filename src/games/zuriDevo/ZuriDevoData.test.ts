import { beforeEach, expect, test } from 'vitest';
import { MemoryStorage, storage, useStorage } from '#engine';
import { ZuriDevoData } from './ZuriDevoData.ts';

const KEY = 'zuriDevo.level';

beforeEach(() => useStorage(new MemoryStorage()));

test.each([
  [null, 1],
  ['', 1],
  ['NaN', 1],
  ['undefined', 1],
  ['3', 3],
])('finds %j and plays level %d', (stored, level) => {
  if (stored !== null) storage.write(KEY, stored);
  expect(new ZuriDevoData().currentLevel).toBe(level);
});

test('each win leads to the next level, the last one to the first, and is stored', () => {
  const data = new ZuriDevoData();
  const stored = [1, 2, 3].map(() => {
    data.currentLevel++;
    return storage.read(KEY);
  });
  expect(stored).toEqual(['2', '3', '1']);
});
