/*
 * Shows rods and anglers in two lists with their prices and sale states, and opens the matching
 * purchase window on a click. The renderers are set once, and redrawLists then makes them run by
 * assigning the row counts. Purchase events trigger the same redraw, so the lists and the coin
 * label follow what happens in the windows opened from here.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { FishRod, FishRole } from '#core/rows/vaviVivo';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { ShopCategory } from '../shopCategories.ts';
import { rods, roles, saleStateOf } from '../shopCategories.ts';
import { ShopRodItem, ShopRoleItem, FishShopWnd as View } from '../ui/VaviVivo.gen.ts';
import { BuyRodWnd, BuyRoleWnd } from './BuyWnd.ts';
import { showCost } from './showCost.ts';

export class FishShopWnd extends PopUp<View> {
  constructor() {
    super(View);
  }

  /** A click on a rod or an angler opens the window in which the player can buy it. */
  protected override onConstruct(): void {
    const { m_closeBtn, m_rodList, m_roleList } = this.view;
    this.setCloseButton(m_closeBtn);
    m_rodList.setRenderer(ShopRodItem, (item, i) => {
      const rod = rods.itemRows()[i]!;
      showItem(item, rods, rod);
      // The row goes along as the open data from which the purchase window takes its name, price
      // and ID.
      item.onClick = () => WindowMgr.Instance.openWindow(BuyRodWnd, rod);
    });
    m_roleList.setRenderer(ShopRoleItem, (item, i) => {
      const role = roles.itemRows()[i]!;
      showItem(item, roles, role);
      item.onClick = () => WindowMgr.Instance.openWindow(BuyRoleWnd, role);
    });
  }

  protected override onShow(): void {
    super.onShow();
    // Coins from a video are announced with this event as well, so it also refreshes the coin
    // label and the price colours.
    EventBus.On(EventNames.MVC_GET_ROD, this, this.redrawLists);
    EventBus.On(EventNames.MVC_GET_ROLE, this, this.redrawLists);
    this.redrawLists();
  }

  /** Also updates the colours of the prices: after a purchase, the player may be unable to pay for other items. */
  private redrawLists(): void {
    const { m_rodList, m_roleList, m_coinLabel } = this.view;
    // Both lists are redrawn whichever event arrives, because rods and anglers are paid for from
    // the same coins.
    m_rodList.count = rods.itemRows().length;
    m_roleList.count = roles.itemRows().length;
    m_coinLabel.text = String(GameData.inst.fishCoin);
  }
}

/**
 * Fills a row of either list. The category supplies the texts and pictures that differ, and the
 * row classes share the fields used here.
 */
function showItem<ItemRow extends FishRod | FishRole>(
  item: ShopRodItem | ShopRoleItem,
  category: ShopCategory<ItemRow>,
  itemRow: ItemRow,
): void {
  item.text = itemRow.Name;
  item.icon = category.pictureUrlOf(itemRow);
  item.m_about.text = category.descriptionOf(itemRow);
  showCost(item, itemRow.Coin);
  // The sale state is used directly as the page number, so its values must match the order of the
  // card's pages.
  item.m_c1.selectedIndex = saleStateOf(category, itemRow);
}
