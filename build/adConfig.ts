/*
 * Encodes the ad sections of all platforms into a single file, `res/ad.bin` inside the given
 * output folder.
 */
import path from 'node:path';
import { encodeAdConfigFile } from '#platform/ads/AdConfigSection';
import { adSections } from './adSections.ts';
import { writeFileAtomically } from './cache.ts';

export async function writeAdConfig(outDir: string): Promise<void> {
  await writeFileAtomically(path.join(outDir, 'res/ad.bin'), encodeAdConfigFile(adSections));
}
