import { mkdir, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { adSections } from './adSections.ts';

/** The JSON text, encoded and back to front: kept from casual eyes, no secret. */
export function encodeAdConfig(sections: object): Uint8Array {
  return new TextEncoder().encode(encodeURIComponent(JSON.stringify(sections))).toReversed();
}

/** Writes the ad configuration into a built package. */
export async function writeAdConfig(outDir: string): Promise<void> {
  await mkdir(path.join(outDir, 'res'), { recursive: true });
  await writeFile(path.join(outDir, 'res/ad.bin'), encodeAdConfig(adSections));
}
