/*
 * Tests the cache on the real file system, with one key that all tests share. The hook after each
 * test deletes the folder of this key, so that the next test starts without it. Calls of the mock
 * show whether a folder was filled or reused.
 */
import { mkdir, readFile, rm, symlink, utimes, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { cachedFolder, cacheKeyOf, deleteUnusedEntries, exists } from './cache.ts';

const key = cacheKeyOf('a test of the cache');
const fill = vi.fn((folder: string) => writeFile(path.join(folder, 'note'), 'made'));

afterEach(async () => {
  fill.mockClear();
  // Makes the folder again if the test has left none, so that `rm` doesn't fail on a missing path.
  await rm(await cachedFolder(key, fill), { recursive: true });
});

test('cachedFolder() returns the same folder for simultaneous calls, and reuses it later', async () => {
  // Both calls can find no folder and fill a temporary one each. The later rename then fails, and
  // that call returns the existing folder.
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

test('deleteUnusedEntries() deletes only what has not been used for two weeks', async () => {
  const folder = await cachedFolder(key, fill);
  const unusedFolder = `${folder}-unused`;
  await mkdir(unusedFolder);
  const longAgo = new Date(Date.now() - 15 * 24 * 60 * 60 * 1000);
  for (const oldFolder of [folder, unusedFolder]) await utimes(oldFolder, longAgo, longAgo);
  // Can't be read, like a temporary folder that another process has just renamed.
  const brokenLink = `${folder}-renamed`;
  await symlink('missing', brokenLink);
  onTestFinished(() => rm(brokenLink));

  // Renews the time of `folder`, which at 15 days would otherwise be over the limit of 14.
  await cachedFolder(key, fill);
  await deleteUnusedEntries();

  expect({ used: await exists(folder), unused: await exists(unusedFolder) }).toEqual({
    used: true,
    unused: false,
  });
});
