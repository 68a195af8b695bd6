/*
 * Offers coins for a video. The offer text, the amount credited and the closing tip all use
 * xxVideoCoins, so they can't disagree.
 */
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { xxVideoCoins } from '../constants.ts';
import { VideoCoinWnd as View } from '../ui/GameZavIrov.gen.ts';

/** Lets the player watch a video to get coins. */
export class VideoCoinWnd extends PopUp<View> {
  constructor() {
    super(View);
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_videoBtn, m_offerTF } = this.view;
    m_offerTF.text = `看视频领灵币 ${xxVideoCoins}`;
    this.setCloseButton(m_closeBtn);
    this.addVideoButton(m_videoBtn, () => {
      // Adds to the balance, so coins the player already has are kept.
      GameData.inst.xCoin += xxVideoCoins;
      this.close();
      Tips.showTips(`得到灵币 ${xxVideoCoins}`);
    });
  }
}
