import { readdir, readFile } from 'node:fs/promises';
import path from 'node:path';

/** Tests that want a browser. */
export const ROADS = 'tests/roads';
const PLACES = ['src/games', 'tests/node/games', ROADS];

/**
 * The tests of a game, or of a part of one, by the name of its folder: those that stand in it, are called after it, or
 * import from it, be it through a file beside them.
 */
export async function testsOf(folder: string): Promise<string[]> {
  const isIn = (file: string) => file.includes(`/${folder}/`);
  const tests = (await Promise.all(PLACES.map(testsIn))).flat();
  const concern = await Promise.all(
    tests.map(async (test) => {
      if (isIn(test) || path.basename(test).startsWith(folder)) return true;
      const imports = await importsOf(test);
      const besides = imports.filter((file) => path.dirname(file) === path.dirname(test));
      return [...imports, ...(await Promise.all(besides.map(importsOf))).flat()].some(isIn);
    }),
  );
  return tests.filter((_, i) => concern[i]);
}

async function testsIn(place: string): Promise<string[]> {
  const files = await readdir(place, { recursive: true });
  return files.filter((file) => file.endsWith('.test.ts')).map((file) => path.join(place, file));
}

/** The files that a file imports by their place. */
async function importsOf(file: string): Promise<string[]> {
  const places = (await readFile(file, 'utf8')).matchAll(
    /^(?:import|\} from|export .* from).*'(\.{1,2}\/.+)';$/gm,
  );
  return Array.from(places, ([, place = '']) => path.join(path.dirname(file), place));
}
