import { DivaZaveFishList, isTreasure } from '../data/DivaZaveFishList.ts';
import type { Catch } from './Dive.ts';

/** Returns the coins for one treasure, or 0 for a fish. */
export function treasureCoinsOf(fishId: number): number {
  const record = DivaZaveFishList[fishId]!;
  return isTreasure(record) ? record.value : 0;
}

export const totalTreasureCoins = (catches: readonly Catch[]): number =>
  catches.reduce((sum, [fishId, count]) => sum + treasureCoinsOf(fishId) * count, 0);
