/*
 * Feeds the shared detail window with one stack from the raid package and its table row, and moves
 * the whole stack to the warehouse on request.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGoods } from '#core/rows/dav';
import { GameData } from '#savedata/GameData';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import type { TypedStack } from '#savedata/stacks';
import { ItemDetailWindow } from './ItemDetailWindow.ts';

interface CarriedItem {
  readonly data: MaoGoods;
  readonly goods: TypedStack;
}

/** The details of an item in the raid package. */
export class BagItemWnd extends ItemDetailWindow<CarriedItem> {
  protected get goods(): MaoGoods {
    return this.uiOpenData!.data;
  }

  protected get type(): MaoGoodsType {
    return this.uiOpenData!.goods.type;
  }

  /**
   * The event goes out last, so that the package window redraws from a package that has already
   * lost the stack.
   */
  protected moveToWarehouse(): void {
    const { type, id, num } = this.uiOpenData!.goods;
    GameData.inst.addWarehouse(type, id, num);
    GameData.inst.delPackage(type, id, num);
    EventBus.Send(EventNames.MVC_BAG_IN_CK);
  }
}
