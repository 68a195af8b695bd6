import type { RivivuZivoEq } from '#core/rows/rivivuZivo';
import { TableMgr } from '#core/TableMgr';
import type { Belongings } from './Belongings.ts';
import { storedGoods } from './Belongings.ts';

/** Goods have other ids: whatever is none of a weapon is left out. */
const weaponsAmong = (ids: readonly number[]): RivivuZivoEq[] =>
  ids.flatMap((id) => TableMgr.inst.sys_RivivuZivoEq.getData(id) ?? []);

/** In the hand and in the bag. */
export const carriedWeapons = ({ weapon, bag }: Belongings): RivivuZivoEq[] =>
  weaponsAmong([weapon, ...bag.map(({ id }) => id)]);

/** Those in the warehouse, too. */
export const ownedWeapons = (owner: Belongings): RivivuZivoEq[] => [
  ...carriedWeapons(owner),
  ...weaponsAmong(storedGoods(owner).map(({ id }) => id)),
];

/** Somebody used to a gun takes a sword, or the other way round, when it is so many times as strong. */
const WORTH_A_CHANGE = 1.5;

/** What he fights with once he has done as he is told: what he holds, or the strongest that is better without a doubt. */
export function weaponToHold(owner: Belongings): RivivuZivoEq | undefined {
  const [held] = weaponsAmong([owner.weapon]);
  return carriedWeapons(owner)
    .filter(({ Type, Atk }) => !held || Atk > held.Atk * (Type === held.Type ? 1 : WORTH_A_CHANGE))
    .reduce((best, weapon) => (best && best.Atk >= weapon.Atk ? best : weapon), held);
}

/** Whether the bag has one that is better without a doubt: any for bare fists, or one that is stronger. */
export const hasBetterInBag = (owner: Belongings): boolean => (weaponToHold(owner)?.ID ?? 0) !== owner.weapon;
