import { CenterTips } from '#core/CenterTips';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { watchVideo } from '#shell/watchVideo';
import { CoinVideoWnd } from '../ui/DovaVev.gen.ts';
import { MaoPopUp } from '../windows.ts';
import { MaoConst } from './MaoConst.ts';

const { VideoMaoCoin } = MaoConst;

/** Coins for a video, as often as the player likes. */
export class MaoCoinWindow extends MaoPopUp<CoinVideoWnd> {
  constructor() {
    super(CoinVideoWnd);
    this.hideEffect = true;
  }

  protected override onConstruct(): void {
    const { m_cancelBtn, m_videoBtn, m_tipTF } = this.view;
    this.addButton(m_cancelBtn);
    this.addButton(m_videoBtn);
    m_tipTF.text = `看完视频，获得${VideoMaoCoin}金币`;
  }

  protected override onClickButton(button: DisplayObject): void {
    if (button === this.view.m_cancelBtn) this.close();
    else watchVideo(this, () => this.pay());
  }

  private pay(): void {
    GameData.inst.CoinMao += VideoMaoCoin;
    CenterTips.showTips(`恭喜获得${VideoMaoCoin}金币`);
  }
}
