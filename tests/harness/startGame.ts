import { MemoryStorage, runFor, seedRandom, storage, useStorage } from '#engine';
import { connectDriver } from '#shell/connectDriver';
import { isGame } from '#shell/launch/gameMemory';
import { launch } from '#shell/launch/launch';
import { HomeUiBinder } from '#shell/ui/Home.gen';
import { LoadingUiBinder } from '#shell/ui/Loading.gen';
import { WindowMgr } from '#shell/window/WindowMgr';
import home from '../../src/shell/content/Home.ts';
import loading from '../../src/shell/content/Loading.ts';
import { loadPackages } from './loadPackages.ts';
import type { ServedContent } from './servePackages.ts';

/** The loading window closes when its progress bar is full, which takes some time. */
const LOADING_MS = 3000;
const RANDOM_SEED = 1;

/** Storage of the player in the game that was started last. */
export let playerStorage = new MemoryStorage();
/** Opens this game with the current `playerStorage`. */
let openLatestGame = (): void => {};

/**
 * Starts a game for a new player, as the launcher does. `content` are the exports of the game's content modules, so nothing
 * has to be built. Import the game's `launch.ts` in the test. Then play with `runFor`, the game's events, `keys.ts` and
 * `fingers.ts`. Animations run as in the real game if `content` includes the figures. Random numbers are the same in every
 * run; use `seedRandom` to change them.
 *
 *     beforeEach(() => startGame('ZuriDevo', content, figures));
 *     test('…', () => {
 *       const { view } = WindowMgr.Instance.getOpenWindow(ZuriDevoGameWnd)!;
 */
export function startGame(name: string, ...content: readonly ServedContent[]): void {
  // Closing a game can change the save, so this must happen before the new player's storage is used.
  WindowMgr.Instance.clearAll();
  seedRandom(RANDOM_SEED);
  playerStorage = new MemoryStorage();
  openLatestGame = () => openGame(name, content);
  openLatestGame();
}

/** Closes the page without saving, then opens the game again with the data that was stored before. */
export function reloadGame(): void {
  storage.stopSaving();
  WindowMgr.Instance.clearAll();
  openLatestGame();
}

function openGame(name: string, content: readonly ServedContent[]): void {
  useStorage(playerStorage);
  loadPackages([home, loading], content);
  connectDriver();
  HomeUiBinder.bindAll();
  LoadingUiBinder.bindAll();
  launch(name);
  runFor(LOADING_MS);
  const isOpen = WindowMgr.Instance.stack.some(({ packageName }) => isGame(packageName));
  if (!isOpen) throw new Error(`${name} has not opened. Does the test import its launch.ts?`);
}
