/*
 * Checks the ad file by reading it back: one test writes the real sections to a temporary folder
 * and decodes two of them, the other decodes bytes in the wrong order.
 */
import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { expect, test } from 'vitest';
import { encodeAdConfigFile, readAdConfigSection } from '#platform/ads/AdConfigSection';
import { writeAdConfig } from './adConfig.ts';

test('the built ad configuration contains the ads of each platform, without limits on time or region', async () => {
  const outDir = await mkdtemp(path.join(tmpdir(), 'ads-'));
  await writeAdConfig(outDir);
  const file = new Uint8Array(await readFile(path.join(outDir, 'res/ad.bin')));
  // The bytes are already in memory, so the folder is gone even if an expectation below fails.
  await rm(outDir, { recursive: true });

  const { company, showMore, showTime, regions } = readAdConfigSection(file, 'pc');
  expect(company).toBeTruthy();
  // `adIds('807', 2, 11)` gives the two banners 807011 and 807012.
  expect(readAdConfigSection(file, 'wx').banner).toHaveLength(2);
  // These fields would forbid ads before a date or in some regions.
  expect({ showMore, showTime, regions }).toEqual({
    showMore: undefined,
    showTime: undefined,
    regions: undefined,
  });
});

test('a damaged ad configuration is read as an empty section', () => {
  const damagedFile = encodeAdConfigFile({ pc: { company: 'Trial' } }).toReversed();

  expect(readAdConfigSection(damagedFile, 'pc')).toEqual({});
});
