import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { BaseWindow } from '#shell/window/BaseWindow';
import { PauseWnd } from '../ui/VaviVivo.gen.ts';

/** Goes on fishing, or back to the ponds. The fish do not wait meanwhile. */
export class FishPauseWnd extends BaseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd);
    this.isModel = true;
    this.nativeAd = NativeAdType.Pause;
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_homeBtn);
    this.addButton(this.view.m_closeBtn);
  }

  protected override onClickButton(button: DisplayObject): void {
    this.close();
    if (button === this.view.m_homeBtn) EventBus.Send(EventNames.MVC_GO_HOME);
  }
}
