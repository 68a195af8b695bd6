import { GameData } from '#savedata/GameData';
import { GRASS_CARP_ID } from './constants.ts';
import type { Requirement } from './requirements.ts';

/** What the old man gives for grass carps: all that bites at the first water. */
export const fishTrades = [
  { fishId: 1, grassCarps: 4 },
  { fishId: 2, grassCarps: 4 },
  { fishId: 3, grassCarps: 4 },
  { fishId: 4, grassCarps: 8 },
  { fishId: 5, grassCarps: 8 },
] as const;

/** Whether the angler has the grass carps for all that he still misses. */
export function canTradeFor(missingFish: readonly Requirement[]): boolean {
  const totalCarps = missingFish.reduce((sum, { id, amount }) => {
    const carps = fishTrades.find(({ fishId }) => fishId === id)?.grassCarps ?? Number.POSITIVE_INFINITY;
    return sum + carps * (amount - GameData.inst.hasFishBagCount(id));
  }, 0);
  return totalCarps > 0 && totalCarps <= GameData.inst.hasFishBagCount(GRASS_CARP_ID);
}
