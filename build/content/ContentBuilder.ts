import { readdir, readFile, rm } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import path from 'node:path';
import Tinypool from 'tinypool';
import {
  BUILDER_VERSION_VARIABLE,
  cacheFolder,
  cacheKeyOf,
  deleteUnusedEntries,
  markAsUsed,
  modulesByProductFile,
  writeFileAtomically,
} from '../cache.ts';
import type { BundledContent, ContentModule } from './bundleContent.ts';
import { bundleContent, bundleWorker } from './bundleContent.ts';
import type { ContentFormat } from './ContentFormat.ts';
import { highQualityFormat } from './ContentFormat.ts';
import type { BuildJob, ContentEntry, ModuleListing } from './worker.ts';

/** Workers stay alive for the next change, because a new worker has to read the icon sets first. */
const WORKER_IDLE_TIMEOUT_MS = 600_000;

const CLASS_FILE_PATTERN = /\/ui\/[^/]+\.gen\.ts$/;

/** These two packages have the same id. It can't change, because ids are part of the public interface. */
const PACKAGES_WITH_SAME_ID = ['subpack2/fgui/GameZoreravMeat', 'subpack2/fgui/Zorerav'];

export interface ContentBuilderOptions {
  readonly format?: ContentFormat;
  /** Returns the subfolder of the package for the files of a product. By default there is none. */
  readonly subfolderOf?: (entry: ContentEntry) => string;
}

/** A build that is running or has ended. */
interface ProductBuild {
  /** The bundle from which the product was built. */
  readonly bundlePath: string;
  readonly done: Promise<void>;
}

/**
 * Builds the content that is described in `content/` folders, on all cores: single products on request, or
 * everything.
 */
export class ContentBuilder {
  private content: BundledContent | undefined;
  /** What each module describes, by the path of its bundle. A changed module has a new path, so it is read again. */
  private knownListings = new Map<string, ModuleListing>();
  private entriesByPath = new Map<string, ContentEntry>();
  /** By the base path of the product. */
  private readonly latestBuilds = new Map<string, ProductBuild>();

  private constructor(
    private readonly outputFolder: string,
    private readonly workers: Tinypool,
    private readonly options: ContentBuilderOptions,
  ) {}

  static async open(outputFolder: string, options: ContentBuilderOptions = {}): Promise<ContentBuilder> {
    await deleteUnusedEntries();
    const { bundlePath, version } = await bundleWorker();
    // The cache needs the version, here and in the workers.
    process.env[BUILDER_VERSION_VARIABLE] = version;
    const workers = new Tinypool({
      filename: bundlePath,
      env: { [BUILDER_VERSION_VARIABLE]: version },
      runtime: 'child_process',
      minThreads: 0,
      idleTimeout: WORKER_IDLE_TIMEOUT_MS,
      execArgv: ['--enable-source-maps'],
    });
    // An idle worker can end, for example when the system is short of memory. The next job starts a new one.
    workers.on('error', () => {});
    return new ContentBuilder(path.resolve(outputFolder), workers, options);
  }

  async close(): Promise<void> {
    // Node doesn't wait for workers that are stopping. Without this timer, it would exit before `close()` returns.
    const keepAlive = setInterval(() => {}, 1000);
    await this.workers.destroy();
    clearInterval(keepAlive);
  }

  /** Returns the mistakes in the content. */
  async readContentAndWriteClasses(): Promise<string[]> {
    const problems = await this.readModulesAndWriteClasses();
    await this.saveModulesByProduct();
    return problems;
  }

  /** Returns the mistakes in the content. With `onlyFile`, reads only this module. */
  private async readModulesAndWriteClasses(onlyFile?: string): Promise<string[]> {
    const previousKit = this.content?.kit;
    this.content = await bundleContent(onlyFile);
    // Node never forgets an imported module, so workers would keep every version of the kit in memory.
    if (previousKit && previousKit.bundlePath !== this.content.kit.bundlePath)
      await this.workers.recycleWorkers();
    const listings = await this.listProductsOfModules(this.content.modules);
    const classFiles = listings.flatMap((listing) => listing.classFiles);
    await writeClassFiles(classFiles);
    const entries = listings.flatMap((listing) => listing.entries);
    this.entriesByPath = indexByPath(entries);
    const listingProblems = listings.flatMap(({ problems }) => problems);
    const duplicates = describeDuplicates(entries, this.entriesByPath);
    const problems = [
      ...this.content.problems,
      ...listingProblems,
      ...duplicates,
      ...findRepeatedIds(this.allEntries),
    ];
    // If the sources contain a mistake, the list of class files may be incomplete.
    if (onlyFile === undefined && problems.length === 0) await deleteOtherClassFiles(classFiles);
    return problems;
  }

  /** Returns what the modules describe. Reads only those that have changed since the last call. */
  private async listProductsOfModules(modules: readonly ContentModule[]): Promise<ModuleListing[]> {
    const listings = await Promise.all(
      modules.map((module) => this.knownListings.get(module.bundlePath) ?? this.listProducts(module)),
    );
    this.knownListings = new Map(listings.map((listing) => [listing.bundlePath, listing]));
    return listings;
  }

  /** Saves which module describes each product, so that the next start can find a single product faster. */
  private async saveModulesByProduct(): Promise<void> {
    const moduleFiles = this.allEntries.map(({ basePath, module }) => [basePath, module.file]);
    await writeFileAtomically(modulesByProductFile, JSON.stringify(Object.fromEntries(moduleFiles)));
  }

  /** Finds one product. Reads only one module if the product is still where it was at the last start. */
  async find(
    isWanted: (basePath: string) => boolean,
  ): Promise<{ entry: ContentEntry | undefined; problems: readonly string[] }> {
    const findEntry = () => this.allEntries.find(({ basePath }) => isWanted(basePath));
    const json = await readFile(modulesByProductFile, 'utf8').catch(() => '{}');
    const moduleFiles: Record<string, string> = JSON.parse(json);
    const knownPath = Object.keys(moduleFiles).find(isWanted);
    if (knownPath !== undefined) {
      const problems = await this.readModulesAndWriteClasses(moduleFiles[knownPath]);
      const entry = findEntry();
      if (entry) return { entry, problems };
    }
    const problems = await this.readContentAndWriteClasses();
    return { entry: findEntry(), problems };
  }

  /** Returns what a module describes, from the cache or from a worker that reads the module. */
  private async listProducts(module: ContentModule): Promise<ModuleListing> {
    const cacheFile = path.join(cacheFolder, 'listings', `${cacheKeyOf(module.bundlePath)}.json`);
    const cachedJson = await readFileIfExists(cacheFile);
    if (cachedJson) {
      await markAsUsed(cacheFile);
      return JSON.parse(cachedJson);
    }
    const listing: ModuleListing = await this.workers.run(module, { name: 'listProductsOf' });
    // A module with a problem is read again at the next start, because the cause may be outside of the module.
    if (listing.problems.length === 0) await writeFileAtomically(cacheFile, JSON.stringify(listing));
    return listing;
  }

  get allEntries(): readonly ContentEntry[] {
    return [...this.entriesByPath.values()];
  }

  /** Returns the product that a file belongs to, if there is one: "fgui/Home_0.webp" belongs to "fgui/Home". */
  entryOfFile(file: string): ContentEntry | undefined {
    const basePath = file.slice(0, file.length - path.extname(file).length);
    return this.entriesByPath.get(basePath) ?? this.entriesByPath.get(basePath.replace(/_\d+$/, ''));
  }

  /** Builds the product that a file belongs to, if there is one. */
  async buildFile(file: string): Promise<void> {
    const entry = this.entryOfFile(file);
    if (entry) await this.build(entry);
  }

  /** Builds a product, unless it has not changed since its latest build. Resolves when its files are written. */
  build(entry: ContentEntry): Promise<void> {
    const { basePath, module } = entry;
    const latestBuild = this.latestBuilds.get(basePath);
    // The name of a bundle changes with its content.
    if (latestBuild?.bundlePath === module.bundlePath) return latestBuild.done;
    const done = this.buildAfter(latestBuild?.done, entry);
    this.latestBuilds.set(basePath, { bundlePath: module.bundlePath, done });
    // After a failure, the next request builds the product again.
    done.catch(() => this.latestBuilds.delete(basePath));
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

  /** Builds a product when its earlier build has ended, so that old files can't replace the new ones. */
  private async buildAfter(earlierBuild: Promise<void> | undefined, entry: ContentEntry): Promise<void> {
    await Promise.allSettled([earlierBuild]);
    const { format = highQualityFormat } = this.options;
    const outputFolder = this.outputFolderOf(entry);
    const problem = await this.runWorker({ entry, outputFolder, format });
    if (problem) throw new Error(problem);
  }

  private outputFolderOf(entry: ContentEntry): string {
    const subfolder = this.options.subfolderOf?.(entry) ?? '';
    return path.join(this.outputFolder, subfolder);
  }

  /** Lets a worker build a product. Returns a message if the content has a mistake or the worker crashes. */
  private async runWorker(job: BuildJob): Promise<string | undefined> {
    try {
      return await this.workers.run(job, { name: 'buildProduct' });
    } catch (reason) {
      // The error of a crash doesn't say which product the worker was building.
      const { module, basePath } = job.entry;
      return `${module.file}: ${basePath}: ${reason}`;
    }
  }
}

/** Writes the source files with component classes, except those that have not changed. */
async function writeClassFiles(classFiles: ModuleListing['classFiles']): Promise<void> {
  for (const { file, text } of classFiles) {
    const existingText = await readFileIfExists(file);
    if (existingText !== text) await writeFileAtomically(file, text);
  }
}

/** Deletes the component classes of packages that no longer exist. Otherwise, forgotten uses of them would still work. */
async function deleteOtherClassFiles(classFiles: ModuleListing['classFiles']): Promise<void> {
  const currentFiles = new Set(classFiles.map(({ file }) => path.normalize(file)));
  const allFiles = (await readdir('src', { recursive: true })).map((name) => path.join('src', name));
  const otherFiles = allFiles.filter((file) => CLASS_FILE_PATTERN.test(file) && !currentFiles.has(file));
  await Promise.all(otherFiles.map((file) => rm(file, { force: true })));
}

/** Returns the first entry for each path. */
function indexByPath(entries: readonly ContentEntry[]): Map<string, ContentEntry> {
  const firstEntries = new Map<string, ContentEntry>();
  for (const entry of entries) {
    if (!firstEntries.has(entry.basePath)) firstEntries.set(entry.basePath, entry);
  }
  return firstEntries;
}

/** Returns messages about products that are described a second time. */
function describeDuplicates(
  entries: readonly ContentEntry[],
  firstEntries: ReadonlyMap<string, ContentEntry>,
): string[] {
  const duplicates = entries.filter((entry) => entry !== firstEntries.get(entry.basePath));
  return duplicates.map(({ basePath, module }) => {
    const first = firstEntries.get(basePath)!;
    return `${module.file}: "${basePath}" is also described in ${first.module.file}`;
  });
}

/** Returns messages about packages with the id of an earlier one. The game would confuse their components. */
function findRepeatedIds(entries: readonly ContentEntry[]): string[] {
  const packages = entries.filter(({ packageId }) => packageId !== undefined);
  return packages.flatMap((entry) => {
    const first = packages.find(({ packageId }) => packageId === entry.packageId)!;
    const isAllowed = first === entry || [first, entry].every(mayShareId);
    if (isAllowed) return [];
    const { packageId, module } = entry;
    return `${module.file}: the id "${packageId}" is already used by "${first.basePath}" in ${first.module.file}`;
  });
}

const mayShareId = ({ basePath }: ContentEntry) => PACKAGES_WITH_SAME_ID.includes(basePath);

function readFileIfExists(file: string): Promise<string | null> {
  return readFile(file, 'utf8').catch(() => null);
}
