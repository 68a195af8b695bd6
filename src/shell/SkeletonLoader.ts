import { Texture } from 'pixi.js';
import type { SkeletonData } from '#animation';
import { SkeletonTemplate } from '#animation';
import type { Handler } from '#engine';
import { loader, pictureSource } from '#engine';

/** Loads jointed figures by name, as "zuriDevo/1". */
export class SkeletonLoader {
  private static _instance: SkeletonLoader | null = null;
  readonly filePath = 'subpack2/sk/';

  static get instance(): SkeletonLoader {
    SkeletonLoader._instance ??= new SkeletonLoader();
    return SkeletonLoader._instance;
  }

  /** The handler gets a new template. It never runs when the file could not be loaded or its caller is gone. */
  loadTemplet(name: string, handler: Handler): void {
    const url = `${this.filePath}${name}.json`;
    loader.load([{ url, type: 'json' }], {
      done: () => {
        const data = loader.get<SkeletonData>(url);
        if (!data) return;
        const sheetUrl = url.slice(0, url.lastIndexOf('/') + 1) + data.sheet;
        loader.load([{ url: sheetUrl, type: 'picture' }], {
          done: (failed) => {
            if (failed.length) return;
            const texture = () => new Texture({ source: pictureSource(sheetUrl, data.resolution) });
            handler.runWith(SkeletonTemplate.parse(data, texture));
          },
        });
      },
    });
  }
}
