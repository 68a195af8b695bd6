import { readFile } from 'node:fs/promises';
import type { BrowserContextOptions } from 'playwright-core';
import { MemoryStorage, useStorage } from '#engine';
import { GameData } from '#savedata/GameData';
import { moveOldSave } from '#savedata/moveOldSave';
import { SaveStore } from '#savedata/SaveStore';

/**
 * Returns browser options that fill the local storage before the page opens. `file` contains everything that another player
 * had stored. `assignments` change single values: "miningCoin=5000" sets a field of the save. If the save has no such
 * field, as with "zuriDevo.level=3", the name is used as a storage key.
 */
export async function initialStorage(
  siteUrl: string,
  file: string | undefined,
  assignments: readonly string[],
): Promise<BrowserContextOptions> {
  const fields = GameData.inst.newSave();
  const stored = file ? await readStored(file) : {};
  const save: Record<string, unknown> = JSON.parse(stored[SaveStore.SAVE_KEY] ?? '{}');
  for (const assignment of assignments) {
    const [name = '', ...rest] = assignment.split('=');
    const value = rest.join('=');
    if (name in fields) save[name] = parseValue(value);
    else stored[name] = value;
  }
  // Removes the player's consent, because `GamePage.openAndStart` waits for the privacy notice.
  stored[SaveStore.SAVE_KEY] = JSON.stringify({ aliveTime: Date.now(), ...save, secret: fields.secret });
  const localStorage = Object.entries(stored).map(([name, value]) => ({ name, value }));
  return { storageState: { cookies: [], origins: [{ origin: new URL(siteUrl).origin, localStorage }] } };
}

/** Reads a file of stored texts by key, and converts it if an older version has stored them. */
async function readStored(file: string): Promise<Record<string, string>> {
  const memoryStorage = new MemoryStorage();
  const texts: Record<string, string> = JSON.parse(await readFile(file, 'utf8'));
  for (const [key, text] of Object.entries(texts)) memoryStorage.write(key, text);
  useStorage(memoryStorage);
  moveOldSave();
  return Object.fromEntries(memoryStorage.texts);
}

/** Parses numbers, lists and objects. Returns anything else as text. */
function parseValue(value: string): unknown {
  try {
    return JSON.parse(value);
  } catch {
    return value;
  }
}
