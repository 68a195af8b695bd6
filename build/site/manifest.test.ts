/*
 * Updates the manifest twice in one temporary folder: first without a file, so that it is created
 * from the template, then with entries and an icon as an operator would leave them.
 */
import { mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { updateManifest } from './manifest.ts';
import { subpackagesFor } from './subpackages.ts';

let folder: string;
beforeEach(async () => {
  folder = await mkdtemp(path.join(tmpdir(), 'quickgame-'));
});
afterEach(() => rm(folder, { recursive: true }));

const readManifest = async () => JSON.parse(await readFile(path.join(folder, 'manifest.json'), 'utf8'));

test('a quick game gets a manifest, which keeps the entries that the operator fills in', async () => {
  const [notice] = await updateManifest(folder, subpackagesFor(['frog']));
  expect(notice).toContain('package, name, minPlatformVersion');

  const filledIn = {
    package: 'org.pond',
    name: 'Pond',
    minPlatformVersion: 1308,
    icon: '/logo.png',
    extra: 1,
  };
  // `filledIn` comes last so that its values replace the placeholders from the first update.
  await writeFile(
    path.join(folder, 'manifest.json'),
    JSON.stringify({ ...(await readManifest()), ...filledIn }),
  );
  // The logo has to exist before the second update, which would otherwise write a generated icon
  // to that path.
  await writeFile(path.join(folder, 'logo.png'), 'the logo of the operator');
  expect(await updateManifest(folder, subpackagesFor(['frog', 'toad']))).toEqual([]);

  const manifest = await readManifest();
  expect(manifest).toMatchObject({ ...filledIn, orientation: 'landscape' });
  // The list is replaced, not extended: `frog` was in both updates but appears once. The shared
  // `subpack2/` comes first although the test passes only games.
  expect(manifest.subpackages.map(({ root }: { root: string }) => root)).toEqual([
    'subpack2/',
    'games/frog/',
    'games/toad/',
  ]);
  expect(await readFile(path.join(folder, 'logo.png'), 'utf8')).toBe('the logo of the operator');
});
