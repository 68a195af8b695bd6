import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { RewardWnd } from '../ui/GameDivaZave.gen.ts';

interface Reward {
  readonly mapId: number;
  readonly Coin: number;
}

/** Extra coins for a video, as a multiple of the reward. */
const VIDEO_BONUS_FACTOR = 9;

/** Shows the coins from a collection box. They are paid as soon as the window opens. */
export class DivaZaveBoxRewardWindow extends PopUp<RewardWnd, Reward> {
  constructor() {
    super(RewardWnd);
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_okBtn);
    this.addVideoButton(this.view.m_videoBtn, () => this.payVideoBonus());
  }

  protected override onShow(): void {
    super.onShow();
    const { mapId, Coin } = this.uiOpenData!;
    this.view.m_coinTF.text = String(Coin);
    this.view.m_pops.play();
    GameData.inst.addCoinDivaZave(mapId, Coin);
  }

  private payVideoBonus(): void {
    const { mapId, Coin } = this.uiOpenData!;
    this.close();
    GameData.inst.addCoinDivaZave(mapId, Coin * VIDEO_BONUS_FACTOR);
  }
}
