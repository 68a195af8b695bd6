import { readdirSync } from 'node:fs';
import path from 'node:path';
import type { ServedContent } from './servePackages.ts';

const GAMES_FOLDER = path.resolve('src/games');

/** Loads the packages and figures of all games. This takes some seconds. */
export async function allContent(): Promise<ServedContent[]> {
  const files = readdirSync(GAMES_FOLDER, { recursive: true, encoding: 'utf8' }).filter((file) =>
    /^[^/]+\/content\/[^/]+(?<!\.test)\.ts$/.test(file),
  );
  const modules = await Promise.all(files.map((file) => import(path.join(GAMES_FOLDER, file))));
  return modules.flatMap((module) => module.default ?? []);
}
