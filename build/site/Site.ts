import { Content } from '../content/Content.ts';
import type { Entry } from '../content/worker.ts';
import { writeFont } from './font.ts';
import { writeIcon } from './icon.ts';
import type { ScriptOptions } from './scripts.ts';
import { writeScripts } from './scripts.ts';

/** The whole package in its folder: a web page, its scripts, and content that is made when it is asked for. */
export class Site {
  private constructor(
    readonly folder: string,
    readonly content: Content,
    private readonly options: ScriptOptions,
  ) {}

  static async open(folder: string, options: ScriptOptions): Promise<Site> {
    return new Site(folder, await Content.open(folder), options);
  }

  /** Brings all but the content up to date. Returns what authors have to mend. */
  async refresh(): Promise<string[]> {
    // The scripts need the component classes, which come from the descriptions.
    const inContent = await this.content.survey().catch(messageOf);
    const inScripts = await writeScripts(this.folder, this.options).then(() => [], messageOf);
    await Promise.all([writeFont(this.folder), writeIcon(this.folder)]);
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

const isShell = ({ module }: Entry) => module.file.startsWith('src/shell/');

const messageOf = ({ message }: Error) => [message];
