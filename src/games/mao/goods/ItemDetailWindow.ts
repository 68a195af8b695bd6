/*
 * Fills a detail view from the goods and type that a subclass supplies, and leaves the actual move
 * to the subclass as well.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGoods } from '#core/rows/dav';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import type { WindowOptions } from '#shell/window/BaseWindow';
import { BagItemWnd as ItemView } from '../ui/DovaVev.gen.ts';
import { MaoPopUp } from '../windows.ts';
import { RESALE_PRICE_DIVISOR } from './goods.ts';
import { showDetails } from './showDetails.ts';

/** The details of an equipped or packed item, with a button that moves it to the warehouse. */
export abstract class ItemDetailWindow<Data> extends MaoPopUp<ItemView, Data> {
  constructor(options: WindowOptions = {}) {
    // The caller's options come last and so can override the `nativeAd` default.
    super(ItemView, { nativeAd: null, ...options });
  }

  /**
   * May be missing, in which case `onShow` leaves the details unfilled.
   */
  protected abstract get goods(): MaoGoods | null | undefined;
  protected abstract get type(): MaoGoodsType;
  protected abstract moveToWarehouse(): void;

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
    this.addButton(this.view.m_inCkBtn, () => {
      this.moveToWarehouse();
      this.close();
    });
  }

  protected override onShow(): void {
    super.onShow();
    // Either event closes the window, since the item shown may no longer be where it was.
    EventBus.On(EventNames.MVC_SELL_GOODS, this, this.close);
    EventBus.On(EventNames.MVC_IN_BAG, this, this.close);
    const { goods } = this;
    // Shows the resale price, rounded down to whole coins.
    if (goods) showDetails(this.view, this.type, goods, Math.floor(goods.Price / RESALE_PRICE_DIVISOR));
  }
}
