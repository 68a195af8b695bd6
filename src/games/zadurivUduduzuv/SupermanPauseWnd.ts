import { EventBus } from '#core/EventBus';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { BaseWindow } from '#shell/window/BaseWindow';
import { SupermanEvents } from './SupermanEvents.ts';
import { PauseWnd } from './ui/ZadurivUduduzuv.gen.ts';

export class SupermanPauseWnd extends BaseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd);
    this.isModel = true;
    this.closeDispose = true;
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_backBtn);
    this.addButton(this.view.m_continue);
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
    if (button === this.view.m_backBtn) EventBus.Send(SupermanEvents.MVC_BACK_HOME);
    this.close();
  }
}
