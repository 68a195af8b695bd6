import { createHash } from 'node:crypto';
import { readdir, readFile } from 'node:fs/promises';
import path from 'node:path';
import type { Plugin } from 'esbuild';
import { build } from 'esbuild';
import { cacheFolder } from '../cache.ts';

/** A source file and the bundle that Node can run. The name of the bundle changes with its content. */
export interface ContentModule {
  readonly file: string;
  readonly bundlePath: string;
}

export interface BundledContent {
  readonly modules: readonly ContentModule[];
  /** The drawing code that all modules share. */
  readonly kit: ContentModule;
  /** Messages about modules that can't be bundled. */
  readonly problems: readonly string[];
}

const CONTENT_FILE = /\/content\/[^/]+(?<!\.test)\.ts$/;
const KIT_FILE = 'src/kit/index.ts';

/** Bundles all content modules, or only one. A mistake in one module doesn't affect the others. */
export async function bundleContent(onlyFile?: string): Promise<BundledContent> {
  const allFiles = await contentFiles();
  const files = onlyFile === undefined ? allFiles : allFiles.filter((file) => file === onlyFile);
  // The drawing code comes first, because all modules import its bundle.
  const { module: kit } = await bundleForNode(KIT_FILE);
  const results = await Promise.allSettled(files.map((file) => bundleForNode(file, [shareKit(kit)])));
  const bundles = results.filter((result) => result.status === 'fulfilled').map(({ value }) => value);
  const errors = results.filter((result) => result.status === 'rejected').map(({ reason }): Error => reason);
  // Files without a default export only contain helpers.
  const contentBundles = bundles.filter(({ exports }) => exports.includes('default'));
  return {
    modules: contentBundles.map(({ module }) => module),
    kit,
    problems: errors.map(({ message }) => message),
  };
}

async function contentFiles(): Promise<string[]> {
  const files = (await readdir('src', { recursive: true })).map((name) => path.posix.join('src', name));
  return files.filter((file) => CONTENT_FILE.test(file)).sort();
}

/**
 * Bundles the code of the workers. The version changes only with the builder, because everything else is passed as
 * data.
 */
export async function bundleWorker(): Promise<{ bundlePath: string; version: string }> {
  const { module, inputs } = await bundleForNode('build/content/worker.ts');
  const hash = createHash('sha256');
  for (const file of inputs.filter((file) => file.startsWith('build/')).sort())
    hash.update(await readFile(file));
  return { bundlePath: module.bundlePath, version: hash.digest('hex') };
}

/**
 * Makes all modules import the same kit, so that its large icon sets are read only once and the credits for all icons
 * are collected in one place.
 */
function shareKit(kit: ContentModule): Plugin {
  const sharedKit = { path: kit.bundlePath, external: true };
  return {
    name: 'share-kit',
    setup({ onResolve }) {
      onResolve({ filter: /^#kit$/ }, () => sharedKit);
      // The kit can also be imported by its path. `undefined` lets the bundler find other `index.ts` files as usual.
      onResolve({ filter: /index\.ts$/ }, ({ path: name, resolveDir }) => {
        const isKit = path.resolve(resolveDir, name) === path.resolve(KIT_FILE);
        return isKit ? sharedKit : undefined;
      });
    },
  };
}

interface Bundle {
  readonly module: ContentModule;
  readonly exports: readonly string[];
  readonly inputs: readonly string[];
}

/** Bundles a file with all the sources that it imports. npm packages are not included. */
async function bundleForNode(file: string, plugins: Plugin[] = []): Promise<Bundle> {
  const { metafile } = await build({
    entryPoints: [file],
    plugins,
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
  const { inputs, outputs } = metafile;
  // The other outputs are source maps, and code that the bundle imports.
  const bundleFile = Object.keys(outputs).find((output) => outputs[output]!.entryPoint === file)!;
  return {
    module: { file, bundlePath: path.resolve(bundleFile) },
    exports: outputs[bundleFile]!.exports,
    inputs: Object.keys(inputs),
  };
}
