import { Tips } from '#core/Tips';
import { PopUp } from '#shell/window/PopUp';
import { VIDEO_CASH_REWARD, VIDEO_DIAMOND_REWARD } from '../constants.ts';
import type { SavedPlayer } from '../SavedPlayer.ts';
import { AddDiamondWnd as RewardView } from '../ui/GameRivivuZivo.gen.ts';

/** The values of `PayType` in the tables. */
export enum Currency {
  Cash = 1,
  Diamonds = 2,
}

/** Offers cash or diamonds for watching a video. The player can do this any number of times. */
export abstract class RewardWnd extends PopUp<RewardView, { readonly type: number }> {
  constructor(private readonly player: SavedPlayer) {
    super(RewardView, { nativeAd: null });
  }

  private get isCash(): boolean {
    return this.uiOpenData?.type === Currency.Cash;
  }

  private get reward(): { readonly num: number; readonly type: string } {
    return this.isCash
      ? { num: VIDEO_CASH_REWARD, type: '现金' }
      : { num: VIDEO_DIAMOND_REWARD, type: '钻石' };
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_noBtn);
    this.addVideoButton(this.view.m_videoBtn, () => this.payReward());
  }

  protected override onShow(): void {
    super.onShow();
    const { num, type } = this.reward;
    this.view.m_money.selectedPage = this.isCash ? 'cash' : 'diamond';
    this.view.m_info.setVar('num', num).setVar('type', type);
  }

  private payReward(): void {
    const { num, type } = this.reward;
    if (this.isCash) this.player.cash += num;
    else this.player.diamonds += num;
    Tips.showTips(`恭喜获得${num}${type}`);
  }
}
