import type { Plugin } from 'esbuild';
import { build } from 'esbuild';
import type { SharedModule } from './libraries.ts';
import { isShared, libraries } from './libraries.ts';

/** The names that each shared module gives to the scripts after its own. */
export type SharedNames = ReadonlyMap<SharedModule, readonly string[]>;

/**
 * Scripts find the modules of earlier ones here. They take what they need when they start, so a call costs no
 * more than within one script.
 */
const GLOBAL = 'globalThis.libs';

/** Our own libraries share all they export; of the drawing library only what is used gets into the package. */
export async function sharedNames(takers: readonly string[]): Promise<SharedNames> {
  const own = libraries.flatMap(({ shares }) => shares.filter((module) => module.startsWith('#')));
  const { outputFiles, metafile } = await build({
    entryPoints: [
      ...own.map((module) => ({ in: module, out: module.slice(1) })),
      ...takers.map((file, i) => ({ in: file, out: `taker${i}` })),
    ],
    outdir: 'names',
    bundle: true,
    write: false,
    metafile: true,
    format: 'esm',
    logLevel: 'silent',
    plugins: [{ name: 'outside', setup: ({ onResolve }) => onResolve({ filter: /./ }, outside) }],
  });
  const outputs = Object.entries(metafile.outputs);
  const names = new Map<SharedModule, readonly string[]>();
  for (const module of own) {
    names.set(module, outputs.find(([file]) => file.endsWith(`/${module.slice(1)}.js`))![1].exports);
  }
  const taken = outputFiles.flatMap(({ text }) => [...text.matchAll(/import \{([^}]+)\} from "pixi\.js"/g)]);
  const pixi = taken.flatMap(([, list]) => list!.split(',').map((item) => item.trim().split(' ')[0]!));
  return names.set('pixi.js', [...new Set(pixi)].sort());
}

function outside({ path, kind }: { path: string; kind: string }) {
  return kind !== 'entry-point' && isShared(path) ? { path, external: true } : undefined;
}

/** The code of a library: its modules, put where later scripts find them. */
export function sharingCode(shares: readonly SharedModule[], names: SharedNames): string {
  return shares
    .map((module, i) => {
      // Two modules may hand on the same thing.
      const list = names.get(module)!.map((name) => `${name}: m${i}.${name}`);
      return `import * as m${i} from '${module}';\n(${GLOBAL} ??= {})['${module}'] = { ${list.join(', ')} };`;
    })
    .join('\n');
}

/** Takes the modules of earlier scripts from their common place instead of bundling them again. */
export function takeShared(names: SharedNames, except: readonly SharedModule[] = []): Plugin {
  return {
    name: 'take-shared',
    setup({ onResolve, onLoad }) {
      onResolve({ filter: /^(#\w+|pixi\.js)$/ }, ({ path }) =>
        isShared(path) && !except.includes(path) ? { path, namespace: 'shared' } : undefined,
      );
      onLoad({ filter: /./, namespace: 'shared' }, ({ path }) => {
        const list = isShared(path) && names.get(path)!.join(', ');
        return { contents: `export const { ${list} } = ${GLOBAL}['${path}'];` };
      });
    },
  };
}
