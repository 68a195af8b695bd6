import { Tips } from '#core/Tips';
import { Handler, interfaceClock } from '#engine';
import type { BoundClass } from '#toolkit';
import { UiPackage } from '#toolkit';
import { WindowMgr } from '../window/WindowMgr.ts';
import { gameMemory, isGame } from './gameMemory.ts';
import { loadGame } from './loadGame.ts';
import { PackageLoadingWnd } from './PackageLoadingWnd.ts';
import { VideoBoxGate } from './VideoBoxGate.ts';

/** How one game is started. Each game adds its own from its folder; the shell knows none of them. */
export interface Launch {
  /** The package's path without extension, as "subpack2/fgui/zuriDevo". */
  readonly path: string;
  /** Registers the package's component classes. */
  readonly bindAll: () => void;
  /** Classes with behaviour of their own, registered over the plain ones. */
  readonly customClasses?: readonly BoundClass[];
  /** Opens the first window, with what the caller of the launch passed. */
  readonly open: (...args: readonly unknown[]) => void;
  /** Figures that are there when the first window opens, as "zuriDevo/1". The others come while they are played. */
  readonly figures?: readonly string[];
  readonly skipsVideoBox?: boolean;
  /** Leaves the calling screen on view while the package loads. */
  readonly skipsLoadingScreen?: boolean;
}

const operations = new Map<string, Launch>();

/** Makes a launch operation known: `addLaunch('launchZuriDevo', { … })`. */
export function addLaunch(name: string, operation: Launch): void {
  operations.set(name, operation);
}

export const launchNames = (): string[] => [...operations.keys()];

/** Whether there is such a game already. */
export const isGameAvailable = (name: string): boolean => operations.has(name);

/** After so long without a loading window the player is told that his game is coming. */
const LOADING_MESSAGE_DELAY_MS = 700;

/** Whether a game is on its way. */
let isLoading = false;

/** Starts a game by the name of its operation, with or without the word "launch". One at a time. */
export function launch(name: string, ...args: readonly unknown[]): void {
  loadGameFiles(name, (operation) => openGame(operation, args));
}

/** Starts a game in place of all that are open: the one that has asked for the game list stands beneath it. */
export function switchToGame(name: string, ...args: readonly unknown[]): void {
  loadGameFiles(name, (operation) => {
    closeGames();
    openGame(operation, args);
  });
}

export function closeGames(): void {
  const windows = WindowMgr.Instance;
  const games = windows.openList.filter(({ packageName }) => isGame(packageName));
  // From above: each takes along what stands over it.
  for (const window of games.reverse()) windows.closeWindow(window, false);
}

function loadGameFiles(name: string, onLoaded: (operation: Launch) => void): void {
  if (isLoading) return;
  const operation = operations.get(name) ?? operations.get(`launch${name}`);
  if (!operation) {
    Tips.showTips('敬请期待！');
    return;
  }
  const { path, figures = [], skipsLoadingScreen } = operation;
  const handler = Handler.create(null, (_path: string, items: readonly unknown[] | null) => {
    isLoading = false;
    try {
      if (items) onLoaded(operation);
      else if (skipsLoadingScreen) Tips.showTips('加载失败，请检查网络后重试');
    } finally {
      gameMemory.release(handler);
    }
  });
  isLoading = true;
  gameMemory.retain(handler);
  if (skipsLoadingScreen) {
    interfaceClock.once(LOADING_MESSAGE_DELAY_MS, operation, () => isLoading && Tips.showTips('正在打开…'));
    loadGame(path, figures, handler);
  } else WindowMgr.Instance.openWindow(PackageLoadingWnd, { pkg: path, figures, handler });
}

function openGame(
  { bindAll, customClasses = [], open, skipsVideoBox }: Launch,
  args: readonly unknown[],
): void {
  // The plain classes first: each launch puts them back.
  bindAll();
  for (const customClass of customClasses) UiPackage.register(customClass.URL, customClass);
  const openFirstWindow = () => {
    // What the player has opened meanwhile would hold the game, unseen beneath it.
    WindowMgr.Instance.closeAllWindows();
    open(...args);
  };
  if (skipsVideoBox) openFirstWindow();
  else VideoBoxGate.Instance.showWnd(Handler.create(null, openFirstWindow));
}
