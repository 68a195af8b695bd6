import path from 'node:path';
import { encodeAdSections } from '#platform/ads/AdSection';
import { adSections } from './adSections.ts';
import { writeFileAtomically } from './cache.ts';

export async function writeAdConfig(outDir: string): Promise<void> {
  await writeFileAtomically(path.join(outDir, 'res/ad.bin'), encodeAdSections(adSections));
}
