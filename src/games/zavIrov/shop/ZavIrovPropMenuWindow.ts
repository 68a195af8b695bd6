/*
 * Lists the table rows of the chosen tab and marks the one that the home guide suggests. Changes
 * to coins or the bag recompute the suggestion and then rebuild the list, which also updates the
 * affordability of each price. A click passes the row on to the buying window.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { XianProp } from '#core/rows/zavIrov';
import { GameData } from '#savedata/GameData';
import { ZavIrovPlace } from '#savedata/parts/ZavIrov';
import { showAffordability } from '#shell/controls/showAffordability';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { nextHomeStep } from '../home/nextHomeStep.ts';
import { getXianPropsByPlace, pictureUrlOf } from '../items/items.ts';
import { PropMenuXXWnd, PropXXItem } from '../ui/GameZavIrov.gen.ts';
import { ZavIrovPropBuyWindow } from './ZavIrovPropBuyWindow.ts';

/** The shop. It has a tab for each kind of equipment, and the last tab sells potions. */
export class ZavIrovPropMenuWindow extends PopUp<PropMenuXXWnd> {
  private m_props: readonly XianProp[] = [];
  /** The item that the guide at home tells the player to buy. */
  private recommendedItem: XianProp | undefined;

  constructor() {
    super(PropMenuXXWnd, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    const { m_menu, m_list, m_closeBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    m_menu.onChange(this, this.onMenuChanged);
    // Both callbacks read m_props when they run, so they follow tab changes.
    m_list.setRenderer(PropXXItem, (cell, i) => this.renderPropItem(cell, this.m_props[i]));
    m_list.onClickRow = (_cell, i) => WindowMgr.Instance.openWindow(ZavIrovPropBuyWindow, this.m_props[i]);
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_CASH_CHANGE, this, this.showRecommendedItem);
    EventBus.On(EventNames.MVC_BAG_CHANGED, this, this.showRecommendedItem);
    this.showRecommendedItem();
  }

  private showRecommendedItem(): void {
    this.recommendedItem = nextHomeStep().itemToBuy;
    // Index 0 stands for no suggestion; otherwise the index is the place number of the suggested
    // item.
    this.view.m_advised.selectedIndex = this.recommendedItem?.place ?? 0;
    // Runs after recommendedItem is set, because the cells compare their rows with it.
    this.onMenuChanged();
  }

  private onMenuChanged(): void {
    const { m_menu, m_list } = this.view;
    // Tab indexes start at 0 and slots at 1, so the first tab lists slot 1. A number above JZ
    // means the potion tab, whose rows have the place YS instead.
    const equipmentSlot = m_menu.selectedIndex + 1;
    const isPotionTab = equipmentSlot > ZavIrovPlace.JZ;
    // Replaced before the count is set, so that the renderer finds the new rows.
    this.m_props = getXianPropsByPlace(isPotionTab ? ZavIrovPlace.YS : equipmentSlot);
    m_list.count = this.m_props.length;
  }

  private renderPropItem(cell: PropXXItem, row: XianProp | undefined): void {
    if (!row) return;
    cell.text = `${row.Price}`;
    cell.icon = pictureUrlOf(row);
    cell.m_nameTF.text = row.Name;
    cell.m_quality.selectedIndex = row.Quality;
    showAffordability(cell.m_purse, row.Price, GameData.inst.xCoin);
    // Compares the objects themselves, not their IDs, so a copy of the row would get no mark.
    cell.m_advised.selectedPage = row === this.recommendedItem ? 'yes' : 'no';
  }
}
