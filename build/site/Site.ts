import { writeAdConfig } from '../adConfig.ts';
import { Content } from '../content/Content.ts';
import type { Entry } from '../content/worker.ts';
import { writeFont } from './font.ts';
import { writePlainFiles } from './plainFiles.ts';
import { Scripts } from './Scripts.ts';
import { gameOf, ownFolder } from './subpackages.ts';
import type { Target } from './targets.ts';
import { everywhere } from './targets.ts';

export interface SiteOptions {
  /** With readable scripts and a page that follows every change. */
  readonly dev: boolean;
  readonly target?: Target;
}

/** A package in its folder: what starts it, its scripts, and content that is made when it is asked for. */
export class Site {
  private readonly scripts: Scripts;

  private constructor(
    readonly folder: string,
    readonly content: Content,
    private readonly target: Target,
    private readonly dev: boolean,
  ) {
    this.scripts = new Scripts(folder, target, dev);
  }

  static async open(folder: string, { dev, target = everywhere }: SiteOptions): Promise<Site> {
    const { content: form, limits } = target;
    const content = await Content.open(folder, { form, folderOf: limits && ownFolder });
    return new Site(folder, content, target, dev);
  }

  /** Brings all but the content up to date. Returns what authors have to mend. */
  async refresh(): Promise<string[]> {
    // The scripts need the component classes, which come from the descriptions.
    return [...(await this.survey()), ...(await this.writeStart())];
  }

  /** Reads all descriptions, and writes their component classes. */
  survey(): Promise<string[]> {
    return this.content.survey().catch(messageOf);
  }

  /** Writes what starts the package, with the component classes as they are. */
  async writeStart(): Promise<string[]> {
    const [problems] = await Promise.all([
      this.scripts.write().then(() => [], messageOf),
      writePlainFiles(this.folder, this.target, this.dev),
      writeFont(this.folder, this.target.fonts),
      writeAdConfig(this.folder),
    ]);
    return problems;
  }

  /** The content that belongs to the package. */
  get all(): Entry[] {
    return this.content.all.filter((entry) => this.target.gallery || gameOf(entry) !== 'gallery');
  }

  /** What a player meets first. */
  get first(): Entry[] {
    return this.all.filter(isShell);
  }

  get rest(): Entry[] {
    return this.all.filter((entry) => !isShell(entry));
  }

  close(): Promise<void> {
    return this.content.close();
  }
}

const isShell = ({ module }: Entry) => /^src\/(shell|platform)\//.test(module.file);
const messageOf = ({ message }: Error) => [message];
