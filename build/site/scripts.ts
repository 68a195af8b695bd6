import { existsSync } from 'node:fs';
import { appendFile, cp, readdir } from 'node:fs/promises';
import path from 'node:path';
import type { BuildOptions } from 'esbuild';
import { build } from 'esbuild';
import { libraries } from './libraries.ts';
import { sharedNames, sharingCode, takeShared } from './sharedModules.ts';

export interface ScriptOptions {
  /** Readable, and the page follows every change; otherwise small. */
  readonly dev: boolean;
}

/** The game's entry; until there is one, the gallery shows what the toolkit can do. */
const entries = ['src/main.ts', 'src/kit/gallery/main.ts'];

/** Where `npm run dev` tells a page that something has changed. */
export const CHANGES = '/changes';

const FOLLOW_CHANGES = `new EventSource('${CHANGES}').onmessage = () => location.reload();\n`;

/** Writes all scripts: the start-up chain, the libraries, the data tables and the game itself. */
export async function writeScripts(into: string, { dev }: ScriptOptions): Promise<void> {
  await copyPlainFiles(into, dev);
  const main = entries.find((file) => existsSync(file));
  if (!main) throw new Error(`there is none of ${entries.join(', ')}`);
  const names = await sharedNames(main);
  const common: BuildOptions = {
    bundle: true,
    format: 'iife',
    target: 'es2022',
    // Windows are known by the names of their classes.
    keepNames: true,
    minify: !dev,
    sourcemap: dev,
    logLevel: 'silent',
  };
  await Promise.all([
    ...libraries.map(({ name, shares }) =>
      build({
        ...common,
        stdin: { contents: sharingCode(shares, names), resolveDir: '.', sourcefile: `${name}.ts` },
        outfile: path.join(into, 'libs', `${name}.js`),
        plugins: [takeShared(names, shares)],
      }),
    ),
    build({
      ...common,
      entryPoints: [main],
      outfile: path.join(into, 'js/bundle.js'),
      plugins: [takeShared(names)],
    }),
    build({ ...common, sourcemap: false, entryPoints: ['src/start/index.ts'], outdir: into }),
  ]);
}

async function copyPlainFiles(into: string, dev: boolean): Promise<void> {
  const copy = (from: string, to: string) => cp(path.join('src', from), path.join(into, to));
  const tables = (await readdir('src/table')).filter((file) => file.endsWith('.js'));
  await Promise.all([
    ...tables.map((file) => copy(`table/${file}`, `table/${file}`)),
    ...['index.html', 'page.js', 'game.js', 'game.json'].map((file) => copy(`start/${file}`, file)),
    // The runtimes look for the subpackage's entry under different names.
    ...['game.js', 'main.js'].map((file) => copy('start/subpackage.js', `subpack2/${file}`)),
  ]);
  if (dev) await appendFile(path.join(into, 'page.js'), FOLLOW_CHANGES);
}
