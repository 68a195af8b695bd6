import { Handler, loader } from '#engine';
import { UiPackage } from '#toolkit';
import { UiPackageLoader } from '../UiPackageLoader.ts';
import type { BaseWindow } from './BaseWindow.ts';

interface Waiting {
  readonly window: BaseWindow;
  readonly isBack: boolean;
}

/** Loads what windows need of their own, a package or files, for one window after the other. */
export class WindowFiles {
  private loading: Waiting | null = null;
  private waiting: Waiting[] = [];

  constructor(
    /** Hears of a window that can be shown now. */
    private readonly onReady: (window: BaseWindow, isBack: boolean) => void,
    /** Hears of one whose files did not come. */
    private readonly onLost: (window: BaseWindow) => void,
  ) {}

  /** The window whose files are on their way. */
  get window(): BaseWindow | null {
    return this.loading?.window ?? null;
  }

  load(window: BaseWindow, isBack: boolean): void {
    if (this.loading) {
      this.waiting.push({ window, isBack });
      return;
    }
    this.loading = { window, isBack };
    const { packageURL, loaddata } = window;
    const done = Handler.create(this, this.onComplete);
    loader.onError(this, this.onError);
    if (packageURL) {
      const progress = Handler.create(this, this.onProgress, [], false);
      UiPackageLoader.Instance.Load(packageURL, loaddata, done, progress);
    } else {
      loader.load(loaddata, { onProgress: (part) => this.onProgress(part), done: () => done.run() });
    }
  }

  /** Nobody waits for anything any more. */
  clear(): void {
    this.loading = null;
    this.waiting = [];
  }

  /** Runs after an error, too. */
  private onComplete(): void {
    loader.offError(this, this.onError);
    if (this.loading) this.onReady(this.loading.window, this.loading.isBack);
    this.loading = null;
    const next = this.waiting.shift();
    if (next) this.load(next.window, next.isBack);
  }

  private onProgress(part: number): void {
    console.log('加载进度:', part);
  }

  private onError(error: unknown): void {
    console.log('加载失败: ', error);
    const { window } = this;
    this.loading = null;
    if (window) this.onLost(window);
  }
}

/** Gives back what a window has loaded of its own. */
export function releaseFiles({ loaddata, packageURL, packageName }: BaseWindow): void {
  for (const { url } of loaddata) loader.release(url);
  const home = packageURL ? UiPackage.get(packageName) : null;
  if (home) UiPackageLoader.Instance.release(home);
}
