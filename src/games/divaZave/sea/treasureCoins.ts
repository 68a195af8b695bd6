import { DivaZaveFishList } from '../data/DivaZaveFishList.ts';
import type { Catch } from './Dive.ts';

/** What one of a kind pays at once: only treasures do, fish wait for the knife. */
export function treasureCoinsOf(id: number): number {
  const { KillComp, value } = DivaZaveFishList[id]!;
  return KillComp ? 0 : value;
}

export const totalTreasureCoins = (catches: readonly Catch[]): number =>
  catches.reduce((sum, [id, count]) => sum + treasureCoinsOf(id) * count, 0);
