import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { BaseWindow } from '#shell/window/BaseWindow';
import { ShootGameWnd } from '../ui/DovaVev.gen.ts';
import type { RaidRequest } from './RaidRequest.ts';

/** One raid: dropped from a plane, the cat fights whoever is on the map. */
export class MaoBattleWindow extends BaseWindow<ShootGameWnd, RaidRequest> {
  constructor() {
    super(ShootGameWnd);
    this.isFullWindow = true;
    this.covers = true;
    this.showEffect = false;
    this.isLoopNative = true;
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_Mao_GO_HOME, this, this.close);
  }

  protected override onHide(): void {
    super.onHide();
    EventBus.offAllCaller(this);
  }
}
