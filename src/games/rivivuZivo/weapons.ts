import type { RivivuZivoEq } from '#core/rows/rivivuZivo';
import { TableMgr } from '#core/TableMgr';
import type { SavedPlayer } from './SavedPlayer.ts';
import { warehouseStacks } from './SavedPlayer.ts';

/** Goods have other ids: whatever is none of a weapon is left out. */
const weaponsAmong = (ids: readonly number[]): RivivuZivoEq[] =>
  ids.flatMap((id) => TableMgr.inst.sys_RivivuZivoEq.getData(id) ?? []);

/** In the hand and in the bag. */
export const carriedWeaponsOf = ({ weapon, bag }: SavedPlayer): RivivuZivoEq[] =>
  weaponsAmong([weapon, ...bag.map(({ id }) => id)]);

/** Those in the warehouse, too. */
export const ownedWeaponsOf = (player: SavedPlayer): RivivuZivoEq[] => [
  ...carriedWeaponsOf(player),
  ...weaponsAmong(warehouseStacks(player).map(({ id }) => id)),
];

/** Somebody used to a gun takes a sword, or the other way round, when it is so many times as strong. */
const CHANGE_TYPE_ATTACK_FACTOR = 1.5;

/** What he fights with once he has done as he is told: what he holds, or the strongest that is better without a doubt. */
export function recommendedWeapon(player: SavedPlayer): RivivuZivoEq | undefined {
  const [held] = weaponsAmong([player.weapon]);
  return carriedWeaponsOf(player)
    .filter(({ Type, Atk }) => !held || Atk > held.Atk * (Type === held.Type ? 1 : CHANGE_TYPE_ATTACK_FACTOR))
    .reduce((best, weapon) => (best && best.Atk >= weapon.Atk ? best : weapon), held);
}

/** Whether the bag has one that is better without a doubt: any for bare fists, or one that is stronger. */
export const hasBetterWeaponInBag = (player: SavedPlayer): boolean =>
  (recommendedWeapon(player)?.ID ?? 0) !== player.weapon;
