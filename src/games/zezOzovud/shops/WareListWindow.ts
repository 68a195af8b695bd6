/*
 * Shows the goods of one shop as cards and marks the one that nextWare advises. A change of coins
 * or bag runs showWares again, which renews the advice and the row count. The cards are filled by
 * index from the wares array, and a click uses the same index to find its ware. Scrolling to the
 * advised ware happens only when the window is shown, so a purchase made on top doesn't move the
 * list.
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
import { effectOf, isOwned, pictureOf } from '../goods.ts';
import { nextWare } from '../nextStep.ts';
import { ShopItem } from '../ui/ZezOzovud.gen.ts';

interface ListView extends Component {
  readonly m_list: List;
  readonly m_closeBtn: DisplayObject;
}

/** All that one shop sells. It stays open beneath what a click on the goods opens. */
export abstract class WareListWindow<Ware extends Goods | Exchange> extends PopUp<ListView> {
  /**
   * Renewed by showWares and read by the renderer and by onShow. It can be a ware that this shop
   * doesn't sell.
   */
  private advised: Goods | Exchange | undefined;

  constructor(
    view: ViewClass<ListView>,
    private readonly wares: readonly Ware[],
  ) {
    super(view);
  }

  protected abstract onItemClick(ware: Ware): void;

  protected override onConstruct(): void {
    const { m_list, m_closeBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    m_list.setRenderer(ShopItem, (item, index) => this.onRenderListItem(index, item));
    m_list.onClickRow = (_item, index) => {
      const ware = this.wares[index];
      // An index without a ware is ignored, so onItemClick can rely on getting a real row.
      if (ware) this.onItemClick(ware);
    };
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_CASH_CHANGE, this, this.showWares);
    EventBus.On(EventNames.MVC_BAG_CHANGE, this, this.showWares);
    // Has to run before the search below, which would otherwise use the advice from the last time
    // or none at all.
    this.showWares();
    const wares: readonly unknown[] = this.wares;
    const advised = wares.indexOf(this.advised);
    // Index 0 is a valid hit, while -1 means that the advised ware is not in this list.
    if (advised >= 0) this.view.m_list.scrollTo(advised);
  }

  private showWares(): void {
    this.advised = nextWare();
    this.view.m_list.count = this.wares.length;
  }

  private onRenderListItem(index: number, item: ShopItem): void {
    const ware = this.wares[index];
    if (!ware) return;
    item.name = ware.Name;
    item.text = ware.Name;
    item.icon = pictureOf(ware.icon);
    item.m_atkFT.text = effectOf(ware);
    item.m_coinType.selectedIndex = ware.CoinType;
    item.m_coinTF.text = `${ware.CoinNum}`;
    showAffordability(item.m_purse, ware.CoinNum, GameData.inst.getCash(ware.CoinType));
    item.m_owned.selectedPage = isOwned(ware) ? 'yes' : 'no';
    // True only for the same object, so a ware with equal values but from another array of copies
    // would not be marked.
    item.m_advised.selectedPage = ware === this.advised ? 'yes' : 'no';
  }
}
