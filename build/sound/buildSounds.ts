import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { SoundSource, SoundsSource } from '#kit';
import { encodeMp3, encodeOgg } from './encode.ts';
import { record } from './record.ts';

/** One sound to make: plain data, which can be handed to a worker. */
export interface SoundJob {
  /** The files' path without their type. */
  readonly path: string;
  readonly sound: SoundSource;
}

export function soundJobs({ folder, sounds }: SoundsSource, outDir: string): SoundJob[] {
  return Object.entries(sounds).map(([name, sound]) => ({
    path: join(outDir, 'subpack2/sound', folder, name),
    sound,
  }));
}

/** Writes both files of a sound. */
export async function buildSound({ path, sound }: SoundJob): Promise<void> {
  const recording = await record(sound);
  await mkdir(join(path, '..'), { recursive: true });
  await writeFile(`${path}.ogg`, await encodeOgg(recording));
  await writeFile(`${path}.mp3`, await encodeMp3(recording));
}

/** Writes all sounds of a description, one after the other. */
export async function buildSounds(source: SoundsSource, outDir: string): Promise<void> {
  for (const job of soundJobs(source, outDir)) await buildSound(job);
}
