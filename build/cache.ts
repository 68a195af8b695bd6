import { createHash } from 'node:crypto';
import { access, mkdir, readdir, rename, rm, stat, utimes, writeFile } from 'node:fs/promises';
import path from 'node:path';

/**
 * Environment variable with the version of the builder. It keeps the workers from using results of other versions.
 */
export const BUILDER_VERSION_VARIABLE = 'BUILDER_VERSION';

/** Everything in this folder can be built again. */
export const cacheFolder = path.resolve('.cache');

/** Says which module described each package, figure and sound when the content was last read. */
export const modulesByProductFile = path.join(cacheFolder, 'moduleFiles.json');

/** Subfolders whose entries get a new name with each change of their sources. */
const FOLDERS_WITH_OLD_ENTRIES = ['made', 'listings', 'code'];
const MAX_UNUSED_MS = 14 * 24 * 60 * 60 * 1000;

/** The files of the package for the browser tests, before they become a release. */
export const testSiteFolder = path.join(cacheFolder, 'testSite');
/** The release that the browser tests play. */
export const testPackageFolder = path.join(cacheFolder, 'tested');

export function cacheKeyOf(...inputs: readonly unknown[]): string {
  return createHash('sha256')
    .update(JSON.stringify([process.env[BUILDER_VERSION_VARIABLE], ...inputs]))
    .digest('hex')
    .slice(0, 32);
}

/** Returns the folder for a key. Calls `fill` only if the folder doesn't exist yet. */
export async function cachedFolder(key: string, fill: (folder: string) => Promise<unknown>): Promise<string> {
  const folder = path.join(cacheFolder, 'made', key);
  if (await exists(folder)) {
    await markAsUsed(folder);
    return folder;
  }
  const temporaryPath = temporaryPathFor(folder);
  await mkdir(temporaryPath, { recursive: true });
  try {
    await fill(temporaryPath);
    await rename(temporaryPath, folder);
  } catch (error) {
    await rm(temporaryPath, { recursive: true, force: true });
    // Another process may have created the same folder in the meantime.
    if (!(await exists(folder))) throw error;
  }
  return folder;
}

/** Keeps a file or folder in the cache for the next two weeks. */
export async function markAsUsed(file: string): Promise<void> {
  const now = new Date();
  await utimes(file, now, now);
}

/** Deletes everything that hasn't been used for two weeks. */
export async function deleteUnusedEntries(): Promise<void> {
  for (const name of FOLDERS_WITH_OLD_ENTRIES) await deleteUnusedIn(path.join(cacheFolder, name));
}

async function deleteUnusedIn(folder: string): Promise<void> {
  const names = await readdir(folder).catch(() => []);
  await Promise.all(
    names.map(async (name) => {
      const entry = path.join(folder, name);
      // Temporary entries of another process can disappear at any time.
      const stats = await stat(entry).catch(() => null);
      if (stats && Date.now() - stats.mtimeMs > MAX_UNUSED_MS)
        await rm(entry, { recursive: true, force: true });
    }),
  );
}

/** Writes a file so that nobody can read an incomplete version of it. */
export async function writeFileAtomically(file: string, content: string | Uint8Array): Promise<void> {
  const temporaryPath = temporaryPathFor(file);
  await mkdir(path.dirname(file), { recursive: true });
  await writeFile(temporaryPath, content);
  await rename(temporaryPath, file);
}

export function exists(file: string): Promise<boolean> {
  return access(file).then(
    () => true,
    () => false,
  );
}

function temporaryPathFor(file: string): string {
  return `${file}.${process.pid}-${Math.random().toString(36).slice(2, 8)}`;
}
