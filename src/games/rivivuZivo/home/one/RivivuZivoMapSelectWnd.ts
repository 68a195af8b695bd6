import { WindowMgr } from '#shell/window/WindowMgr';
import { ofOne } from '../../Belongings.ts';
import { RivivuZivoBattleWnd } from '../../run/one/RivivuZivoBattleWnd.ts';
import type { RunData } from '../../run/RunData.ts';
import { MapSelectScreen } from '../MapSelectScreen.ts';

export class RivivuZivoMapSelectWnd extends MapSelectScreen {
  protected readonly players = [ofOne];

  protected openBattle(run: RunData): void {
    WindowMgr.Instance.openWindow(RivivuZivoBattleWnd, run);
  }
}
