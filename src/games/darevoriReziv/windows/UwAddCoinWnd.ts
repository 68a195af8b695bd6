/*
 * Shows the amount of the offer in its text, and adds that same amount to the saved coins in the
 * callback of the video button before closing.
 */
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { COIN_VIDEO } from '../kinds.ts';
import { AddCoinWnd } from '../ui/GameDarevoriReziv.gen.ts';

/** Offers coins for watching a video. */
export class UwAddCoinWnd extends PopUp<AddCoinWnd> {
  constructor() {
    super(AddCoinWnd, { pausesGame: true });
  }

  protected override onConstruct(): void {
    const { m_videoBtn, m_closeBtn, m_info } = this.view;
    m_info.setVar('coin', COIN_VIDEO);
    this.setCloseButton(m_closeBtn);
    this.addVideoButton(m_videoBtn, () => {
      GameData.inst.UIWordCoin += COIN_VIDEO;
      this.dismiss();
    });
  }
}
