import { readFile, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { afterEach, expect, test, vi } from 'vitest';
import { cachedFolder, cacheKeyOf, exists } from './cache.ts';

const key = cacheKeyOf('a test of the cache');
const fill = vi.fn((folder: string) => writeFile(path.join(folder, 'note'), 'made'));

afterEach(async () => {
  fill.mockClear();
  await rm(await cachedFolder(key, fill), { recursive: true });
});

test('cachedFolder() returns the same folder for simultaneous calls, and reuses it later', async () => {
  const [folder, secondFolder] = await Promise.all([cachedFolder(key, fill), cachedFolder(key, fill)]);
  expect(secondFolder).toBe(folder);
  expect(await readFile(path.join(folder, 'note'), 'utf8')).toBe('made');

  fill.mockClear();
  await cachedFolder(key, fill);
  expect(fill).not.toHaveBeenCalled();
});

test('if filling a cached folder fails, no folder is left', async () => {
  // Creates the folder once, to learn its path.
  const folder = await cachedFolder(key, fill);
  await rm(folder, { recursive: true });

  const failedAttempt = cachedFolder(key, async (temporaryFolder) => {
    await fill(temporaryFolder);
    throw new Error('no more room');
  });

  await expect(failedAttempt).rejects.toThrow('no more room');
  expect(await exists(folder)).toBe(false);
});
