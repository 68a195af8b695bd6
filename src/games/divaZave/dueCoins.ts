import { GameData } from '#savedata/GameData';
import { storedNumber } from '#savedata/stored';
import { DivaZaveMapFishLists } from './data/DivaZaveMapFishLists.ts';

const dueCoins = (from: string) =>
  DivaZaveMapFishLists.map((_, map) => storedNumber(`divaZave.${from}${map}`, 0));

/** What hangs on a hook that is out is worth so many coins, by map. */
export const coinsOnHook = dueCoins('hook');
/** A guest that was scraped pays so many, until the player has taken them, by map. */
export const coinsOfGuest = dueCoins('guest');

/** Pays what a sea still owes. The hook comes back no more, and the guest has gone: nobody will list it. */
export function payDue(map: number): void {
  for (const coins of [coinsOnHook[map]!, coinsOfGuest[map]!]) {
    const { value } = coins;
    coins.clear();
    if (value > 0) GameData.inst.addCoinDivaZave(map, value);
  }
}
