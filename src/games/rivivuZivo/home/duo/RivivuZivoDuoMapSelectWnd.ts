/*
 * Opens the two-player battle window with the run data it is handed. The shared map screen gets
 * both saved players, in the order of their indices.
 */
import { WindowMgr } from '#shell/window/WindowMgr';
import { RivivuZivoDuoBattleWnd } from '../../run/duo/RivivuZivoDuoBattleWnd.ts';
import type { RunData } from '../../run/RunData.ts';
import { duoPlayer } from '../../SavedPlayer.ts';
import { MapSelectScreen } from '../MapSelectScreen.ts';

/** Starts a run for two players. */
export class RivivuZivoDuoMapSelectWnd extends MapSelectScreen {
  protected readonly players = [duoPlayer(0), duoPlayer(1)];

  protected openBattle(run: RunData): void {
    WindowMgr.Instance.openWindow(RivivuZivoDuoBattleWnd, run);
  }
}
