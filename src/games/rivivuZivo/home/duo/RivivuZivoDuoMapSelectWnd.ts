import { WindowMgr } from '#shell/window/WindowMgr';
import { ofTwo } from '../../Belongings.ts';
import { RivivuZivoDuoBattleWnd } from '../../run/duo/RivivuZivoDuoBattleWnd.ts';
import type { RunData } from '../../run/RunData.ts';
import { MapSelectScreen } from '../MapSelectScreen.ts';

export class RivivuZivoDuoMapSelectWnd extends MapSelectScreen {
  protected readonly players = [ofTwo(0), ofTwo(1)];

  protected openBattle(run: RunData): void {
    WindowMgr.Instance.openWindow(RivivuZivoDuoBattleWnd, run);
  }
}
