import { EventBus } from '#core/EventBus';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { BaseWindow } from '#shell/window/BaseWindow';
import { PauseWnd } from './ui/zuriDevo.gen.ts';
import { ZuriDevoEvents } from './ZuriDevoEvents.ts';

export class ZuriDevoPauseWnd extends BaseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd);
    this.isModel = true;
    this.closeDispose = true;
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_homeBtn);
    this.addButton(this.view.m_continueBtn);
  }

  protected override onShow(): void {
    super.onShow();
    PlatMgr.AdSdk.showNative(NativeAdType.Pause);
  }

  protected override onShowEnd(): void {
    gameClock.pause(this);
  }

  protected override onClickButton(button: DisplayObject): void {
    gameClock.resume(this);
    if (button === this.view.m_homeBtn) EventBus.Send(ZuriDevoEvents.MVC_BACK_HOME);
    this.close();
  }
}
