import { readdir, readFile } from 'node:fs/promises';
import path from 'node:path';
import { transform } from 'esbuild';
import { tableFiles } from '../../src/table/order.ts';
import { writeFileAtomically } from '../cache.ts';
import { writeIcon } from './icon.ts';
import { lower, lowerToOldest, SYNTAX } from './syntax.ts';
import type { Target } from './targets.ts';

/** Where `npm run dev` tells a page that something has changed. */
export const CHANGES_PATH = '/changes';
/** What the page does with it. */
const DEV_PAGE = 'build/site/devPage.js';

/** The runtimes look for a subpackage's entry under different names. */
export const entryNames = ['game.js', 'main.js'];

/** Writes the files that start the package, and the data tables. */
export async function writePlainFiles(
  into: string,
  { startedBy, limits }: Target,
  followChanges: boolean,
): Promise<void> {
  const copy = async (
    from: string,
    to: string,
    change: (text: string) => string | Promise<string> = asItIs,
  ) => writeFileAtomically(path.join(into, to), await change(await readFile(path.join('src', from), 'utf8')));
  // Nothing reads the few that are not listed.
  const tables = limits ? tableFiles.map((name) => `${name}.js`) : await allTables();
  const more = followChanges ? await devPage() : '';
  const forPage = () => [
    ...['index.html', 'page.css'].map((file) => copy(`start/${file}`, file)),
    copy('start/page.js', 'page.js', async (script) => (await lowerToOldest(script)) + more),
    writeIcon(into),
    writeTables(into),
  ];
  const forRuntime = () => [
    copy('start/game.json', 'game.json'),
    copy('start/game.js', 'game.js', lower),
    ...entryNames.map((file) => copy('start/subpackage.js', `subpack2/${file}`, lower)),
    ...tables.map((file) => copy(`table/${file}`, `table/${file}`, lower)),
  ];
  await Promise.all([
    ...(startedBy.includes('page') ? forPage() : []),
    ...(startedBy.includes('runtime') ? forRuntime() : []),
  ]);
}

const asItIs = (text: string) => text;

async function allTables(): Promise<string[]> {
  return (await readdir('src/table')).filter((file) => file.endsWith('.js'));
}

async function devPage(): Promise<string> {
  return `\nconst CHANGES = '${CHANGES_PATH}';\n${await readFile(DEV_PAGE, 'utf8')}`;
}

/** A page gets the tables in one file. */
async function writeTables(into: string): Promise<void> {
  const texts = await Promise.all(tableFiles.map((name) => readFile(`src/table/${name}.js`, 'utf8')));
  const { code } = await transform(texts.join('\n'), { minify: true, target: SYNTAX });
  await writeFileAtomically(path.join(into, 'tables.js'), code);
}
