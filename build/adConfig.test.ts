import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { expect, test } from 'vitest';
import { readAdSection } from '#platform/ads/AdSection';
import { writeAdConfig } from './adConfig.ts';

test('the ad configuration in the package can be read and shows ads without restrictions', async () => {
  const outDir = await mkdtemp(path.join(tmpdir(), 'ads-'));
  await writeAdConfig(outDir);
  const file = new Uint8Array(await readFile(path.join(outDir, 'res/ad.bin')));
  await rm(outDir, { recursive: true });

  const desktop = readAdSection(file, 'pc');
  expect(desktop.company).toBeTruthy();
  expect([desktop.showMore, desktop.showTime, desktop.regions]).toEqual([undefined, undefined, undefined]);
  expect(readAdSection(file, 'wx').banner).toHaveLength(2);
  expect(readAdSection(file.toReversed(), 'pc')).toEqual({});
});
