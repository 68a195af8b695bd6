import { Texture } from 'pixi.js';
import type { SkeletonData } from '#animation';
import { SkeletonTemplate } from '#animation';
import type { FileItem, Handler } from '#engine';
import { interfaceClock, loader, pictureSource, releaseSheet } from '#engine';

/** Between two tries to load a figure that somebody waits for. */
const RETRY_DELAY_MS = 3000;

/** Loads jointed figures by name, as "zuriDevo/1". */
export class SkeletonLoader {
  private static _instance: SkeletonLoader | null = null;
  readonly filePath = 'subpack2/sk/';
  private readonly loadedNames = new Set<string>();

  static get instance(): SkeletonLoader {
    SkeletonLoader._instance ??= new SkeletonLoader();
    return SkeletonLoader._instance;
  }

  /**
   * The handler gets a new template. A file that could not be loaded is asked for again, for as long as the caller of
   * the handler is there.
   */
  loadTemplet(name: string, handler: Handler): void {
    this.preload([name], (complete) => {
      const url = this.urlOf(name);
      const data = loader.get<SkeletonData>(url);
      if (!complete || !data) {
        const retry = () => this.loadTemplet(name, handler);
        interfaceClock.once(RETRY_DELAY_MS, handler.caller ?? handler, retry);
        return;
      }
      const sheet = sheetUrl(url, data);
      const createTexture = () => new Texture({ source: pictureSource(sheet, data.resolution) });
      handler.runWith(SkeletonTemplate.parse(data, createTexture));
    });
  }

  /** Loads the files of figures before they are wanted, and tells whether all have come. */
  preload(names: readonly string[], done: (complete: boolean) => void = () => {}): void {
    for (const name of names) this.loadedNames.add(name);
    const urls = names.map((name) => this.urlOf(name));
    const loadSheets = () => {
      const sheets = urls.flatMap((url): FileItem[] => {
        const data = loader.get<SkeletonData>(url);
        return data ? [{ url: sheetUrl(url, data), type: 'picture' }] : [];
      });
      const hasAllData = sheets.length === names.length;
      loader.load(sheets, { done: (failed) => done(hasAllData && failed.length === 0) });
    };
    loader.load(
      urls.map((url) => ({ url, type: 'json', has: 'sheet' })),
      { done: loadSheets },
    );
  }

  /** Forgets all figures: none may be shown any more. */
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

/** Its picture lies beside its description. */
function sheetUrl(url: string, { sheet }: SkeletonData): string {
  return url.slice(0, url.lastIndexOf('/') + 1) + sheet;
}
