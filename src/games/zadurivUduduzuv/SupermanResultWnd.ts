import { EventBus } from '#core/EventBus';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { watchVideo } from '#shell/watchVideo';
import { PopUp } from '#shell/window/PopUp';
import { SupermanEvents } from './SupermanEvents.ts';
import { resultComp } from './ui/ZadurivUduduzuv.gen.ts';

interface Ending {
  /** 0 the enemy was beaten, 1 it got away: the pages of the view. */
  readonly result: 0 | 1;
}

export class SupermanResultWnd extends PopUp<resultComp, Ending> {
  constructor() {
    super(resultComp, { nativeAd: NativeAdType.Result });
  }

  protected override onConstruct(): void {
    const { view } = this;
    for (const button of [view.m_homeBtn, view.m_homeBtn2, view.m_retryBtn, view.m_reviveBtn])
      this.addButton(button);
  }

  protected override onShow(): void {
    super.onShow();
    this.view.m_result.selectedIndex = this.uiOpenData?.result ?? 1;
  }

  protected override onClickButton(button: DisplayObject): void {
    const { view } = this;
    if (button === view.m_reviveBtn) {
      watchVideo(this, () => this.revive());
    } else if (button === view.m_retryBtn) {
      this.close();
      EventBus.Send(SupermanEvents.MVC_RETRY);
    } else {
      EventBus.Send(SupermanEvents.MVC_BACK_HOME);
      this.close();
    }
  }

  private revive(): void {
    EventBus.Send(SupermanEvents.MVC_REVIVE);
    this.close();
  }
}
