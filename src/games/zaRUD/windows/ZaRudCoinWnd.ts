import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { CoinWnd } from '../ui/GameZaRUD.gen.ts';

const COINS_PER_VIDEO = 500;

/** Lets the player watch a video to get coins, as often as they like. */
export class ZaRudCoinWnd extends PopUp<CoinWnd> {
  constructor() {
    super(CoinWnd);
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
    this.addVideoButton(this.view.m_videoBtn, () => {
      GameData.inst.zaRUDGold += COINS_PER_VIDEO;
      Tips.showTips(`恭喜获得${COINS_PER_VIDEO}金币`);
    });
  }
}
