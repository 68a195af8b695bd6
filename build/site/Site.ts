import { rm } from 'node:fs/promises';
import path from 'node:path';
import { writeAdConfig } from '../adConfig.ts';
import { exists } from '../cache.ts';
import { ContentBuilder } from '../content/ContentBuilder.ts';
import type { ContentEntry } from '../content/worker.ts';
import { writeFont } from './font.ts';
import { ScriptBuilder } from './ScriptBuilder.ts';
import { filesIn, gameOfEntry, subpackageFolderOf } from './subpackages.ts';
import type { Target } from './targets.ts';
import { defaultTarget } from './targets.ts';
import { writeUnbundledFiles } from './unbundledFiles.ts';

/** Packages, figures and sounds. */
const PRODUCT_FILE_PATTERN = /\/(fgui|sk|sound)\//;

export interface SiteOptions {
  /** Writes readable scripts, and reloads the page after every change. */
  readonly isDevelopment: boolean;
  readonly target?: Target;
}

/** A package in a folder: start files, scripts, and content that is built on request. */
export class Site {
  private readonly scripts: ScriptBuilder;

  private constructor(
    readonly folder: string,
    readonly content: ContentBuilder,
    private readonly target: Target,
    private readonly isDevelopment: boolean,
  ) {
    this.scripts = new ScriptBuilder(folder, target, isDevelopment);
  }

  static async open(folder: string, { isDevelopment, target = defaultTarget }: SiteOptions): Promise<Site> {
    const { contentFormat: format, limits } = target;
    const content = await ContentBuilder.open(folder, { format, subfolderOf: limits && subpackageFolderOf });
    return new Site(folder, content, target, isDevelopment);
  }

  /** Updates everything except the content. Returns problems in the sources. */
  async refresh(): Promise<string[]> {
    // The scripts import the component classes, which are written first.
    return [...(await this.readContentAndWriteClasses()), ...(await this.writeStartFiles())];
  }

  async readContentAndWriteClasses(): Promise<string[]> {
    const problems = await this.content.readContentAndWriteClasses().catch(problemsFromError);
    // If the sources contain a mistake, the list of products may be incomplete.
    if (problems.length === 0) await this.deleteObsoleteProducts();
    return problems;
  }

  /** Deletes the files of products that no longer exist. Otherwise, forgotten uses of them would still work. */
  private async deleteObsoleteProducts(): Promise<void> {
    const isNewFolder = !(await exists(this.folder));
    if (isNewFolder) return;
    const productFiles = (await filesIn(this.folder)).filter((file) => PRODUCT_FILE_PATTERN.test(file));
    const obsoleteFiles = productFiles.filter((file) => !this.content.entryOfFile(file));
    await Promise.all(obsoleteFiles.map((file) => rm(path.join(this.folder, file), { force: true })));
  }

  /**
   * Writes the start files, the data tables and the scripts. The scripts import the component classes, which must already
   * exist. Returns mistakes in the sources.
   */
  async writeStartFiles(): Promise<string[]> {
    const problems = await Promise.all([
      problemsOf(this.scripts.write()),
      problemsOf(writeUnbundledFiles(this.folder, this.target, this.isDevelopment)),
      problemsOf(writeFont(this.folder, this.target.fonts)),
      problemsOf(writeAdConfig(this.folder)),
    ]);
    return problems.flat();
  }

  /** Content that is part of the package. */
  get entriesForTarget(): ContentEntry[] {
    return this.content.allEntries.filter(
      (entry) => this.target.hasGallery || gameOfEntry(entry) !== 'gallery',
    );
  }

  /** Content that players need before they choose a game. */
  get shellEntries(): ContentEntry[] {
    return this.entriesForTarget.filter(isShellEntry);
  }

  get gameEntries(): ContentEntry[] {
    return this.entriesForTarget.filter((entry) => !isShellEntry(entry));
  }

  /** The names of the npm packages whose code is in the scripts. */
  get npmPackages(): string[] {
    return this.scripts.npmPackages;
  }

  close(): Promise<void> {
    return this.content.close();
  }
}

const isShellEntry = ({ module }: ContentEntry) => /^src\/(shell|platform)\//.test(module.file);
const problemsFromError = ({ message }: Error) => [message];
const problemsOf = (task: Promise<void>) => task.then(() => [], problemsFromError);
