import type { Plugin } from 'esbuild';
import { build } from 'esbuild';
import { isShared, libraries } from './libraries.ts';

/** Names that later scripts can import from each shared module. */
export type SharedNames = ReadonlyMap<string, readonly string[]>;

/**
 * Global object through which scripts find the modules of earlier scripts. They copy what they need when they start,
 * so calls are as fast as within one script.
 */
const REGISTRY = 'globalThis.libs';

/**
 * Returns all exports of our own libraries, but only those names of the drawing library that are used. The rest of it
 * doesn't get into the package.
 */
export async function findSharedNames(importingFiles: readonly string[]): Promise<SharedNames> {
  const ownModules = libraries.flatMap(({ modules }) => modules.filter((module) => module.startsWith('#')));
  const ownBundles = await Promise.all(ownModules.map(bundleWithoutShared));
  const names = new Map(ownModules.map((module, i) => [module, ownBundles[i]!.exports]));

  const importingBundles = await Promise.all(importingFiles.map(bundleWithoutShared));
  // The bundles still import the drawing library, so their code shows which of its names are used.
  const bundles = [...ownBundles, ...importingBundles];
  const pixiNames = new Set(bundles.flatMap(({ code }) => importedNames(code, 'pixi.js')));
  return names.set('pixi.js', [...pixiNames].sort());
}

/** Bundles a file, but keeps the imports of shared modules. Writes nothing. */
async function bundleWithoutShared(file: string): Promise<{ code: string; exports: readonly string[] }> {
  const { outputFiles, metafile } = await build({
    entryPoints: [file],
    bundle: true,
    write: false,
    metafile: true,
    format: 'esm',
    logLevel: 'silent',
    plugins: [keepSharedImports],
  });
  const [output] = Object.values(metafile.outputs);
  return { code: outputFiles[0]!.text, exports: output!.exports };
}

/** Returns the names that bundled code imports from a module, such as "Texture" in `import { Texture as T }`. */
function importedNames(code: string, module: string): string[] {
  const imports = code.matchAll(/import \{([^}]+)\} from "([^"]+)"/g);
  return Array.from(imports).flatMap(([, list = '', from]) =>
    from === module ? list.split(',').map((item) => item.trim().split(' ')[0]!) : [],
  );
}

/** Leaves the imports of shared modules in the bundle, instead of the code of these modules. */
const keepSharedImports: Plugin = {
  name: 'external',
  setup({ onResolve }) {
    onResolve({ filter: /./ }, ({ path, kind }) =>
      kind !== 'entry-point' && isShared(path) ? { path, external: true } : undefined,
    );
  },
};

/**
 * Returns the source code of a library file, which registers its modules for later scripts:
 *
 *     import * as m0 from '#engine';
 *     (globalThis.libs ??= {})['#engine'] = { Clock: m0.Clock, Point: m0.Point };
 */
export function libraryCode(modules: readonly string[], names: SharedNames): string {
  const moduleCode = modules.map((module, i) => {
    // Two modules may export the same name, so each one has a namespace of its own.
    const namespace = `m${i}`;
    const exportList = names.get(module)!.map((name) => `${name}: ${namespace}.${name}`);
    return `import * as ${namespace} from '${module}';
(${REGISTRY} ??= {})['${module}'] = { ${exportList.join(', ')} };`;
  });
  return moduleCode.join('\n');
}

/** Makes a script use the registered modules, except `bundledModules`, instead of bundling them again. */
export function importShared(names: SharedNames, bundledModules: readonly string[] = []): Plugin {
  const isRegistered = (module: string) => isShared(module) && !bundledModules.includes(module);
  return {
    name: 'take-shared',
    setup({ onResolve, onLoad }) {
      // The namespace selects the modules that `onLoad` handles.
      onResolve({ filter: /^(#\w+|pixi\.js)$/ }, ({ path }) =>
        isRegistered(path) ? { path, namespace: 'shared' } : undefined,
      );
      onLoad({ filter: /./, namespace: 'shared' }, ({ path }) => ({
        contents: registeredModuleCode(path, names.get(path)!),
      }));
    },
  };
}

/**
 * Returns the source code that replaces a registered module:
 *
 *     export const { Clock, Point } = globalThis.libs['#engine'];
 */
function registeredModuleCode(module: string, names: readonly string[]): string {
  return `export const { ${names.join(', ')} } = ${REGISTRY}['${module}'];`;
}
