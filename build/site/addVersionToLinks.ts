import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { writeFileAtomically } from '../cache.ts';
import { filesIn } from './subpackages.ts';

const VERSION_LENGTH = 10;
/**
 * A link in the page without its closing quote, where the version is added. Empty links are left out. The page script
 * reads the version from its own link, and adds it to all addresses that the game requests.
 */
const LINK_START = / (src|href)="[^"?]+/g;

/** Adds a version to the links in the page, so that browsers don't use cached files of an earlier package. */
export async function addVersionToLinks(folder: string): Promise<void> {
  const version = await versionOf(folder);
  const page = path.join(folder, 'index.html');
  const text = await readFile(page, 'utf8');
  const textWithVersion = text.replace(LINK_START, (linkStart) => `${linkStart}?${version}`);
  await writeFileAtomically(page, textWithVersion);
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
