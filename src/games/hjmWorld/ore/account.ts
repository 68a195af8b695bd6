import { Utils } from '#core/Utils';
import type { Stack } from '#savedata/stacks';
import { HJMW_ORE_KEEP_KINDS, HJMW_ORE_KEEP_NUM } from '../constants.ts';
import { toolOf } from '../goods.ts';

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
    return { id, num: keeps, coins: (toolOf(id)?.Price ?? 0) * (num - keeps) };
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
