import type { XianProp } from '#core/rows/zavIrov';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { ZavIrovEquipment } from '#savedata/parts/ZavIrov';
import { ZavIrovPlace } from '#savedata/parts/ZavIrov';
import { currentLevel } from '../attributes.ts';
import {
  isBagFull,
  isBetter,
  isBook,
  isSurelyBetter,
  propOf,
  seenInBag,
  XianPropType,
} from '../items/items.ts';

/** What to do at home; whoever has nothing to do there goes out. */
export interface Step {
  readonly kind: 'train' | 'wear' | 'sell' | 'buy' | 'out';
  readonly words: string;
  /** What to buy. */
  readonly goods?: XianProp;
}

export function nextStep(): Step {
  const game = GameData.inst;
  if (game.xAttribute > 0) return { kind: 'train', words: '有新的点数，点修炼变强' };
  const size = game.getZavIrovBagSize();
  const seen = seenInBag();
  const item = seen.find(isBetter);
  const better = item && propOf(item);
  if (better)
    return { kind: 'wear', words: `背包里的${better.Name}更好，${isBook(better) ? '学会' : '穿上'}它` };
  // What is worn already, or can't be, only takes room.
  if (!seen.every(isPotion)) return { kind: 'sell', words: '把背包里用不上的卖掉' };
  // Potions may be needed out there, but so is room for what lies there.
  if (seen.length > Math.ceil(size / 2)) return { kind: 'sell', words: '丹药太多，卖几颗给宝物腾地方' };
  const goods = isBagFull() ? null : bestToBuy();
  if (goods) return { kind: 'buy', words: `灵币够了，去商店买${goods.Name}`, goods };
  // Only the highest realm asks for no more.
  if (!currentLevel()?.Exp) return { kind: 'out', words: '修为已到巅峰！下山大显身手' };
  return { kind: 'out', words: '走进门里，下山历练' };
}

const isPotion = (item: ZavIrovEquipment): boolean => propOf(item)?.Type === XianPropType.Potion;

/** The best that he can pay, of a higher quality than what he wears and surely better. */
function bestToBuy(): XianProp | null {
  const game = GameData.inst;
  const rows = TableMgr.inst.sys_XianProp.getArr().filter((row) => {
    if (row.place > ZavIrovPlace.JZ || row.Price > game.xCoin) return false;
    const worn = game.getBodyProp(row.place);
    return !worn || (row.Quality > (propOf(worn)?.Quality ?? 0) && isSurelyBetter(row));
  });
  return rows.sort((a, b) => b.Quality - a.Quality || b.Price - a.Price)[0] ?? null;
}
