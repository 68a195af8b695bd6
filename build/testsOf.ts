import { readdir, readFile } from 'node:fs/promises';
import path from 'node:path';

export const BROWSER_TEST_FOLDER = 'tests/browser';
const TEST_FOLDERS = ['src/games', 'tests/node/games', BROWSER_TEST_FOLDER];

/**
 * Returns the tests of a game or of one of its parts: those in a folder of this name, those with the name in their
 * file name, and those that import from such a folder, directly or through a neighbouring file.
 */
export async function testsOf(folder: string): Promise<string[]> {
  const allTests = (await Promise.all(TEST_FOLDERS.map(testsIn))).flat();
  const tests: string[] = [];
  for (const test of allTests) if (await isTestOfFolder(test, folder)) tests.push(test);
  return tests;
}

async function isTestOfFolder(test: string, folder: string): Promise<boolean> {
  const isInFolder = (file: string) => file.includes(`/${folder}/`);
  if (isInFolder(test)) return true;
  const isNamedAfterFolder = path.basename(test).startsWith(folder);
  if (isNamedAfterFolder) return true;
  const usedFiles = await filesUsedBy(test);
  return usedFiles.some(isInFolder);
}

/** Returns the files that a test imports, directly or through other files in its folder. */
async function filesUsedBy(test: string): Promise<string[]> {
  const imports = await importsOf(test);
  const neighbours = imports.filter((file) => path.dirname(file) === path.dirname(test));
  const indirectImports = await Promise.all(neighbours.map(importsOf));
  return [...imports, ...indirectImports.flat()];
}

async function testsIn(folder: string): Promise<string[]> {
  const files = await readdir(folder, { recursive: true });
  return files.filter((file) => file.endsWith('.test.ts')).map((file) => path.join(folder, file));
}

/** Returns the files that a file imports by relative paths. */
async function importsOf(file: string): Promise<string[]> {
  const imports = (await readFile(file, 'utf8')).matchAll(
    /^(?:import|\} from|export .* from).*'(\.{1,2}\/.+)';$/gm,
  );
  return Array.from(imports, ([, importPath = '']) => path.join(path.dirname(file), importPath));
}
