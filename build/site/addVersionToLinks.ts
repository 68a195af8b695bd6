import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { writeFileAtomically } from '../cache.ts';
import { filesIn } from './subpackages.ts';

const VERSION_LENGTH = 10;

/**
 * Ends the addresses in the page with what is in the package. Its first script hands that on to all others: so no
 * browser takes a file that it has kept from an earlier package.
 */
export async function addVersionToLinks(folder: string): Promise<void> {
  const hash = createHash('sha256');
  for (const file of await filesIn(folder)) hash.update(file).update(await readFile(path.join(folder, file)));
  const version = hash.digest('hex').slice(0, VERSION_LENGTH);
  const page = path.join(folder, 'index.html');
  const text = await readFile(page, 'utf8');
  await writeFileAtomically(page, text.replace(/ (src|href)="[^"?]+/g, `$&?${version}`));
}
