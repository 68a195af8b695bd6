/*
 * Fills a list from the rows given to the constructor and keeps price, affordability and marks in
 * step with the player's coins and bag. Showing the window subscribes to both changes, refreshes
 * the list and then scrolls to the recommended row. Each refresh stores a new recommendation,
 * which the row renderer reads. Subclasses supply the view, the rows and the reaction to a click.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Exchange } from '#core/rows/zezOzovud';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { showAffordability } from '#shell/controls/showAffordability';
import type { ViewClass } from '#shell/window/BaseWindow';
import { PopUp } from '#shell/window/PopUp';
import type { Component, List } from '#toolkit';
import type { Goods } from '../goods.ts';
import { effectTextOf, isOwned, pictureOf } from '../goods.ts';
import { nextPurchase } from '../nextPurchase.ts';
import { ShopItem } from '../ui/ZezOzovud.gen.ts';

interface ListView extends Component {
  readonly m_list: List;
  readonly m_closeBtn: DisplayObject;
}

/** Lists everything that a shop sells. Clicking an item opens its window on top. */
export abstract class ShopListWindow<Item extends Goods | Exchange> extends PopUp<ListView> {
  private recommendedItem: Goods | Exchange | undefined;

  constructor(
    view: ViewClass<ListView>,
    private readonly shopItems: readonly Item[],
  ) {
    // The shopItems property is assigned only after this call returns, so code run by the base
    // constructor can't read it yet. The callbacks in onConstruct read it when they run.
    super(view);
  }

  protected abstract onItemClick(item: Item): void;

  protected override onConstruct(): void {
    const { m_list, m_closeBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    m_list.setRenderer(ShopItem, (item, index) => this.onRenderListItem(index, item));
    m_list.onClickRow = (_item, index) => {
      const item = this.shopItems[index];
      if (item) this.onItemClick(item);
    };
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_CASH_CHANGE, this, this.refreshList);
    EventBus.On(EventNames.MVC_BAG_CHANGE, this, this.refreshList);
    this.refreshList();
    this.scrollToRecommendedItem();
  }

  private scrollToRecommendedItem(): void {
    // The recommendation may be undefined or a row of another shop, which indexOf on Item[] would
    // not accept as an argument. Such a value gives -1, and the list stays where it is.
    const listedItems: readonly unknown[] = this.shopItems;
    const recommendedIndex = listedItems.indexOf(this.recommendedItem);
    if (recommendedIndex >= 0) this.view.m_list.scrollTo(recommendedIndex);
  }

  private refreshList(): void {
    // Stored before the count is set, so that rows rendered from then on are compared with the new
    // recommendation.
    this.recommendedItem = nextPurchase();
    this.view.m_list.count = this.shopItems.length;
  }

  private onRenderListItem(index: number, card: ShopItem): void {
    const item = this.shopItems[index];
    if (!item) return;
    card.name = item.Name;
    card.text = item.Name;
    card.icon = pictureOf(item.icon);
    card.m_atkFT.text = effectTextOf(item);
    card.m_coinType.selectedIndex = item.CoinType;
    card.m_coinTF.text = `${item.CoinNum}`;
    showAffordability(card.m_purse, item.CoinNum, GameData.inst.getCash(item.CoinType));
    card.m_owned.selectedPage = isOwned(item) ? 'yes' : 'no';
    // Compares object identity, so nextPurchase has to return the very row object from the table,
    // not a copy.
    card.m_advised.selectedPage = item === this.recommendedItem ? 'yes' : 'no';
  }
}
