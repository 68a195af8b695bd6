/*
 * Offers a fixed sum of coins for a video: the video button's callback closes the window, adds the
 * coins to the save data and confirms with a tip.
 */
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { CoinRewardWnd } from '../ui/GameAnnoying.gen.ts';

const VIDEO_REWARD_COINS = 3000;

/** Gives coins for watching a video. */
export class AnnoyingCoinRewardWnd extends PopUp<CoinRewardWnd> {
  constructor() {
    super(CoinRewardWnd);
  }

  protected override onConstruct(): void {
    const { m_videoBtn, m_fqBtn, m_info } = this.view;
    // The label and giveReward use the same constant, so both amounts stay equal.
    m_info.text = `看视频领取${VIDEO_REWARD_COINS}金币`;
    this.setCloseButton(m_fqBtn);
    this.addVideoButton(m_videoBtn, () => this.giveReward());
  }

  private giveReward(): void {
    this.dismiss();
    GameData.inst.cmCoin += VIDEO_REWARD_COINS;
    Tips.showTips('恭喜获得奖励！');
  }
}
