import { createHash } from 'node:crypto';
import { readdir, readFile } from 'node:fs/promises';
import path from 'node:path';
import type { Metafile, Plugin } from 'esbuild';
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
  const files = (await readdir('src', { recursive: true })).map((name) => path.posix.join('src', name));
  // The drawing code comes first, because all modules import its bundle.
  const kit = (await bundleForNode(KIT_FILE)).module;
  const isWanted = (file: string) => CONTENT_FILE.test(file) && (onlyFile === undefined || file === onlyFile);
  const problems: string[] = [];
  const bundleModule = (file: string): Promise<Bundle | null> =>
    bundleForNode(file, [shareKit(kit)]).catch(({ message }: Error) => {
      problems.push(message);
      return null;
    });
  const bundles = await Promise.all(files.filter(isWanted).sort().map(bundleModule));
  // Leave out modules with problems, and files without a default export, which only contain helpers.
  const modules = bundles.flatMap((bundle) => (bundle?.exports.includes('default') ? bundle.module : []));
  return { modules, kit, problems };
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
  const isKit = (from: string, name: string) =>
    name === '#kit' || path.resolve(from, name) === path.resolve(KIT_FILE);
  return {
    name: 'share-kit',
    setup({ onResolve }) {
      // The filter also finds other files called `index.ts`.
      onResolve({ filter: /^#kit$|index\.ts$/ }, ({ path: name, resolveDir }) =>
        isKit(resolveDir, name) ? { path: kit.bundlePath, external: true } : undefined,
      );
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
  const [output, { exports }] = entryOutput(metafile, file);
  return {
    module: { file, bundlePath: path.resolve(output) },
    exports,
    inputs: Object.keys(metafile.inputs),
  };
}

function entryOutput({ outputs }: Metafile, file: string) {
  return Object.entries(outputs).find(([, { entryPoint }]) => entryPoint === file)!;
}
