import type { MaoGoods } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import { getMaoGoodsTable } from '#savedata/parts/DavGoods';
import { GoodsType } from '../GoodsType.ts';
import { accessoryNames, gunTypeNames } from '../guns.ts';

/** A category in the shop, the warehouse and the catalogue. */
export interface Category {
  readonly name: string;
  readonly type: MaoGoodsType;
  /** The gun type or accessory type of the category. */
  readonly type1?: number;
}

/** All categories of goods, in the order of the catalogue. */
export const MenuList: readonly Category[] = [
  { name: '变卖物', type: GoodsType.TradeGood },
  ...gunTypeNames.map((name, type1) => ({ name, type: GoodsType.Weapon, type1 })),
  { name: '头盔', type: GoodsType.Helmet },
  { name: '护具', type: GoodsType.Armour },
  { name: '背包', type: GoodsType.Backpack },
  ...accessoryNames.map((name, type1) => ({ name, type: GoodsType.Accessory, type1 })),
  { name: '药品', type: GoodsType.Drug },
  { name: '子弹', type: GoodsType.Bullet },
];

/** The table rows of all goods in a category. */
export function goodsInCategory({ type, type1 }: Category): readonly MaoGoods[] {
  const { sys_MaoGun, sys_Accessory } = TableMgr.inst;
  if (type === GoodsType.Weapon) return sys_MaoGun.getArr().filter(({ GunType }) => GunType === type1);
  if (type === GoodsType.Accessory)
    return sys_Accessory.getArr().filter(({ AccessoryType }) => AccessoryType === type1);
  return getMaoGoodsTable(type)?.getArr() ?? [];
}
