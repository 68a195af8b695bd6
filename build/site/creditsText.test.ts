/*
 * Writes the real scripts into a temporary folder and checks that the credits made from their
 * package list include a package that is only used indirectly.
 */
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { creditsText } from './creditsText.ts';
import { ScriptBuilder } from './ScriptBuilder.ts';
import { targets } from './targets.ts';

test('the credits contain the licences of all npm packages in the scripts', async () => {
  const folder = await mkdtemp(path.join(tmpdir(), 'scripts-'));
  onTestFinished(() => rm(folder, { recursive: true }));
  const scripts = new ScriptBuilder(folder, targets.wechat, false);
  await scripts.write();

  // Licences are read from `node_modules` relative to the working directory, so the test has to
  // run in the project's root folder.
  const credits = await creditsText('', scripts.npmPackages);

  // The drawing library uses this package. No source file of ours imports it.
  expect(credits).toMatch(/earcut\n\nISC License/);
});
