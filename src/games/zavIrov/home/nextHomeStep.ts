import type { XianProp } from '#core/rows/zavIrov';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { ZavIrovEquipment } from '#savedata/parts/ZavIrov';
import { ZavIrovPlace } from '#savedata/parts/ZavIrov';
import { currentLevel } from '../attributes.ts';
import {
  isAlwaysBetterThanWorn,
  isBagFull,
  isBetterThanWorn,
  isBook,
  itemRowOf,
  qualityOf,
  visibleBagItems,
  XianPropType,
} from '../items/items.ts';

/** The next thing to do at home. If there is nothing left, the player goes out. */
export interface HomeStep {
  readonly kind: 'train' | 'wear' | 'sell' | 'buy' | 'out';
  readonly text: string;
  /** Only for the kind "buy". */
  readonly itemToBuy?: XianProp;
}

export function nextHomeStep(): HomeStep {
  if (GameData.inst.xAttribute > 0) return { kind: 'train', text: '有新的点数，点修炼变强' };
  return nextBagStep() ?? nextShopStep() ?? { kind: 'out', text: textForLeavingHome() };
}

/** Suggests to wear a better item, or to sell what only takes up space. */
function nextBagStep(): HomeStep | null {
  const visibleItems = visibleBagItems();
  const betterItem = visibleItems.find(isBetterThanWorn);
  const betterRow = betterItem && itemRowOf(betterItem);
  if (betterRow) {
    const action = isBook(betterRow) ? '学会' : '穿上';
    return { kind: 'wear', text: `背包里的${betterRow.Name}更好，${action}它` };
  }
  // The remaining equipment is no better than what the player wears.
  if (!visibleItems.every(isPotion)) return { kind: 'sell', text: '把背包里用不上的卖掉' };
  // Potions are useful in battles, but the player also needs space for new items.
  const hasTooManyPotions = visibleItems.length > Math.ceil(GameData.inst.getZavIrovBagSize() / 2);
  return hasTooManyPotions ? { kind: 'sell', text: '丹药太多，卖几颗给宝物腾地方' } : null;
}

function nextShopStep(): HomeStep | null {
  const itemToBuy = isBagFull() ? null : findBestItemToBuy();
  return itemToBuy && { kind: 'buy', text: `灵币够了，去商店买${itemToBuy.Name}`, itemToBuy };
}

function textForLeavingHome(): string {
  // Only the last level needs no more experience.
  const isAtLastLevel = !currentLevel()?.Exp;
  return isAtLastLevel ? '修为已到巅峰！下山大显身手' : '走进门里，下山历练';
}

const isPotion = (item: ZavIrovEquipment): boolean => itemRowOf(item)?.Type === XianPropType.Potion;

/** Returns the best equipment that the player can afford, if it is a clear improvement. */
function findBestItemToBuy(): XianProp | null {
  const affordableEquipment = TableMgr.inst.sys_XianProp
    .getArr()
    .filter(({ place, Price }) => place <= ZavIrovPlace.JZ && Price <= GameData.inst.xCoin);
  const improvements = affordableEquipment.filter(isClearImprovement);
  return improvements.sort((a, b) => b.Quality - a.Quality || b.Price - a.Price)[0] ?? null;
}

/** Whether a shop item has a higher quality than the equipped one, and is better even in the worst case. */
function isClearImprovement(row: XianProp): boolean {
  const wornItem = GameData.inst.getBodyProp(row.place);
  if (!wornItem) return true;
  return row.Quality > qualityOf(wornItem) && isAlwaysBetterThanWorn(row);
}
