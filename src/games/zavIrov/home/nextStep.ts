import type { XianProp } from '#core/rows/zavIrov';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { ZavIrovPlace } from '#savedata/parts/ZavIrov';
import { isBagFull, isBetter, isBook, propOf, XianPropType } from '../items/items.ts';

/** What to do at home; whoever has nothing to do there goes out. */
export interface Step {
  readonly kind: 'train' | 'wear' | 'sell' | 'buy' | 'out';
  readonly words: string;
}

export function nextStep(): Step {
  const game = GameData.inst;
  if (game.xAttribute > 0) return { kind: 'train', words: '有新的点数，点修炼变强' };
  const item = game.xBagItems().find(isBetter);
  const better = item && propOf(item);
  if (better)
    return { kind: 'wear', words: `背包里的${better.Name}更好，${isBook(better) ? '学会' : '穿上'}它` };
  // What is worn already, or can't be, only takes room. A potion may be needed out there.
  if (game.xBagItems().some((item) => propOf(item)?.Type !== XianPropType.Potion))
    return { kind: 'sell', words: '把背包里用不上的卖掉' };
  const goods = isBagFull() ? null : bestToBuy();
  if (goods) return { kind: 'buy', words: `灵币够了，去商店买${goods.Name}` };
  return { kind: 'out', words: '走进门里，下山历练' };
}

/** The best that he can pay and that is of a higher quality than what he wears. */
function bestToBuy(): XianProp | null {
  const game = GameData.inst;
  const rows = TableMgr.inst.sys_XianProp.getArr().filter(({ place, Price, Quality }) => {
    if (place > ZavIrovPlace.JZ || Price > game.xCoin) return false;
    const worn = game.getBodyProp(place);
    return !worn || Quality > (propOf(worn)?.Quality ?? 0);
  });
  return rows.sort((a, b) => b.Quality - a.Quality || b.Price - a.Price)[0] ?? null;
}
