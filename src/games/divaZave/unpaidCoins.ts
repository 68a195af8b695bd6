import { GameData } from '#savedata/GameData';
import { storedNumber } from '#savedata/stored';
import { DivaZaveMapFishLists } from './data/DivaZaveMapFishLists.ts';

/**
 * Coins that the player has earned but not received yet, by map: for treasures on the hook,
 * or for cleaning a monster.
 */
export const unpaidCoins = DivaZaveMapFishLists.map((_, map) => storedNumber(`divaZave.hook${map}`, 0));

/**
 * Pays the unpaid coins of a sea. Needed when a dive or a cleaning ends early, because its window can't pay them then.
 */
export function payUnpaidCoins(mapId: number): void {
  const storedCoins = unpaidCoins[mapId]!;
  const coins = storedCoins.value;
  storedCoins.clear();
  if (coins > 0) GameData.inst.addCoinDivaZave(mapId, coins);
}
