import { expect, test, vi } from 'vitest';
import { driver, runFor } from '#engine';
import type { PackageSource } from '#kit';
import { GameData } from '#savedata/GameData';
import { startGame } from '#tests/harness/startGame';
import divaZave from '../../../src/games/divaZave/content/divaZave.ts';
import dovaVev from '../../../src/games/mao/content/dovaVev.ts';
import rivivuZivo from '../../../src/games/rivivuZivo/content/rivivuZivo.ts';
import '../../../src/games/divaZave/launch.ts';
import '../../../src/games/mao/launch.ts';
import '../../../src/games/rivivuZivo/launch.ts';

const GAME_OPENING_MS = 3000;

/** Empties all records and lists of a save, as if an older version without their fields had stored it. */
function withEmptyRecords(save: object): object {
  const emptied = (value: unknown) => {
    if (Array.isArray(value)) return [];
    return typeof value === 'object' ? {} : value;
  };
  return Object.fromEntries(Object.entries(save).map(([field, value]) => [field, emptied(value)]));
}

// Only these games keep records in the save, or lists with an entry for each map or role.
test.each<[name: string, content: PackageSource]>([
  ['DivaZave', divaZave],
  ['Mao', dovaVev],
  ['RivivuZivo', rivivuZivo],
])('%s opens when the records and lists in its save are empty', (name, content) => {
  startGame(name, content);
  const windowsOfNewPlayer = driver.windows();
  driver.goHome();
  driver.load(withEmptyRecords(GameData.inst.newSave()));
  const printError = vi.spyOn(console, 'error');

  driver.launch(name);
  runFor(GAME_OPENING_MS);

  expect(driver.windows()).toEqual(windowsOfNewPlayer);
  expect(printError).not.toHaveBeenCalled();
});
