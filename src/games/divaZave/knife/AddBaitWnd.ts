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
    this.addVideoButton(this.view.m_videoBtn, () => this.addBaitPack());
  }

  protected override onShow(): void {
    super.onShow();
    this.m_mapId = this.uiOpenData!.mapId;
    this.showPackCount();
    SoundMgr.instance.playSound('DivaZave/openWnd');
  }

  private addBaitPack(): void {
    const earlierPackCount = GameData.inst.getBuyBaitNum(this.m_mapId);
    const baitInPack = DIVAZAVE_BAIT_PACKS[earlierPackCount] ?? UNLIMITED_BAIT;
    const isUnlimited = baitInPack <= 0;
    if (isUnlimited) this.giveUnlimitedBait();
    else this.giveBait(baitInPack);
  }

  /** Closes the window, because there is nothing left to offer. */
  private giveUnlimitedBait(): void {
    GameData.inst.setBaitNum(this.m_mapId, UNLIMITED_BAIT);
    this.close();
  }

  private giveBait(amount: number): void {
    const { m_mapId: mapId } = this;
    const save = GameData.inst;
    save.setBaitNum(mapId, save.getBaitNum(mapId) + amount);
    save.setBuyBaitNum(mapId, save.getBuyBaitNum(mapId) + 1);
    this.showPackCount();
  }

  /** Shows how many packs the player has got today. */
  private showPackCount(): void {
    const packCount = GameData.inst.getBuyBaitNum(this.m_mapId);
    this.view.m_bar.value = packCount;
    this.view.m_step.selectedIndex = packCount;
  }
}
