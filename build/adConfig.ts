import { mkdir, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { writeAdSections } from '#platform/ads/AdSection';
import { adSections } from './adSections.ts';

/** Writes the ad configuration into a built package. */
export async function writeAdConfig(outDir: string): Promise<void> {
  await mkdir(path.join(outDir, 'res'), { recursive: true });
  await writeFile(path.join(outDir, 'res/ad.bin'), writeAdSections(adSections));
}
