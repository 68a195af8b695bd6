import { GameData } from '#savedata/GameData';
import { GRASS_CARP } from './kinds.ts';
import type { Need } from './requirements.ts';

/** What the old man gives for grass carps: all that bites at the first water. */
export const trades = [
  { get: 1, carps: 4 },
  { get: 2, carps: 4 },
  { get: 3, carps: 4 },
  { get: 4, carps: 8 },
  { get: 5, carps: 8 },
] as const;

/** Whether the angler has the grass carps for all that he still misses. */
export function canTradeFor(missing: readonly Need[]): boolean {
  const price = missing.reduce((sum, { id, amount }) => {
    const carps = trades.find(({ get }) => get === id)?.carps ?? Number.POSITIVE_INFINITY;
    return sum + carps * (amount - GameData.inst.hasFishBagCount(id));
  }, 0);
  return price > 0 && price <= GameData.inst.hasFishBagCount(GRASS_CARP);
}
