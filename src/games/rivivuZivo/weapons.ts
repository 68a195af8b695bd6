import type { RivivuZivoEq } from '#core/rows/rivivuZivo';
import { TableMgr } from '#core/TableMgr';
import type { SavedPlayer } from './SavedPlayer.ts';
import { warehouseStacks } from './SavedPlayer.ts';

/** Finds the weapons among the ids of goods and weapons. */
const weaponsAmong = (ids: readonly number[]): RivivuZivoEq[] =>
  ids.flatMap((id) => TableMgr.inst.sys_RivivuZivoEq.getData(id) ?? []);

/** The held weapon and those in the bag. */
export const carriedWeaponsOf = ({ weapon, bag }: SavedPlayer): RivivuZivoEq[] =>
  weaponsAmong([weapon, ...bag.map(({ id }) => id)]);

/** The weapons that the player carries, and those in the warehouse. */
export const ownedWeaponsOf = (player: SavedPlayer): RivivuZivoEq[] => [
  ...carriedWeaponsOf(player),
  ...weaponsAmong(warehouseStacks(player).map(({ id }) => id)),
];

/**
 * Melee weapons and guns are two types. A weapon of the other type is only recommended if its attack power is this many
 * times as high.
 */
const CHANGE_TYPE_ATTACK_FACTOR = 1.5;

/** Returns the strongest weapon that is clearly better than the held one, or else the held one. */
export function recommendedWeapon(player: SavedPlayer): RivivuZivoEq | undefined {
  const [held] = weaponsAmong([player.weapon]);
  return carriedWeaponsOf(player)
    .filter(({ Type, Atk }) => !held || Atk > held.Atk * (Type === held.Type ? 1 : CHANGE_TYPE_ATTACK_FACTOR))
    .reduce((best, weapon) => (best && best.Atk >= weapon.Atk ? best : weapon), held);
}

export const hasBetterWeaponInBag = (player: SavedPlayer): boolean =>
  (recommendedWeapon(player)?.ID ?? 0) !== player.weapon;
