import { Utils } from '#core/Utils';
import type { Stack } from '#savedata/stacks';
import { storedList, storedNumber } from '#savedata/stored';
import { ofOne } from '../Belongings.ts';
import { HJMW_ORE_KEEP_KINDS, HJMW_ORE_KEEP_NUM } from '../constants.ts';
import { itemOf } from '../goods.ts';

/** What somebody brings home from a mine: a little of some kinds, and coins for all the rest. */
export interface Account {
  readonly kept: readonly Stack[];
  readonly coins: number;
}

/** Chance decides which kinds are kept. */
export function settleUp(mined: readonly Stack[], mapId: number): Account {
  const kinds = HJMW_ORE_KEEP_KINDS[mapId - 1] ?? 0;
  const all = Utils.MixArray([...mined]).map(({ id, num }, i) => {
    const keeps = i < kinds ? Math.min(num, HJMW_ORE_KEEP_NUM) : 0;
    return { id, num: keeps, coins: (itemOf(id)?.Price ?? 0) * (num - keeps) };
  });
  return {
    kept: all.filter(({ num }) => num > 0).map(({ id, num }) => ({ id, num })),
    coins: all.reduce((sum, { coins }) => sum + coins, 0),
  };
}

export const doubled = ({ kept, coins }: Account): Account => ({
  kept: kept.map(({ id, num }) => ({ id, num: num * 2 })),
  coins: coins * 2,
});

// ---- Until he is home with it: the page may go before

function isStack(entry: unknown): entry is Stack {
  if (typeof entry !== 'object' || entry === null) return false;
  const { id, num }: Partial<Stack> = entry;
  return typeof id === 'number' && typeof num === 'number';
}
const kept = storedList('hjmWorld.unbooked.kept', isStack);
const coins = storedNumber('hjmWorld.unbooked.coins', 0);

export function note(account: Account): void {
  kept.value = account.kept;
  coins.value = account.coins;
}

/** Gives him what was noted, and tells whether there was anything. */
export function book(): boolean {
  const noted: Account = { kept: kept.value, coins: coins.value };
  ofOne.coins += noted.coins;
  for (const { id, num } of noted.kept) ofOne.add(id, num);
  for (const each of [kept, coins]) each.clear();
  return noted.kept.length > 0 || noted.coins > 0;
}
