import { createHash } from 'node:crypto';
import { copyFile, mkdir, readdir, readFile, rename, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { filesIn } from './subpackages.ts';

const PAGE = 'index.html';
/** A copy of the page in the release's folder. Operators can return to the release with it. */
const PAGE_COPY = 'rollback.html';
const VERSION_LENGTH = 10;
/** The beginning of a link in the page. Empty links are left out. */
const LINK_START = / (src|href)="(?!")/g;

/**
 * Moves everything except the page into a folder that is named after the content. So an update never replaces files that
 * open pages or browser caches still use. Returns the name of the folder.
 */
export async function createRelease(folder: string): Promise<string> {
  const version = await versionOf(folder);
  const names = await readdir(folder);
  await mkdir(path.join(folder, version));
  for (const name of names.filter((name) => name !== PAGE))
    await rename(path.join(folder, name), path.join(folder, version, name));

  const page = path.join(folder, PAGE);
  const text = await readFile(page, 'utf8');
  await writeFile(page, text.replace(LINK_START, `$&${version}/`));
  await copyFile(page, path.join(folder, version, PAGE_COPY));
  return version;
}

/** Returns a version that changes with the name or the content of any file in the folder. */
async function versionOf(folder: string): Promise<string> {
  const hash = createHash('sha256');
  for (const file of await filesIn(folder)) {
    const content = await readFile(path.join(folder, file));
    hash.update(file);
    hash.update(content);
  }
  return hash.digest('hex').slice(0, VERSION_LENGTH);
}
