import { SoundMgr } from '#core/SoundMgr';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { DIVAZAVE_BAIT_PACKS } from '../data/constants.ts';
import { AddBaitWnd as View } from '../ui/GameDivaZave.gen.ts';

/** The value of `setBaitNum` for unlimited bait. */
const UNLIMITED_BAIT = -1;

/** Offers bait for videos. Each video of a day brings more than the one before; the third one brings unlimited bait. */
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
    this.updatePacks();
    SoundMgr.instance.playSound('DivaZave/openWnd');
  }

  private addPack(): void {
    const { inst } = GameData;
    const { m_mapId } = this;
    const boughtPacks = inst.getBuyBaitNum(m_mapId);
    const pack = DIVAZAVE_BAIT_PACKS[boughtPacks] ?? UNLIMITED_BAIT;
    if (pack > 0) {
      inst.setBaitNum(m_mapId, inst.getBaitNum(m_mapId) + pack);
      inst.setBuyBaitNum(m_mapId, boughtPacks + 1);
    } else {
      inst.setBaitNum(m_mapId, UNLIMITED_BAIT);
      this.close();
    }
    this.updatePacks();
  }

  private updatePacks(): void {
    const boughtPacks = GameData.inst.getBuyBaitNum(this.m_mapId);
    this.view.m_bar.value = boughtPacks;
    this.view.m_step.selectedIndex = boughtPacks;
  }
}
