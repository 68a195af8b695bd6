import type { FileItem, Handler } from '#engine';
import { loader, releaseSheet } from '#engine';
import type { LoadedPackage, PackageData } from '#toolkit';
import { UiPackage, uiSettings } from '#toolkit';

const FIRST = 1;
const LATER = 4;

/** Loads a package whole: its description, the sheets that its pictures lie on, and what else is asked for. */
export class UiPackageLoader {
  private static _instance: UiPackageLoader | null = null;
  private static later: UiPackageLoader | null = null;

  private constructor(readonly priority: number) {}

  static get Instance(): UiPackageLoader {
    UiPackageLoader._instance ??= new UiPackageLoader(FIRST);
    return UiPackageLoader._instance;
  }

  static get lowPriorityInstance(): UiPackageLoader {
    UiPackageLoader.later ??= new UiPackageLoader(LATER);
    return UiPackageLoader.later;
  }

  /**
   * `path` is the package's without extension. The completion gets the path and the files that came for it,
   * or null in their place when the package could not be loaded; the progress handler goes from 0 to 1.
   */
  Load(
    path: string,
    extras: readonly FileItem[] | null = null,
    completion: Handler | null = null,
    progress: Handler | null = null,
  ): void {
    const url = urlOf(path);
    const finish = (items: readonly FileItem[] | null) => {
      progress?.recycle();
      completion?.runWith(path, items);
    };
    loader.load([{ url, type: 'json', requiredKey: 'items' }], {
      done: () => {
        const home = knownPackage(path) ?? register(path, url);
        if (!home) {
          finish(null);
          return;
        }
        const sheets = home.sheetUrls.map((sheet): FileItem => ({ url: sheet, type: 'picture' }));
        const items = [...sheets, ...(extras ?? [])].map((item) => ({ ...item, priority: this.priority }));
        loader.load(items, {
          onProgress: (part) => progress?.runWith(part),
          done: (failed) => finish(sheets.some((sheet) => failed.includes(sheet.url)) ? null : items),
        });
      },
    });
  }

  /** Forgets a package with all of its files. Nothing made of it may be shown any more. */
  release(home: LoadedPackage): void {
    loader.release(urlOf(home.path));
    home.sheetUrls.forEach(releaseSheet);
    UiPackage.remove(home.name);
  }
}

function urlOf(path: string): string {
  return `${path}.${uiSettings.packageExtension}`;
}

function knownPackage(path: string): LoadedPackage | null {
  return UiPackage.get(path.slice(path.lastIndexOf('/') + 1));
}

function register(path: string, url: string): LoadedPackage | null {
  const data = loader.get<PackageData>(url);
  return data ? UiPackage.add(path, data) : null;
}
