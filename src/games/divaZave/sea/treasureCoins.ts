import { DivaZaveFishList } from '../data/DivaZaveFishList.ts';
import type { Catch } from './Dive.ts';

/** Returns the coins for one treasure, or 0 for a fish. */
export function treasureCoinsOf(fishId: number): number {
  const { KillComp, value } = DivaZaveFishList[fishId]!;
  const isTreasure = !KillComp;
  return isTreasure ? value : 0;
}

export const totalTreasureCoins = (catches: readonly Catch[]): number =>
  catches.reduce((sum, [fishId, count]) => sum + treasureCoinsOf(fishId) * count, 0);
