import type { HjmWorldTool } from '#core/rows/hjmWorld';
import type { Stack } from '#savedata/stacks';
import type { Belongings } from '../Belongings.ts';
import { craftableWeapons, craftingStatusOf, materialRequirementsOf, shopWeapons } from '../crafting.ts';
import { itemById } from '../items.ts';
import { isWeapon } from '../itemTypes.ts';

/** What the player should do next, and with which item. */
export type Step =
  /** Ask the other player for a weapon. */
  | { readonly kind: 'borrow' }
  /** The player has all weapons and can try the hardest fights. */
  | { readonly kind: 'prove' }
  | {
      /**
       * `fetch`: take a weapon out of the warehouse. `wield`: take a better weapon into the hand. `use`: place or eat the
       * held item. `fell`: cut down the first tree. `gather`: collect the materials for a weapon.
       */
      readonly kind: 'fetch' | 'wield' | 'use' | 'fell' | 'buy' | 'craft' | 'gather';
      readonly item: HjmWorldTool;
    };

/** Returns the most useful next step. It depends only on the player's belongings. */
export function nextStep(own: Belongings): Step {
  const heldItem = itemById(own.heldItemId);
  const bestWeapon = strongestWeaponIn(own.bag);
  if (!bestWeapon && own.warehouse && !(heldItem && isWeapon(heldItem.Type))) {
    const storedWeapon = strongestWeaponIn(own.warehouse);
    return storedWeapon ? { kind: 'fetch', item: storedWeapon } : { kind: 'borrow' };
  }
  // A player who is placing blocks or eating doesn't need a weapon now.
  if (heldItem && !isWeapon(heldItem.Type)) return { kind: 'use', item: heldItem };
  if (bestWeapon && bestWeapon.Atk > (heldItem?.Atk ?? 0)) return { kind: 'wield', item: bestWeapon };
  if (heldItem && own.level === 1 && own.exp === 0) return { kind: 'fell', item: heldItem };
  const affordableWeapon = strongestWeapon(
    shopWeapons().filter(({ MaterialCoin = 0 }) => MaterialCoin <= own.diamonds),
  );
  if (affordableWeapon && affordableWeapon.Atk > (bestWeapon?.Atk ?? 0))
    return { kind: 'buy', item: affordableWeapon };
  const nextWeapon = nextWeaponToCraft(own);
  if (!nextWeapon) return { kind: 'prove' };
  return { kind: craftingStatusOf(nextWeapon, own).page === 'ready' ? 'craft' : 'gather', item: nextWeapon };
}

/**
 * Returns the weapon after the best one that the player has made, because each weapon is a material of the next one.
 */
export function nextWeaponToCraft(own: Belongings): HjmWorldTool | null {
  const weapons = craftableWeapons();
  return weapons[weapons.findLastIndex(({ ID }) => own.countInBag(ID) > 0) + 1] ?? null;
}

export const strongestWeaponIn = (stacks: readonly Stack[]): HjmWorldTool | null =>
  strongestWeapon(stacks.map(({ id }) => itemById(id)));

function strongestWeapon(items: readonly (HjmWorldTool | null)[]): HjmWorldTool | null {
  const weapons = items.filter((item): item is HjmWorldTool => item !== null && isWeapon(item.Type));
  return weapons.sort((a, b) => b.Atk - a.Atk)[0] ?? null;
}

/**
 * Returns what is missing for a weapon: "石剑还差：铜锭 3/10　泥土 0/10　金币 40/100". If the player has bought a better
 * weapon, the text also names the first craftable weapon that is even stronger: "想要铁剑，先做石剑：…"
 */
export function describeMissing(weapon: HjmWorldTool, own: Belongings): string {
  const bestAttack = strongestWeaponIn(own.bag)?.Atk ?? 0;
  const betterWeapon = craftableWeapons().find(({ Atk }) => Atk > bestAttack) ?? weapon;
  const price = weapon.MaterialCoin ?? 0;
  const missing = materialRequirementsOf(weapon, own)
    .filter(({ required, owned }) => owned < required)
    .map(({ material, required, owned }) => `${material.Name} ${owned}/${required}`);
  if (own.coins < price) {
    const earningText = missing.length ? '' : '，打怪、挖矿都能挣';
    missing.push(`金币 ${own.coins}/${price}${earningText}`);
  }
  const beginning =
    betterWeapon === weapon ? `${weapon.Name}还差` : `想要${betterWeapon.Name}，先做${weapon.Name}`;
  return `${beginning}：${missing.join('　')}`;
}
