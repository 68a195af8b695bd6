import { writeAdConfig } from '../adConfig.ts';
import { Content } from '../content/Content.ts';
import type { Entry } from '../content/worker.ts';
import { writeFont } from './font.ts';
import { writeIcon } from './icon.ts';
import { writePlainFiles } from './plainFiles.ts';
import { Scripts } from './Scripts.ts';

export interface SiteOptions {
  /** With readable scripts and a page that follows every change. */
  readonly dev: boolean;
}

/** The whole package in its folder: a web page, its scripts, and content that is made when it is asked for. */
export class Site {
  private readonly scripts: Scripts;

  private constructor(
    readonly folder: string,
    readonly content: Content,
    private readonly options: SiteOptions,
  ) {
    this.scripts = new Scripts(folder, options.dev);
  }

  static async open(folder: string, options: SiteOptions): Promise<Site> {
    return new Site(folder, await Content.open(folder), options);
  }

  /** Brings all but the content up to date. Returns what authors have to mend. */
  async refresh(): Promise<string[]> {
    const others = Promise.all([
      writePlainFiles(this.folder, this.options.dev),
      writeFont(this.folder),
      writeIcon(this.folder),
      writeAdConfig(this.folder),
    ]);
    // The scripts need the component classes, which come from the descriptions.
    const inContent = await this.content.survey().catch(messageOf);
    const inScripts = await this.scripts.write().then(() => [], messageOf);
    await others;
    return [...inContent, ...inScripts];
  }

  /** What a player meets first. */
  get first(): Entry[] {
    return this.content.all.filter(isShell);
  }

  get rest(): Entry[] {
    return this.content.all.filter((entry) => !isShell(entry));
  }

  close(): Promise<void> {
    return this.content.close();
  }
}

const isShell = ({ module }: Entry) => /^src\/(shell|platform)\//.test(module.file);
const messageOf = ({ message }: Error) => [message];
