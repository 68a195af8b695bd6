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
])('if %j is stored, the game starts with level %d', (stored, level) => {
  if (stored !== null) storage.write(KEY, stored);
  expect(new ZuriDevoData().currentLevel).toBe(level);
});

test('the stored level increases with each win and restarts after the last level', () => {
  const data = new ZuriDevoData();
  const stored = [1, 2, 3].map(() => {
    data.currentLevel++;
    return storage.read(KEY);
  });
  expect(stored).toEqual(['2', '3', '1']);
});
