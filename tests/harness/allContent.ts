import { readdirSync } from 'node:fs';
import path from 'node:path';
import type { ServedContent } from './servePackages.ts';

const GAMES = path.resolve('src/games');

/** Packages and figures of all games, for tests that tour them. Reading them takes some seconds. */
export async function allContent(): Promise<ServedContent[]> {
  const files = readdirSync(GAMES, { recursive: true, encoding: 'utf8' }).filter((file) =>
    /^[^/]+\/content\/[^/]+(?<!\.test)\.ts$/.test(file),
  );
  const modules = await Promise.all(files.map((file) => import(path.join(GAMES, file))));
  return modules.flatMap((module) => module.default ?? []);
}
