import { Texture } from 'pixi.js';
import type { SkeletonData } from '#animation';
import { SkeletonTemplate } from '#animation';
import type { FileItem, Handler } from '#engine';
import { loader, pictureSource, releaseSheet } from '#engine';

/** Loads jointed figures by name, as "zuriDevo/1". */
export class SkeletonLoader {
  private static _instance: SkeletonLoader | null = null;
  readonly filePath = 'subpack2/sk/';
  private readonly names = new Set<string>();

  static get instance(): SkeletonLoader {
    SkeletonLoader._instance ??= new SkeletonLoader();
    return SkeletonLoader._instance;
  }

  /** The handler gets a new template. It never runs when the file could not be loaded or its caller is gone. */
  loadTemplet(name: string, handler: Handler): void {
    this.fetch([name], () => {
      const url = this.urlOf(name);
      const data = loader.get<SkeletonData>(url);
      const sheet = data && sheetOf(url, data);
      if (!sheet || !loader.get(sheet)) return;
      const texture = () => new Texture({ source: pictureSource(sheet, data.resolution) });
      handler.runWith(SkeletonTemplate.parse(data, texture));
    });
  }

  /** Loads the files of figures before they are wanted; `done` runs also when some did not come. */
  fetch(names: readonly string[], done: () => void = () => {}): void {
    for (const name of names) this.names.add(name);
    const urls = names.map((name) => this.urlOf(name));
    const loadSheets = () => {
      const sheets = urls.flatMap((url): FileItem[] => {
        const data = loader.get<SkeletonData>(url);
        return data ? [{ url: sheetOf(url, data), type: 'picture' }] : [];
      });
      loader.load(sheets, { done });
    };
    loader.load(
      urls.map((url) => ({ url, type: 'json' })),
      { done: loadSheets },
    );
  }

  /** Forgets all figures: none may be shown any more. */
  releaseAll(): void {
    for (const name of this.names) {
      const url = this.urlOf(name);
      const data = loader.get<SkeletonData>(url);
      if (data) releaseSheet(sheetOf(url, data));
      loader.release(url);
    }
    this.names.clear();
  }

  private urlOf(name: string): string {
    return `${this.filePath}${name}.json`;
  }
}

/** Its picture lies beside its description. */
function sheetOf(url: string, { sheet }: SkeletonData): string {
  return url.slice(0, url.lastIndexOf('/') + 1) + sheet;
}
