import { afterEach, expect, test, vi } from 'vitest';
import { MemoryStorage, storage, storeAfter, useStorage } from './Storage.ts';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  useStorage(null);
});

test('a page that stores nothing is told of, and play goes on', async () => {
  const refuse = () => {
    throw new Error('no room');
  };
  vi.stubGlobal('localStorage', { getItem: refuse, setItem: refuse, removeItem: refuse });
  const reports = vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.resetModules();
  const { storage } = await import('./Storage.ts');
  storage.write('coins', '5');
  expect(storage.read('coins')).toBeNull();
  storage.remove('coins');
  const told = vi.fn();
  storage.whenRefused(told);
  storage.write('coins', '6');
  expect(told).toHaveBeenCalledOnce();
  expect(reports).toHaveBeenCalledTimes(3);
});

test('a step writes each key once, at its end, and whoever reads in between sees the latest text', () => {
  const disk = new MemoryStorage();
  const writes = vi.spyOn(disk, 'write');
  useStorage(disk);
  const fail = () =>
    storeAfter(() => {
      for (let coins = 1; coins <= 26; coins++) storage.write('coins', () => `${coins}`);
      storage.write('level', '1');
      expect([writes.mock.calls.length, storage.read('level')]).toEqual([0, '1']);
      storage.write('gift', 'taken');
      storage.remove('gift');
      throw new Error('a broken game');
    });
  expect(fail).toThrow('a broken game');
  storage.write('coins', '27');
  expect(writes.mock.calls).toEqual([
    ['level', '1'],
    ['coins', '26'],
    ['coins', '27'],
  ]);
  expect(storage.read('gift')).toBeNull();
});
