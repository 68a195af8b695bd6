/*
 * Shows what the cat wears in one slot and lets the player take it off. The slot in the open data
 * is the only input: the goods and their type are looked up from it on each access, so an empty
 * slot gives undefined goods.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGoods } from '#core/rows/dav';
import { GameData } from '#savedata/GameData';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import { MaoEquipSlot } from '#savedata/parts/DavGoods';
import { GoodsType } from './GoodsType.ts';
import { ItemDetailWindow } from './ItemDetailWindow.ts';
import { wornItemRows } from './worn.ts';

/**
 * Both gun slots hold the same type, so the slot, not the type, tells the two weapons apart.
 */
const TYPE_BY_SLOT: Readonly<Record<MaoEquipSlot, MaoGoodsType>> = {
  [MaoEquipSlot.Gun_1]: GoodsType.Weapon,
  [MaoEquipSlot.Gun_2]: GoodsType.Weapon,
  [MaoEquipSlot.Clothing]: GoodsType.Armour,
  [MaoEquipSlot.Helmet]: GoodsType.Helmet,
  [MaoEquipSlot.Package]: GoodsType.Backpack,
};

/** The details of an equipped item. */
export class WornItemWnd extends ItemDetailWindow<{ readonly pos: MaoEquipSlot }> {
  constructor() {
    super({ showEffect: false });
  }

  protected get goods(): MaoGoods | undefined {
    return wornItemRows()[this.uiOpenData!.pos];
  }

  protected get type(): MaoGoodsType {
    return TYPE_BY_SLOT[this.uiOpenData!.pos];
  }

  /**
   * The event must follow the change, because `MaoRoleView` reads the worn items again when it
   * arrives.
   */
  protected moveToWarehouse(): void {
    GameData.inst.unWearEq(this.uiOpenData!.pos);
    EventBus.Send(EventNames.MVC_Wear_EQ);
  }
}
