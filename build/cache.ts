import { createHash } from 'node:crypto';
import { access, mkdir, rename, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

/** Files by their path, with what stands in them. */
export type Files = ReadonlyMap<string, string | Uint8Array>;

/** The worker's bundled code is named after its content, so nothing is taken that an older builder has made. */
const BUILDER = path.basename(fileURLToPath(import.meta.url));

/** Where everything lies that can be made again. */
export const cacheFolder = path.resolve('.cache');

export function keyOf(...origins: readonly unknown[]): string {
  return createHash('sha256')
    .update(JSON.stringify([BUILDER, ...origins]))
    .digest('hex')
    .slice(0, 32);
}

/** The folder with the files that belong to a key; they are made only if it isn't there yet. */
export async function cached(key: string, make: () => Promise<Files>): Promise<string> {
  const folder = path.join(cacheFolder, 'made', key);
  if (await exists(folder)) return folder;
  const files = await make();
  const beside = besideOf(folder);
  await mkdir(beside, { recursive: true });
  await Promise.all([...files].map(([name, content]) => writeFile(path.join(beside, name), content)));
  await rename(beside, folder).catch(async (reason) => {
    // Somebody else was faster with the same.
    await rm(beside, { recursive: true });
    if (!(await exists(folder))) throw reason;
  });
  return folder;
}

/** Writes a file so that nobody ever sees half of it. */
export async function writeWhole(file: string, content: string | Uint8Array): Promise<void> {
  const beside = besideOf(file);
  await mkdir(path.dirname(file), { recursive: true });
  await writeFile(beside, content);
  await rename(beside, file);
}

export function exists(file: string): Promise<boolean> {
  return access(file).then(
    () => true,
    () => false,
  );
}

function besideOf(file: string): string {
  return `${file}.${process.pid}-${Math.random().toString(36).slice(2, 8)}`;
}
