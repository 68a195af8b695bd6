import { interfaceClock, soundPlayer } from '#engine';
import { UiPackage } from '#toolkit';
import { SkeletonLoader } from '../SkeletonLoader.ts';
import { UiPackageLoader } from '../UiPackageLoader.ts';
import { WindowMgr } from '../window/WindowMgr.ts';

/** A game may close one window shortly before it opens the next one. */
const RELEASE_DELAY_MS = 1000;

/** Packages of the shell, which are never released. All others belong to games. */
const SHELL_PACKAGES: readonly string[] = ['Loading', 'Home', 'Setting', 'NativeAd', 'VideoBox'];

export const isGame = (packageName: string) => !SHELL_PACKAGES.includes(packageName);

/**
 * Releases what games have loaded, shortly after their windows have closed. When the last window of a game closes, its
 * package is released, together with its pictures and the windows that were kept for reuse. A game that is still open
 * behind another one keeps its package. Figures and sounds are small, so they are released together when no game is
 * open.
 */
class GameMemory {
  /** Objects that are about to open a window. Nothing is released meanwhile. */
  private readonly openers = new Set<object>();

  constructor() {
    WindowMgr.Instance.onWindowClosed = () => this.releaseUnusedSoon();
  }

  /** Call this before `opener` opens a window. Nothing is released until you call `resumeReleasing(opener)`. */
  pauseReleasing(opener: object): void {
    this.openers.add(opener);
  }

  /** Call this when `opener` has opened its window, or will not open it. */
  resumeReleasing(opener: object): void {
    this.openers.delete(opener);
    this.releaseUnusedSoon();
  }

  private releaseUnusedSoon(): void {
    interfaceClock.once(RELEASE_DELAY_MS, this, this.releaseUnused);
  }

  /** Releases everything that no open game needs. Does nothing while a window is about to open. */
  private releaseUnused(): void {
    const isWindowOpening = this.openers.size > 0;
    if (isWindowOpening) return;
    const openGames = findOpenGames();
    releasePackagesExcept(openGames);
    if (openGames.size === 0) {
      SkeletonLoader.instance.releaseAll();
      soundPlayer.releaseUnused();
    }
  }
}

/** Returns the package names of all games that have an open window. */
function findOpenGames(): Set<string> {
  const openPackages = WindowMgr.Instance.openList.map(({ packageName }) => packageName);
  return new Set(openPackages.filter(isGame));
}

/** Releases the packages of all other games, together with the closed windows that were kept for reuse. */
function releasePackagesExcept(openGames: ReadonlySet<string>): void {
  const unusedPackages = UiPackage.all.filter(({ name }) => isGame(name) && !openGames.has(name));
  for (const unusedPackage of unusedPackages) {
    WindowMgr.Instance.disposeCached(unusedPackage.name);
    UiPackageLoader.Instance.release(unusedPackage);
  }
}

export const gameMemory = new GameMemory();
