import { readFile, stat } from 'node:fs/promises';
import path from 'node:path';
import type { Plugin } from 'esbuild';
import { build, transform } from 'esbuild';
import { writeFileAtomically } from '../cache.ts';
import type { SharedModule } from './libraries.ts';
import { libraries } from './libraries.ts';
import { sharedNames, sharingCode, takeShared } from './sharedModules.ts';
import { SYNTAX } from './syntax.ts';
import type { Target } from './targets.ts';

const MAIN = 'src/main.ts';
const LOADER = 'src/start/index.ts';
const METHODS = 'src/start/methods.ts';
const ADAPTERS = 'src/start/adapters';
const GALLERY = /src\/games\/gallery\/launch\.ts$/;
/** An engine's adapter is loaded before the engine: it leaves a call for when that is there. */
const later = { banner: { js: 'globalThis.tieEngine = () => {' }, footer: { js: '};' } };
/** The last script takes the libraries out of everybody's reach, unless the page is driven from outside. */
const last = { footer: { js: 'globalThis.driver || delete globalThis.libs;' } };

interface Bundled {
  readonly code: string;
  readonly inputs: readonly string[];
  readonly time: number;
}

/** The scripts that are put together from many files. One whose files stay the same is written once. */
export class Scripts {
  private readonly latest = new Map<string, Bundled>();

  constructor(
    private readonly into: string,
    private readonly target: Target,
    /** Readable instead of small. */
    private readonly readable: boolean,
  ) {}

  async write(): Promise<void> {
    const { adapters, hasGallery } = this.target;
    const names = await sharedNames([MAIN, `${ADAPTERS}/tieEngine.ts`]);
    const bundle = async (file: string, code: string, own: readonly SharedModule[] = [], wrap = {}) => {
      if (await this.isLatest(file, code)) return;
      const time = Date.now();
      const { outputFiles, metafile } = await build({
        stdin: { contents: code, resolveDir: '.', sourcefile: path.basename(file) },
        outfile: path.join(this.into, file),
        write: false,
        metafile: true,
        bundle: true,
        format: 'iife',
        target: SYNTAX,
        // Windows are known by the names of their classes.
        keepNames: true,
        minify: !this.readable,
        sourcemap: this.readable,
        logLevel: 'silent',
        plugins: [takeShared(names, own), keepFields, ...(hasGallery ? [] : [leaveOut(GALLERY)])],
        ...wrap,
      });
      await Promise.all(outputFiles.map(({ path, contents }) => writeFileAtomically(path, contents)));
      this.latest.set(file, { code, inputs: Object.keys(metafile.inputs), time });
    };
    await Promise.all([
      ...libraries.map(({ name, shares }) => bundle(`libs/${name}.js`, sharingCode(shares, names), shares)),
      bundle('libs/methods.js', `import './${METHODS}';`),
      bundle('js/bundle.js', `import './${MAIN}';`, [], last),
      bundle('index.js', `import './${LOADER}';`),
      ...adapters.flatMap((name) => [
        bundle(`adapters/${name}-game.js`, `import './${ADAPTERS}/${name}-game.ts';`),
        bundle(`adapters/${name}-engine.js`, `import './${ADAPTERS}/${name}-engine.ts';`, [], later),
      ]),
    ]);
  }

  private async isLatest(file: string, code: string): Promise<boolean> {
    const latest = this.latest.get(file);
    if (latest?.code !== code) return false;
    const times = latest.inputs.map((input) =>
      stat(input).then(
        ({ mtimeMs }) => mtimeMs,
        () => 0,
      ),
    );
    return Math.max(...(await Promise.all(times))) < latest.time;
  }
}

/** Component classes define their fields all the same: only so can those be left out that no code names. */
const keepFields: Plugin = {
  name: 'keep-fields',
  setup: ({ onLoad }) =>
    onLoad({ filter: /\.gen\.ts$/ }, async ({ path }) => {
      const tsconfigRaw = { compilerOptions: { useDefineForClassFields: true } };
      const { code } = await transform(await readFile(path, 'utf8'), { loader: 'ts', tsconfigRaw });
      return { contents: code, loader: 'js' };
    }),
};

function leaveOut(filter: RegExp): Plugin {
  return { name: 'leave-out', setup: ({ onLoad }) => onLoad({ filter }, () => ({ contents: '' })) };
}
