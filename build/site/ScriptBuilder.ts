import { readFile, stat } from 'node:fs/promises';
import path from 'node:path';
import type { BuildOptions, Metafile, Plugin } from 'esbuild';
import { build, transform } from 'esbuild';
import { writeFileAtomically } from '../cache.ts';
import type { Library } from './libraries.ts';
import { libraries } from './libraries.ts';
import type { SharedExports } from './sharedModules.ts';
import { findSharedExports, libraryCode, registeredModulesPlugin } from './sharedModules.ts';
import { SYNTAX_VERSION } from './syntax.ts';
import type { Target } from './targets.ts';

const MAIN_FILE = 'src/main.ts';
const LOADER_FILE = 'src/start/index.ts';
const POLYFILLS_FILE = 'src/start/methods.ts';
const ADAPTER_FOLDER = 'src/start/adapters';
/** All scripts that use the libraries do so through these files. */
const FILES_WITH_LIBRARIES = [MAIN_FILE, `${ADAPTER_FOLDER}/tieEngine.ts`];
const GALLERY_FILE_PATTERN = /src\/games\/gallery\/launch\.ts$/;
/** The adapter of an engine is loaded before the engine, so it is wrapped in a function that is called later. */
const engineAdapterWrapper = { banner: { js: 'globalThis.tieEngine = () => {' }, footer: { js: '};' } };
/** The last script removes the global reference to the libraries, unless tests control the page. */
const lastScriptWrapper = { footer: { js: 'globalThis.driver || delete globalThis.libs;' } };

type CodeWrapper = Pick<BuildOptions, 'banner' | 'footer'>;

interface ScriptFile {
  readonly file: string;
  readonly source: string;
  readonly wrapper?: CodeWrapper;
}

const commonScripts: readonly ScriptFile[] = [
  { file: 'libs/methods.js', source: POLYFILLS_FILE },
  { file: 'js/bundle.js', source: MAIN_FILE, wrapper: lastScriptWrapper },
  { file: 'index.js', source: LOADER_FILE },
];

function scriptsOfAdapter(name: string): ScriptFile[] {
  return [
    { file: `adapters/${name}-game.js`, source: `${ADAPTER_FOLDER}/${name}-game.ts` },
    {
      file: `adapters/${name}-engine.js`,
      source: `${ADAPTER_FOLDER}/${name}-engine.ts`,
      wrapper: engineAdapterWrapper,
    },
  ];
}

interface ScriptSource {
  readonly code: string;
  readonly plugins: readonly Plugin[];
  /** Code before and after the bundle. */
  readonly wrapper?: CodeWrapper | undefined;
}

interface BuiltScript {
  readonly code: string;
  readonly inputFiles: readonly string[];
  readonly npmPackages: readonly string[];
  readonly buildStartMs: number;
}

/** Bundles the scripts of the package. Scripts whose sources haven't changed are not written again. */
export class ScriptBuilder {
  private readonly builtScripts = new Map<string, BuiltScript>();

  constructor(
    private readonly outputFolder: string,
    private readonly target: Target,
    /** Writes readable instead of minified scripts. */
    private readonly isReadable: boolean,
  ) {}

  /** Writes the library files, and the scripts that use them. */
  async write(): Promise<void> {
    // The names that scripts can import from the library files.
    const sharedExports = await findSharedExports(FILES_WITH_LIBRARIES);
    const scripts = [...commonScripts, ...this.target.adapterNames.flatMap(scriptsOfAdapter)];
    await Promise.all([
      ...libraries.map((library) => this.writeLibrary(library, sharedExports)),
      ...scripts.map((script) => this.writeScript(script, sharedExports)),
    ]);
  }

  /** The names of the npm packages whose code is in the scripts. */
  get npmPackages(): string[] {
    const packages = [...this.builtScripts.values()].flatMap((script) => script.npmPackages);
    return [...new Set(packages)].sort();
  }

  private writeLibrary({ name, modules }: Library, names: SharedExports): Promise<void> {
    const isConnected = name === 'engine' && this.target.isConnectedInEngine;
    const code = isConnected ? connectedCode(libraryCode(modules, names)) : libraryCode(modules, names);
    // A library contains its own modules, and takes all others from earlier libraries.
    const otherNames = new Map(names);
    for (const module of modules) otherNames.delete(module);
    return this.bundle(`libs/${name}.js`, { code, plugins: [registeredModulesPlugin(otherNames)] });
  }

  private writeScript({ file, source, wrapper }: ScriptFile, names: SharedExports): Promise<void> {
    return this.bundle(file, {
      code: `import './${source}';`,
      plugins: [registeredModulesPlugin(names)],
      wrapper,
    });
  }

  /** Bundles the code with everything that it imports, and writes the script. */
  private async bundle(file: string, source: ScriptSource): Promise<void> {
    if (await this.isUpToDate(file, source.code)) return;
    const buildStartMs = Date.now();
    const { outputFiles, metafile } = await build({
      ...this.bundleOptions(file, source),
      write: false,
      metafile: true,
    });
    await Promise.all(outputFiles.map(({ path, contents }) => writeFileAtomically(path, contents)));
    const inputFiles = Object.keys(metafile.inputs);
    // The next call bundles the script again if a source has changed since `buildStartMs`.
    const npmPackages = npmPackagesIn(metafile);
    this.builtScripts.set(file, { code: source.code, inputFiles, npmPackages, buildStartMs });
  }

  private bundleOptions(file: string, { code, plugins, wrapper }: ScriptSource): BuildOptions {
    // The gallery is for developers. Targets without it get an empty module in its place.
    const galleryPlugins = this.target.hasGallery ? [] : [emptyModulesPlugin(GALLERY_FILE_PATTERN)];
    return {
      stdin: { contents: code, resolveDir: '.', sourcefile: path.basename(file) },
      outfile: path.join(this.outputFolder, file),
      bundle: true,
      format: 'iife',
      target: SYNTAX_VERSION,
      // The game finds windows by their class names.
      keepNames: true,
      minify: !this.isReadable,
      sourcemap: this.isReadable,
      logLevel: 'silent',
      plugins: [...plugins, staticFieldsPlugin, ...galleryPlugins],
      ...wrapper,
    };
  }

  private async isUpToDate(file: string, code: string): Promise<boolean> {
    const script = this.builtScripts.get(file);
    if (script?.code !== code) return false;
    const changeTimes = await Promise.all(script.inputFiles.map(changeTimeMsOf));
    return Math.max(...changeTimes) < script.buildStartMs;
  }
}

/**
 * Compiles the static fields of component classes as definitions. As assignments, they would keep unused classes in
 * the package.
 */
const staticFieldsPlugin: Plugin = {
  name: 'keep-fields',
  setup: ({ onLoad }) =>
    onLoad({ filter: /\.gen\.ts$/ }, async ({ path }) => {
      const tsconfigRaw = { compilerOptions: { useDefineForClassFields: true } };
      const { code } = await transform(await readFile(path, 'utf8'), { loader: 'ts', tsconfigRaw });
      return { contents: code, loader: 'js' };
    }),
};

/** Returns the npm packages that a bundle contains code of. */
function npmPackagesIn({ outputs }: Metafile): string[] {
  const files = Object.values(outputs).flatMap(({ inputs }) => Object.keys(inputs));
  return files.flatMap((file) => /node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(file)?.[1] ?? []);
}

/** Adds the connection to a mini-game runtime before and after the code of the engine. */
function connectedCode(engineCode: string): string {
  return [
    `import './${ADAPTER_FOLDER}/beforeEngine.ts';`,
    engineCode,
    `import './${ADAPTER_FOLDER}/afterEngine.ts';`,
  ].join('\n');
}

/** Returns 0 for inputs that are not files. */
function changeTimeMsOf(file: string): Promise<number> {
  return stat(file).then(
    ({ mtimeMs }) => mtimeMs,
    () => 0,
  );
}

/** Replaces the matching modules with empty ones. */
function emptyModulesPlugin(filter: RegExp): Plugin {
  return { name: 'empty-modules', setup: ({ onLoad }) => onLoad({ filter }, () => ({ contents: '' })) };
}
