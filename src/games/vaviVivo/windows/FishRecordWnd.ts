import type { Fish } from '#core/rows/vaviVivo';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { fishPictureUrl } from '../pictures.ts';
import { FishRecordWnd as View } from '../ui/VaviVivo.gen.ts';
import { addPullKeyAfterDelay } from './addPullKeyAfterDelay.ts';

/** Shows a catch that is a new record. */
export class FishRecordWnd extends PopUp<View, Fish> {
  constructor() {
    super(View);
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_okBtn);
    addPullKeyAfterDelay(this.view.m_okBtn);
  }

  protected override onShow(): void {
    super.onShow();
    if (!this.uiOpenData) return;
    const { m_name, m_Weight, m_icon, m_note } = this.view;
    m_name.text = this.uiOpenData.Name;
    // The record is the weight of this fish.
    m_Weight.text = `${GameData.inst.maxWeight}斤`;
    m_icon.icon = fishPictureUrl(this.uiOpenData);
    m_note.text = isLargestFish(this.uiOpenData) ? '水里的王者！再没有比它更大的鱼了' : '';
  }
}

const isLargestFish = ({ MaxWeight }: Fish): boolean =>
  TableMgr.inst.sys_Fish.getArr().every((other) => other.MaxWeight <= MaxWeight);
