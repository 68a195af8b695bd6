/*
 * Opens the single-player battle window with the run data it is handed. The shared map screen
 * expects a list of players, so the only one is wrapped in an array.
 */
import { WindowMgr } from '#shell/window/WindowMgr';
import { RivivuZivoBattleWnd } from '../../run/one/RivivuZivoBattleWnd.ts';
import type { RunData } from '../../run/RunData.ts';
import { singlePlayer } from '../../SavedPlayer.ts';
import { MapSelectScreen } from '../MapSelectScreen.ts';

/** Starts a run for one player. */
export class RivivuZivoMapSelectWnd extends MapSelectScreen {
  protected readonly players = [singlePlayer];

  protected openBattle(run: RunData): void {
    WindowMgr.Instance.openWindow(RivivuZivoBattleWnd, run);
  }
}
