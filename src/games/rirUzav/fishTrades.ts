import { GameData } from '#savedata/GameData';
import { GRASS_CARP_ID } from './constants.ts';
import type { Requirement } from './requirements.ts';

/** Fish of the first map, and how many grass carps the old man takes for each. */
export const fishTrades = [
  { fishId: 1, grassCarps: 4 },
  { fishId: 2, grassCarps: 4 },
  { fishId: 3, grassCarps: 4 },
  { fishId: 4, grassCarps: 8 },
  { fishId: 5, grassCarps: 8 },
] as const;

/** Whether the player has enough grass carps to trade them for all missing fish. */
export function canTradeFor(missingFish: readonly Requirement[]): boolean {
  const neededCarps = missingFish.reduce((sum, { id, amount }) => {
    const missingCount = amount - GameData.inst.hasFishBagCount(id);
    return sum + carpsPerFish(id) * missingCount;
  }, 0);
  return neededCarps > 0 && neededCarps <= GameData.inst.hasFishBagCount(GRASS_CARP_ID);
}

/** Returns infinity for fish that the old man doesn't have. */
const carpsPerFish = (id: number): number =>
  fishTrades.find(({ fishId }) => fishId === id)?.grassCarps ?? Number.POSITIVE_INFINITY;
