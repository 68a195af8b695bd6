import type { RivivuZivoEq } from '#core/rows/rivivuZivo';
import { TableMgr } from '#core/TableMgr';
import type { SavedPlayer } from './SavedPlayer.ts';
import { warehouseStacks } from './SavedPlayer.ts';

/** Finds the weapons among the ids of goods and weapons. */
const findWeapons = (itemIds: readonly number[]): RivivuZivoEq[] =>
  itemIds.flatMap((id) => TableMgr.inst.sys_RivivuZivoEq.getData(id) ?? []);

/** The held weapon and those in the bag. */
export const carriedWeaponsOf = ({ heldWeaponId, bag }: SavedPlayer): RivivuZivoEq[] =>
  findWeapons([heldWeaponId, ...bag.map(({ id }) => id)]);

/** The weapons that the player carries, and those in the warehouse. */
export const ownedWeaponsOf = (player: SavedPlayer): RivivuZivoEq[] => [
  ...carriedWeaponsOf(player),
  ...findWeapons(warehouseStacks(player).map(({ id }) => id)),
];

/**
 * Melee weapons and guns are two types. A weapon of the other type is only recommended if its attack power is this many
 * times as high.
 */
const MIN_ATTACK_FACTOR_TO_CHANGE_WEAPON_TYPE = 1.5;

/** Returns the strongest carried weapon that is clearly better than the held one, or else the held one. */
export function recommendedWeapon(player: SavedPlayer): RivivuZivoEq | undefined {
  const heldWeapon = TableMgr.inst.sys_RivivuZivoEq.getData(player.heldWeaponId);
  const [strongestWeapon = heldWeapon] = carriedWeaponsOf(player)
    .filter((weapon) => !heldWeapon || isClearlyBetter(weapon, heldWeapon))
    .toSorted((a, b) => b.Atk - a.Atk);
  return strongestWeapon;
}

function isClearlyBetter({ Type, Atk }: RivivuZivoEq, heldWeapon: RivivuZivoEq): boolean {
  const requiredFactor = Type === heldWeapon.Type ? 1 : MIN_ATTACK_FACTOR_TO_CHANGE_WEAPON_TYPE;
  return Atk > heldWeapon.Atk * requiredFactor;
}

export const hasBetterWeaponInBag = (player: SavedPlayer): boolean =>
  (recommendedWeapon(player)?.ID ?? 0) !== player.heldWeaponId;
