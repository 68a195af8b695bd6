import { EventNames } from '#core/EventNames';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PopUp } from '#shell/window/PopUp';
import { PauseWnd } from '../ui/VaviVivo.gen.ts';

/** Goes on fishing, or back to the ponds. The fish do not wait meanwhile. */
export class FishPauseWnd extends PopUp<PauseWnd> {
  constructor() {
    super(PauseWnd, { nativeAd: NativeAdType.Pause });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_homeBtn, () => this.leave(EventNames.MVC_GO_HOME));
    this.setCloseButton(this.view.m_closeBtn);
  }
}
