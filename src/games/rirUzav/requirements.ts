import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { spend } from '#savedata/spend';

/** Stands for coins among the fish that something costs. */
export const COINS = 0;

export interface Need {
  readonly id: number;
  readonly amount: number;
}

/** What a table writes as pairs, one after the other. */
export const needsOf = (list: readonly number[]): readonly Need[] =>
  Array.from({ length: list.length / 2 }, (_, i) => ({ id: list[2 * i]!, amount: list[2 * i + 1]! }));

export const fishName = (id: number): string => TableMgr.inst.sys_RirUzav.getData(id)?.Name ?? '';

export const tellNeed = ({ id, amount }: Need): string =>
  id === COINS ? `金币：${amount}` : `${fishName(id)}*${amount}`;

/** Also how much of it somebody has. */
export const tellProgress = ({ id, amount }: Need): string =>
  id === COINS
    ? `金币 ${amount}`
    : `${fishName(id)} ${Math.min(amount, GameData.inst.hasFishBagCount(id))}/${amount}`;

export const isThere = ({ id, amount }: Need): boolean =>
  amount <= (id === COINS ? GameData.inst.RirUzavCoin : GameData.inst.hasFishBagCount(id));

/**
 * Takes what something costs, and tells whether it was there; otherwise nothing is taken. Coins decide alone: fish
 * named before them are only looked at.
 */
export function pay(list: readonly number[]): boolean {
  const needs = needsOf(list);
  for (const need of needs) {
    if (need.id === COINS) return spend(GameData.inst, 'RirUzavCoin', need.amount);
    if (!isThere(need)) return false;
  }
  for (const { id, amount } of needs) GameData.inst.delFishBag(id, amount);
  return true;
}
