import type { MaoGoods } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import { MaoEquipSlot } from '#savedata/parts/DavGoods';
import { GoodsType } from './GoodsType.ts';

/** The table rows of the cat's equipment, by slot. For guns it is the copy that was saved when the gun was equipped. */
export function wornItemRows() {
  const { WearEq } = GameData.inst;
  const { sys_Helmet, sys_Clothing, sys_Package } = TableMgr.inst;
  return {
    [MaoEquipSlot.Gun_1]: WearEq.Gun_1?.GunData,
    [MaoEquipSlot.Gun_2]: WearEq.Gun_2?.GunData,
    [MaoEquipSlot.Clothing]: sys_Clothing.getData(WearEq.ClothingID ?? 0),
    [MaoEquipSlot.Helmet]: sys_Helmet.getData(WearEq.HelmetID ?? 0),
    [MaoEquipSlot.Package]: sys_Package.getData(WearEq.PackageID ?? 0),
  };
}

/** Hit points and defence of armour and helmet together. `defence` is the share of damage that they absorb. */
export function armourBonus(): { readonly hp: number; readonly defence: number } {
  const { [MaoEquipSlot.Clothing]: armour, [MaoEquipSlot.Helmet]: helmet } = wornItemRows();
  return {
    hp: (armour?.Hp ?? 0) + (helmet?.Hp ?? 0),
    defence: (armour?.Defense ?? 0) + (helmet?.Defense ?? 0),
  };
}

/** The equipped item of this type. If there are two guns, it is the first one. */
export function wornItemOf(type: MaoGoodsType): MaoGoods | undefined {
  const rows = wornItemRows();
  switch (type) {
    case GoodsType.Weapon:
      return rows[MaoEquipSlot.Gun_1] ?? rows[MaoEquipSlot.Gun_2];
    case GoodsType.Armour:
      return rows[MaoEquipSlot.Clothing];
    case GoodsType.Helmet:
      return rows[MaoEquipSlot.Helmet];
    case GoodsType.Backpack:
      return rows[MaoEquipSlot.Package];
    default:
      return undefined;
  }
}

/** Whether the cat goes into raids with the mecha, which replaces its weapons. */
export const isMechaWorn = (): boolean => GameData.inst.wearJJ;

export const isMechaBuilt = (): boolean => GameData.inst.hasJJ;
