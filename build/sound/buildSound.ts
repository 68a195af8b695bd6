import { writeFile } from 'node:fs/promises';
import type { SoundSource } from '#kit';
import { encodeMp3, encodeOgg } from './encode.ts';
import { record } from './record.ts';

/** Writes both files of a sound; `path` is theirs without their type. */
export async function buildSound(sound: SoundSource, path: string): Promise<void> {
  const recording = await record(sound);
  await writeFile(`${path}.ogg`, await encodeOgg(recording));
  await writeFile(`${path}.mp3`, await encodeMp3(recording));
}
