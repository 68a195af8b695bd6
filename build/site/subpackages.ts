import { readdir, readFile, rm } from 'node:fs/promises';
import path from 'node:path';
import { gzipSync } from 'node:zlib';
import {
  gameSubpackageFolder,
  isCompressedInSubpackage,
  pathInSubpackage,
  SHARED_SUBPACKAGE_NAME,
} from '#platform/files/pathInSubpackage';
import { cacheKeyOf, writeFileAtomically } from '../cache.ts';
import type { ContentEntry } from '../content/worker.ts';
import { transpile } from './syntax.ts';
import type { Target } from './targets.ts';
import { SUBPACKAGE_ENTRY_NAMES } from './unbundledFiles.ts';

/** A folder that the platform downloads when the game needs it. */
export interface Subpackage {
  readonly name: string;
  /** Path of the folder, with a slash at the end. */
  readonly root: string;
}

/** Returns the game whose folder contains the description of a product. */
export function gameOfEntry({ module }: ContentEntry): string | undefined {
  return /^src\/games\/([^/]+)\//.exec(module.file)?.[1];
}

/** Returns the folder of a product if the games have subpackages. */
export function subpackageFolderOf(entry: ContentEntry): string {
  const game = gameOfEntry(entry);
  return game === undefined ? '' : gameSubpackageFolder(game);
}

/** Returns the subpackage that all games share, and those of the games. */
export function subpackagesFor(games: readonly string[]): Subpackage[] {
  const shared = { name: SHARED_SUBPACKAGE_NAME, root: `${SHARED_SUBPACKAGE_NAME}/` };
  return [shared, ...games.map((game) => ({ name: game, root: `${gameSubpackageFolder(game)}/` }))];
}

/**
 * Turns the folders of the games into subpackages, and adds them to the platform's configuration and to the first
 * script.
 */
export async function createSubpackages(
  outputFolder: string,
  games: readonly string[],
  { subpackageListName = 'subpackages', isConnectedInEngine }: Target,
): Promise<void> {
  // Duplicates are moved first, so that they don't get into the subpackages.
  const newPathsOfDuplicates = await moveDuplicates(outputFolder, games);
  const subpackages: Record<string, readonly string[]> = {};
  for (const game of games) subpackages[game] = await packFiles(outputFolder, game);
  await writeFirstScript(outputFolder, { subpackages, twins: newPathsOfDuplicates, isConnectedInEngine });
  await writeEntryScripts(outputFolder, games);
  await writeGameJson(outputFolder, { [subpackageListName]: subpackagesFor(games) });
}

/** Writes the first script of the package, preceded by global variables in which the game looks up its files. */
async function writeFirstScript(
  outputFolder: string,
  variables: Readonly<Record<string, unknown>>,
): Promise<void> {
  const script = await transpile(await readFile('src/start/game.js', 'utf8'));
  const assignments = Object.entries(variables).map(
    ([name, value]) => `globalThis.${name} = ${JSON.stringify(value)};`,
  );
  await writeFileAtomically(path.join(outputFolder, 'game.js'), [...assignments, script].join('\n'));
}

/** Compresses the JSON files of a game. Returns the original paths of all its files. */
async function packFiles(outputFolder: string, game: string): Promise<readonly string[]> {
  const folder = path.join(outputFolder, gameSubpackageFolder(game));
  const relativePaths = await filesIn(folder);
  for (const relativePath of relativePaths.filter(isCompressedInSubpackage)) {
    const file = path.join(folder, relativePath);
    const packedFile = path.join(outputFolder, pathInSubpackage(game, relativePath));
    await writeFileAtomically(packedFile, gzipSync(await readFile(file)));
    await rm(file);
  }
  return relativePaths;
}

/** Writes the script that the platform runs when it has loaded a subpackage. */
async function writeEntryScripts(outputFolder: string, games: readonly string[]): Promise<void> {
  const script = await transpile(await readFile('src/start/subpackage.js', 'utf8'));
  for (const game of games) {
    for (const name of SUBPACKAGE_ENTRY_NAMES)
      await writeFileAtomically(path.join(outputFolder, gameSubpackageFolder(game), name), script);
  }
}

/** Writes the platform's configuration, with a list of subpackages that replaces the one in `src/`. */
async function writeGameJson(
  outputFolder: string,
  subpackageList: Readonly<Record<string, readonly Subpackage[]>>,
): Promise<void> {
  const config = JSON.parse(await readFile('src/start/game.json', 'utf8'));
  const text = JSON.stringify({ ...config, subpackages: undefined, ...subpackageList }, null, 2);
  await writeFileAtomically(path.join(outputFolder, 'game.json'), text);
}

/**
 * Moves files that several games have in common, such as jingles, out of the subpackages, and keeps one copy. Returns
 * the new path of each moved file.
 */
async function moveDuplicates(
  outputFolder: string,
  games: readonly string[],
): Promise<Record<string, string>> {
  const filesByContent = new Map<string, { readonly relativePath: string; readonly file: string }[]>();
  for (const game of games) {
    const folder = path.join(outputFolder, gameSubpackageFolder(game));
    for (const relativePath of await filesIn(folder)) {
      if (isCompressedInSubpackage(relativePath)) continue;
      const file = path.join(folder, relativePath);
      const key = cacheKeyOf(await readFile(file, 'base64'));
      filesByContent.set(key, [...(filesByContent.get(key) ?? []), { relativePath, file }]);
    }
  }
  const newPaths: Record<string, string> = {};
  for (const copies of filesByContent.values()) {
    const [firstCopy, secondCopy] = copies;
    if (!firstCopy || !secondCopy) continue;
    const newPath = firstCopy.relativePath;
    await writeFileAtomically(path.join(outputFolder, newPath), await readFile(firstCopy.file));
    for (const { relativePath, file } of copies) {
      await rm(file);
      newPaths[relativePath] = newPath;
    }
  }
  return newPaths;
}

/** Returns the relative paths of all files in a folder and its subfolders. */
export async function filesIn(folder: string): Promise<string[]> {
  const found = await readdir(folder, { recursive: true, withFileTypes: true });
  return found
    .filter((file) => file.isFile())
    .map((file) => path.relative(folder, path.join(file.parentPath, file.name)))
    .sort();
}
