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

/** The loading window fills its bar first. */
const LOADING_MS = 3000;
const SEED = 1;

/** What the player of the game that was started last has stored. */
export let playerStorage = new MemoryStorage();
/** Opens that game for whoever comes with this memory. */
let enter = (): void => {};

/**
 * Starts a game as the launcher does, for a new player, straight from what its content modules export: nothing has to
 * be built. The test imports the game's `launch.ts`, and plays by `runFor`, by the game's events, by keys and by
 * `fingers.ts`. Figures walk, strike and end as in the game, if their descriptions are among the content. Chance is the
 * same in every run; `seedRandom` changes it.
 *
 *     beforeEach(() => startGame('ZuriDevo', content, figures));
 *     test('…', () => {
 *       const { view } = WindowMgr.Instance.getOpenWindow(ZuriDevoGameWnd)!;
 */
export function startGame(name: string, ...content: readonly ServedContent[]): void {
  // What the player before still has open would be settled in the new one's save.
  WindowMgr.Instance.clearAll();
  seedRandom(SEED);
  playerStorage = new MemoryStorage();
  enter = () => open(name, content);
  enter();
}

/** The page goes as it stands, and the player comes back to the same game with what was stored by then. */
export function reloadGame(): void {
  storage.stopSaving();
  WindowMgr.Instance.clearAll();
  enter();
}

function open(name: string, content: readonly ServedContent[]): void {
  useStorage(playerStorage);
  loadPackages([home, loading], content);
  connectDriver();
  HomeUiBinder.bindAll();
  LoadingUiBinder.bindAll();
  launch(name);
  runFor(LOADING_MS);
  const isOpen = WindowMgr.Instance.stack.some(({ packageName }) => isGame(packageName));
  if (!isOpen) throw new Error(`${name} does not open. Does the test import its launch.ts?`);
}
