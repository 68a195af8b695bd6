import type { SchoolGoods } from '#core/rows/school';
import { GameData } from '#savedata/GameData';
import type { Stack } from '#savedata/stacks';
import { MIN_SHOP_ONLY_QUALITY } from './constants.ts';
import { equippedOfType, goodsOfType, goodsRowOf } from './goods.ts';
import { SchoolGoodsType } from './kinds.ts';

/** For less nobody goes to the trouble. */
const MIN_SALE_VALUE = 200;

/** What leads on at home, before the next night: better things, and money for them. */
export interface HomeStep {
  readonly action: 'buy' | 'equip' | 'sell';
  readonly goods: SchoolGoods;
}

/** Null when there is nothing to do but to go. */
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

/** What would help more than what the player has in hand and on: a gun before a dress. */
const findUpgrades = (): readonly SchoolGoods[] => [
  ...upgradesOfType(SchoolGoodsType.Goods_Dress),
  ...upgradesOfType(SchoolGoodsType.Goods_Gun),
];

export const hasBestGoods = (): boolean => findUpgrades().length === 0;

/** What is better than what the player has in hand or on, the best one last. */
const upgradesOfType = (type: SchoolGoodsType): readonly SchoolGoods[] =>
  goodsOfType(type).filter(({ Price }) => Price > (equippedOfType(type)?.Price ?? 0));

/** What nobody misses: finds, and what is no better than what the player has on. */
function shouldSell(entry: Stack): boolean {
  const row = goodsRowOf(entry);
  if (!row || row.Type === SchoolGoodsType.Goods_Drug) return false;
  return row.Type === SchoolGoodsType.Goods_Sell || row.Price <= (equippedOfType(row.Type)?.Price ?? 0);
}
