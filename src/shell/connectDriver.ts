/*
 * Hands the driver functions rather than fixed values, so each call reads the window stack and the
 * save as they are at that moment.
 */
import { driver } from '#engine';
import { GameData } from '#savedata/GameData';
import { SaveStore } from '#savedata/SaveStore';
import { closeGames, launch, launchNames } from './launch/launch.ts';
import { WindowMgr } from './window/WindowMgr.ts';

/** Connects the engine's test driver with the windows, the games and the save. */
export function connectDriver(): void {
  driver.connect({
    windows: () =>
      WindowMgr.Instance.stack.map((window) => ({ name: window.constructor.name, view: window.view })),
    launch,
    launches: launchNames,
    goHome: closeGames,
    save: () => GameData.inst.gameData,
    load(data) {
      SaveStore.inst.saveData(SaveStore.SAVE_KEY, JSON.stringify(data));
      // Must follow the write: the running game data starts again from the save just stored.
      GameData.inst.init();
    },
  });
}
