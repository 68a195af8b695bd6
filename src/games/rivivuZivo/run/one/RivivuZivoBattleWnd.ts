import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { BaseWindow } from '#shell/window/BaseWindow';
import { GameWnd } from '../../ui/GameRivivuZivo.gen.ts';
import type { RunData } from '../RunData.ts';

/** One run through the school: loot, fight, and get out. */
export class RivivuZivoBattleWnd extends BaseWindow<GameWnd, RunData> {
  constructor() {
    super(GameWnd);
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
