/*
 * Presents a record catch: the open data says which fish it is, while the weight comes from the
 * save data.
 */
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
    const fish = this.uiOpenData;
    if (!fish) return;
    // The record must already be stored when this window opens, or the old weight would appear.
    const { maxWeight: newRecord } = GameData.inst;
    const { m_name, m_Weight, m_icon, m_note } = this.view;
    m_name.text = fish.Name;
    m_Weight.text = `${newRecord}斤`;
    m_icon.icon = fishPictureUrl(fish);
    m_note.text = isLargestFish(fish) ? '水里的王者！没有哪种鱼比它更大' : '';
  }
}

/**
 * Ties count as largest: with maximum weights of 80, 80 and 50, both fish of 80 pass. The fish is
 * compared with itself too, which is why the test is <= and not <.
 */
const isLargestFish = ({ MaxWeight }: Fish): boolean =>
  TableMgr.inst.sys_Fish.getArr().every((other) => other.MaxWeight <= MaxWeight);
