import { deflateSync, inflateSync, strFromU8, strToU8 } from 'fflate';
import { storage } from '#engine';
import type { GameData } from './GameData.ts';
import { SaveStore } from './SaveStore.ts';

/**
 * Older versions store the save and the id of the open page under these keys. Other games on the same server use the
 * same keys.
 */
const OLD_SAVE_KEY = 'gameData';
const OLD_PAGE_KEY = 'page';
const OLD_PAGE_ID_FORMAT = /^0\.\d{15}$/;

/** Fields that saves of other games don't have. */
const OWN_FIELDS: readonly (keyof GameData['gameData'])[] = ['rirUzavRod', 'zaRUDPetIds', 'hjmwMapItem'];

/**
 * Moves the save of an older version to its new key, once. Saves of other games stay. If the page closes during the
 * move, one of the two keys still has the complete save, and the next start continues.
 */
export function moveOldSave(): void {
  stopOlderVersionInOtherPage();
  const hasNewSave = storage.read(SaveStore.SAVE_KEY) !== null;
  if (hasNewSave) {
    finishEarlierMove();
    return;
  }
  const oldSave = readSave(OLD_SAVE_KEY);
  const isUnreadable = storage.isProtected(OLD_SAVE_KEY);
  if (oldSave !== null) startMove(oldSave);
  else if (isUnreadable) postponeMove();
}

/** An older version may still be open in another page. It stops when it finds a different page id. */
function stopOlderVersionInOtherPage(): void {
  if (OLD_PAGE_ID_FORMAT.test(storage.read(OLD_PAGE_KEY) ?? '')) storage.write(OLD_PAGE_KEY, '');
}

/** Stores the old save under the new key, and removes the old one. */
function startMove(save: string): void {
  const isStored = storage.writeNow(SaveStore.SAVE_KEY, save) || storeCompressed(save);
  if (isStored) storage.remove(OLD_SAVE_KEY);
  // Now that the old save is gone, there is space for the uncompressed one. If nothing could be stored, the storage
  // tries again later.
  storage.write(SaveStore.SAVE_KEY, save);
}

/** Removes the old save and decompresses the new one, if an earlier start was interrupted before that. */
function finishEarlierMove(): void {
  const newSave = readSave(SaveStore.SAVE_KEY);
  if (newSave === null) return;
  const hasOldSave = readSave(OLD_SAVE_KEY) !== null;
  if (hasOldSave) storage.remove(OLD_SAVE_KEY);
  const storedText = storage.read(SaveStore.SAVE_KEY) ?? '';
  if (isCompressed(storedText)) storage.write(SaveStore.SAVE_KEY, newSave);
}

/**
 * Lets the next start move an old save that can't be read now. Until then, no new save is stored, because the old one
 * is only moved if there is no new one.
 */
function postponeMove(): void {
  storage.protectStoredText(SaveStore.SAVE_KEY);
}

/**
 * A nearly full storage has no space for a second copy. Replaces the old save by a compressed one, which leaves enough
 * space for both.
 */
function storeCompressed(save: string): boolean {
  const compressed = compress(save);
  return storage.writeNow(OLD_SAVE_KEY, compressed) && storage.writeNow(SaveStore.SAVE_KEY, compressed);
}

/** Reads a save, compressed or not. Returns null if there is none or if it belongs to another game. */
function readSave(key: string): string | null {
  const text = storage.read(key);
  if (!text) return null;
  try {
    const save = isCompressed(text) ? decompress(text) : text;
    const fields: object = JSON.parse(save);
    return OWN_FIELDS.some((field) => field in fields) ? save : null;
  } catch {
    return null;
  }
}

// Only texts can be stored. So each byte of the compressed data becomes one character, which `true` stands for.

/** Uncompressed saves are JSON objects. */
const isCompressed = (text: string) => !text.startsWith('{');
const compress = (text: string) => strFromU8(deflateSync(strToU8(text)), true);
const decompress = (text: string) => strFromU8(inflateSync(strToU8(text, true)));
