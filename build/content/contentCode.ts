import { readdir } from 'node:fs/promises';
import path from 'node:path';
import { build } from 'esbuild';
import { cacheFolder } from '../cache.ts';

/** A file of a content folder and its code, ready to run. The code's name changes with its content. */
export interface ContentModule {
  readonly file: string;
  readonly code: string;
}

const CONTENT = /\/content\/[^/]+(?<!\.test)\.ts$/;

/** Makes the descriptions ready to run and leaves out the files that only help others. */
export async function contentCode(root = 'src'): Promise<ContentModule[]> {
  const names = await readdir(root, { recursive: true });
  const entryPoints = names.map((name) => path.posix.join(root, name)).filter((file) => CONTENT.test(file));
  const outputs = await bundleForNode(entryPoints.sort());
  return outputs.filter(({ exports }) => exports.includes('default'));
}

/** The code that a worker runs. */
export async function workerCode(): Promise<string> {
  const [worker] = await bundleForNode(['build/content/worker.ts']);
  return worker!.code;
}

async function bundleForNode(entryPoints: readonly string[]) {
  const { metafile } = await build({
    entryPoints: [...entryPoints],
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
  return Object.entries(metafile.outputs).flatMap(([output, { entryPoint, exports }]) =>
    entryPoint ? { file: entryPoint, code: path.resolve(output), exports } : [],
  );
}
