import { storage } from '#engine';
import { GameData } from '#savedata/GameData';
import { SaveStore } from '#savedata/SaveStore';
import { playerStorage } from '#tests/harness/startGame';

/** Returns the current save and the values of all other storage keys. */
export function allStoredData(): Record<string, unknown> {
  const otherTexts = [...playerStorage.texts].filter(([key]) => key !== SaveStore.SAVE_KEY);
  return {
    save: GameData.inst.gameData,
    ...Object.fromEntries(otherTexts.map(([key, text]) => [key, parseValue(text)])),
  };
}

function parseValue(text: string): unknown {
  try {
    // JSON contains null where a number was NaN.
    return JSON.parse(text, (_field, value) => value ?? Number.NaN);
  } catch {
    return text === 'NaN' || !Number.isNaN(Number(text)) ? Number(text) : text;
  }
}

/** Yields all numbers inside a value, with their paths. */
export function* numbersIn(value: unknown, path = ''): Generator<readonly [path: string, number: number]> {
  if (typeof value === 'number') yield [path, value];
  if (typeof value !== 'object' || value === null) return;
  for (const [field, fieldValue] of Object.entries(value)) yield* numbersIn(fieldValue, `${path}/${field}`);
}

/** Stores these texts and loads the save from them, as when a page is opened again. */
export function restoreStorage(texts: ReadonlyMap<string, string>): void {
  for (const [key, text] of texts) storage.write(key, text);
  GameData.inst.init();
}
