import type { MaoGoods } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { MaoEquipSlot, MaoGoodsType } from '#savedata/parts/DavGoods';

const { Gun_1, Gun_2, Clothing, Helmet, Package } = MaoEquipSlot;

/** The rows of what the cat wears, by slot. A gun's is as it was when the gun was put on. */
export function worn() {
  const { WearEq } = GameData.inst;
  const { sys_Helmet, sys_Clothing, sys_Package } = TableMgr.inst;
  return {
    [Gun_1]: WearEq.Gun_1?.GunData,
    [Gun_2]: WearEq.Gun_2?.GunData,
    [Clothing]: sys_Clothing.getData(WearEq.ClothingID ?? 0),
    [Helmet]: sys_Helmet.getData(WearEq.HelmetID ?? 0),
    [Package]: sys_Package.getData(WearEq.PackageID ?? 0),
  };
}

/** What clothing and helmet give: life, and the share of every blow that they take. */
export function armour(): { readonly hp: number; readonly defence: number } {
  const rows = worn();
  const pieces = [rows[Clothing], rows[Helmet]];
  return {
    hp: pieces.reduce((sum, piece) => sum + (piece?.Hp ?? 0), 0),
    defence: pieces.reduce((sum, piece) => sum + (piece?.Defense ?? 0), 0),
  };
}

/** What is worn in the place of such goods; of two guns the first. */
export function wornFor(type: MaoGoodsType): MaoGoods | undefined {
  const rows = worn();
  const byType: Partial<Record<MaoGoodsType, MaoGoods | undefined>> = {
    [MaoGoodsType.Goods_qx]: rows[Gun_1] ?? rows[Gun_2],
    [MaoGoodsType.Goods_yf]: rows[Clothing],
    [MaoGoodsType.Goods_tk]: rows[Helmet],
    [MaoGoodsType.Goods_bb]: rows[Package],
  };
  return byType[type];
}
