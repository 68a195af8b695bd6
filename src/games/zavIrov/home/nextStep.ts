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
  propOf,
  visibleBagItems,
  XianPropType,
} from '../items/items.ts';

/** What to do at home; whoever has nothing to do there goes out. */
export interface HomeStep {
  readonly kind: 'train' | 'wear' | 'sell' | 'buy' | 'out';
  readonly text: string;
  /** What to buy. */
  readonly itemToBuy?: XianProp;
}

export function nextStep(): HomeStep {
  const game = GameData.inst;
  if (game.xAttribute > 0) return { kind: 'train', text: '有新的点数，点修炼变强' };
  const bagSize = game.getZavIrovBagSize();
  const visibleItems = visibleBagItems();
  const betterItem = visibleItems.find(isBetterThanWorn);
  const betterRow = betterItem && propOf(betterItem);
  if (betterRow)
    return { kind: 'wear', text: `背包里的${betterRow.Name}更好，${isBook(betterRow) ? '学会' : '穿上'}它` };
  // What is worn already, or can't be, only takes room.
  if (!visibleItems.every(isPotion)) return { kind: 'sell', text: '把背包里用不上的卖掉' };
  // Potions may be needed out there, but so is room for what lies there.
  if (visibleItems.length > Math.ceil(bagSize / 2))
    return { kind: 'sell', text: '丹药太多，卖几颗给宝物腾地方' };
  const itemToBuy = isBagFull() ? null : bestItemToBuy();
  if (itemToBuy) return { kind: 'buy', text: `灵币够了，去商店买${itemToBuy.Name}`, itemToBuy };
  // Only the highest realm asks for no more.
  if (!currentLevel()?.Exp) return { kind: 'out', text: '修为已到巅峰！下山大显身手' };
  return { kind: 'out', text: '走进门里，下山历练' };
}

const isPotion = (item: ZavIrovEquipment): boolean => propOf(item)?.Type === XianPropType.Potion;

/** The best that he can pay, of a higher quality than what he wears and surely better. */
function bestItemToBuy(): XianProp | null {
  const game = GameData.inst;
  const rows = TableMgr.inst.sys_XianProp.getArr().filter((row) => {
    if (row.place > ZavIrovPlace.JZ || row.Price > game.xCoin) return false;
    const worn = game.getBodyProp(row.place);
    return !worn || (row.Quality > (propOf(worn)?.Quality ?? 0) && isAlwaysBetterThanWorn(row));
  });
  return rows.sort((a, b) => b.Quality - a.Quality || b.Price - a.Price)[0] ?? null;
}
