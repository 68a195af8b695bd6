/*
 * Turns goods in the warehouse into coins. The getters read the opened stack to supply the row,
 * the price per piece and the upper limit for the amount, and `confirm` then books the sale with
 * the chosen count.
 */
import { CenterTips } from '#core/CenterTips';
import { EventNames } from '#core/EventNames';
import type { MaoGoods } from '#core/rows/dav';
import { GameData } from '#savedata/GameData';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import type { StoredGoods } from './AmountWindow.ts';
import { AmountWindow } from './AmountWindow.ts';
import { sellPriceOf } from './goods.ts';

interface Sale {
  readonly data: StoredGoods;
  readonly goodsType: MaoGoodsType;
}

/** Asks how many pieces of an item in the warehouse to sell. */
export class MaoSellWindow extends AmountWindow<Sale> {
  constructor() {
    super('出售', '出售');
  }

  protected get goods(): MaoGoods {
    return this.uiOpenData!.data.data;
  }

  protected get unitPrice(): number {
    return sellPriceOf(this.uiOpenData!.goodsType, this.goods);
  }

  protected get maxCount(): number {
    return this.uiOpenData!.data.num;
  }

  protected confirm(count: number): void {
    const game = GameData.inst;
    // The price comes from the goods' row and not from the stock, so removing the pieces first
    // doesn't change the payment: 4 pieces at 300 add 1200 coins.
    game.delWarehouse(this.uiOpenData!.goodsType, this.goods.ID, count);
    game.CoinMao += this.unitPrice * count;
    CenterTips.showTips('出售成功！');
    this.dismiss(EventNames.MVC_SELL_GOODS);
  }
}
