import { afterEach, expect, test, vi } from 'vitest';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test('a page that stores nothing is told of, and play goes on', async () => {
  const refuse = () => {
    throw new Error('no room');
  };
  vi.stubGlobal('localStorage', { getItem: refuse, setItem: refuse, removeItem: refuse });
  const reports = vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.resetModules();
  const { storage } = await import('./Storage.ts');
  expect([storage.read('coins'), storage.write('coins', '5')]).toEqual([null, false]);
  storage.remove('coins');
  const told = vi.fn();
  storage.whenRefused(told);
  storage.write('coins', '6');
  expect(told).toHaveBeenCalledOnce();
  expect(reports).toHaveBeenCalledTimes(3);
});
