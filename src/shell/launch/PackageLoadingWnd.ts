import type { Clock } from '#engine';
import { Handler, interfaceClock } from '#engine';
import { SkeletonLoader } from '../SkeletonLoader.ts';
import { UiPackageLoader } from '../UiPackageLoader.ts';
import { loadingBarComp } from '../ui/Home.gen.ts';
import { BaseWindow } from '../window/BaseWindow.ts';

const TICK_MS = 50;
const TICK_PROGRESS = 4;
const FULL = 100;

interface Loading {
  readonly pkg: string;
  /** Figures that come with it. A missing one holds nobody up. */
  readonly figures?: readonly string[];
  /** Gets the path and the files that came, or null in their place when the package could not be loaded. */
  readonly handler?: Handler;
}

/** Covers the screen while a game's package loads. Its bar shows time, not bytes. */
export class PackageLoadingWnd extends BaseWindow<loadingBarComp, Loading> {
  private progress = 0;

  constructor() {
    super(loadingBarComp);
    this.isFullWindow = true;
    this.covers = true;
    this.showEffect = false;
  }

  /** A game that is paused may start another. */
  override get clock(): Clock {
    return interfaceClock;
  }

  protected override onShow(): void {
    this.progress = 0;
    this.view.m_bar.value = 0;
    this.clock.loop(TICK_MS, this, this.ProgressLoop);
    if (!this.uiOpenData) return;
    const { pkg, figures = [] } = this.uiOpenData;
    // Both are on their way at once; the second call only waits for the first.
    SkeletonLoader.instance.fetch(figures);
    const onPackage = (path: string, items: readonly unknown[] | null) =>
      SkeletonLoader.instance.fetch(items ? figures : [], () => this.loadComplete(path, items));
    UiPackageLoader.Instance.Load(pkg, null, Handler.create(this, onPackage));
  }

  protected override onHide(): void {
    this.clock.clearAll(this);
  }

  private ProgressLoop(): void {
    this.progress = Math.min(FULL, this.progress + TICK_PROGRESS);
    this.view.m_bar.value = this.progress;
  }

  private loadComplete(path: string, items: readonly unknown[] | null): void {
    console.log(items ? 'package loaded' : 'package failed', path);
    const handler = this.uiOpenData?.handler;
    // First: the game may start another one at once, or fail to begin.
    this.close();
    handler?.runWith(path, items);
  }
}
