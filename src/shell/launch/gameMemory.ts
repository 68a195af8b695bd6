import { interfaceClock, soundPlayer } from '#engine';
import { UiPackage } from '#toolkit';
import { SkeletonLoader } from '../SkeletonLoader.ts';
import { UiPackageLoader } from '../UiPackageLoader.ts';
import { WindowMgr } from '../window/WindowMgr.ts';

/** A game may close one window a moment before it opens the next. */
const PATIENCE_MS = 1000;

/** They stay, for the shell comes back to them. All other packages are games. */
const SHELL_PACKAGES: readonly string[] = ['Loading', 'Home', 'Setting', 'NativeAd', 'VideoBox'];

export const isGame = (packageName: string) => !SHELL_PACKAGES.includes(packageName);

/**
 * What games have loaded goes by itself, a moment after their windows have closed. With the last window of a game goes
 * its package: the windows that were kept for another showing, and all pictures. A game beneath another one is open
 * and keeps its own. Figures and sounds are light: they go together, when no game is open any more.
 */
class GameMemory {
  /** Who is about to open a window: nothing is released meanwhile. */
  private readonly expecting = new Set<object>();

  constructor() {
    WindowMgr.Instance.onWindowClosed = () => this.tidySoon();
  }

  /** Keeps everything until the same holder lets go, because it is about to open a window. */
  retain(holder: object): void {
    this.expecting.add(holder);
  }

  release(holder: object): void {
    this.expecting.delete(holder);
    this.tidySoon();
  }

  private tidySoon(): void {
    interfaceClock.once(PATIENCE_MS, this, this.tidy);
  }

  private tidy(): void {
    // Whoever lets go calls again.
    if (this.expecting.size > 0) return;
    const windows = WindowMgr.Instance;
    const open = new Set(windows.openList.map(({ packageName }) => packageName).filter(isGame));
    for (const home of UiPackage.all) {
      if (!isGame(home.name) || open.has(home.name)) continue;
      windows.disposeCached(home.name);
      UiPackageLoader.Instance.release(home);
    }
    if (open.size > 0) return;
    SkeletonLoader.instance.releaseAll();
    soundPlayer.releaseUnused();
  }
}

export const gameMemory = new GameMemory();
