import type { Clock } from '#engine';
import { Handler, interfaceClock } from '#engine';
import { loadingBarComp } from '../ui/Home.gen.ts';
import { GameScreen } from '../window/GameScreen.ts';
import { loadGame } from './loadGame.ts';

declare global {
  /** Defined by the page. Loads the page again if the server has another release. */
  var reloadIfOutdated: (() => void) | undefined;
}

const TICK_INTERVAL_MS = 50;
const PROGRESS_PER_TICK = 4;
const FULL_PROGRESS = 100;

/** Pages of `m_state`. */
const [LOADING_PAGE, FAILED_PAGE] = [0, 1];

interface PackageRequest {
  readonly pkg: string;
  /** Figures to load together with the package. */
  readonly figures?: readonly string[];
  /** Gets the path and the loaded files, or null instead of the files if the player has given up. */
  readonly handler?: Handler;
}

/**
 * Covers the screen while a game's package loads. If loading fails, the player can retry. The progress bar shows the
 * time, not the loaded bytes.
 */
export class PackageLoadingWnd extends GameScreen<loadingBarComp, PackageRequest> {
  private progress = 0;
  /** Whether the player has pressed the button to retry. */
  private isRetry = false;

  constructor() {
    super(loadingBarComp);
  }

  /** The interface clock also runs while the previous game is paused. */
  override get clock(): Clock {
    return interfaceClock;
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_againBtn, () => this.retry());
    this.addButton(this.view.m_backBtn, () => this.closeAndReport(this.uiOpenData?.pkg, null));
  }

  protected override onShow(): void {
    this.isRetry = false;
    this.load();
  }

  protected override onHide(): void {
    this.clock.clearAll(this);
  }

  private retry(): void {
    this.isRetry = true;
    this.load();
  }

  private load(): void {
    this.view.m_state.selectedIndex = LOADING_PAGE;
    this.progress = 0;
    this.view.m_bar.value = 0;
    this.clock.loop(TICK_INTERVAL_MS, this, this.ProgressLoop);
    // Without a package to load, the window only shows the progress bar.
    if (!this.uiOpenData) return;
    const { pkg, figures = [] } = this.uiOpenData;
    loadGame(pkg, figures, Handler.create(this, this.loadComplete));
  }

  private ProgressLoop(): void {
    this.progress = Math.min(FULL_PROGRESS, this.progress + PROGRESS_PER_TICK);
    this.view.m_bar.value = this.progress;
  }

  private loadComplete(path: string, items: readonly unknown[] | null): void {
    console.log(items ? 'package loaded' : 'package failed', path);
    if (items) {
      this.closeAndReport(path, items);
      return;
    }
    this.view.m_state.selectedIndex = FAILED_PAGE;
    // The release of this page may have been deleted from the server.
    if (this.isRetry) globalThis.reloadIfOutdated?.();
  }

  private closeAndReport(path: string | undefined, items: readonly unknown[] | null): void {
    const handler = this.uiOpenData?.handler;
    // Close first, because the handler may start another game or throw an error.
    this.close();
    handler?.runWith(path, items);
  }
}
