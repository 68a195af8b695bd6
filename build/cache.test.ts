import { readFile, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { afterEach, expect, test, vi } from 'vitest';
import { cachedFolder, cacheKeyOf, exists } from './cache.ts';
import { addVersionToLinks } from './site/addVersionToLinks.ts';

const key = cacheKeyOf('a test of the cache');
const fill = vi.fn((folder: string) => writeFile(path.join(folder, 'note'), 'made'));

afterEach(async () => {
  fill.mockClear();
  await rm(await cachedFolder(key, fill), { recursive: true });
});

test('what is there is not made again, also when two make it at once', async () => {
  const [folder, same] = await Promise.all([cachedFolder(key, fill), cachedFolder(key, fill)]);
  expect(same).toBe(folder);
  fill.mockClear();
  await cachedFolder(key, fill);
  expect(fill).not.toHaveBeenCalled();
  expect(await readFile(path.join(folder, 'note'), 'utf8')).toBe('made');
});

test('what failed halfway leaves nothing behind', async () => {
  const folder = await cachedFolder(key, fill);
  await rm(folder, { recursive: true });
  const failing = cachedFolder(key, async (beside) => {
    await fill(beside);
    throw new Error('no more room');
  });
  await expect(failing).rejects.toThrow('no more room');
  expect(await exists(folder)).toBe(false);
});

test('a page names its files anew when one of them has changed', async () => {
  const folder = await cachedFolder(key, fill);
  const page = path.join(folder, 'index.html');
  const stamped = async (note: string) => {
    await writeFile(path.join(folder, 'note'), note);
    await writeFile(page, '<script src="note">');
    await addVersionToLinks(folder);
    return readFile(page, 'utf8');
  };
  expect(await stamped('new')).not.toBe(await stamped('old'));
});
