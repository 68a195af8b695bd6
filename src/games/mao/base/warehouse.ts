import { GameData } from '#savedata/GameData';
import { getMaoGoodsRow, MaoGoodsType } from '#savedata/parts/DavGoods';
import type { TypedStack } from '#savedata/stacks';
import type { StoredGoods } from '../goods/AmountWindow.ts';
import type { Category } from '../goods/collection/categories.ts';
import { rowsOf } from '../goods/collection/categories.ts';
import { TOP_ORDINARY_QUALITY } from '../goods/guns.ts';

function known({ type, id, num }: TypedStack): StoredGoods[] {
  const data = getMaoGoodsRow(type, id);
  return data ? [{ data, num, type }] : [];
}

const stored = (type: MaoGoodsType) => GameData.inst.getWarehouse(type).flatMap(known);

export const allGoods = (): StoredGoods[] => GameData.inst.Warehouse.flatMap(known);
export const loot = (): StoredGoods[] => stored(MaoGoodsType.Goods_bm);

/** What no shop has. */
export const finestGoods = (): StoredGoods[] =>
  [MaoGoodsType.Goods_qx, MaoGoodsType.Goods_yf, MaoGoodsType.Goods_tk, MaoGoodsType.Goods_bb]
    .flatMap(stored)
    .filter(({ data }) => data.Quality > TOP_ORDINARY_QUALITY);

export function goodsOf(kind: Category): StoredGoods[] {
  const rows = rowsOf(kind);
  return stored(kind.type).filter(({ data }) => rows.includes(data));
}
