import { readdir, readFile, rm } from 'node:fs/promises';
import path from 'node:path';
import { gzipSync } from 'node:zlib';
import { isCompressed, subpackageFolder, subpackagePath } from '#platform/files/subpackagePath';
import { cacheKeyOf, writeFileAtomically } from '../cache.ts';
import type { ContentEntry } from '../content/worker.ts';
import { entryNames } from './plainFiles.ts';
import { lower } from './syntax.ts';

/** The game whose folder describes a product. */
export function gameOf({ module }: ContentEntry): string | undefined {
  return /^src\/games\/([^/]+)\//.exec(module.file)?.[1];
}

/** Where a product lies in a package whose games have subpackages. */
export function ownFolder(entry: ContentEntry): string {
  const game = gameOf(entry);
  return game === undefined ? '' : subpackageFolder(game);
}

/** Makes the games' folders subpackages, and tells the runtime and the first script of them. */
export async function declareSubpackages(into: string, games: readonly string[]): Promise<void> {
  const twins = await shareTwins(into, games);
  const files = new Map<string, string[]>();
  for (const game of games) {
    const folder = path.join(into, subpackageFolder(game));
    const addresses = await filesIn(folder);
    files.set(game, addresses);
    for (const address of addresses.filter(isCompressed)) {
      const file = path.join(folder, address);
      await writeFileAtomically(
        path.join(into, subpackagePath(game, address)),
        gzipSync(await readFile(file)),
      );
      await rm(file);
    }
  }

  const entry = await lower(await readFile('src/start/subpackage.js', 'utf8'));
  const folders = games.map((game) => ({ name: game, root: `${subpackageFolder(game)}/` }));
  for (const { root } of folders)
    for (const name of entryNames) await writeFileAtomically(path.join(into, root, name), entry);

  const config = JSON.parse(await readFile('src/start/game.json', 'utf8'));
  const subpackages = [...config.subpackages, ...folders];
  await writeFileAtomically(
    path.join(into, 'game.json'),
    JSON.stringify({ ...config, subpackages }, null, 2),
  );
  const start = await lower(await readFile('src/start/game.js', 'utf8'));
  const list = JSON.stringify(Object.fromEntries(files));
  const lines = [`globalThis.subpackages = ${list};`, `globalThis.twins = ${JSON.stringify(twins)};`, start];
  await writeFileAtomically(path.join(into, 'game.js'), lines.join('\n'));
}

/**
 * What several games have alike, as their jingles, moves to what all games share and lies there once. Returns the
 * place of each such file, by its address.
 */
async function shareTwins(into: string, games: readonly string[]): Promise<Record<string, string>> {
  const alike = new Map<string, { readonly address: string; readonly file: string }[]>();
  for (const game of games) {
    const folder = path.join(into, subpackageFolder(game));
    for (const address of (await filesIn(folder)).filter((address) => !isCompressed(address))) {
      const file = path.join(folder, address);
      const key = cacheKeyOf(await readFile(file, 'base64'));
      alike.set(key, [...(alike.get(key) ?? []), { address, file }]);
    }
  }
  const places: Record<string, string> = {};
  for (const [first, ...others] of alike.values()) {
    if (!first || others.length === 0) continue;
    await writeFileAtomically(path.join(into, first.address), await readFile(first.file));
    for (const { file } of [first, ...others]) await rm(file);
    for (const { address } of [first, ...others]) places[address] = first.address;
  }
  return places;
}

/** By their addresses, without the folders between them. */
export async function filesIn(folder: string): Promise<string[]> {
  const found = await readdir(folder, { recursive: true, withFileTypes: true });
  return found
    .filter((file) => file.isFile())
    .map((file) => path.relative(folder, path.join(file.parentPath, file.name)))
    .sort();
}
