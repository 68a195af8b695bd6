import { createHash } from 'node:crypto';
import { readdir, readFile } from 'node:fs/promises';
import path from 'node:path';
import type { BuildOptions, Plugin } from 'esbuild';
import { build } from 'esbuild';
import { cacheFolder, writeFileAtomically } from '../cache.ts';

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

/** Editors keep temporary files with a dot at the start of their name. */
const CONTENT_FILE_PATTERN = /\/content\/[^/.][^/]*(?<!\.test)\.ts$/;
const KIT_FILE = 'src/kit/index.ts';

/** Bundles all content modules, or only one. A mistake in one module doesn't affect the others. */
export async function bundleContent(onlyFile?: string): Promise<BundledContent> {
  const allFiles = await contentFiles();
  const files = onlyFile === undefined ? allFiles : allFiles.filter((file) => file === onlyFile);
  // The kit comes first, because all modules import its bundle.
  const { module: kit } = await bundleForNode(KIT_FILE);
  const results = await Promise.all(files.map((file) => bundleModule(file, kit)));
  const modules = results.map(({ module }) => module).filter((module) => module !== undefined);
  const problems = results.map(({ problem }) => problem).filter((problem) => problem !== undefined);
  // A mistake in a file that several modules import is reported only once.
  return { modules, kit, problems: [...new Set(problems)] };
}

/** Bundles one file. Returns the module, or a message if the file has a mistake. */
async function bundleModule(
  file: string,
  kit: ContentModule,
): Promise<{ module?: ContentModule; problem?: string }> {
  try {
    const { module, exports } = await bundleForNode(file, [sharedKitPlugin(kit)]);
    // Files without a default export only contain helpers.
    return exports.includes('default') ? { module } : {};
  } catch (error) {
    return { problem: error instanceof Error ? error.message : String(error) };
  }
}

async function contentFiles(): Promise<string[]> {
  const files = (await readdir('src', { recursive: true })).map((name) => path.posix.join('src', name));
  return files.filter((file) => CONTENT_FILE_PATTERN.test(file)).sort();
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
function sharedKitPlugin(kit: ContentModule): Plugin {
  return {
    name: 'share-kit',
    setup({ onResolve }) {
      const kitFile = path.resolve(kit.file);
      onResolve({ filter: /kit/ }, ({ path: importPath, resolveDir }) => {
        const isKit = importPath === '#kit' || path.resolve(resolveDir, importPath) === kitFile;
        // An external file is imported at run time, instead of being copied into the bundle.
        return isKit ? { path: kit.bundlePath, external: true } : undefined;
      });
    },
  };
}

interface Bundle {
  readonly module: ContentModule;
  readonly exports: readonly string[];
  readonly inputs: readonly string[];
}

const nodeBundleOptions = {
  outdir: path.join(cacheFolder, 'code'),
  entryNames: '[name]-[hash]',
  chunkNames: '[name]-[hash]',
  outExtension: { '.js': '.mjs' },
  bundle: true,
  splitting: true,
  write: false,
  format: 'esm',
  platform: 'node',
  target: 'node20',
  packages: 'external',
  sourcemap: true,
  metafile: true,
  logLevel: 'silent',
} satisfies BuildOptions;

/** Bundles a file with all the sources that it imports. npm packages are not included. */
async function bundleForNode(file: string, plugins: Plugin[] = []): Promise<Bundle> {
  const { metafile, outputFiles } = await build({ ...nodeBundleOptions, entryPoints: [file], plugins });
  // Workers of another command may be importing the same bundle.
  await Promise.all(outputFiles.map(({ path, contents }) => writeFileAtomically(path, contents)));
  // The build also writes source maps and shared code. Only the bundle itself has the file as its entry point.
  const outputs = Object.entries(metafile.outputs);
  const [bundlePath, { exports }] = outputs.find(([, { entryPoint }]) => entryPoint === file)!;
  return {
    module: { file, bundlePath: path.resolve(bundlePath) },
    exports,
    inputs: Object.keys(metafile.inputs),
  };
}
