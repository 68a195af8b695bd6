import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { CoinWnd } from '../ui/GameZaRUD.gen.ts';

const REWARD = 500;

/** Gold for a video, as often as somebody wants. */
export class ZaRudCoinWnd extends PopUp<CoinWnd> {
  constructor() {
    super(CoinWnd);
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
    this.addVideoButton(this.view.m_videoBtn, () => {
      GameData.inst.zaRUDGold += REWARD;
      Tips.showTips(`恭喜获得${REWARD}金币`);
    });
  }
}
