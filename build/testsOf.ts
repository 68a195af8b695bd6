import { readdir, readFile } from 'node:fs/promises';
import path from 'node:path';

/** Tests that want a browser. */
export const BROWSER_TESTS = 'tests/roads';
const TEST_FOLDERS = ['src/games', 'tests/node/games', BROWSER_TESTS];

/**
 * The tests of a game, or of a part of one, by the name of its folder: those that stand in it, are called after it, or
 * import from it, be it through a file beside them.
 */
export async function testsOf(folder: string): Promise<string[]> {
  const isInFolder = (file: string) => file.includes(`/${folder}/`);
  const tests = (await Promise.all(TEST_FOLDERS.map(testsIn))).flat();
  const isRelated = await Promise.all(
    tests.map(async (test) => {
      if (isInFolder(test) || path.basename(test).startsWith(folder)) return true;
      const imports = await importsOf(test);
      const neighbours = imports.filter((file) => path.dirname(file) === path.dirname(test));
      return [...imports, ...(await Promise.all(neighbours.map(importsOf))).flat()].some(isInFolder);
    }),
  );
  return tests.filter((_, i) => isRelated[i]);
}

async function testsIn(folder: string): Promise<string[]> {
  const files = await readdir(folder, { recursive: true });
  return files.filter((file) => file.endsWith('.test.ts')).map((file) => path.join(folder, file));
}

/** The files that a file imports by their place. */
async function importsOf(file: string): Promise<string[]> {
  const imports = (await readFile(file, 'utf8')).matchAll(
    /^(?:import|\} from|export .* from).*'(\.{1,2}\/.+)';$/gm,
  );
  return Array.from(imports, ([, importPath = '']) => path.join(path.dirname(file), importPath));
}
