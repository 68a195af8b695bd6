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
  readonly requiredCount: number;
  readonly ownedCount: number;
}

export const isRequirementMet = ({ ownedCount, requiredCount }: MaterialRequirement): boolean =>
  ownedCount >= requiredCount;

export const materialRequirementsOf = (weapon: HjmWorldTool, belongings: Belongings): MaterialRequirement[] =>
  parseItemStacks(weapon.Material).flatMap(({ id, num: requiredCount }) => {
    const material = itemById(id);
    return material ? [{ material, requiredCount, ownedCount: belongings.countInBag(id) }] : [];
  });

/** Returns the materials that the player doesn't have enough of for this weapon. */
export const missingMaterialsFor = (weapon: HjmWorldTool, belongings: Belongings): MaterialRequirement[] =>
  materialRequirementsOf(weapon, belongings).filter((requirement) => !isRequirementMet(requirement));

export const missingOresFor = (weapon: HjmWorldTool, belongings: Belongings): MaterialRequirement[] =>
  missingMaterialsFor(weapon, belongings).filter(({ material }) => material.Type === HjmwItemType.Ore);

/** Whether a weapon can be crafted, as a page of the craft button, and which material is missing. */
export type CraftingStatus =
  | { readonly page: 'ready' | 'coins' }
  | { readonly page: 'material'; readonly missingMaterial: HjmWorldTool };

/** If both coins and materials are missing, returns `coins`. Of several missing materials, returns the last one. */
export function craftingStatusOf(weapon: HjmWorldTool, belongings: Belongings): CraftingStatus {
  const price = weapon.MaterialCoin ?? 0;
  if (belongings.coins < price) return { page: 'coins' };
  const lastMissing = missingMaterialsFor(weapon, belongings).at(-1);
  return lastMissing ? { page: 'material', missingMaterial: lastMissing.material } : { page: 'ready' };
}

export const canCraft = (weapon: HjmWorldTool, belongings: Belongings): boolean =>
  craftingStatusOf(weapon, belongings).page === 'ready';

/** Makes a weapon and takes its price and materials from the player. Returns false if something is missing. */
export function craftWeapon(weapon: HjmWorldTool, belongings: Belongings): boolean {
  if (!canCraft(weapon, belongings)) return false;
  for (const { id, num } of parseItemStacks(weapon.Material)) belongings.removeFromBag(id, num);
  belongings.coins -= weapon.MaterialCoin ?? 0;
  belongings.addToBag(weapon.ID, 1);
  return true;
}

/** Buys a weapon for diamonds. Returns false if the player can't pay. */
export function buyWeapon({ ID, MaterialCoin: price = 0 }: HjmWorldTool, belongings: Belongings): boolean {
  if (!spend(belongings, 'diamonds', price)) return false;
  belongings.addToBag(ID, 1);
  return true;
}

/** Sells all items of this kind: weapons from the shop for diamonds, everything else for coins. */
export function sellAllOf(item: HjmWorldTool, belongings: Belongings, priceFactor: 1 | 2): void {
  const count = belongings.countInBag(item.ID);
  const totalPrice = item.Price * count * priceFactor;
  belongings.removeFromBag(item.ID, count);
  if (item.Type === HjmwItemType.ShopWp) belongings.diamonds += totalPrice;
  else belongings.coins += totalPrice;
}
