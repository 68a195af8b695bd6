/*
 * Renders a sound once and encodes that recording for each format in turn; the target folder must
 * exist, and a failure leaves earlier files in place.
 */
import { writeFile } from 'node:fs/promises';
import type { SoundSource } from '#kit';
import type { SoundFormat } from './encode.ts';
import { encode } from './encode.ts';
import { renderSound } from './renderSound.ts';

/** Writes a sound in several formats. `path` has no extension. */
export async function buildSound(
  sound: SoundSource,
  path: string,
  formats: readonly SoundFormat[],
): Promise<void> {
  const recording = await renderSound(sound);
  for (const format of formats) await writeFile(`${path}.${format}`, await encode(recording, format));
}
