import { EventBus } from '#core/EventBus';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { BaseWindow } from '#shell/window/BaseWindow';
import { PauseWnd } from '../ui/ZovaraZuz.gen.ts';
import { ZovaraZuzEvents } from './ZovaraZuzEvents.ts';

/** The pause of both games: go on, or go home. */
export class ZovaraZuzPauseWnd extends BaseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd);
    this.isModel = true;
    this.closeDispose = true;
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_close);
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
    this.close();
    if (button === this.view.m_close) EventBus.Send(ZovaraZuzEvents.MVC_BACK_HOME);
  }
}
