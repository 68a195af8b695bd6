import { readFile } from 'node:fs/promises';
import type { BrowserContextOptions } from 'playwright-core';
import { MemoryStorage, useStorage } from '#engine';
import { GameData } from '#savedata/GameData';
import { moveOldSave } from '#savedata/moveOldSave';
import { SaveStore } from '#savedata/SaveStore';

/**
 * What a browser has stored before its page is opened: all that somebody else had stored, from a file, and values by name,
 * as "miningCoin=5000". A name that the save has no field for is a key that a game keeps beside it, as "zuriDevo.level=3".
 */
export async function initialStorage(
  site: string,
  file: string | undefined,
  values: readonly string[],
): Promise<BrowserContextOptions> {
  const fields = GameData.inst.newSave();
  const stored = file ? await readStored(file) : {};
  const save: Record<string, unknown> = JSON.parse(stored[SaveStore.SAVE_KEY] ?? '{}');
  for (const pair of values) {
    const [name = '', ...rest] = pair.split('=');
    const value = rest.join('=');
    if (name in fields) save[name] = read(value);
    else stored[name] = value;
  }
  // Whoever enters a game is asked for consent.
  stored[SaveStore.SAVE_KEY] = JSON.stringify({ aliveTime: Date.now(), ...save, secret: fields.secret });
  const localStorage = Object.entries(stored).map(([name, value]) => ({ name, value }));
  return { storageState: { cookies: [], origins: [{ origin: new URL(site).origin, localStorage }] } };
}

/** Also what an older version has stored. */
async function readStored(file: string): Promise<Record<string, string>> {
  const disk = new MemoryStorage();
  const texts: Record<string, string> = JSON.parse(await readFile(file, 'utf8'));
  for (const [key, text] of Object.entries(texts)) disk.write(key, text);
  useStorage(disk);
  moveOldSave();
  return Object.fromEntries(disk.texts);
}

/** A number, a list, an object; anything else is a text. */
function read(value: string): unknown {
  try {
    return JSON.parse(value);
  } catch {
    return value;
  }
}
