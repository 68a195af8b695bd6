/*
 * Builds small releases in temporary folders and checks where the files end up, how the links in
 * the page change, and when the version changes.
 */
import { mkdtemp, readdir, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { writeFileAtomically } from '../cache.ts';
import { createRelease } from './createRelease.ts';

/** Creates a release that contains this script. */
async function releaseWith(script: string) {
  const folder = await mkdtemp(path.join(tmpdir(), 'release-'));
  onTestFinished(() => rm(folder, { recursive: true }));
  // The empty `href` checks that such links get no version folder in front of them.
  await writeFileAtomically(
    path.join(folder, 'index.html'),
    '<a href=""></a><script src="page.js"></script>',
  );
  await writeFileAtomically(path.join(folder, 'page.js'), script);
  const version = await createRelease(folder);
  return { folder, version, page: await readFile(path.join(folder, 'index.html'), 'utf8') };
}

test('everything except the page is in a folder whose name changes with the content', async () => {
  const { folder, version, page } = await releaseWith('start();');

  // The version consists of hexadecimal digits, so it sorts before `index.html`. The rollback copy
  // of the page is inside the version folder and doesn't appear here.
  expect((await readdir(folder)).sort()).toEqual([version, 'index.html']);
  expect(page).toBe(`<a href=""></a><script src="${version}/page.js"></script>`);
  // Each call uses a new temporary folder, so equal versions show that the folder's own path
  // doesn't count.
  expect((await releaseWith('start();')).version).toBe(version);
  expect((await releaseWith('stop();')).version).not.toBe(version);
});
