import { SoundMgr } from '#core/SoundMgr';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { DIVAZAVE_BAIT_PACKS } from '../data/constants.ts';
import { AddBaitWnd as View } from '../ui/GameDivaZave.gen.ts';

/** What `setBaitNum` keeps for bait without end. */
const ENDLESS = -1;

/** Bait for videos: each one of a day brings more than the one before, the third no end of it. */
export class AddBaitWnd extends PopUp<View, { readonly mapId: number }> {
  private m_mapId = 0;

  constructor() {
    super(View);
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
    this.addVideoButton(this.view.m_videoBtn, () => this.addPack());
  }

  protected override onShow(): void {
    super.onShow();
    this.m_mapId = this.uiOpenData!.mapId;
    this.showPurchases();
    SoundMgr.instance.playSound('DivaZave/openWnd');
  }

  private addPack(): void {
    const { inst } = GameData;
    const { m_mapId } = this;
    const bought = inst.getBuyBaitNum(m_mapId);
    const pack = DIVAZAVE_BAIT_PACKS[bought] ?? ENDLESS;
    if (pack > 0) {
      inst.setBaitNum(m_mapId, inst.getBaitNum(m_mapId) + pack);
      inst.setBuyBaitNum(m_mapId, bought + 1);
    } else {
      inst.setBaitNum(m_mapId, ENDLESS);
      this.close();
    }
    this.showPurchases();
  }

  private showPurchases(): void {
    const bought = GameData.inst.getBuyBaitNum(this.m_mapId);
    this.view.m_bar.value = bought;
    this.view.m_step.selectedIndex = bought;
  }
}
