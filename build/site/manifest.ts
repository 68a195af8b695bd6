import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { exists, writeFileAtomically } from '../cache.ts';
import { writeIcon } from './icon.ts';
import type { Subpackage } from './subpackages.ts';

const NEW_MANIFEST_FILE = 'src/start/manifest.json';
/** Entries that start with this text have to be filled in by the operator. */
const PLACEHOLDER_START = 'FILL-IN';

/** Settings of a quick game. The operator can add any entry that a store needs. */
interface Manifest {
  readonly icon?: string;
  readonly [entry: string]: unknown;
}

/** Returns a message if the operator's `manifest.json` can't be read. */
export async function findManifestProblems(outputFolder: string): Promise<string[]> {
  const file = manifestFileIn(outputFolder);
  if (!(await exists(file))) return [];
  return readManifest(file).then(
    () => [],
    (error: Error) => [`${file}: ${error.message}`],
  );
}

/**
 * Writes the list of subpackages into the operator's `manifest.json`, or creates the file. Adds an icon if there is
 * none. Returns a message if the operator still has to fill in entries.
 */
export async function updateManifest(
  outputFolder: string,
  subpackages: readonly Subpackage[],
): Promise<string[]> {
  const file = manifestFileIn(outputFolder);
  const savedManifest = await readManifest((await exists(file)) ? file : NEW_MANIFEST_FILE);
  const icon = savedManifest.icon ?? '/icon.png';
  const manifest: Manifest = {
    ...savedManifest,
    icon,
    // The games are wider than high. vivo reads the second entry.
    orientation: 'landscape',
    deviceOrientation: 'landscape',
    // Huawei reads `resource` instead of `root`.
    subpackages: subpackages.map(({ name, root }) => ({ name, root, resource: root })),
  };
  await writeFileAtomically(file, `${JSON.stringify(manifest, null, 2)}\n`);

  const iconFile = path.join(outputFolder, icon);
  if (!(await exists(iconFile))) await writeIcon(iconFile);

  const isPlaceholder = (entry: string) => String(manifest[entry]).startsWith(PLACEHOLDER_START);
  const missingEntries = Object.keys(manifest).filter(isPlaceholder);
  return missingEntries.length > 0 ? [`Fill in these entries of ${file}: ${missingEntries.join(', ')}`] : [];
}

async function readManifest(file: string): Promise<Manifest> {
  return JSON.parse(await readFile(file, 'utf8'));
}

function manifestFileIn(outputFolder: string): string {
  return path.join(outputFolder, 'manifest.json');
}
