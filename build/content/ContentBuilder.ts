import { readFile } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import path from 'node:path';
import Tinypool from 'tinypool';
import { BUILDER_VERSION, cacheFolder, cacheKeyOf, writeFileAtomically } from '../cache.ts';
import type { ContentFormat } from './ContentFormat.ts';
import { fullFormat } from './ContentFormat.ts';
import type { ContentCode, ContentModule } from './contentCode.ts';
import { contentCode, workerCode } from './contentCode.ts';
import type { ContentEntry, Order, Survey } from './worker.ts';

/** So long a worker waits for the next change: a new one has to read the sets of icons first. */
const IDLE_MS = 600_000;

/** In which module each product stood the last time, by stems. */
const homesFile = path.join(cacheFolder, 'homes.json');

export interface ContentOptions {
  readonly format?: ContentFormat;
  /** Where the files of a product lie below the package's folder, for those that have a folder of their own. */
  readonly folderOf?: (entry: ContentEntry) => string;
}

/** Everything that content folders describe, built into a folder on all cores: on demand, or all of it. */
export class ContentBuilder {
  private code: ContentCode | undefined;
  private surveys = new Map<string, Survey>();
  private entries = new Map<string, ContentEntry>();
  /** By stem, the latest order of each product. */
  private readonly orders = new Map<string, { readonly entry: ContentEntry; readonly done: Promise<void> }>();

  private constructor(
    private readonly into: string,
    private readonly workers: Tinypool,
    private readonly options: ContentOptions,
  ) {}

  static async open(into: string, options: ContentOptions = {}): Promise<ContentBuilder> {
    const { code, version } = await workerCode();
    process.env[BUILDER_VERSION] = version;
    const workers = new Tinypool({
      filename: code,
      runtime: 'child_process',
      minThreads: 0,
      idleTimeout: IDLE_MS,
      env: { [BUILDER_VERSION]: version },
      execArgv: ['--enable-source-maps'],
    });
    return new ContentBuilder(path.resolve(into), workers, options);
  }

  async close(): Promise<void> {
    // Workers on their way out do not keep Node running: it would leave before whatever comes next.
    const stay = setInterval(() => {}, 1000);
    await this.workers.destroy();
    clearInterval(stay);
  }

  /**
   * Reads the descriptions that have changed since the last time, or only one module's, and writes their
   * component classes. Returns what is wrong in any of them, for their authors.
   */
  async readDescriptions(only?: string): Promise<string[]> {
    this.code = await contentCode(only);
    const { modules } = this.code;
    const surveys = await Promise.all(
      modules.map((module) => this.surveys.get(module.code) ?? this.read(module)),
    );
    this.surveys = new Map(modules.map((module, i) => [module.code, surveys[i]!]));

    const problems = [...this.code.problems, ...surveys.flatMap(({ problem }) => problem ?? [])];
    this.entries = new Map();
    for (const entry of surveys.flatMap(({ entries }) => entries)) {
      const other = this.entries.get(entry.stem);
      if (other) problems.push(`${entry.module.file}: ${other.module.file} has a ${entry.stem} too`);
      else this.entries.set(entry.stem, entry);
    }
    if (only === undefined) {
      const homes = this.all.map(({ stem, module }) => [stem, module.file]);
      await writeFileAtomically(homesFile, JSON.stringify(Object.fromEntries(homes)));
    }
    return problems;
  }

  /** Finds one product. If it stands where it stood the last time, nothing else is read. */
  async find(
    isWanted: (stem: string) => boolean,
  ): Promise<{ entry: ContentEntry | undefined; problems: readonly string[] }> {
    const homes: Record<string, string> = JSON.parse(await readFile(homesFile, 'utf8').catch(() => '{}'));
    const [, home] = Object.entries(homes).find(([stem]) => isWanted(stem)) ?? [];
    let problems = home === undefined ? [] : await this.readDescriptions(home);
    const known = this.all.find(({ stem }) => isWanted(stem));
    if (known) return { entry: known, problems };
    problems = await this.readDescriptions();
    return { entry: this.all.find(({ stem }) => isWanted(stem)), problems };
  }

  private async read(module: ContentModule): Promise<Survey> {
    const file = path.join(cacheFolder, 'surveys', `${cacheKeyOf(module.code)}.json`);
    const known = await readFile(file, 'utf8').catch(() => null);
    const survey: Survey = known ? JSON.parse(known) : await this.workers.run(module, { name: 'survey' });
    if (!known && !survey.problem) await writeFileAtomically(file, JSON.stringify(survey));
    for (const { file, text } of survey.classes) {
      if ((await readFile(file, 'utf8').catch(() => null)) !== text) await writeFileAtomically(file, text);
    }
    return survey;
  }

  get all(): readonly ContentEntry[] {
    return [...this.entries.values()];
  }

  /** Makes what a file is a part of, if it is one: "fgui/Home_0.webp" belongs to "fgui/Home". */
  async prepare(file: string): Promise<void> {
    const stem = file.slice(0, file.length - path.extname(file).length);
    const entry = this.entries.get(stem) ?? this.entries.get(stem.replace(/_\d+$/, ''));
    if (entry) await this.make(entry);
  }

  /** Resolves when a product's files lie in their place. */
  make(entry: ContentEntry): Promise<void> {
    const before = this.orders.get(entry.stem);
    if (before?.entry.module.code === entry.module.code && before.entry.index === entry.index)
      return before.done;
    const done = this.order(entry, before?.done);
    this.orders.set(entry.stem, { entry, done });
    done.catch(() => this.orders.delete(entry.stem));
    return done;
  }

  /**
   * Makes many products side by side, and leaves a worker free for whoever asks for something now. One that
   * fails doesn't keep the others back: returns what is wrong with them.
   */
  async makeAll(
    entries: readonly ContentEntry[],
    tell: (done: number) => void = () => {},
  ): Promise<string[]> {
    const problems: string[] = [];
    const rest = entries.values();
    let done = 0;
    const line = async () => {
      for (const entry of rest) {
        await this.make(entry).catch((reason: Error) => problems.push(reason.message));
        tell(++done);
      }
    };
    await Promise.all(Array.from({ length: Math.max(1, availableParallelism() - 1) }, line));
    return problems;
  }

  /** The text about whose pictures the game shows. */
  async credits(): Promise<string> {
    return this.workers.run(this.code, { name: 'credits' });
  }

  /** An older version under way would write over the new one, so that one ends first. */
  private async order(entry: ContentEntry, before?: Promise<void>): Promise<void> {
    await before?.catch(() => {});
    const { format = fullFormat, folderOf = () => '' } = this.options;
    const order: Order = { entry, into: path.join(this.into, folderOf(entry)), format };
    const run: Promise<string | undefined> = this.workers.run(order, { name: 'make' });
    // A worker that breaks down can't tell what it was at.
    const problem = await run.catch((reason) => `${entry.module.file}: ${entry.stem}: ${reason}`);
    if (problem) throw new Error(problem);
  }
}
