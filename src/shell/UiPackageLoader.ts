import type { FileItem, Handler } from '#engine';
import { loader, releaseSheet } from '#engine';
import type { LoadedPackage, PackageData } from '#toolkit';
import { UiPackage, uiSettings } from '#toolkit';

const HIGH_PRIORITY = 1;
const LOW_PRIORITY = 4;

/** Loads a UI package: its data, its sheets of pictures, and extra files if needed. */
export class UiPackageLoader {
  private static _instance: UiPackageLoader | null = null;
  private static _lowPriorityInstance: UiPackageLoader | null = null;

  private constructor(readonly priority: number) {}

  static get Instance(): UiPackageLoader {
    UiPackageLoader._instance ??= new UiPackageLoader(HIGH_PRIORITY);
    return UiPackageLoader._instance;
  }

  static get lowPriorityInstance(): UiPackageLoader {
    UiPackageLoader._lowPriorityInstance ??= new UiPackageLoader(LOW_PRIORITY);
    return UiPackageLoader._lowPriorityInstance;
  }

  /**
   * Loads the package at `path`, which has no file extension. `completion` gets the path and the loaded files, or null
   * instead of the files if the package could not be loaded. `progress` gets numbers from 0 to 1.
   */
  Load(
    path: string,
    extras: readonly FileItem[] | null = null,
    completion: Handler | null = null,
    progress: Handler | null = null,
  ): void {
    const url = packageUrl(path);
    const finish = (items: readonly FileItem[] | null) => {
      // Unlike `completion`, this handler can be called again and again until it is disabled.
      progress?.disable();
      completion?.runWith(path, items);
    };
    loader.load([{ url, type: 'json', requiredJsonKey: 'items' }], {
      done: () => {
        const loadedPackage = findLoadedPackage(path) ?? addPackage(path, url);
        if (loadedPackage) this.loadFiles(loadedPackage, extras ?? [], progress, finish);
        else finish(null);
      },
    });
  }

  /** Loads the sheets and the extra files. Only missing sheets count as a failure. */
  private loadFiles(
    { sheetUrls }: LoadedPackage,
    extras: readonly FileItem[],
    progress: Handler | null,
    finish: (items: readonly FileItem[] | null) => void,
  ): void {
    const sheets = sheetUrls.map((url): FileItem => ({ url, type: 'picture' }));
    const items = [...sheets, ...extras].map((item) => ({ ...item, priority: this.priority }));
    loader.load(items, {
      onProgress: (loadedShare) => progress?.runWith(loadedShare),
      done: (failed) => {
        const isSheetMissing = sheetUrls.some((url) => failed.includes(url));
        finish(isSheetMissing ? null : items);
      },
    });
  }

  /** Releases a package and its files. Nothing created from it may be visible any more. */
  release(loadedPackage: LoadedPackage): void {
    loader.release(packageUrl(loadedPackage.path));
    loadedPackage.sheetUrls.forEach(releaseSheet);
    UiPackage.remove(loadedPackage.name);
  }
}

function packageUrl(path: string): string {
  return `${path}.${uiSettings.packageExtension}`;
}

function findLoadedPackage(path: string): LoadedPackage | null {
  return UiPackage.get(path.slice(path.lastIndexOf('/') + 1));
}

function addPackage(path: string, url: string): LoadedPackage | null {
  const data = loader.get<PackageData>(url);
  return data ? UiPackage.add(path, data) : null;
}
