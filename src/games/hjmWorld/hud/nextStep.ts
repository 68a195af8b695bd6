import type { HjmWorldTool } from '#core/rows/hjmWorld';
import type { Stack } from '#savedata/stacks';
import type { Belongings } from '../Belongings.ts';
import { craftableWeapons, craftingStatusOf, requirementsOf, shopWeapons } from '../crafting.ts';
import { itemOf } from '../items.ts';
import { isWeapon } from '../itemTypes.ts';

/** What brings somebody forward, and which goods it is about. Who lacks nothing can still prove himself. */
export type Step =
  | { readonly kind: 'borrow' }
  | { readonly kind: 'prove' }
  | {
      readonly kind: 'fetch' | 'wield' | 'use' | 'fell' | 'buy' | 'craft' | 'gather';
      readonly item: HjmWorldTool;
    };

/** The best thing that somebody can do next, from what he owns alone. */
export function nextStep(own: Belongings): Step {
  const heldItem = itemOf(own.heldItemId);
  const bestWeapon = strongestWeaponIn(own.bag);
  if (!bestWeapon && own.warehouse && !(heldItem && isWeapon(heldItem.Type))) {
    const storedWeapon = strongestWeaponIn(own.warehouse);
    return storedWeapon ? { kind: 'fetch', item: storedWeapon } : { kind: 'borrow' };
  }
  // Whoever is building or eating needs no weapon now.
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

/** What is to be made next: each weapon goes into the next one, so it is the one after the best that he has. */
export function nextWeaponToCraft(own: Belongings): HjmWorldTool | null {
  const weapons = craftableWeapons();
  return weapons[weapons.findLastIndex(({ ID }) => own.countInBag(ID) > 0) + 1] ?? null;
}

export const strongestWeaponIn = (stacks: readonly Stack[]): HjmWorldTool | null =>
  strongestWeapon(stacks.map(({ id }) => itemOf(id)));

function strongestWeapon(items: readonly (HjmWorldTool | null)[]): HjmWorldTool | null {
  const weapons = items.filter((item): item is HjmWorldTool => item !== null && isWeapon(item.Type));
  return weapons.sort((a, b) => b.Atk - a.Atk)[0] ?? null;
}

/**
 * "石剑还差：铜锭 3/10　泥土 0/10　金币 40/100"; and to whoever has bought a better one, what it is good for:
 * "想要铁剑，先做石剑：…"
 */
export function describeMissing(weapon: HjmWorldTool, own: Belongings): string {
  const bestAttack = strongestWeaponIn(own.bag)?.Atk ?? 0;
  const betterWeapon = craftableWeapons().find(({ Atk }) => Atk > bestAttack) ?? weapon;
  const price = weapon.MaterialCoin ?? 0;
  const missing = requirementsOf(weapon, own)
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
