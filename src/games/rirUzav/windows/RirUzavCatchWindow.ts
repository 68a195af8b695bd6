/*
 * Fills a pop-up with the picture, name and selling price of the fish whose ID is passed on
 * opening. The window changes nothing in the bag.
 */
import { TableMgr } from '#core/TableMgr';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { PopUp } from '#shell/window/PopUp';
import { fishPictureUrl } from '../pictures.ts';
import { RewardWnd } from '../ui/GameRirUzav.gen.ts';

/** Shows the landed fish. It is already in the bag. */
export class RirUzavCatchWindow extends PopUp<RewardWnd, { readonly fishId: number }> {
  constructor() {
    super(RewardWnd, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_okBtn);
    this.view.m_okBtn.addScript(new ButtonKey('J'));
  }

  protected override onShow(): void {
    super.onShow();
    const fish = TableMgr.inst.sys_RirUzav.getData(this.uiOpenData?.fishId ?? 0);
    // Missing open data leads to a lookup of ID 0. Without a row for the ID, the view keeps its
    // previous content.
    if (!fish) return;
    this.view.m_icon.icon = fishPictureUrl(fish.ID);
    this.view.m_nameTF.text = fish.Name;
    this.view.m_priceTF.text = `能卖${fish.Price}金币`;
  }
}
