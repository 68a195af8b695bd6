import type { SchoolGoods } from '#core/rows/school';
import { GameData } from '#savedata/GameData';
import type { Stack } from '#savedata/stacks';
import { MIN_SHOP_ONLY_QUALITY } from './constants.ts';
import { equippedOfType, goodsOfType, goodsRowOf } from './goods.ts';
import { SchoolGoodsType } from './kinds.ts';

/** The guide suggests selling goods only if they are worth at least this many coins in total. */
const MIN_SUGGESTED_SALE_VALUE = 200;

/** A suggestion for the player at home: to get better equipment, or coins for it. */
export interface HomeStep {
  readonly action: 'buy' | 'equip' | 'sell';
  readonly goods: SchoolGoods;
}

/** Returns null if the player has nothing left to do at home. */
export function nextHomeStep(): HomeStep | null {
  const { SchoolCoin: coins } = GameData.inst;
  const bag = GameData.inst.getSchoolBag();
  const upgrades = findUpgradesBestLast();
  const ownedUpgrade = upgrades.findLast(({ ID }) => bag.some(({ id }) => id === ID));
  if (ownedUpgrade) return { action: 'equip', goods: ownedUpgrade };

  const goodsToSell = firstGoodsToSell(bag);
  if (goodsToSell) return { action: 'sell', goods: goodsToSell };

  // The player can find simpler equipment in the school and needn't buy it.
  const affordableUpgrade = upgrades.findLast(
    ({ Price, Quality }) => Price <= coins && Quality >= MIN_SHOP_ONLY_QUALITY,
  );
  return affordableUpgrade ? { action: 'buy', goods: affordableUpgrade } : null;
}

/** Returns undefined if all goods to sell together are not worth the effort. */
function firstGoodsToSell(bag: readonly Stack[]): SchoolGoods | undefined {
  const goodsToSell = bag.filter(shouldSell);
  const saleValue = goodsToSell.reduce((sum, entry) => sum + (goodsRowOf(entry)?.Price ?? 0) * entry.num, 0);
  const [firstEntry] = goodsToSell;
  return firstEntry && saleValue >= MIN_SUGGESTED_SALE_VALUE ? goodsRowOf(firstEntry) : undefined;
}

/** Returns all goods that are better than the equipped ones. Guns are last, because callers prefer the last entry. */
const findUpgradesBestLast = (): readonly SchoolGoods[] => [
  ...upgradesOfType(SchoolGoodsType.Goods_Dress),
  ...upgradesOfType(SchoolGoodsType.Goods_Gun),
];

export const hasBestEquipment = (): boolean => findUpgradesBestLast().length === 0;

/** Returns the goods of a type that are more expensive than the equipped one. The table is sorted by price. */
const upgradesOfType = (type: SchoolGoodsType): readonly SchoolGoods[] =>
  goodsOfType(type).filter(({ Price }) => Price > equippedPriceOf(type));

const equippedPriceOf = (type: SchoolGoodsType): number => equippedOfType(type)?.Price ?? 0;

/** Goods without another use should be sold, and so should equipment that is not better than the current one. */
function shouldSell(entry: Stack): boolean {
  const row = goodsRowOf(entry);
  if (!row || row.Type === SchoolGoodsType.Goods_Drug) return false;
  return row.Type === SchoolGoodsType.Goods_Sell || row.Price <= equippedPriceOf(row.Type);
}
