import { createHash } from 'node:crypto';
import { readdir, readFile } from 'node:fs/promises';
import path from 'node:path';
import type { BuildOptions, OnResolveArgs, Plugin } from 'esbuild';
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
  // The drawing code comes first, because all modules import its bundle.
  const { module: kit } = await bundleForNode(KIT_FILE);
  const allFiles = await contentFiles();
  const files = onlyFile === undefined ? allFiles : allFiles.filter((file) => file === onlyFile);
  const results = await Promise.all(files.map((file) => bundleModule(file, kit)));
  return {
    modules: results.flatMap(({ module }) => module ?? []),
    kit,
    problems: results.flatMap(({ problem }) => problem ?? []),
  };
}

/** Bundles one file. Returns the module, or a message if the file has a mistake. */
async function bundleModule(
  file: string,
  kit: ContentModule,
): Promise<{ module?: ContentModule; problem?: string }> {
  try {
    const { module, exports } = await bundleForNode(file, [shareKit(kit)]);
    // Files without a default export only contain helpers.
    return exports.includes('default') ? { module } : {};
  } catch (error) {
    return { problem: error instanceof Error ? error.message : String(error) };
  }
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
  return {
    name: 'share-kit',
    setup({ onResolve }) {
      onResolve({ filter: /^#kit$|index\.ts$/ }, (imported) => {
        if (isKit(imported)) return { path: kit.bundlePath, external: true };
        // The bundler finds all other modules as usual.
        return undefined;
      });
    },
  };
}

/** Whether an import leads to the kit, by its name or by its path. */
function isKit({ path: imported, resolveDir }: OnResolveArgs): boolean {
  return imported === '#kit' || path.resolve(resolveDir, imported) === path.resolve(KIT_FILE);
}

interface Bundle {
  readonly module: ContentModule;
  readonly exports: readonly string[];
  readonly inputs: readonly string[];
}

const nodeBundleOptions: BuildOptions = {
  outbase: '.',
  outdir: path.join(cacheFolder, 'code'),
  entryNames: '[dir]/[name]-[hash]',
  chunkNames: '[name]-[hash]',
  outExtension: { '.js': '.mjs' },
  bundle: true,
  splitting: true,
  format: 'esm',
  platform: 'node',
  target: 'node20',
  packages: 'external',
  sourcemap: true,
  logLevel: 'silent',
};

/** Bundles a file with all the sources that it imports. npm packages are not included. */
async function bundleForNode(file: string, plugins: Plugin[] = []): Promise<Bundle> {
  const options = { ...nodeBundleOptions, entryPoints: [file], plugins };
  const { metafile } = await build({ ...options, metafile: true });
  // The other outputs are source maps, and code that the bundle imports.
  const outputs = Object.entries(metafile.outputs);
  const [bundlePath, bundle] = outputs.find(([, output]) => output.entryPoint === file)!;
  return {
    module: { file, bundlePath: path.resolve(bundlePath) },
    exports: bundle.exports,
    inputs: Object.keys(metafile.inputs),
  };
}
