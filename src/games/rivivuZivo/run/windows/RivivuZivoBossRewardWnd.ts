import { PopUp } from '#shell/window/PopUp';
import { RewardWnd } from '../../ui/GameRivivuZivo.gen.ts';

interface BossReward {
  /** The diamonds that the player has already received. */
  readonly diamond: number;
}

/** Opens when the boss is dead, and shows the reward. */
export class RivivuZivoBossRewardWnd extends PopUp<RewardWnd, BossReward> {
  constructor() {
    super(RewardWnd, { pausesGame: true });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_okbtn, () => this.dismiss());
  }

  protected override onShow(): void {
    super.onShow();
    this.view.m_info.text = `获得 ${this.uiOpenData?.diamond ?? 0} 钻石`;
  }
}
