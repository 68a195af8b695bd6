import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { BaseWindow } from '#shell/window/BaseWindow';
import { GameWndDb } from '../../ui/GameRivivuZivo.gen.ts';
import type { RunData } from '../RunData.ts';

/** Two players, one run: each has half of the screen. */
export class RivivuZivoDuoBattleWnd extends BaseWindow<GameWndDb, RunData> {
  constructor() {
    super(GameWndDb);
    this.isFullWindow = true;
    this.covers = true;
    this.showEffect = false;
    this.isLoopNative = true;
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_RivivuZivo_HOME, this, this.close);
  }

  protected override onHide(): void {
    super.onHide();
    EventBus.offAllCaller(this);
  }
}
