import { EventNames } from '#core/EventNames';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PopUp } from '#shell/window/PopUp';
import { MenuWnd } from '../ui/GameRivivuZivo.gen.ts';

/** Menu of both home screens. It doesn't pause anything: the people in the yard keep moving. */
export class RivivuZivoPauseWnd extends PopUp<MenuWnd> {
  constructor() {
    super(MenuWnd, { nativeAd: NativeAdType.Pause });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_homeBtn, () => this.dismiss(EventNames.MVC_GO_HOME));
    this.setCloseButton(this.view.m_goOnbtn);
  }
}
