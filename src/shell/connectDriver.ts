import { driver } from '#engine';
import { GameData } from '#savedata/GameData';
import { SaveStore } from '#savedata/SaveStore';
import { closeGames, launch, launchNames } from './launch/launch.ts';
import { WindowMgr } from './window/WindowMgr.ts';

/**
 * Gives `driver`, through which tests control the game, access to the windows, the games and the save. The engine doesn't
 * know them.
 */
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
      GameData.inst.init();
    },
  });
}
