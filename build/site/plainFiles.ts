import { readdir, readFile } from 'node:fs/promises';
import path from 'node:path';
import { transform } from 'esbuild';
import { tableFiles } from '../../src/table/order.ts';
import { writeFileAtomically } from '../cache.ts';
import { writeIcon } from './icon.ts';
import { SYNTAX_VERSION, transpile, transpileToEs5 } from './syntax.ts';
import type { Target } from './targets.ts';

/** `npm run dev` sends an event from this address after each change. */
export const CHANGES_PATH = '/changes';
/** The script that receives the event. */
const DEV_PAGE_FILE = 'build/site/devPage.js';

/** Platforms expect different names for the first script of a subpackage. */
export const SUBPACKAGE_ENTRY_NAMES = ['game.js', 'main.js'];

/** Writes the files that are not bundled: start files and data tables. */
export async function writePlainFiles(
  outputFolder: string,
  { startedBy, limits }: Target,
  followChanges: boolean,
): Promise<void> {
  const copy = async (
    from: string,
    to: string,
    change: (text: string) => string | Promise<string> = unchanged,
  ) =>
    writeFileAtomically(
      path.join(outputFolder, to),
      await change(await readFile(path.join('src', from), 'utf8')),
    );
  // The tables that are not listed are never read.
  const tables = limits ? tableFiles.map((name) => `${name}.js`) : await allTables();
  const devScript = followChanges ? await devPageScript() : '';
  const writePageFiles = () => [
    ...['index.html', 'page.css'].map((file) => copy(`start/${file}`, file)),
    copy('start/page.js', 'page.js', async (script) => (await transpileToEs5(script)) + devScript),
    writeIcon(outputFolder),
    writeTables(outputFolder),
  ];
  const writeRuntimeFiles = () => [
    copy('start/game.json', 'game.json'),
    copy('start/game.js', 'game.js', transpile),
    ...SUBPACKAGE_ENTRY_NAMES.map((file) => copy('start/subpackage.js', `subpack2/${file}`, transpile)),
    ...tables.map((file) => copy(`table/${file}`, `table/${file}`, transpile)),
  ];
  await Promise.all([
    ...(startedBy.includes('page') ? writePageFiles() : []),
    ...(startedBy.includes('runtime') ? writeRuntimeFiles() : []),
  ]);
}

const unchanged = (text: string) => text;

async function allTables(): Promise<string[]> {
  return (await readdir('src/table')).filter((file) => file.endsWith('.js'));
}

async function devPageScript(): Promise<string> {
  return `\nconst CHANGES = '${CHANGES_PATH}';\n${await readFile(DEV_PAGE_FILE, 'utf8')}`;
}

/** Writes all tables into one file, for web pages. */
async function writeTables(outputFolder: string): Promise<void> {
  const texts = await Promise.all(tableFiles.map((name) => readFile(`src/table/${name}.js`, 'utf8')));
  const { code } = await transform(texts.join('\n'), { minify: true, target: SYNTAX_VERSION });
  await writeFileAtomically(path.join(outputFolder, 'tables.js'), code);
}
