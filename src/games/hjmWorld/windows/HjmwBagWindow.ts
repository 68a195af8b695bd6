/*
 * Lists the saved bag and describes the selected stack beside it. The list and the description
 * both read `GameData.inst.HjmwBagItems` afresh by row index, so rows must keep the order of that
 * array. A bag change rebuilds the list, and selling is left to a separate window.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameData } from '#savedata/GameData';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { itemById } from '../items.ts';
import { showItemInfo, showItemStack } from '../showItem.ts';
import { BagWnd, ToolBtn } from '../ui/GameHjmWorld.gen.ts';
import { HjmwSellWindow } from './HjmwSellWindow.ts';

/** Shows and sells the items of a single player. */
export class HjmwBagWindow extends GameScreen<BagWnd> {
  constructor() {
    super(BagWnd, { pausesGame: true, closeDispose: true, nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_list, m_info } = this.view;
    this.setCloseButton(m_closeBtn);
    m_list.setRenderer(ToolBtn, (row, i) => showItemStack(row, GameData.inst.HjmwBagItems[i]));
    m_list.onClickRow = () => this.showSelectedItem();
    // `m_item` is read on the press, so the sell window gets the stack selected then.
    this.addButton(m_info.m_cellBtn, () => WindowMgr.Instance.openWindow(HjmwSellWindow, this.m_item));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_Hjmw_BAG_CHANGE, this, this.onBagChange);
    // Fills the list at once, without waiting for a first change event.
    this.onBagChange();
  }

  private onBagChange(): void {
    const { m_list } = this.view;
    m_list.count = GameData.inst.HjmwBagItems.length;
    // After a change, the old index could lie past the end or point at another item, so the
    // selection returns to the first row.
    m_list.selectedIndex = 0;
    this.showSelectedItem();
  }

  /** The selected items, with their number. */
  private get m_item() {
    return GameData.inst.HjmwBagItems[this.view.m_list.selectedIndex];
  }

  /** Some items have no price. The button for selling is hidden for them. */
  private showSelectedItem(): void {
    const { m_info } = this.view;
    // In an empty bag no stack is selected, and id 0 is looked up instead.
    const item = itemById(this.m_item?.id ?? 0);
    m_info.visible = item !== null;
    if (!item) return;
    showItemInfo(m_info, item);
    const canBeSold = item.Price > 0;
    m_info.m_coinIcon.visible = canBeSold;
    m_info.m_cellBtn.visible = canBeSold;
    m_info.m_sale.selectedPage = canBeSold ? 'possible' : 'impossible';
  }
}
