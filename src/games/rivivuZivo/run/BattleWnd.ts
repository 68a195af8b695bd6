import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { ViewClass } from '#shell/window/BaseWindow';
import { GameScreen } from '#shell/window/GameScreen';
import type { Component } from '#toolkit';
import type { Run } from './Run.ts';
import type { RunData } from './RunData.ts';

/** Space beyond the left and right edge of a map, in px. It keeps the joystick from covering a player at the edge. */
export const MAP_MARGINS_PX = { side: 80 } as const;

/** The window of a run. It closes when the players reach the exit or give up. */
export abstract class BattleWnd<View extends Component> extends GameScreen<View, RunData> {
  protected run: Run | null = null;

  constructor(view: ViewClass<View>) {
    super(view, { isLoopNative: true, closeDispose: true });
  }

  protected abstract startRun(data: RunData): Run;

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('RivivuZivo/battle');
    EventBus.On(EventNames.MVC_RivivuZivo_HOME, this, this.close);
    if (this.uiOpenData) this.run = this.startRun(this.uiOpenData);
  }
}
