import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { CoinRewardWnd } from '../ui/GameAnnoying.gen.ts';

const REWARD = 3000;

/** Coins for a video. */
export class AnnoyingCoinRewardWnd extends PopUp<CoinRewardWnd> {
  constructor() {
    super(CoinRewardWnd);
  }

  protected override onConstruct(): void {
    const { m_videoBtn, m_fqBtn, m_info } = this.view;
    m_info.text = `看视频领取${REWARD}金币`;
    this.setCloseButton(m_fqBtn);
    this.addVideoButton(m_videoBtn, () => this.pay());
  }

  private pay(): void {
    this.dismiss();
    GameData.inst.cmCoin += REWARD;
    Tips.showTips('恭喜获得奖励！');
  }
}
