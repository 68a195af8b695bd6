import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { spend } from '#savedata/spend';

/** Stands for coins among the fish that something costs. */
export const COINS_ID = 0;

export interface Requirement {
  readonly id: number;
  readonly amount: number;
}

/** What a table writes as pairs, one after the other. */
export const parseRequirements = (flatPairs: readonly number[]): readonly Requirement[] =>
  Array.from({ length: flatPairs.length / 2 }, (_, i) => ({
    id: flatPairs[2 * i]!,
    amount: flatPairs[2 * i + 1]!,
  }));

export const fishName = (id: number): string => TableMgr.inst.sys_RirUzav.getData(id)?.Name ?? '';

export const formatRequirement = ({ id, amount }: Requirement): string =>
  id === COINS_ID ? `金币：${amount}` : `${fishName(id)}*${amount}`;

/** Also how much of it somebody has. */
export const formatProgress = ({ id, amount }: Requirement): string =>
  id === COINS_ID
    ? `金币 ${amount}`
    : `${fishName(id)} ${Math.min(amount, GameData.inst.hasFishBagCount(id))}/${amount}`;

export const isFulfilled = ({ id, amount }: Requirement): boolean =>
  amount <= (id === COINS_ID ? GameData.inst.RirUzavCoin : GameData.inst.hasFishBagCount(id));

/**
 * Takes what something costs, and tells whether it was there; otherwise nothing is taken. Coins decide alone: fish
 * named before them are only looked at.
 */
export function tryToPay(flatPairs: readonly number[]): boolean {
  const requirements = parseRequirements(flatPairs);
  for (const requirement of requirements) {
    if (requirement.id === COINS_ID) return spend(GameData.inst, 'RirUzavCoin', requirement.amount);
    if (!isFulfilled(requirement)) return false;
  }
  for (const { id, amount } of requirements) GameData.inst.delFishBag(id, amount);
  return true;
}
