import { createHash } from 'node:crypto';
import { readdir, readFile } from 'node:fs/promises';
import path from 'node:path';
import { build } from 'esbuild';
import { cacheFolder } from '../cache.ts';

/** A source file and its code, ready to run in Node. The code's name changes with what stands in it. */
export interface ContentModule {
  readonly file: string;
  readonly code: string;
}

const CONTENT = /\/content\/[^/]+(?<!\.test)\.ts$/;
const KIT = 'src/kit/index.ts';

/** Makes the descriptions ready to run, and the kit that they have in common. */
export async function contentCode(): Promise<{ modules: ContentModule[]; kit: ContentModule }> {
  const files = (await readdir('src', { recursive: true })).map((name) => path.posix.join('src', name));
  const { modules } = await bundleForNode([KIT, ...files.filter((file) => CONTENT.test(file)).sort()]);
  return {
    // Files without a default export only help others.
    modules: modules.filter(({ file, exports }) => file !== KIT && exports.includes('default')),
    kit: modules.find(({ file }) => file === KIT)!,
  };
}

/** The code that a worker runs, and a version that changes with the builder alone: all else it gets as data. */
export async function workerCode(): Promise<{ code: string; version: string }> {
  const { modules, inputs } = await bundleForNode(['build/content/worker.ts']);
  const hash = createHash('sha256');
  for (const file of inputs.filter((file) => file.startsWith('build/')).sort())
    hash.update(await readFile(file));
  return { code: modules[0]!.code, version: hash.digest('hex') };
}

async function bundleForNode(entryPoints: string[]) {
  const { metafile } = await build({
    entryPoints,
    outbase: '.',
    outdir: path.join(cacheFolder, 'code'),
    entryNames: '[dir]/[name]-[hash]',
    chunkNames: '[name]-[hash]',
    outExtension: { '.js': '.mjs' },
    bundle: true,
    splitting: true,
    metafile: true,
    format: 'esm',
    platform: 'node',
    target: 'node20',
    packages: 'external',
    sourcemap: true,
    logLevel: 'silent',
  });
  const modules = Object.entries(metafile.outputs).flatMap(([output, { entryPoint, exports }]) =>
    entryPoint ? { file: entryPoint, code: path.resolve(output), exports } : [],
  );
  return { modules, inputs: Object.keys(metafile.inputs) };
}
