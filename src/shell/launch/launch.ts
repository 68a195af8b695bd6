import { Tips } from '#core/Tips';
import { Handler, interfaceClock } from '#engine';
import type { ComponentClassWithUrl } from '#toolkit';
import { UiPackage } from '#toolkit';
import { WITHOUT_EFFECT, WindowMgr } from '../window/WindowMgr.ts';
import { gameMemory, isGame } from './gameMemory.ts';
import type { PackageFiles } from './loadGame.ts';
import { loadGame } from './loadGame.ts';
import { PackageLoadingWnd } from './PackageLoadingWnd.ts';
import { VideoBoxGate } from './VideoBoxGate.ts';

/** Describes how to start a game. Each game adds its own description, so the shell doesn't depend on any game. */
export interface Launch {
  /** Path of the package without file extension, for example "subpack2/fgui/zuriDevo". */
  readonly path: string;
  /** Registers the generated classes of the package's components. */
  readonly bindAll: () => void;
  /** Component classes with additional behaviour. They replace the generated ones. */
  readonly customClasses?: readonly ComponentClassWithUrl[];
  /** Opens the first window. Gets the arguments that were passed to `launch`. */
  readonly open: (...args: readonly unknown[]) => void;
  /** Figures to load before the first window opens, for example "zuriDevo/1". All others load during the game. */
  readonly figures?: readonly string[];
  readonly skipsVideoBox?: boolean;
  /** Whether the current screen stays visible while the package loads. */
  readonly skipsLoadingScreen?: boolean;
}

/** All games that can be started, by name, for example "launchZuriDevo". */
const launches = new Map<string, Launch>();

/** Adds a game under a name: `addLaunch('launchZuriDevo', { … })`. */
export function addLaunch(name: string, description: Launch): void {
  launches.set(name, description);
}

export const launchNames = (): string[] => [...launches.keys()];

/** Whether the game is part of this package. */
export const isGameAvailable = (name: string): boolean => launches.has(name);

/** If a game without a loading screen takes longer than this to load, the player sees a message. */
const LOADING_MESSAGE_DELAY_MS = 700;

/** Whether a game is loading. */
let isLoading = false;

/**
 * Starts the game that was added under this name. The prefix "launch" can be left out: `launch('ZuriDevo')`. Does
 * nothing while another game is loading.
 */
export function launch(name: string, ...args: readonly unknown[]): void {
  findAndLoad(name, (game) => openGame(game, args));
}

/** Closes all open games and starts another one. For the game list, which may be open in front of a game. */
export function switchToGame(name: string, ...args: readonly unknown[]): void {
  findAndLoad(name, (game) => {
    closeGames();
    openGame(game, args);
  });
}

/** Closes the windows of all games. The launcher stays open. */
export function closeGames(): void {
  const windows = WindowMgr.Instance;
  const games = windows.openList.filter(({ packageName }) => isGame(packageName));
  // From top to bottom. A game also closes its pop-ups, and none of them may be closed twice.
  for (const window of games.reverse()) windows.closeWindow(window, WITHOUT_EFFECT);
}

/** Loads a game by its name and passes it to `onLoaded`. Does nothing while another game is loading. */
function findAndLoad(name: string, onLoaded: (game: Launch) => void): void {
  if (isLoading) return;
  const game = findGame(name);
  if (game) loadGameFiles(game, onLoaded);
  else Tips.showTips('敬请期待！');
}

/** Loads a game and passes it to `onLoaded`, or reports the failure. Meanwhile, nothing is released from memory. */
function loadGameFiles(game: Launch, onLoaded: (game: Launch) => void): void {
  isLoading = true;
  gameMemory.pauseReleasing(game);
  startLoading(game, (_path, files) => {
    isLoading = false;
    try {
      if (files) onLoaded(game);
      else reportFailure(game);
    } finally {
      gameMemory.resumeReleasing(game);
    }
  });
}

/** Finds a game by its name, with or without the prefix "launch". */
function findGame(name: string): Launch | undefined {
  return launches.get(name) ?? launches.get(`launch${name}`);
}

/** Loads a game behind the loading screen, or behind the current screen if the game wants that. */
function startLoading(game: Launch, done: (path: string, files: PackageFiles) => void): void {
  const { path, figures = [], skipsLoadingScreen } = game;
  const handler = Handler.create(null, done);
  if (skipsLoadingScreen) {
    interfaceClock.once(LOADING_MESSAGE_DELAY_MS, game, showMessageIfStillLoading);
    loadGame(path, figures, handler);
  } else {
    // This window loads the game itself.
    WindowMgr.Instance.openWindow(PackageLoadingWnd, { pkg: path, figures, handler });
  }
}

function showMessageIfStillLoading(): void {
  if (isLoading) Tips.showTips('正在打开…');
}

/** The loading screen has its own page for failures. */
function reportFailure({ skipsLoadingScreen }: Launch): void {
  if (skipsLoadingScreen) Tips.showTips('加载失败，请检查网络后重试');
}

function openGame(
  { bindAll, customClasses = [], open, skipsVideoBox }: Launch,
  args: readonly unknown[],
): void {
  // `bindAll` registers the generated classes again, so the custom classes have to follow.
  bindAll();
  for (const customClass of customClasses) UiPackage.register(customClass.URL, customClass);
  const openFirstWindow = () => {
    // A pop-up that was opened while the game was loading would pause the game, hidden behind it.
    WindowMgr.Instance.closeAllWindows();
    open(...args);
  };
  if (skipsVideoBox) openFirstWindow();
  else VideoBoxGate.Instance.showWnd(Handler.create(null, openFirstWindow));
}
