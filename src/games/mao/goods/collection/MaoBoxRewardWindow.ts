import { GameData } from '#savedata/GameData';
import { KanTanResult } from '../../ui/DovaVev.gen.ts';
import { MaoPopUp } from '../../windows.ts';
import { pictureOf } from '../goods.ts';
import { TOP_ORDINARY_QUALITY } from '../guns.ts';
import { MaoConst } from '../MaoConst.ts';
import type { BoxReward } from './box.ts';

/** What lay in a box. It belongs to the player as soon as it is seen; a video brings the same once more. */
export class MaoBoxRewardWindow extends MaoPopUp<KanTanResult, BoxReward> {
  private m_data: BoxReward = null;

  constructor() {
    super(KanTanResult);
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_okBtn);
    this.addVideoButton(this.view.m_dbBtn, () => this.double());
  }

  protected override onShow(): void {
    super.onShow();
    this.m_data = this.uiOpenData;
    give(this.m_data);
    const { m_quality, m_icon, m_name } = this.view;
    const goods = this.m_data?.data;
    m_quality.selectedIndex = goods?.Quality ?? TOP_ORDINARY_QUALITY;
    m_icon.icon = pictureOf(goods?.Icon ?? 'piece');
    m_name.text = goods ? `${goods.Name} ×1` : `机甲零件 ×${MaoConst.KanTanPieceNum}`;
  }

  private double(): void {
    give(this.m_data);
    this.close();
  }
}

function give(reward: BoxReward): void {
  if (reward) GameData.inst.addWarehouse(reward.type, reward.data.ID, 1);
  else GameData.inst.pieceNum += MaoConst.KanTanPieceNum;
}
