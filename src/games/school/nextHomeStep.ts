import type { SchoolGoods } from '#core/rows/school';
import { GameData } from '#savedata/GameData';
import type { Stack } from '#savedata/stacks';
import { MIN_SHOP_ONLY_QUALITY } from './constants.ts';
import { equippedOfType, goodsOfType, goodsRowOf } from './goods.ts';
import { SchoolGoodsType } from './kinds.ts';

/** The guide suggests selling goods only if they are worth at least this many coins in total. */
const MIN_SALE_VALUE = 200;

/** A suggestion for the player at home: to get better equipment, or coins for it. */
export interface HomeStep {
  readonly action: 'buy' | 'equip' | 'sell';
  readonly goods: SchoolGoods;
}

/** Returns null if the player has nothing left to do at home. */
export function nextHomeStep(): HomeStep | null {
  const { inst } = GameData;
  const bag = inst.getSchoolBag();
  const upgrades = findUpgrades();
  const ownedUpgrade = upgrades.findLast(({ ID }) => bag.some(({ id }) => id === ID));
  if (ownedUpgrade) return { action: 'equip', goods: ownedUpgrade };
  const goodsToSell = bag.filter(shouldSell);
  const saleValue = goodsToSell.reduce((sum, entry) => sum + (goodsRowOf(entry)?.Price ?? 0) * entry.num, 0);
  const firstGoods = goodsToSell[0] && goodsRowOf(goodsToSell[0]);
  if (firstGoods && saleValue >= MIN_SALE_VALUE) return { action: 'sell', goods: firstGoods };
  const affordable = upgrades.findLast(
    ({ Price, Quality }) => Price <= inst.SchoolCoin && Quality >= MIN_SHOP_ONLY_QUALITY,
  );
  return affordable ? { action: 'buy', goods: affordable } : null;
}

/** Returns all goods that are better than the equipped ones. Guns are last, because callers prefer the last entry. */
const findUpgrades = (): readonly SchoolGoods[] => [
  ...upgradesOfType(SchoolGoodsType.Goods_Dress),
  ...upgradesOfType(SchoolGoodsType.Goods_Gun),
];

export const hasBestEquipment = (): boolean => findUpgrades().length === 0;

/** Returns the goods of a type that are more expensive than the equipped one. The table is sorted by price. */
const upgradesOfType = (type: SchoolGoodsType): readonly SchoolGoods[] =>
  goodsOfType(type).filter(({ Price }) => Price > (equippedOfType(type)?.Price ?? 0));

/** Goods without another use should be sold, and so should equipment that is not better than the current one. */
function shouldSell(entry: Stack): boolean {
  const row = goodsRowOf(entry);
  if (!row || row.Type === SchoolGoodsType.Goods_Drug) return false;
  return row.Type === SchoolGoodsType.Goods_Sell || row.Price <= (equippedOfType(row.Type)?.Price ?? 0);
}
