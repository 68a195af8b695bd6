import { GameData } from '#savedata/GameData';
import { storedNumber } from '#savedata/stored';
import { DivaZaveFishList } from '../data/DivaZaveFishList.ts';
import { DivaZaveMapFishLists } from '../data/DivaZaveMapFishLists.ts';
import type { Catch } from './Dive.ts';

/** What one of a kind pays at once: only treasures do, fish wait for the knife. */
export function coinsFor(id: number): number {
  const { KillComp, value } = DivaZaveFishList[id]!;
  return KillComp ? 0 : value;
}

export const coinsOf = (fish: readonly Catch[]): number =>
  fish.reduce((sum, [id, count]) => sum + coinsFor(id) * count, 0);

/** What hangs on a hook that is out is worth so many coins, by map. */
export const coinsOnHook = DivaZaveMapFishLists.map((_, map) => storedNumber(`divaZave.hook${map}`, 0));

/** Pays the treasures of a hook that comes back no more: nobody will list them. */
export function payHook(map: number): void {
  const { value } = coinsOnHook[map]!;
  coinsOnHook[map]!.clear();
  if (value > 0) GameData.inst.addCoinDivaZave(map, value);
}
