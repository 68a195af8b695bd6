import { DivaZaveFishList } from '../data/DivaZaveFishList.ts';
import type { Catch } from './Dive.ts';

/** What one of a kind pays at once: only treasures do, fish wait for the knife. */
export function coinsFor(id: number): number {
  const { KillComp, value } = DivaZaveFishList[id]!;
  return KillComp ? 0 : value;
}

export const coinsOf = (fish: readonly Catch[]): number =>
  fish.reduce((sum, [id, count]) => sum + coinsFor(id) * count, 0);
