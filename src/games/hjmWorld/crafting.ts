import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { TableMgr } from '#core/TableMgr';
import { spend } from '#savedata/spend';
import type { Belongings } from './Belongings.ts';
import { itemOf, parseStacks } from './items.ts';
import { HjmwItemType } from './itemTypes.ts';

/** What a workbench makes, from the simplest on. Each weapon goes into the next one. */
export const craftableWeapons = (): readonly HjmWorldTool[] =>
  TableMgr.inst.sys_HjmWorldTool.getArr().filter(({ Material }) => Material?.length);

/** What the shop sells for diamonds. */
export const shopWeapons = (): readonly HjmWorldTool[] =>
  TableMgr.inst.sys_HjmWorldTool.getArr().filter(({ Type }) => Type === HjmwItemType.ShopWp);

export interface MaterialRequirement {
  readonly material: HjmWorldTool;
  readonly required: number;
  readonly owned: number;
}

export const requirementsOf = ({ Material }: HjmWorldTool, own: Belongings): readonly MaterialRequirement[] =>
  parseStacks(Material).flatMap(({ id, num }) => {
    const material = itemOf(id);
    return material ? [{ material, required: num, owned: own.countInBag(id) }] : [];
  });

/** What of a recipe still has to be dug. */
export const missingOres = (weapon: HjmWorldTool, own: Belongings): readonly MaterialRequirement[] =>
  requirementsOf(weapon, own).filter(
    ({ material, required, owned }) => material.Type === HjmwItemType.Ore && owned < required,
  );

/** Whether something can be made, as the pages of the button for it; and which material keeps one from it. */
export type CraftingStatus =
  | { readonly page: 'ready' | 'coins' }
  | { readonly page: 'material'; readonly missingMaterial: HjmWorldTool };

/** Where money lacks too, that is what one hears of; of several materials it is the last one. */
export function craftingStatusOf(weapon: HjmWorldTool, own: Belongings): CraftingStatus {
  if (own.coins < (weapon.MaterialCoin ?? 0)) return { page: 'coins' };
  const missing = requirementsOf(weapon, own).findLast(({ required, owned }) => owned < required);
  return missing ? { page: 'material', missingMaterial: missing.material } : { page: 'ready' };
}

/** Pays for a weapon and gives it, if nothing lacks. */
export function craft(weapon: HjmWorldTool, own: Belongings): boolean {
  if (craftingStatusOf(weapon, own).page !== 'ready') return false;
  for (const { id, num } of parseStacks(weapon.Material)) own.removeFromBag(id, num);
  own.coins -= weapon.MaterialCoin ?? 0;
  own.addToBag(weapon.ID, 1);
  return true;
}

/** The same in the shop. */
export function buy({ ID, MaterialCoin = 0 }: HjmWorldTool, own: Belongings): boolean {
  if (!spend(own, 'diamonds', MaterialCoin)) return false;
  own.addToBag(ID, 1);
  return true;
}

/** Sells all of a kind: bought weapons for diamonds, all else for coins. Twice the price is for a video. */
export function sell(item: HjmWorldTool, own: Belongings, priceFactor: 1 | 2): void {
  const count = own.countInBag(item.ID);
  const totalPrice = item.Price * count * priceFactor;
  own.removeFromBag(item.ID, count);
  if (item.Type === HjmwItemType.ShopWp) own.diamonds += totalPrice;
  else own.coins += totalPrice;
}
