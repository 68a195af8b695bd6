import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { writeFileAtomically } from '../cache.ts';
import { filesIn } from './subpackages.ts';

const VERSION_LENGTH = 10;
/** A link in the page without its closing quote, where the version is added. Empty links are left out. */
const LINK_START = / (src|href)="[^"?]+/g;

/**
 * Adds a version to the links in the page, so that browsers don't use cached files of an earlier package. The version
 * changes with any file of the package. The page script reads it from its own address, and adds it to all addresses
 * that the game requests.
 */
export async function addVersionToLinks(folder: string): Promise<void> {
  const hash = createHash('sha256');
  for (const file of await filesIn(folder)) hash.update(file).update(await readFile(path.join(folder, file)));
  const version = hash.digest('hex').slice(0, VERSION_LENGTH);
  const page = path.join(folder, 'index.html');
  const text = await readFile(page, 'utf8');
  const textWithVersion = text.replace(LINK_START, (linkStart) => `${linkStart}?${version}`);
  await writeFileAtomically(page, textWithVersion);
}
