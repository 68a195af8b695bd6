import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { watchVideo } from '#shell/watchVideo';
import { PopUp } from '#shell/window/PopUp';
import { ResultWnd } from '../ui/GameDivaZave.gen.ts';

const VIDEO_FACTOR = 5;

/** What a guest pays for being scraped clean. The deck gets the coins and lets it go. */
export class DivaZaveCleanResultWindow extends PopUp<ResultWnd, { readonly Coin: number }> {
  constructor() {
    super(ResultWnd, { isFullWindow: true, nativeAd: NativeAdType.Result });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_exitBtn);
    this.addButton(this.view.m_videoBtn);
  }

  protected override onShow(): void {
    super.onShow();
    const { Coin } = this.uiOpenData!;
    this.view.m_info.text = `获得${Coin}金币`;
    this.view.m_c1.selectedPage = 'clean';
    // Nothing five times is nothing.
    this.view.m_videoBtn.enabled = Coin > 0;
  }

  protected override onClickButton(button: DisplayObject): void {
    const { Coin } = this.uiOpenData!;
    this.close();
    if (button === this.view.m_exitBtn) pay(Coin);
    else watchVideo(this, () => pay(Coin * VIDEO_FACTOR));
  }
}

const pay = (coins: number) => EventBus.Send(EventNames.MVC_FISH_CLEAR_FISH, [coins]);
