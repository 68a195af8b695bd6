import type { SchoolGoods } from '#core/rows/school';
import { GameData } from '#savedata/GameData';
import type { Stack } from '#savedata/stacks';
import { goodsOfType, rowOf, wornOfType } from './goods.ts';
import { SchoolGoodsType } from './kinds.ts';

/** What leads to the next better gun. */
export interface Advice {
  readonly act: 'buy' | 'equip' | 'sell';
  readonly goods: SchoolGoods;
}

/** At home, where one can trade; null when there is nothing to do but to go. */
export function advise(): Advice | null {
  const { inst } = GameData;
  const bag = inst.getSchoolBag();
  const inHand = wornOfType(SchoolGoodsType.Goods_Gun)?.Price ?? 0;
  const better = goodsOfType(SchoolGoodsType.Goods_Gun).filter(({ Price }) => Price > inHand);
  const owned = better.findLast(({ ID }) => bag.some(({ id }) => id === ID));
  if (owned) return { act: 'equip', goods: owned };
  const affordable = better.findLast(({ Price }) => Price <= inst.SchoolCoin);
  if (affordable) return { act: 'buy', goods: affordable };
  const [next] = better;
  const toSell = bag.filter(isForSale);
  const worth = toSell.reduce((sum, entry) => sum + (rowOf(entry)?.Price ?? 0) * entry.num, 0);
  const first = toSell[0] && rowOf(toSell[0]);
  return next && first && inst.SchoolCoin + worth >= next.Price ? { act: 'sell', goods: first } : null;
}

/** What nobody misses: finds, and what is no better than what the player has on. */
function isForSale(entry: Stack): boolean {
  const row = rowOf(entry);
  if (!row || row.Type === SchoolGoodsType.Goods_Drug) return false;
  return row.Type === SchoolGoodsType.Goods_Sell || row.Price <= (wornOfType(row.Type)?.Price ?? 0);
}
