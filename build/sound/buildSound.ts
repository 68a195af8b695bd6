import { writeFile } from 'node:fs/promises';
import type { SoundSource } from '#kit';
import { encode, soundFormats } from './encode.ts';
import { record } from './record.ts';

/** Writes a sound in every format; `path` is that of its files without their type. */
export async function buildSound(sound: SoundSource, path: string): Promise<void> {
  const recording = await record(sound);
  for (const format of soundFormats) await writeFile(`${path}.${format}`, await encode(recording, format));
}
