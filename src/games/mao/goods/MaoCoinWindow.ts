/*
 * Pays out a fixed number of coins for each video. The offer, the payout and the tip all use the
 * same constant, so they cannot disagree.
 */
import { CenterTips } from '#core/CenterTips';
import { GameData } from '#savedata/GameData';
import { CoinVideoWnd } from '../ui/DovaVev.gen.ts';
import { MaoPopUp } from '../windows.ts';
import { MaoConst } from './MaoConst.ts';

const { VideoMaoCoin } = MaoConst;

/** Offers coins for a video, as often as the player likes. */
export class MaoCoinWindow extends MaoPopUp<CoinVideoWnd> {
  constructor() {
    super(CoinVideoWnd, { hideEffect: true });
  }

  protected override onConstruct(): void {
    const { m_cancelBtn, m_videoBtn, m_tipTF } = this.view;
    this.setCloseButton(m_cancelBtn);
    this.addVideoButton(m_videoBtn, () => this.giveCoins());
    m_tipTF.text = `看完视频，获得${VideoMaoCoin}金币`;
  }

  /**
   * Does not close the window, so the video button can be used again.
   */
  private giveCoins(): void {
    GameData.inst.CoinMao += VideoMaoCoin;
    CenterTips.showTips(`恭喜获得${VideoMaoCoin}金币`);
  }
}
