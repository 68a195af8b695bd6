import type { Plugin } from 'esbuild';
import { build } from 'esbuild';
import type { SharedModule } from './libraries.ts';
import { isShared, libraries } from './libraries.ts';

/** Names that later scripts can import from each shared module. */
export type SharedNames = ReadonlyMap<SharedModule, readonly string[]>;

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
  // Bundled as entry points, because the builder lists the exports of these.
  const ownModules = libraries.flatMap(({ modules }) => modules.filter((module) => module.startsWith('#')));
  const { outputFiles, metafile } = await bundleWithoutShared([
    ...ownModules.map((module) => ({ in: module, out: outputNameOf(module) })),
    ...importingFiles.map((file, i) => ({ in: file, out: `importing${i}` })),
  ]);
  const exportsOf = (module: SharedModule) =>
    Object.entries(metafile.outputs).find(([file]) => file.endsWith(`/${outputNameOf(module)}.js`))![1]
      .exports;
  // The bundles still import the drawing library, so their code shows which of its names are used.
  const pixiNames = outputFiles.flatMap(({ text }) => importedNames(text, 'pixi.js'));
  return new Map([
    ...ownModules.map((module) => [module, exportsOf(module)] as const),
    ['pixi.js', [...new Set(pixiNames)].sort()],
  ]);
}

/** Removes the "#". */
const outputNameOf = (module: string) => module.slice(1);

/** Bundles each file on its own, but keeps the imports of shared modules. Writes nothing. */
function bundleWithoutShared(entryPoints: { in: string; out: string }[]) {
  return build({
    entryPoints,
    // Required for several files, although none is written.
    outdir: 'names',
    bundle: true,
    write: false,
    metafile: true,
    format: 'esm',
    logLevel: 'silent',
    plugins: [keepSharedImports],
  });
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
export function libraryCode(modules: readonly SharedModule[], names: SharedNames): string {
  const moduleCode = modules.map((module, i) => {
    // Two modules may export the same name, so each one has a namespace of its own.
    const namespace = `m${i}`;
    const exportList = names.get(module)!.map((name) => `${name}: ${namespace}.${name}`);
    return `import * as ${namespace} from '${module}';
(${REGISTRY} ??= {})['${module}'] = { ${exportList.join(', ')} };`;
  });
  return moduleCode.join('\n');
}

/**
 * Makes scripts use the registered modules instead of bundling them again. An import of '#engine' gets this code:
 *
 *     export const { Clock, Point } = globalThis.libs['#engine'];
 */
export function importShared(names: SharedNames, bundledModules: readonly SharedModule[] = []): Plugin {
  return {
    name: 'take-shared',
    setup({ onResolve, onLoad }) {
      onResolve({ filter: /^(#\w+|pixi\.js)$/ }, ({ path }) =>
        isShared(path) && !bundledModules.includes(path) ? { path, namespace: 'shared' } : undefined,
      );
      onLoad({ filter: /./, namespace: 'shared' }, ({ path }) => {
        const exportList = isShared(path) && names.get(path)!.join(', ');
        return { contents: `export const { ${exportList} } = ${REGISTRY}['${path}'];` };
      });
    },
  };
}
