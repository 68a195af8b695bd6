import { interfaceClock, soundPlayer } from '#engine';
import { UiPackage } from '#toolkit';
import { SkeletonLoader } from '../SkeletonLoader.ts';
import { UiPackageLoader } from '../UiPackageLoader.ts';
import { WindowMgr } from '../window/WindowMgr.ts';

/** A game may close one window a moment before it opens the next. */
const RELEASE_DELAY_MS = 1000;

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
  private readonly holders = new Set<object>();

  constructor() {
    WindowMgr.Instance.onWindowClosed = () => this.releaseUnusedSoon();
  }

  /** Keeps everything until the same holder lets go, because it is about to open a window. */
  retain(holder: object): void {
    this.holders.add(holder);
  }

  release(holder: object): void {
    this.holders.delete(holder);
    this.releaseUnusedSoon();
  }

  private releaseUnusedSoon(): void {
    interfaceClock.once(RELEASE_DELAY_MS, this, this.releaseUnused);
  }

  private releaseUnused(): void {
    // Whoever lets go calls again.
    if (this.holders.size > 0) return;
    const windows = WindowMgr.Instance;
    const openPackages = new Set(windows.openList.map(({ packageName }) => packageName).filter(isGame));
    for (const loadedPackage of UiPackage.all) {
      if (!isGame(loadedPackage.name) || openPackages.has(loadedPackage.name)) continue;
      windows.disposeCached(loadedPackage.name);
      UiPackageLoader.Instance.release(loadedPackage);
    }
    if (openPackages.size > 0) return;
    SkeletonLoader.instance.releaseAll();
    soundPlayer.releaseUnused();
  }
}

export const gameMemory = new GameMemory();
