import { Texture } from 'pixi.js';
import type { SkeletonData } from '#animation';
import { SkeletonTemplate } from '#animation';
import type { FileItem, Handler } from '#engine';
import { interfaceClock, loader, releaseSheet, sheetTextureSource } from '#engine';

const RETRY_DELAY_MS = 3000;

/** Loads animated figures by name, for example "zuriDevo/1". */
export class SkeletonLoader {
  private static _instance: SkeletonLoader | null = null;
  readonly filePath = 'subpack2/sk/';
  private readonly loadedNames = new Set<string>();

  static get instance(): SkeletonLoader {
    SkeletonLoader._instance ??= new SkeletonLoader();
    return SkeletonLoader._instance;
  }

  /** Passes a new template to the handler. If the file can't be loaded, tries again after a delay. */
  loadTemplet(name: string, handler: Handler): void {
    this.preload([name], (isComplete) => {
      const template = isComplete ? this.createTemplate(name) : null;
      if (template) handler.runWith(template);
      else this.retryLater(name, handler);
    });
  }

  private retryLater(name: string, handler: Handler): void {
    // When the caller is disposed, its timers end.
    const timerOwner = handler.caller ?? handler;
    interfaceClock.once(RETRY_DELAY_MS, timerOwner, () => this.loadTemplet(name, handler));
  }

  private createTemplate(name: string): SkeletonTemplate | null {
    const url = this.urlOf(name);
    const data = loader.get<SkeletonData>(url);
    if (!data) return null;
    const createTexture = () =>
      new Texture({ source: sheetTextureSource(sheetUrl(url, data), data.resolution) });
    return SkeletonTemplate.forData(data, createTexture);
  }

  /** Loads the files of figures in advance. `done` gets false if any of them is missing. */
  preload(names: readonly string[], done: (complete: boolean) => void = () => {}): void {
    for (const name of names) this.loadedNames.add(name);
    const urls = names.map((name) => this.urlOf(name));
    const dataFiles = urls.map((url): FileItem => ({ url, type: 'json', requiredJsonKey: 'sheet' }));
    loader.load(dataFiles, { done: () => this.loadSheets(urls, done) });
  }

  /** Loads the sprite sheets that are named in the loaded data files. */
  private loadSheets(dataUrls: readonly string[], done: (complete: boolean) => void): void {
    const sheets: FileItem[] = [];
    let hasAllData = true;
    for (const url of dataUrls) {
      const data = loader.get<SkeletonData>(url);
      if (data) sheets.push({ url: sheetUrl(url, data), type: 'picture' });
      else hasAllData = false;
    }
    loader.load(sheets, { done: (failed) => done(hasAllData && failed.length === 0) });
  }

  /** Releases the files of all figures. No figure may be visible any more. */
  releaseAll(): void {
    for (const name of this.loadedNames) {
      const url = this.urlOf(name);
      const data = loader.get<SkeletonData>(url);
      if (data) releaseSheet(sheetUrl(url, data));
      loader.release(url);
    }
    this.loadedNames.clear();
  }

  private urlOf(name: string): string {
    return `${this.filePath}${name}.json`;
  }
}

/** Returns the address of a figure's sheet. It is in the same folder as the figure's data. */
function sheetUrl(url: string, { sheet }: SkeletonData): string {
  return url.slice(0, url.lastIndexOf('/') + 1) + sheet;
}
