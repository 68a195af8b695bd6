import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGoods } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { MaoEquipSlot } from '#savedata/parts/DavGoods';
import { ItemDetailWindow } from './ItemDetailWindow.ts';

/** What one of the cat's equipment slots holds. */
export class WornItemWnd extends ItemDetailWindow<{ readonly pos: MaoEquipSlot }> {
  constructor() {
    super();
    this.showEffect = false;
  }

  protected get goods(): MaoGoods | undefined {
    return wornIn(this.uiOpenData!.pos);
  }

  protected putBack(): void {
    GameData.inst.unWearEq(this.uiOpenData!.pos);
    EventBus.Send(EventNames.MVC_Wear_EQ);
  }
}

/** The row of what a slot holds, if it holds something. A gun's is as it was when the gun was put on. */
function wornIn(slot: MaoEquipSlot): MaoGoods | undefined {
  const { HelmetID = 0, ClothingID = 0, PackageID = 0, Gun_1, Gun_2 } = GameData.inst.WearEq;
  const { sys_Helmet, sys_Clothing, sys_Package } = TableMgr.inst;
  switch (slot) {
    case MaoEquipSlot.Gun_1:
      return Gun_1?.GunData;
    case MaoEquipSlot.Gun_2:
      return Gun_2?.GunData;
    case MaoEquipSlot.Clothing:
      return sys_Clothing.getData(ClothingID);
    case MaoEquipSlot.Helmet:
      return sys_Helmet.getData(HelmetID);
    case MaoEquipSlot.Package:
      return sys_Package.getData(PackageID);
  }
}
