import type { SchoolGoods } from '#core/rows/school';
import { GameData } from '#savedata/GameData';
import type { Stack } from '#savedata/stacks';
import { FOUND_BELOW_QUALITY } from './constants.ts';
import { goodsOfType, rowOf, wornOfType } from './goods.ts';
import { SchoolGoodsType } from './kinds.ts';

/** For less nobody goes to the trouble. */
const WORTH_SELLING = 200;

/** What leads on at home, before the next night: better things, and money for them. */
export interface Step {
  readonly act: 'buy' | 'equip' | 'sell';
  readonly goods: SchoolGoods;
}

/** Null when there is nothing to do but to go. */
export function nextStep(): Step | null {
  const { inst } = GameData;
  const bag = inst.getSchoolBag();
  const better = betterGoods();
  const owned = better.findLast(({ ID }) => bag.some(({ id }) => id === ID));
  if (owned) return { act: 'equip', goods: owned };
  const toSell = bag.filter(isForSale);
  const worth = toSell.reduce((sum, entry) => sum + (rowOf(entry)?.Price ?? 0) * entry.num, 0);
  const first = toSell[0] && rowOf(toSell[0]);
  if (first && worth >= WORTH_SELLING) return { act: 'sell', goods: first };
  const affordable = better.findLast(
    ({ Price, Quality }) => Price <= inst.SchoolCoin && Quality >= FOUND_BELOW_QUALITY,
  );
  return affordable ? { act: 'buy', goods: affordable } : null;
}

/** What would help more than what the player has in hand and on: a gun before a dress. */
const betterGoods = (): readonly SchoolGoods[] => [
  ...betterOfType(SchoolGoodsType.Goods_Dress),
  ...betterOfType(SchoolGoodsType.Goods_Gun),
];

export const hasBestGoods = (): boolean => betterGoods().length === 0;

/** What is better than what the player has in hand or on, the best one last. */
const betterOfType = (type: SchoolGoodsType): readonly SchoolGoods[] =>
  goodsOfType(type).filter(({ Price }) => Price > (wornOfType(type)?.Price ?? 0));

/** What nobody misses: finds, and what is no better than what the player has on. */
function isForSale(entry: Stack): boolean {
  const row = rowOf(entry);
  if (!row || row.Type === SchoolGoodsType.Goods_Drug) return false;
  return row.Type === SchoolGoodsType.Goods_Sell || row.Price <= (wornOfType(row.Type)?.Price ?? 0);
}
