import { readdir, readFile } from 'node:fs/promises';
import path from 'node:path';
import { transform } from 'esbuild';
import { tableFiles } from '../../src/table/order.ts';
import { writeWhole } from '../cache.ts';

/** Where `npm run dev` tells a page that something has changed. */
export const CHANGES = '/changes';
const FOLLOW_CHANGES = `new EventSource('${CHANGES}').onmessage = () => location.reload();\n`;

/** Writes the files that go into the package as they are: data tables, start scripts, the page. */
export async function writePlainFiles(into: string, followChanges: boolean): Promise<void> {
  const copy = async (from: string, to: string, more = '') =>
    writeWhole(path.join(into, to), (await readFile(path.join('src', from), 'utf8')) + more);
  const tables = (await readdir('src/table')).filter((file) => file.endsWith('.js'));
  await Promise.all([
    ...tables.map((file) => copy(`table/${file}`, `table/${file}`)),
    writeTables(into),
    ...['index.html', 'game.js', 'game.json'].map((file) => copy(`start/${file}`, file)),
    copy('start/page.js', 'page.js', followChanges ? FOLLOW_CHANGES : ''),
    // The runtimes look for the subpackage's entry under different names.
    ...['game.js', 'main.js'].map((file) => copy('start/subpackage.js', `subpack2/${file}`)),
  ]);
}

/** A page gets the tables in one file. */
async function writeTables(into: string): Promise<void> {
  const texts = await Promise.all(tableFiles.map((name) => readFile(`src/table/${name}.js`, 'utf8')));
  const { code } = await transform(texts.join('\n'), { minify: true });
  await writeWhole(path.join(into, 'tables.js'), code);
}
