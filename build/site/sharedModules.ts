import type { Plugin } from 'esbuild';
import { build } from 'esbuild';
import { isShared, sharedModules } from './libraries.ts';

const DRAWING_LIBRARY = 'pixi.js';

/** The names that scripts can import, for each module in the library files. */
export type SharedExports = ReadonlyMap<string, readonly string[]>;

/**
 * Global object through which scripts find the modules of earlier scripts. They copy what they need when they start,
 * so calls are as fast as within one script.
 */
const MODULE_REGISTRY = 'globalThis.libs';

/** Returns the names that scripts can import from each shared module. `files` are the scripts that use them. */
export async function findSharedExports(files: readonly string[]): Promise<SharedExports> {
  const smallModules = sharedModules.filter((module) => module !== DRAWING_LIBRARY);
  const [modules, scripts] = await Promise.all([bundleAll(smallModules), bundleAll(files)]);
  const names = new Map(modules.map(({ entry, exports }) => [entry, exports]));
  // The drawing library is large, so the package contains only what the others import from it.
  names.set(DRAWING_LIBRARY, drawingLibraryImportsIn([...modules, ...scripts]));
  return names;
}

/** A bundle that still imports the shared modules. */
interface BundleWithoutSharedModules {
  /** The module or file that was bundled. */
  readonly entry: string;
  readonly code: string;
  readonly exports: readonly string[];
}

const bundleAll = (entries: readonly string[]) => Promise.all(entries.map(bundleWithoutSharedModules));

/** Bundles a module or file, but keeps the imports of shared modules. Writes nothing. */
async function bundleWithoutSharedModules(entry: string): Promise<BundleWithoutSharedModules> {
  const { outputFiles, metafile } = await build({
    entryPoints: [entry],
    bundle: true,
    write: false,
    metafile: true,
    format: 'esm',
    logLevel: 'silent',
    plugins: [sharedImportsPlugin],
  });
  const [output] = Object.values(metafile.outputs);
  return { entry, code: outputFiles[0]!.text, exports: output!.exports };
}

/** Returns the names that bundles import from the drawing library. */
function drawingLibraryImportsIn(bundles: readonly BundleWithoutSharedModules[]): string[] {
  const names = bundles.flatMap(({ code }) => importedNames(code, DRAWING_LIBRARY));
  return [...new Set(names)].sort();
}

/** Returns the names that bundled code imports from a module, such as "Texture" in `import { Texture as T }`. */
function importedNames(code: string, module: string): string[] {
  const imports = code.matchAll(/import \{([^}]+)\} from "([^"]+)"/g);
  return Array.from(imports).flatMap(([, list = '', from]) =>
    from === module ? list.split(',').map((item) => item.trim().split(' ')[0]!) : [],
  );
}

/** Leaves the imports of shared modules in the bundle, instead of the code of these modules. */
const sharedImportsPlugin: Plugin = {
  name: 'external',
  setup({ onResolve }) {
    onResolve({ filter: /./ }, ({ path, kind }) =>
      kind !== 'entry-point' && isShared(path) ? { path, external: true } : undefined,
    );
  },
};

/** Returns the source code of a library file, which registers its modules for later scripts. */
export function libraryCode(modules: readonly string[], names: SharedExports): string {
  // Two modules may export the same name, so each one gets another prefix.
  const parts = modules.map((module, i) => registrationCode(module, names.get(module)!, `m${i}`));
  return parts.join('\n');
}

/**
 * Returns the source code that registers a module:
 *
 *     import * as m0 from '#engine';
 *     (globalThis.libs ??= {})['#engine'] = { Clock: m0.Clock, Point: m0.Point };
 */
function registrationCode(module: string, names: readonly string[], prefix: string): string {
  const properties = names.map((name) => `${name}: ${prefix}.${name}`).join(', ');
  return `import * as ${prefix} from '${module}';
(${MODULE_REGISTRY} ??= {})['${module}'] = { ${properties} };`;
}

/** Makes a script use the modules that earlier scripts have registered, instead of bundling them. */
export function registeredModulesPlugin(names: SharedExports): Plugin {
  const registeredModule = new RegExp(`^(${[...names.keys()].join('|')})$`);
  return {
    name: 'use-registered',
    setup({ onResolve, onLoad }) {
      // Modules in a namespace have no file. Their code comes from `onLoad`.
      const namespace = 'registered';
      onResolve({ filter: registeredModule }, ({ path }) => ({ path, namespace }));
      onLoad({ filter: registeredModule, namespace }, ({ path }) => {
        return { contents: moduleReplacementCode(path, names.get(path)!) };
      });
    },
  };
}

/**
 * Returns the source code that replaces a registered module:
 *
 *     export const { Clock, Point } = globalThis.libs['#engine'];
 */
function moduleReplacementCode(module: string, names: readonly string[]): string {
  return `export const { ${names.join(', ')} } = ${MODULE_REGISTRY}['${module}'];`;
}
