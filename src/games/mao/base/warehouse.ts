/*
 * Turns the raw stacks of the warehouse into entries that also carry their table row, for lists
 * that show what the player owns. Each query reads the current warehouse, and the lookup drops
 * stacks whose id has no row, so a result can be shorter than the warehouse itself.
 */
import { GameData } from '#savedata/GameData';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import { getMaoGoodsRow } from '#savedata/parts/DavGoods';
import type { TypedStack } from '#savedata/stacks';
import type { StoredGoods } from '../goods/AmountWindow.ts';
import type { Category } from '../goods/collection/categories.ts';
import { goodsInCategory } from '../goods/collection/categories.ts';
import { GoodsType } from '../goods/GoodsType.ts';
import { EQUIPMENT_TYPES } from '../goods/goods.ts';
import { TOP_ORDINARY_QUALITY } from '../goods/guns.ts';

/** Adds the table row to an entry of the warehouse. Returns nothing for an unknown id. */
function toStoredGoods({ type, id, num }: TypedStack): StoredGoods[] {
  const data = getMaoGoodsRow(type, id);
  return data ? [{ data, num, type }] : [];
}

const storedGoodsOfType = (type: MaoGoodsType) => GameData.inst.getWarehouse(type).flatMap(toStoredGoods);

export const allStoredGoods = (): StoredGoods[] => GameData.inst.Warehouse.flatMap(toStoredGoods);
export const storedTradeGoods = (): StoredGoods[] => storedGoodsOfType(GoodsType.TradeGood);

/** Goods of a quality that the shop doesn't sell. */
export const storedRareGoods = (): StoredGoods[] =>
  EQUIPMENT_TYPES.flatMap(storedGoodsOfType).filter(({ data }) => data.Quality > TOP_ORDINARY_QUALITY);

export function storedGoodsInCategory(category: Category): StoredGoods[] {
  const rows = goodsInCategory(category);
  // Compares rows by identity, not by id: this matches only while the category list and the row
  // lookup hand out the same row objects, so a copied row would be left out.
  return storedGoodsOfType(category.type).filter(({ data }) => rows.includes(data));
}
