import type { MaoGoods } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { getMaoGoodsTable, MaoGoodsType } from '#savedata/parts/DavGoods';
import { accessoryNames, gunTypeNames } from '../guns.ts';

/** A category in the shop, the warehouse and the catalogue. */
export interface Category {
  readonly name: string;
  readonly type: MaoGoodsType;
  /** The gun type or accessory type of the category. */
  readonly type1?: number;
}

const { Goods_qx, Goods_zd, Goods_yf, Goods_tk, Goods_bb, Goods_pj, Goods_yp, Goods_bm } = MaoGoodsType;

/** All categories of goods, in the order of the catalogue. */
export const MenuList: readonly Category[] = [
  { name: '变卖物', type: Goods_bm },
  ...gunTypeNames.map((name, type1) => ({ name, type: Goods_qx, type1 })),
  { name: '头盔', type: Goods_tk },
  { name: '护具', type: Goods_yf },
  { name: '背包', type: Goods_bb },
  ...accessoryNames.map((name, type1) => ({ name, type: Goods_pj, type1 })),
  { name: '药品', type: Goods_yp },
  { name: '子弹', type: Goods_zd },
];

/** The table rows of all goods in a category. */
export function goodsInCategory({ type, type1 }: Category): readonly MaoGoods[] {
  const { sys_MaoGun, sys_Accessory } = TableMgr.inst;
  if (type === Goods_qx) return sys_MaoGun.getArr().filter(({ GunType }) => GunType === type1);
  if (type === Goods_pj) return sys_Accessory.getArr().filter(({ AccessoryType }) => AccessoryType === type1);
  return getMaoGoodsTable(type)?.getArr() ?? [];
}
