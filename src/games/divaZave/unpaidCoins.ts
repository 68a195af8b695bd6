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
export function payUnpaidCoins(map: number): void {
  const { value } = unpaidCoins[map]!;
  unpaidCoins[map]!.clear();
  if (value > 0) GameData.inst.addCoinDivaZave(map, value);
}
