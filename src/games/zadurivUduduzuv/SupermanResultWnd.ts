import { NativeAdType } from '#platform/ads/NativeAdType';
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
    const { m_homeBtn, m_homeBtn2, m_retryBtn, m_reviveBtn } = this.view;
    for (const button of [m_homeBtn, m_homeBtn2])
      this.addButton(button, () => this.leave(SupermanEvents.MVC_BACK_HOME));
    this.addButton(m_retryBtn, () => this.leave(SupermanEvents.MVC_RETRY));
    this.addVideoButton(m_reviveBtn, () => this.leave(SupermanEvents.MVC_REVIVE));
  }

  protected override onShow(): void {
    super.onShow();
    this.view.m_result.selectedIndex = this.uiOpenData?.result ?? 1;
  }
}
