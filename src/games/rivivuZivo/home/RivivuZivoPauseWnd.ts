import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PopUp } from '#shell/window/PopUp';
import { MenuWnd } from '../ui/GameRivivuZivo.gen.ts';

/** The small menu of both homes. There is no game to hold: life in the yard goes on. */
export class RivivuZivoPauseWnd extends PopUp<MenuWnd> {
  constructor() {
    super(MenuWnd, { nativeAd: NativeAdType.Pause });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_homeBtn);
    this.addButton(this.view.m_goOnbtn);
  }

  protected override onClickButton(button: DisplayObject): void {
    if (button === this.view.m_homeBtn) EventBus.Send(EventNames.MVC_GO_HOME);
    this.close();
  }
}
