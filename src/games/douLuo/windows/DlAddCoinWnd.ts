/*
 * Pays a fixed sum from the callback of the video button, then closes the pop-up and shows a tip.
 */
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { DlAddCoinWnd as View } from '../ui/GameDouLuo.gen.ts';

/**
 * The description, the payment and the tip all use this number, so what is promised is what is
 * paid.
 */
const DL_VIDEO_COIN = 10_000;

/** Gives coins for watching a video. */
export class DlAddCoinWnd extends PopUp<View> {
  constructor() {
    super(View, { pausesGame: true });
  }

  protected override onConstruct(): void {
    const { m_noBtn, m_videoBtn, m_descTF } = this.view;
    m_descTF.text = `看完视频，金币+${DL_VIDEO_COIN}`;
    this.setCloseButton(m_noBtn);
    this.addVideoButton(m_videoBtn, () => this.giveReward());
  }

  private giveReward(): void {
    GameData.inst.DlCoin += DL_VIDEO_COIN;
    this.dismiss();
    Tips.showTips(`获得金币${DL_VIDEO_COIN}`);
  }
}
