import { gameClock } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { BaseWindow } from '#shell/window/BaseWindow';
import { RewardWnd } from '../../ui/GameRivivuZivo.gen.ts';

interface Reward {
  /** Already paid. */
  readonly diamond: number;
}

export class RivivuZivoBossRewardWnd extends BaseWindow<RewardWnd, Reward> {
  constructor() {
    super(RewardWnd);
    this.isModel = true;
    this.closeDispose = true;
    this.holdsGame = true;
    this.nativeAd = NativeAdType.Other;
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_okbtn);
  }

  protected override onShow(): void {
    super.onShow();
    this.view.m_info.text = `获得 ${this.uiOpenData?.diamond ?? 0} 钻石`;
  }

  protected override onClickButton(): void {
    gameClock.resume(this);
    this.close();
  }
}
