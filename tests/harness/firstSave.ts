import { readFile } from 'node:fs/promises';
import type { BrowserContextOptions } from 'playwright-core';
import { GameData } from '#savedata/GameData';
import { SaveStore } from '#savedata/SaveStore';

/**
 * What a browser has stored before its page is opened: a save from a file, and values by name, as "miningCoin=5000". A
 * name that the save has no field for is a key that a game keeps beside it, as "zuriDevo.level=3".
 */
export async function firstSave(
  site: string,
  file: string | undefined,
  values: readonly string[],
): Promise<BrowserContextOptions> {
  const fields = GameData.inst.newSave();
  const save: Record<string, unknown> = file ? JSON.parse(await readFile(file, 'utf8')) : {};
  const localStorage: { name: string; value: string }[] = [];
  for (const pair of values) {
    const [name = '', ...rest] = pair.split('=');
    const value = rest.join('=');
    if (name in fields) save[name] = read(value);
    else localStorage.push({ name, value });
  }
  // Whoever enters a game is asked for consent.
  const whole = { aliveTime: Date.now(), ...save, secret: fields.secret };
  localStorage.push({ name: SaveStore.SAVE_KEY, value: JSON.stringify(whole) });
  return { storageState: { cookies: [], origins: [{ origin: new URL(site).origin, localStorage }] } };
}

/** A number, a list, an object; anything else is a text. */
function read(value: string): unknown {
  try {
    return JSON.parse(value);
  } catch {
    return value;
  }
}
