import { gameClock } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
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
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_okbtn);
  }

  protected override onShow(): void {
    super.onShow();
    PlatMgr.AdSdk.showNative(NativeAdType.Other);
    this.view.m_info.text = `获得 ${this.uiOpenData?.diamond ?? 0} 钻石`;
  }

  protected override onShowEnd(): void {
    gameClock.pause(this);
  }

  protected override onClickButton(): void {
    gameClock.resume(this);
    this.close();
  }
}
