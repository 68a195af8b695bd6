/*
 * Sells a single rod or angler: the abstract window holds the whole flow, and two small subclasses
 * supply only the category and the title page. The row passed as open data fills the view in
 * onShow. The coin button and the video button then both end in receiveItem, which records
 * ownership, switches the page and sends the category's event.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { FishRod, FishRole } from '#core/rows/vaviVivo';
import { SoundMgr } from '#core/SoundMgr';
import { PopUp } from '#shell/window/PopUp';
import type { ShopCategory } from '../shopCategories.ts';
import { rods, roles, SaleState, saleStateOf } from '../shopCategories.ts';
import { BuyRodWnd as View } from '../ui/VaviVivo.gen.ts';
import { payCoins } from './payCoins.ts';
import { showCost } from './showCost.ts';

/** Sells one item. The player pays coins or watches a video. The window stays open after the purchase. */
abstract class BuyWnd<ItemRow extends FishRod | FishRole> extends PopUp<View, ItemRow> {
  protected abstract readonly category: ShopCategory<ItemRow>;
  protected abstract readonly titlePage: 'rod' | 'role';

  constructor() {
    super(View);
  }

  protected override onConstruct(): void {
    const { m_okBtn, m_buyBtn, m_videoBtn } = this.view;
    this.setCloseButton(m_okBtn);
    this.addButton(m_buyBtn, () => this.buy());
    this.addVideoButton(m_videoBtn, () => this.receiveItem());
  }

  protected override onShow(): void {
    super.onShow();
    const { category, uiOpenData: itemRow } = this;
    if (!itemRow) return;
    const { m_c2: title, m_c1: saleState, m_name, m_about, m_icon } = this.view;
    title.selectedPage = this.titlePage;
    m_name.text = itemRow.Name;
    m_about.text = category.descriptionOf(itemRow);
    m_icon.icon = category.pictureUrlOf(itemRow);
    saleState.selectedIndex = saleStateOf(category, itemRow);
    this.showPrice();
    // This event is also sent when the player has watched a video to get coins.
    EventBus.On(EventNames.MVC_GET_ROD, this, this.showPrice);
  }

  /**
   * Also runs on the rod event, since the player's coins may have changed while this window was
   * open.
   */
  private showPrice(): void {
    if (this.uiOpenData) showCost(this.view, this.uiOpenData.Coin);
  }

  private buy(): void {
    const itemRow = this.uiOpenData;
    // The state is worked out again at the click, so an item that is already owned or comes only
    // by video can't take coins.
    if (!itemRow || saleStateOf(this.category, itemRow) !== SaleState.ForCoins) return;
    // payCoins has already taken the coins when it returns true. When it returns false, it has
    // opened the coin video window itself, so nothing is left to do here.
    if (payCoins(itemRow.Coin)) this.receiveItem();
  }

  /** Called when the player has paid or watched the video. */
  private receiveItem(): void {
    const { category, uiOpenData: itemRow } = this;
    if (!itemRow) return;
    // Ownership is recorded before the event goes out, so listeners that redraw find the item
    // owned.
    category.addToOwned(itemRow.ID);
    this.view.m_c1.selectedIndex = SaleState.Owned;
    SoundMgr.instance.playSound('VaviVivo/buy');
    EventBus.Send(category.purchaseEvent);
  }
}

export class BuyRodWnd extends BuyWnd<FishRod> {
  protected readonly category = rods;
  protected readonly titlePage = 'rod';
}

export class BuyRoleWnd extends BuyWnd<FishRole> {
  protected readonly category = roles;
  protected readonly titlePage = 'role';
}
