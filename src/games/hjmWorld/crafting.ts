import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { TableMgr } from '#core/TableMgr';
import { spend } from '#savedata/spend';
import type { Belongings } from './Belongings.ts';
import { itemById, parseItemStacks } from './items.ts';
import { HjmwItemType } from './itemTypes.ts';

/** All weapons that can be made at the workbench, weakest first. Each one is a material of the next one. */
export const craftableWeapons = (): readonly HjmWorldTool[] =>
  TableMgr.inst.sys_HjmWorldTool.getArr().filter(({ Material }) => Material?.length);

/** All weapons that the shop sells for diamonds. */
export const shopWeapons = (): readonly HjmWorldTool[] =>
  TableMgr.inst.sys_HjmWorldTool.getArr().filter(({ Type }) => Type === HjmwItemType.ShopWp);

export interface MaterialRequirement {
  readonly material: HjmWorldTool;
  readonly required: number;
  readonly owned: number;
}

export const materialRequirementsOf = (
  { Material }: HjmWorldTool,
  own: Belongings,
): readonly MaterialRequirement[] =>
  parseItemStacks(Material).flatMap(({ id, num }) => {
    const material = itemById(id);
    return material ? [{ material, required: num, owned: own.countInBag(id) }] : [];
  });

/** Returns the ores that the player doesn't have enough of for this weapon. */
export const missingOresFor = (weapon: HjmWorldTool, own: Belongings): readonly MaterialRequirement[] =>
  materialRequirementsOf(weapon, own).filter(
    ({ material, required, owned }) => material.Type === HjmwItemType.Ore && owned < required,
  );

/**
 * Whether a weapon can be crafted, as a page of the craft button. If a material is missing, this includes the material.
 */
export type CraftingStatus =
  | { readonly page: 'ready' | 'coins' }
  | { readonly page: 'material'; readonly missingMaterial: HjmWorldTool };

/**
 * If both coins and materials are missing, the result is `coins`. If several materials are missing, it is the last one.
 */
export function craftingStatusOf(weapon: HjmWorldTool, own: Belongings): CraftingStatus {
  if (own.coins < (weapon.MaterialCoin ?? 0)) return { page: 'coins' };
  const missing = materialRequirementsOf(weapon, own).findLast(({ required, owned }) => owned < required);
  return missing ? { page: 'material', missingMaterial: missing.material } : { page: 'ready' };
}

/** Makes a weapon and takes its price and materials from the player. Returns false if something is missing. */
export function craftWeapon(weapon: HjmWorldTool, own: Belongings): boolean {
  if (craftingStatusOf(weapon, own).page !== 'ready') return false;
  for (const { id, num } of parseItemStacks(weapon.Material)) own.removeFromBag(id, num);
  own.coins -= weapon.MaterialCoin ?? 0;
  own.addToBag(weapon.ID, 1);
  return true;
}

/** Buys a weapon for diamonds. Returns false if the player can't pay. */
export function buyWeapon({ ID, MaterialCoin = 0 }: HjmWorldTool, own: Belongings): boolean {
  if (!spend(own, 'diamonds', MaterialCoin)) return false;
  own.addToBag(ID, 1);
  return true;
}

/**
 * Sells all items of this kind: weapons from the shop for diamonds, everything else for coins. After a video, the price
 * is doubled.
 */
export function sellAllOf(item: HjmWorldTool, own: Belongings, priceFactor: 1 | 2): void {
  const count = own.countInBag(item.ID);
  const totalPrice = item.Price * count * priceFactor;
  own.removeFromBag(item.ID, count);
  if (item.Type === HjmwItemType.ShopWp) own.diamonds += totalPrice;
  else own.coins += totalPrice;
}
