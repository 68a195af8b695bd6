import { readdir, readFile, rm } from 'node:fs/promises';
import path from 'node:path';
import { gzipSync } from 'node:zlib';
import { isPacked, subpackageFolder, subpackagePath } from '#platform/files/subpackagePath';
import { cacheKeyOf, writeFileAtomically } from '../cache.ts';
import type { ContentEntry } from '../content/worker.ts';
import { SUBPACKAGE_ENTRY_NAMES } from './plainFiles.ts';
import { transpile } from './syntax.ts';

/** Returns the game whose folder contains the description of a product. */
export function gameOf({ module }: ContentEntry): string | undefined {
  return /^src\/games\/([^/]+)\//.exec(module.file)?.[1];
}

/** Returns the folder of a product if the games have subpackages. */
export function subpackageFolderOf(entry: ContentEntry): string {
  const game = gameOf(entry);
  return game === undefined ? '' : subpackageFolder(game);
}

/**
 * Turns the folders of the games into subpackages, and adds them to the platform's configuration and to the first
 * script.
 */
export async function declareSubpackages(outputFolder: string, games: readonly string[]): Promise<void> {
  const duplicates = await moveDuplicates(outputFolder, games);
  const filesByGame = new Map<string, string[]>();
  for (const game of games) {
    const folder = path.join(outputFolder, subpackageFolder(game));
    const relativePaths = await filesIn(folder);
    filesByGame.set(game, relativePaths);
    for (const relativePath of relativePaths.filter(isPacked)) {
      const file = path.join(folder, relativePath);
      await writeFileAtomically(
        path.join(outputFolder, subpackagePath(game, relativePath)),
        gzipSync(await readFile(file)),
      );
      await rm(file);
    }
  }

  const entry = await transpile(await readFile('src/start/subpackage.js', 'utf8'));
  const folders = games.map((game) => ({ name: game, root: `${subpackageFolder(game)}/` }));
  for (const { root } of folders)
    for (const name of SUBPACKAGE_ENTRY_NAMES)
      await writeFileAtomically(path.join(outputFolder, root, name), entry);

  const config = JSON.parse(await readFile('src/start/game.json', 'utf8'));
  const subpackages = [...config.subpackages, ...folders];
  await writeFileAtomically(
    path.join(outputFolder, 'game.json'),
    JSON.stringify({ ...config, subpackages }, null, 2),
  );
  const start = await transpile(await readFile('src/start/game.js', 'utf8'));
  const list = JSON.stringify(Object.fromEntries(filesByGame));
  const lines = [
    `globalThis.subpackages = ${list};`,
    `globalThis.twins = ${JSON.stringify(duplicates)};`,
    start,
  ];
  await writeFileAtomically(path.join(outputFolder, 'game.js'), lines.join('\n'));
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
    const folder = path.join(outputFolder, subpackageFolder(game));
    for (const relativePath of (await filesIn(folder)).filter((relativePath) => !isPacked(relativePath))) {
      const file = path.join(folder, relativePath);
      const key = cacheKeyOf(await readFile(file, 'base64'));
      filesByContent.set(key, [...(filesByContent.get(key) ?? []), { relativePath, file }]);
    }
  }
  const newPaths: Record<string, string> = {};
  for (const [first, ...others] of filesByContent.values()) {
    if (!first || others.length === 0) continue;
    await writeFileAtomically(path.join(outputFolder, first.relativePath), await readFile(first.file));
    for (const { file } of [first, ...others]) await rm(file);
    for (const { relativePath } of [first, ...others]) newPaths[relativePath] = first.relativePath;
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
