/*
 * Offers one currency per opening, chosen by the `type` in the open data. The text on the window
 * and the amount that `giveReward` adds both come from the `reward` getter, so they agree. The
 * reward goes to the player passed to the constructor.
 */
import { Tips } from '#core/Tips';
import { PopUp } from '#shell/window/PopUp';
import { VIDEO_CASH_REWARD, VIDEO_DIAMOND_REWARD } from '../constants.ts';
import type { SavedPlayer } from '../SavedPlayer.ts';
import { AddDiamondWnd as RewardView } from '../ui/GameRivivuZivo.gen.ts';

/** The values of `PayType` in the tables. */
export enum Currency {
  /**
   * The shop subtracts 1 from `PayType` to get a page index, so 1 gives page 0 and 2 gives page 1.
   */
  Cash = 1,
  Diamonds = 2,
}

/** Offers cash or diamonds for watching a video. The player can do this any number of times. */
export abstract class RewardWnd extends PopUp<RewardView, { readonly type: number }> {
  constructor(private readonly player: SavedPlayer) {
    super(RewardView, { nativeAd: null });
  }

  /**
   * Any type other than `Cash`, and also missing open data, makes this a diamond offer.
   */
  private get isCashOffer(): boolean {
    return this.uiOpenData?.type === Currency.Cash;
  }

  private get reward(): { readonly amount: number; readonly currencyName: string } {
    return this.isCashOffer
      ? { amount: VIDEO_CASH_REWARD, currencyName: '现金' }
      : { amount: VIDEO_DIAMOND_REWARD, currencyName: '钻石' };
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_noBtn);
    this.addVideoButton(this.view.m_videoBtn, () => this.giveReward());
  }

  protected override onShow(): void {
    super.onShow();
    const { amount, currencyName } = this.reward;
    this.view.m_money.selectedPage = this.isCashOffer ? 'cash' : 'diamond';
    this.view.m_info.setVar('num', amount).setVar('type', currencyName);
  }

  private giveReward(): void {
    const { amount, currencyName } = this.reward;
    if (this.isCashOffer) this.player.cash += amount;
    else this.player.diamonds += amount;
    Tips.showTips(`恭喜获得${amount}${currencyName}`);
  }
}
