/*
 * Creates subpackages for three platforms, without any games, and checks that `game.json` lists
 * them under the one spelling expected for each.
 */
import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { createSubpackages, subpackagesFor } from './subpackages.ts';
import { targets } from './targets.ts';

test.each([
  { platform: 'WeChat', target: targets.wechat, listName: 'subpackages' },
  { platform: 'Baidu', target: targets.baidu, listName: 'subpackages' },
  { platform: 'Douyin', target: targets.douyin, listName: 'subPackages' },
])('$platform finds its subpackages in "$listName"', async ({ target, listName }) => {
  const folder = await mkdtemp(path.join(tmpdir(), 'subpackages-'));
  onTestFinished(() => rm(folder, { recursive: true }));

  await createSubpackages(folder, [], target);

  const config = JSON.parse(await readFile(path.join(folder, 'game.json'), 'utf8'));
  // Ignores case, so a second list under the other spelling, such as one kept from the template in
  // `src/`, makes the test fail.
  const lists = Object.keys(config).filter((key) => key.toLowerCase() === 'subpackages');
  expect(lists).toEqual([listName]);
  // Even without games, the list contains the shared subpackage.
  expect(config[listName]).toEqual(subpackagesFor([]));
});
