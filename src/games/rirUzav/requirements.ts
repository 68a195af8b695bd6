import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { spend } from '#savedata/spend';

/** This id means coins. All other ids in a price are fish. */
export const COINS_ID = 0;

export interface Requirement {
  readonly id: number;
  readonly amount: number;
}

/** Converts a price from a table: [id, amount, id, amount …]. */
export const parseRequirements = (flatPairs: readonly number[]): readonly Requirement[] =>
  Array.from({ length: flatPairs.length / 2 }, (_, i) => ({
    id: flatPairs[2 * i]!,
    amount: flatPairs[2 * i + 1]!,
  }));

export const fishName = (id: number): string => TableMgr.inst.sys_RirUzav.getData(id)?.Name ?? '';

export const formatRequirement = ({ id, amount }: Requirement): string =>
  id === COINS_ID ? `金币：${amount}` : `${fishName(id)}*${amount}`;

/** Also shows how many of these fish the player has. */
export const formatRequirementProgress = ({ id, amount }: Requirement): string =>
  id === COINS_ID
    ? `金币 ${amount}`
    : `${fishName(id)} ${Math.min(amount, GameData.inst.hasFishBagCount(id))}/${amount}`;

export function isRequirementFulfilled({ id, amount }: Requirement): boolean {
  const ownedAmount = id === COINS_ID ? GameData.inst.RirUzavCoin : GameData.inst.hasFishBagCount(id);
  return ownedAmount >= amount;
}

/**
 * Takes the price from the player and returns true, or returns false if something is missing. If the price includes
 * coins, only they are taken; fish before them in the list must be in the bag, but the player keeps them.
 */
export function tryToPay(flatPairs: readonly number[]): boolean {
  const requirements = parseRequirements(flatPairs);
  const coins = requirements.find(({ id }) => id === COINS_ID);
  if (!coins) return payWithFish(requirements);
  const fishToShow = requirements.slice(0, requirements.indexOf(coins));
  return fishToShow.every(isRequirementFulfilled) && spend(GameData.inst, 'RirUzavCoin', coins.amount);
}

function payWithFish(fish: readonly Requirement[]): boolean {
  if (!fish.every(isRequirementFulfilled)) return false;
  for (const { id, amount } of fish) GameData.inst.delFishBag(id, amount);
  return true;
}
