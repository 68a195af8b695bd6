import { deflateSync, inflateSync, strFromU8, strToU8 } from 'fflate';
import { storage } from '#engine';
import type { GameData } from './GameData.ts';
import { SaveStore } from './SaveStore.ts';

/** Where older versions keep the save and the mark of the open page. Other games on the same server use these names, too. */
const OLD_KEY = 'gameData';
const OLD_MARK_KEY = 'page';
const OLD_MARK = /^0\.\d{15}$/;

/** No other game's save has any of these. */
const OWN_FIELDS: readonly (keyof GameData['gameData'])[] = ['rirUzavRod', 'zaRUDPetIds', 'hjmwMapItem'];

/**
 * Brings the save of an older version to its own name, once; another game's stays where it is. Wherever the page ends
 * meanwhile, one of the two places holds all of it, and the next start goes on from there.
 */
export function moveOldSave(): void {
  // A page that an older version has open sees another mark than its own, and stops.
  if (OLD_MARK.test(storage.read(OLD_MARK_KEY) ?? '')) storage.write(OLD_MARK_KEY, '');
  const old = readSave(OLD_KEY);
  const own = storage.read(SaveStore.SAVE_KEY);
  // Without a new save, the next start can still move the old one.
  if (own === null && storage.isUnreadable(OLD_KEY)) storage.protect(SaveStore.SAVE_KEY);
  const save = own === null ? old : readSave(SaveStore.SAVE_KEY);
  if (save === null) return;
  const isSafe = own !== null || storage.writeNow(SaveStore.SAVE_KEY, save) || copySmall(save);
  if (isSafe && old !== null) storage.remove(OLD_KEY);
  if (own !== save) storage.write(SaveStore.SAVE_KEY, save);
}

/** A nearly full storage has no room for a second copy, but for two small ones in place of the first. */
function copySmall(save: string): boolean {
  const small = strFromU8(deflateSync(strToU8(save)), true);
  return storage.writeNow(OLD_KEY, small) && storage.writeNow(SaveStore.SAVE_KEY, small);
}

/** The save that stands there, small or not; null if there is none of ours. */
function readSave(key: string): string | null {
  const text = storage.read(key);
  if (!text) return null;
  try {
    const save = text.startsWith('{') ? text : strFromU8(inflateSync(strToU8(text, true)));
    const fields: object = JSON.parse(save);
    return OWN_FIELDS.some((field) => field in fields) ? save : null;
  } catch {
    return null;
  }
}
