import { Utils } from '#core/Utils';
import type { Stack } from '#savedata/stacks';
import { storedList, storedNumber } from '#savedata/stored';
import { soloBelongings } from '../Belongings.ts';
import { HJMW_ORE_KEEP_KINDS, HJMW_ORE_KEEP_NUM } from '../constants.ts';
import { itemById } from '../items.ts';

/** What the player gets for a mining trip: some of the ore, and coins for the rest. */
export interface MiningReward {
  readonly keptOres: readonly Stack[];
  readonly coins: number;
}

/** Selects at random which kinds of ore the player keeps. The rest is sold. */
export function calculateReward(minedOres: readonly Stack[], mapId: number): MiningReward {
  const maxKinds = HJMW_ORE_KEEP_KINDS[mapId - 1] ?? 0;
  const keptKinds = Utils.MixArray([...minedOres]).slice(0, maxKinds);
  const keptOres = keptKinds.map(({ id, num }) => ({ id, num: Math.min(num, HJMW_ORE_KEEP_NUM) }));
  return { keptOres, coins: totalPriceOf(minedOres) - totalPriceOf(keptOres) };
}

export const totalPriceOf = (ores: readonly Stack[]): number =>
  ores.reduce((sum, { id, num }) => sum + (itemById(id)?.Price ?? 0) * num, 0);

export const doubleReward = ({ keptOres, coins }: MiningReward): MiningReward => ({
  keptOres: keptOres.map(({ id, num }) => ({ id, num: num * 2 })),
  coins: coins * 2,
});

// ---- Rewards are saved until the player collects them, so that they aren't lost if the page is closed

function isStack(entry: unknown): entry is Stack {
  if (typeof entry !== 'object' || entry === null) return false;
  const { id, num }: Partial<Stack> = entry;
  return typeof id === 'number' && typeof num === 'number';
}
const savedOres = storedList('hjmWorld.unbooked.kept', isStack);
const savedCoins = storedNumber('hjmWorld.unbooked.coins', 0);

export function saveReward(reward: MiningReward): void {
  savedOres.value = reward.keptOres;
  savedCoins.value = reward.coins;
}

/** Gives the player the saved reward. Returns false if there was none. */
export function collectSavedReward(): boolean {
  const keptOres = savedOres.value;
  const coins = savedCoins.value;
  const hasReward = keptOres.length > 0 || coins > 0;
  soloBelongings.coins += coins;
  for (const { id, num } of keptOres) soloBelongings.addToBag(id, num);
  savedOres.clear();
  savedCoins.clear();
  return hasReward;
}
