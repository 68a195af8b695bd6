import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { TableMgr } from '#core/TableMgr';
import { spend } from '#savedata/spend';
import type { Belongings } from './Belongings.ts';
import { amountsOf, itemOf } from './goods.ts';
import { HjmwItemType } from './kinds.ts';

/** What a workbench makes, from the simplest on. Each weapon goes into the next one. */
export const recipes = (): readonly HjmWorldTool[] =>
  TableMgr.inst.sys_HjmWorldTool.getArr().filter(({ Material }) => Material?.length);

/** What the shop sells for diamonds. */
export const wares = (): readonly HjmWorldTool[] =>
  TableMgr.inst.sys_HjmWorldTool.getArr().filter(({ Type }) => Type === HjmwItemType.ShopWp);

export interface Need {
  readonly material: HjmWorldTool;
  readonly num: number;
  readonly owned: number;
}

export const needsOf = ({ Material }: HjmWorldTool, own: Belongings): readonly Need[] =>
  amountsOf(Material).flatMap(({ id, num }) => {
    const material = itemOf(id);
    return material ? [{ material, num, owned: own.countOf(id) }] : [];
  });

/** What of a recipe still has to be dug. */
export const lackingOres = (recipe: HjmWorldTool, own: Belongings): readonly Need[] =>
  needsOf(recipe, own).filter(
    ({ material, num, owned }) => material.Type === HjmwItemType.Ore && owned < num,
  );

/** Whether something can be made, as the pages of the button for it; and which material keeps one from it. */
export type Readiness =
  { readonly page: 'ready' | 'coins' } | { readonly page: 'material'; readonly lacking: HjmWorldTool };

/** Where money lacks too, that is what one hears of; of several materials it is the last one. */
export function readinessFor(recipe: HjmWorldTool, own: Belongings): Readiness {
  if (own.coins < (recipe.MaterialCoin ?? 0)) return { page: 'coins' };
  const lack = needsOf(recipe, own).findLast(({ num, owned }) => owned < num);
  return lack ? { page: 'material', lacking: lack.material } : { page: 'ready' };
}

/** Pays for a weapon and gives it, if nothing lacks. */
export function craft(recipe: HjmWorldTool, own: Belongings): boolean {
  if (readinessFor(recipe, own).page !== 'ready') return false;
  for (const { id, num } of amountsOf(recipe.Material)) own.remove(id, num);
  own.coins -= recipe.MaterialCoin ?? 0;
  own.add(recipe.ID, 1);
  return true;
}

/** The same in the shop. */
export function buy({ ID, MaterialCoin = 0 }: HjmWorldTool, own: Belongings): boolean {
  if (!spend(own, 'diamonds', MaterialCoin)) return false;
  own.add(ID, 1);
  return true;
}

/** Sells all of a kind: bought weapons for diamonds, all else for coins. Twice the price is for a video. */
export function sell(item: HjmWorldTool, own: Belongings, times: 1 | 2): void {
  const num = own.countOf(item.ID);
  const worth = item.Price * num * times;
  own.remove(item.ID, num);
  if (item.Type === HjmwItemType.ShopWp) own.diamonds += worth;
  else own.coins += worth;
}
