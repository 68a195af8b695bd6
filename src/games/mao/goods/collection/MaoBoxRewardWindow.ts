import type { MaoGoods } from '#core/rows/dav';
import { GameData } from '#savedata/GameData';
import { KanTanResult } from '../../ui/DovaVev.gen.ts';
import { MaoPopUp } from '../../windows.ts';
import { pictureUrl } from '../goods.ts';
import { TOP_ORDINARY_QUALITY } from '../guns.ts';
import { MaoConst } from '../MaoConst.ts';
import type { BoxReward } from './box.ts';

/** Shows the contents of a box. The player gets them at once, and a second time for a video. */
export class MaoBoxRewardWindow extends MaoPopUp<KanTanResult, BoxReward> {
  /** The contents of the box. */
  private m_data: BoxReward = null;

  constructor() {
    super(KanTanResult);
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_okBtn);
    this.addVideoButton(this.view.m_dbBtn, () => this.doubleReward());
  }

  protected override onShow(): void {
    super.onShow();
    this.m_data = this.uiOpenData;
    grantReward(this.m_data);
    this.showReward(this.m_data?.data);
  }

  /** Without goods, the box contains pieces of the mecha. */
  private showReward(goods: MaoGoods | undefined): void {
    const { m_quality, m_icon, m_name } = this.view;
    m_quality.selectedIndex = goods?.Quality ?? TOP_ORDINARY_QUALITY;
    m_icon.icon = pictureUrl(goods?.Icon ?? 'piece');
    m_name.text = goods ? `${goods.Name} ×1` : `机甲零件 ×${MaoConst.KanTanPieceNum}`;
  }

  private doubleReward(): void {
    grantReward(this.m_data);
    this.close();
  }
}

function grantReward(reward: BoxReward): void {
  if (reward) GameData.inst.addWarehouse(reward.type, reward.data.ID, 1);
  else GameData.inst.pieceNum += MaoConst.KanTanPieceNum;
}
