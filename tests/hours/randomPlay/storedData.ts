import { storage } from '#engine';
import { GameData } from '#savedata/GameData';
import { SaveStore } from '#savedata/SaveStore';
import { playerStorage } from '#tests/harness/startGame';

/** The save as the game has it, and all that is kept beside it. */
export function allStoredData(): Record<string, unknown> {
  const beside = [...playerStorage.texts].filter(([key]) => key !== SaveStore.SAVE_KEY);
  return {
    save: GameData.inst.gameData,
    ...Object.fromEntries(beside.map(([key, text]) => [key, read(text)])),
  };
}

function read(text: string): unknown {
  try {
    // A number that is none is stored as null.
    return JSON.parse(text, (_field, value) => value ?? Number.NaN);
  } catch {
    return text === 'NaN' || !Number.isNaN(Number(text)) ? Number(text) : text;
  }
}

/** All numbers, with their paths. */
export function* numbersIn(value: unknown, path = ''): Generator<readonly [path: string, number: number]> {
  if (typeof value === 'number') yield [path, value];
  if (typeof value !== 'object' || value === null) return;
  for (const [field, inner] of Object.entries(value)) yield* numbersIn(inner, `${path}/${field}`);
}

/** What somebody had stored, as a page finds it that opens again. */
export function restoreStorage(texts: ReadonlyMap<string, string>): void {
  for (const [key, text] of texts) storage.write(key, text);
  GameData.inst.init();
}
