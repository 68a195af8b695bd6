import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGoods } from '#core/rows/dav';
import { GameData } from '#savedata/GameData';
import type { StoredGoods } from './AmountWindow.ts';
import { AmountWindow } from './AmountWindow.ts';
import { countMissingBullets } from './ammunition.ts';
import { GoodsType } from './GoodsType.ts';
import { RESALE_PRICE_DIVISOR } from './goods.ts';

/** Asks how many pieces to move from the warehouse into the raid package. */
export class MaoPutInBagWindow extends AmountWindow<StoredGoods> {
  constructor() {
    super('放入背包', '放入', { nativeAd: null });
  }

  protected get goods(): MaoGoods {
    return this.uiOpenData!.data;
  }

  protected get unitPrice(): number {
    return this.goods.Price / RESALE_PRICE_DIVISOR;
  }

  protected get maxCount(): number {
    return this.uiOpenData!.num;
  }

  protected override get recommendedCount(): number {
    return this.uiOpenData!.type === GoodsType.Bullet ? countMissingBullets() : 1;
  }

  /** If the package would be too heavy, the goods stay in the warehouse. */
  protected confirm(count: number): void {
    const { type } = this.uiOpenData!;
    const { ID } = this.goods;
    const game = GameData.inst;
    this.close();
    if (!game.addMaoGoodsToPackage(type, ID, count)) return;
    game.delWarehouse(type, ID, count);
    EventBus.Send(EventNames.MVC_IN_BAG);
  }
}
