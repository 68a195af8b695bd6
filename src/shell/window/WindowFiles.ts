import type { FileItem } from '#engine';
import { Handler, loader } from '#engine';
import { UiPackage } from '#toolkit';
import { UiPackageLoader } from '../UiPackageLoader.ts';
import type { BaseWindow } from './BaseWindow.ts';

interface WindowRequest {
  readonly window: BaseWindow;
  readonly isGoingBack: boolean;
}

/** Loads the packages and files that windows need, for one window at a time. */
export class WindowFiles {
  private currentRequest: WindowRequest | null = null;
  private queue: WindowRequest[] = [];

  constructor(
    /** Called when the files of a window have loaded. */
    private readonly onReady: (window: BaseWindow, isGoingBack: boolean) => void,
    /** Called when they could not be loaded. */
    private readonly onFailed: (window: BaseWindow) => void,
  ) {}

  /** The window whose files are loading now. */
  get loadingWindow(): BaseWindow | null {
    return this.currentRequest?.window ?? null;
  }

  /** Loads the files of a window, or puts the window into the queue if another one is loading. */
  load(window: BaseWindow, isGoingBack: boolean): void {
    const request = { window, isGoingBack };
    if (this.currentRequest) this.queue.push(request);
    else this.start(request);
  }

  private start(request: WindowRequest): void {
    this.currentRequest = request;
    loadFiles(request.window, (failedUrls) => this.onComplete(failedUrls));
  }

  /** Forgets all windows that are waiting for files. */
  clear(): void {
    this.currentRequest = null;
    this.queue = [];
  }

  private onComplete(failedUrls: readonly string[]): void {
    if (this.currentRequest) this.finish(this.currentRequest, failedUrls);
    this.currentRequest = null;
    const next = this.queue.shift();
    if (next) this.start(next);
  }

  private finish({ window, isGoingBack }: WindowRequest, failedUrls: readonly string[]): void {
    if (failedUrls.length === 0) {
      this.onReady(window, isGoingBack);
      return;
    }
    console.log('加载失败: ', ...failedUrls);
    this.onFailed(window);
  }
}

type OnLoaded = (failedUrls: readonly string[]) => void;

/** Loads the package of a window together with its files, or only the files if there is no package. */
function loadFiles({ packageURL, loaddata }: BaseWindow, done: OnLoaded): void {
  if (packageURL) loadPackage(packageURL, loaddata, done);
  else loader.load(loaddata, { onProgress: logProgress, done });
}

/** Loads a package and additional files. */
function loadPackage(path: string, files: readonly FileItem[], done: OnLoaded): void {
  // Progress is reported more than once.
  const once = false;
  const progressHandler = Handler.create(null, logProgress, [], once);
  const onPackageLoaded = (_path: string, items: readonly FileItem[] | null): void => {
    const failedFiles = files.filter(({ url }) => loader.get(url) === null);
    done([...(items ? [] : [path]), ...failedFiles.map(({ url }) => url)]);
  };
  UiPackageLoader.Instance.Load(path, files, Handler.create(null, onPackageLoaded), progressHandler);
}

function logProgress(loadedShare: number): void {
  console.log('加载进度:', loadedShare);
}

/** Releases the package and the files that were loaded for a window. */
export function releaseFiles({ loaddata, packageURL, packageName }: BaseWindow): void {
  for (const { url } of loaddata) loader.release(url);
  const loadedPackage = packageURL ? UiPackage.get(packageName) : null;
  if (loadedPackage) UiPackageLoader.Instance.release(loadedPackage);
}
