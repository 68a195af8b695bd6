/*
 * Runs a quick-game build into a temporary folder that already holds a script and a manifest, then
 * checks that one problem is reported and both files keep their text.
 */
import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { writeFileAtomically } from '../cache.ts';
import { buildPackage } from './buildPackage.ts';
import { targets } from './targets.ts';

test('a build that fails because of a mistake in manifest.json changes no files', async () => {
  const folder = await mkdtemp(path.join(tmpdir(), 'dist-'));
  onTestFinished(() => rm(folder, { recursive: true }));
  // The comma before the closing brace makes `JSON.parse` throw.
  const files = { 'game.js': 'previous build', 'manifest.json': '{ "package": "org.pond", }' };
  for (const [name, content] of Object.entries(files))
    await writeFileAtomically(path.join(folder, name), content);

  // The filter rejects all content, so no content is built and the credits are skipped.
  const { problems } = await buildPackage(folder, targets.quickgame, () => false);

  expect(problems).toEqual([expect.stringContaining('manifest.json: ')]);
  for (const [name, content] of Object.entries(files))
    expect(await readFile(path.join(folder, name), 'utf8')).toBe(content);
});
