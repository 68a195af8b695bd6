import type { HjmWorldTool } from '#core/rows/hjmWorld';
import type { Stack } from '#savedata/stacks';
import type { Belongings } from '../Belongings.ts';
import { canCraft, craftableWeapons, missingMaterialsFor, shopWeapons } from '../crafting.ts';
import { itemById } from '../items.ts';
import { isWeapon } from '../itemTypes.ts';

/** What the player should do next, and with which item. */
export type RecommendedStep =
  /** Ask the other player for a weapon. */
  | { readonly kind: 'borrow' }
  /** The player has the best craftable weapon and can try the hardest fights. */
  | { readonly kind: 'prove' }
  | {
      /**
       * `fetch`: take a weapon out of the warehouse. `wield`: take a better weapon into the hand. `use`: place or eat the
       * held item. `fell`: cut down the first tree. `gather`: collect the materials for a weapon.
       */
      readonly kind: 'fetch' | 'wield' | 'use' | 'fell' | 'buy' | 'craft' | 'gather';
      readonly item: HjmWorldTool;
    };

/** Returns the most useful next step. Players who place blocks or eat don't have to hold a weapon meanwhile. */
export function nextStep(belongings: Belongings): RecommendedStep {
  const { sharedWarehouse, level, exp } = belongings;
  const heldItem = itemById(belongings.heldItemId);
  const bestWeapon = strongestWeaponIn(belongings.bag);
  const isUnarmed = !bestWeapon && !isWeapon(heldItem);
  if (isUnarmed && sharedWarehouse) return stepToSharedWeapon(sharedWarehouse);
  if (heldItem && !isWeapon(heldItem)) return { kind: 'use', item: heldItem };
  if (bestWeapon && bestWeapon.Atk > (heldItem?.Atk ?? 0)) return { kind: 'wield', item: bestWeapon };
  const isBeginner = level === 1 && exp === 0;
  if (heldItem && isBeginner) return { kind: 'fell', item: heldItem };
  return stepToBetterWeapon(belongings, bestWeapon?.Atk ?? 0);
}

function stepToSharedWeapon(sharedWarehouse: readonly Stack[]): RecommendedStep {
  const storedWeapon = strongestWeaponIn(sharedWarehouse);
  return storedWeapon ? { kind: 'fetch', item: storedWeapon } : { kind: 'borrow' };
}

/** The shop comes first, because players can buy a weapon at once if they have enough diamonds. */
function stepToBetterWeapon(belongings: Belongings, currentAttack: number): RecommendedStep {
  const canPay = ({ MaterialCoin: price = 0 }: HjmWorldTool) => price <= belongings.diamonds;
  const weaponToBuy = strongestWeapon(shopWeapons().filter(canPay));
  if (weaponToBuy && weaponToBuy.Atk > currentAttack) return { kind: 'buy', item: weaponToBuy };
  const nextWeapon = nextWeaponToCraft(belongings);
  if (!nextWeapon) return { kind: 'prove' };
  return { kind: canCraft(nextWeapon, belongings) ? 'craft' : 'gather', item: nextWeapon };
}

/** Returns the weapon after the best one in the bag, because each weapon is a material of the next one. */
export function nextWeaponToCraft(belongings: Belongings): HjmWorldTool | null {
  const weapons = craftableWeapons();
  const bestOwnedIndex = weapons.findLastIndex(({ ID }) => belongings.countInBag(ID) > 0);
  return weapons[bestOwnedIndex + 1] ?? null;
}

export const strongestWeaponIn = (stacks: readonly Stack[]): HjmWorldTool | null =>
  strongestWeapon(stacks.flatMap(({ id }) => itemById(id) ?? []));

const strongestWeapon = (items: readonly HjmWorldTool[]): HjmWorldTool | null =>
  items.filter(isWeapon).sort((a, b) => b.Atk - a.Atk)[0] ?? null;

/** Returns which materials and coins are missing for a weapon: "石剑还差：铜锭 3/10　泥土 0/10　金币 40/100". */
export function describeMissingCosts(weapon: HjmWorldTool, belongings: Belongings): string {
  const missingParts = missingMaterialsFor(weapon, belongings).map(
    // The no-break space keeps the name and the numbers on the same line.
    ({ material, requiredCount, ownedCount }) => `${material.Name}\u00a0${ownedCount}/${requiredCount}`,
  );
  const price = weapon.MaterialCoin ?? 0;
  if (belongings.coins < price) {
    const earningTip = missingParts.length ? '' : '，打怪、挖矿都能挣';
    missingParts.push(`金币\u00a0${belongings.coins}/${price}${earningTip}`);
  }
  return `${craftingGoalText(weapon, belongings)}：${missingParts.join('　')}`;
}

/**
 * Players who have bought a better weapon wonder why they should make a weaker one. So the text also names the first
 * craftable weapon that is stronger than theirs: "想要铁剑，先做石剑".
 */
function craftingGoalText(weapon: HjmWorldTool, belongings: Belongings): string {
  const bestAttack = strongestWeaponIn(belongings.bag)?.Atk ?? 0;
  const finalGoal = craftableWeapons().find(({ Atk }) => Atk > bestAttack) ?? weapon;
  return finalGoal === weapon ? `${weapon.Name}还差` : `想要${finalGoal.Name}，先做${weapon.Name}`;
}
