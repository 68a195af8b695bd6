import { readdir, readFile } from 'node:fs/promises';
import path from 'node:path';
import { transform } from 'esbuild';
import { SHARED_SUBPACKAGE_NAME } from '#platform/files/pathInSubpackage';
import { tableFiles } from '../../src/table/order.ts';
import { writeFileAtomically } from '../cache.ts';
import { writeIcon } from './icon.ts';
import { SYNTAX_VERSION, transpile, transpileToEs5 } from './syntax.ts';
import type { Target } from './targets.ts';

/** `npm run dev` sends an event from this address after each change. */
export const CHANGE_EVENTS_PATH = '/changes';
/** The script that receives the event. */
const DEV_SCRIPT_FILE = 'build/site/devPage.js';

/** Platforms expect different names for the first script of a subpackage. */
export const SUBPACKAGE_ENTRY_NAMES = ['game.js', 'main.js'];
/** Some quick games start this script instead of `game.js`. */
const OTHER_FIRST_SCRIPT = { name: 'main.js', code: "require('./game.js');\n" };

/** Editors keep temporary files with a dot at the start of their name. */
const TABLE_FILE_PATTERN = /^[^.].*\.js$/;

/** Writes the files that are not bundled: start files and data tables. */
export async function writeUnbundledFiles(
  outputFolder: string,
  target: Target,
  shouldReloadOnChange: boolean,
): Promise<void> {
  await Promise.all([
    target.startedBy.includes('page') && writePageFiles(outputFolder, shouldReloadOnChange),
    target.startedBy.includes('runtime') && writeRuntimeFiles(outputFolder, target),
  ]);
}

/** Writes the files of the web page. If `shouldReloadOnChange` is set, the page reloads after each change. */
async function writePageFiles(outputFolder: string, shouldReloadOnChange: boolean): Promise<void> {
  const devScript = shouldReloadOnChange ? await devPageScript() : '';
  const transpilePageScript = async (script: string) => runOnce((await transpileToEs5(script)) + devScript);
  await Promise.all([
    copyWithChange('start/index.html', path.join(outputFolder, 'index.html')),
    copyWithChange('start/page.css', path.join(outputFolder, 'page.css')),
    copyWithChange('start/page.js', path.join(outputFolder, 'page.js'), transpilePageScript),
    writeIcon(path.join(outputFolder, 'icon.png')),
    writeTables(outputFolder),
  ]);
}

/** The page names its script twice, in case one request fails. Only the first copy that arrives may run. */
function runOnce(pageScript: string): string {
  return `if (!window.hasPageScript) { window.hasPageScript = true; (function () {${pageScript}\n})(); }`;
}

async function writeRuntimeFiles(outputFolder: string, { limits, isQuickGame }: Target): Promise<void> {
  // Packages with a size limit contain only the tables that the game reads.
  const tables = limits ? tableFiles.map((name) => `${name}.js`) : await allTableFileNames();
  await Promise.all([
    copyWithChange('start/game.json', path.join(outputFolder, 'game.json')),
    copyWithChange('start/game.js', path.join(outputFolder, 'game.js'), transpile),
    isQuickGame &&
      writeFileAtomically(path.join(outputFolder, OTHER_FIRST_SCRIPT.name), OTHER_FIRST_SCRIPT.code),
    ...SUBPACKAGE_ENTRY_NAMES.map((name) =>
      copyWithChange('start/subpackage.js', path.join(outputFolder, SHARED_SUBPACKAGE_NAME, name), transpile),
    ),
    ...tables.map((name) =>
      copyWithChange(`table/${name}`, path.join(outputFolder, 'table', name), transpile),
    ),
  ]);
}

/** Copies a file from `src/`, optionally with changes. */
async function copyWithChange(
  source: string,
  target: string,
  change: (text: string, sourceFile: string) => string | Promise<string> = (text) => text,
): Promise<void> {
  const sourceFile = path.join('src', source);
  await writeFileAtomically(target, await change(await readFile(sourceFile, 'utf8'), sourceFile));
}

async function allTableFileNames(): Promise<string[]> {
  return (await readdir('src/table')).filter((file) => TABLE_FILE_PATTERN.test(file));
}

async function devPageScript(): Promise<string> {
  return `\nconst CHANGES = '${CHANGE_EVENTS_PATH}';\n${await readFile(DEV_SCRIPT_FILE, 'utf8')}`;
}

/** Writes all tables into one file, for web pages. */
async function writeTables(outputFolder: string): Promise<void> {
  const tables = await Promise.all(tableFiles.map((name) => minifyTable(`src/table/${name}.js`)));
  await writeFileAtomically(path.join(outputFolder, 'tables.js'), tables.join(''));
}

async function minifyTable(file: string): Promise<string> {
  const text = await readFile(file, 'utf8');
  return (await transform(text, { minify: true, target: SYNTAX_VERSION, sourcefile: file })).code;
}
