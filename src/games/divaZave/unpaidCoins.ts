import { GameData } from '#savedata/GameData';
import { storedNumber } from '#savedata/stored';
import { DivaZaveMapFishLists } from './data/DivaZaveMapFishLists.ts';

/** So many coins hang on a hook that is out, or wait in the hand of a guest that was scraped, by map. */
export const unpaidCoins = DivaZaveMapFishLists.map((_, map) => storedNumber(`divaZave.hook${map}`, 0));

/** Pays what a sea still owes. The hook comes back no more, and the guest has gone: nobody will list it. */
export function payUnpaidCoins(map: number): void {
  const { value } = unpaidCoins[map]!;
  unpaidCoins[map]!.clear();
  if (value > 0) GameData.inst.addCoinDivaZave(map, value);
}
