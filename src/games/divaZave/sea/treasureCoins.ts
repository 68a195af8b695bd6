import { DivaZaveFishList } from '../data/DivaZaveFishList.ts';
import type { Catch } from './Dive.ts';

/** Returns the coins for one treasure, or 0 for a fish. */
export function treasureCoinsOf(id: number): number {
  const { KillComp, value } = DivaZaveFishList[id]!;
  return KillComp ? 0 : value;
}

export const totalTreasureCoins = (catches: readonly Catch[]): number =>
  catches.reduce((sum, [id, count]) => sum + treasureCoinsOf(id) * count, 0);
