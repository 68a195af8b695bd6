import { readFile } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import path from 'node:path';
import Tinypool from 'tinypool';
import { BUILDER_VERSION, cacheFolder, cacheKeyOf, writeFileAtomically } from '../cache.ts';
import type { BundledContent, ContentModule } from './bundleContent.ts';
import { bundleContent, bundleWorker } from './bundleContent.ts';
import type { ContentFormat } from './ContentFormat.ts';
import { fullFormat } from './ContentFormat.ts';
import type { BuildOrder, ContentEntry, ModuleListing } from './worker.ts';

/** Workers stay alive for the next change, because a new worker has to read the icon sets first. */
const WORKER_IDLE_TIMEOUT_MS = 600_000;

/** Remembers which module described each product at the last start. */
const moduleFilesPath = path.join(cacheFolder, 'moduleFiles.json');

export interface ContentOptions {
  readonly format?: ContentFormat;
  /** Returns the subfolder of the package for the files of a product. By default there is none. */
  readonly subfolderOf?: (entry: ContentEntry) => string;
}

/**
 * Builds the content that is described in `content/` folders, on all cores: single products on request, or
 * everything.
 */
export class ContentBuilder {
  private content: BundledContent | undefined;
  private listings = new Map<string, ModuleListing>();
  private entriesByPath = new Map<string, ContentEntry>();
  /** Latest build of each product, by base path. */
  private readonly latestBuilds = new Map<
    string,
    { readonly entry: ContentEntry; readonly done: Promise<void> }
  >();

  private constructor(
    private readonly outputFolder: string,
    private readonly workers: Tinypool,
    private readonly options: ContentOptions,
  ) {}

  static async open(outputFolder: string, options: ContentOptions = {}): Promise<ContentBuilder> {
    const { bundlePath, version } = await bundleWorker();
    process.env[BUILDER_VERSION] = version;
    const workers = new Tinypool({
      filename: bundlePath,
      runtime: 'child_process',
      minThreads: 0,
      idleTimeout: WORKER_IDLE_TIMEOUT_MS,
      env: { [BUILDER_VERSION]: version },
      execArgv: ['--enable-source-maps'],
    });
    return new ContentBuilder(path.resolve(outputFolder), workers, options);
  }

  async close(): Promise<void> {
    // Node doesn't wait for workers that are stopping. Without this timer, it would exit before `close()` returns.
    const keepAlive = setInterval(() => {}, 1000);
    await this.workers.destroy();
    clearInterval(keepAlive);
  }

  /**
   * Reads the descriptions that have changed since the last call, or only those in one file, and writes their
   * component classes. Returns the mistakes that it finds.
   */
  async readDescriptions(onlyFile?: string): Promise<string[]> {
    this.content = await bundleContent(onlyFile);
    const { modules, problems } = this.content;
    // The name of a bundle changes with its content, so a module with a known bundle has not changed.
    const listings = await Promise.all(
      modules.map((module) => this.listings.get(module.bundlePath) ?? this.readModule(module)),
    );
    this.listings = new Map(modules.map((module, i) => [module.bundlePath, listings[i]!]));
    const listingProblems = listings.flatMap(({ problem }) => problem ?? []);
    const duplicates = this.setEntries(listings.flatMap(({ entries }) => entries));
    if (onlyFile === undefined) await this.rememberModuleFiles();
    return [...problems, ...listingProblems, ...duplicates];
  }

  /** Returns messages about products that are described twice. */
  private setEntries(entries: readonly ContentEntry[]): string[] {
    this.entriesByPath = new Map();
    const duplicates: string[] = [];
    for (const entry of entries) {
      const { basePath, module } = entry;
      const other = this.entriesByPath.get(basePath);
      if (other) duplicates.push(`${module.file}: "${basePath}" is also described in ${other.module.file}`);
      else this.entriesByPath.set(basePath, entry);
    }
    return duplicates;
  }

  private async rememberModuleFiles(): Promise<void> {
    const moduleFiles = this.allEntries.map(({ basePath, module }) => [basePath, module.file]);
    await writeFileAtomically(moduleFilesPath, JSON.stringify(Object.fromEntries(moduleFiles)));
  }

  /** Finds one product. Reads only one module if the product is still where it was at the last start. */
  async find(
    isWanted: (basePath: string) => boolean,
  ): Promise<{ entry: ContentEntry | undefined; problems: readonly string[] }> {
    const findEntry = () => this.allEntries.find(({ basePath }) => isWanted(basePath));
    const json = await readFile(moduleFilesPath, 'utf8').catch(() => '{}');
    const moduleFiles: Record<string, string> = JSON.parse(json);
    const knownPath = Object.keys(moduleFiles).find(isWanted);
    if (knownPath !== undefined) {
      const problems = await this.readDescriptions(moduleFiles[knownPath]);
      const entry = findEntry();
      if (entry) return { entry, problems };
    }
    const problems = await this.readDescriptions();
    return { entry: findEntry(), problems };
  }

  /** Lists the products of a module, or takes the list from the cache. Also writes the module's component classes. */
  private async readModule(module: ContentModule): Promise<ModuleListing> {
    const cacheFile = path.join(cacheFolder, 'listings', `${cacheKeyOf(module.bundlePath)}.json`);
    const cachedJson = await readFileIfExists(cacheFile);
    const listing: ModuleListing = cachedJson
      ? JSON.parse(cachedJson)
      : await this.workers.run(module, { name: 'listProductsOf' });
    // A module with a problem is read again at the next start, because the cause may be outside of the module.
    const shouldCache = !cachedJson && !listing.problem;
    if (shouldCache) await writeFileAtomically(cacheFile, JSON.stringify(listing));
    for (const { file, text } of listing.classes) {
      const existingText = await readFileIfExists(file);
      if (existingText !== text) await writeFileAtomically(file, text);
    }
    return listing;
  }

  get allEntries(): readonly ContentEntry[] {
    return [...this.entriesByPath.values()];
  }

  /** Builds the product that a file belongs to, if there is one: "fgui/Home_0.webp" belongs to "fgui/Home". */
  async buildFile(file: string): Promise<void> {
    const basePath = file.slice(0, file.length - path.extname(file).length);
    const entry = this.entriesByPath.get(basePath) ?? this.entriesByPath.get(basePath.replace(/_\d+$/, ''));
    if (entry) await this.build(entry);
  }

  /** Resolves when the files of the product are written. */
  build(entry: ContentEntry): Promise<void> {
    const earlierBuild = this.latestBuilds.get(entry.basePath);
    if (earlierBuild && isSameVersion(earlierBuild.entry, entry)) return earlierBuild.done;
    const done = this.startBuild(entry, earlierBuild?.done);
    this.latestBuilds.set(entry.basePath, { entry, done });
    done.catch(() => this.latestBuilds.delete(entry.basePath));
    return done;
  }

  /**
   * Builds many products in parallel, but leaves one worker free for urgent requests. Returns the problems, and
   * continues after each of them.
   */
  async buildAll(
    entries: readonly ContentEntry[],
    onProgress: (done: number) => void = () => {},
  ): Promise<string[]> {
    const problems: string[] = [];
    // All loops take their next product from the same iterator.
    const remaining = entries.values();
    let done = 0;
    const buildRemaining = async () => {
      for (const entry of remaining) {
        await this.build(entry).catch((reason: Error) => problems.push(reason.message));
        done++;
        onProgress(done);
      }
    };
    const usedWorkers = Math.max(1, availableParallelism() - 1);
    await Promise.all(Array.from({ length: usedWorkers }, buildRemaining));
    return problems;
  }

  /** Returns the credits for the pictures of the game. */
  async credits(): Promise<string> {
    return this.workers.run(this.content, { name: 'credits' });
  }

  private async startBuild(entry: ContentEntry, earlierBuild?: Promise<void>): Promise<void> {
    // Without waiting, an earlier build of the product could overwrite the new files.
    await earlierBuild?.catch(() => {});
    const { format = fullFormat, subfolderOf = () => '' } = this.options;
    const outputFolder = path.join(this.outputFolder, subfolderOf(entry));
    const buildOrder: BuildOrder = { entry, outputFolder, format };
    // The worker returns a message about mistakes in the content. It only rejects if it crashes.
    const run: Promise<string | undefined> = this.workers.run(buildOrder, { name: 'buildProduct' });
    // The error of a crash doesn't say which product the worker was building.
    const describeCrash = (reason: unknown) => `${entry.module.file}: ${entry.basePath}: ${reason}`;
    const problem = await run.catch(describeCrash);
    if (problem) throw new Error(problem);
  }
}

function readFileIfExists(file: string): Promise<string | null> {
  return readFile(file, 'utf8').catch(() => null);
}

/** Whether two entries have the same description. The name of a bundle changes with its content. */
function isSameVersion(one: ContentEntry, other: ContentEntry): boolean {
  return one.module.bundlePath === other.module.bundlePath && one.index === other.index;
}
