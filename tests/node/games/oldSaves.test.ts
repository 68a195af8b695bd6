import { expect, test, vi } from 'vitest';
import { driver, runFor } from '#engine';
import type { PackageSource } from '#kit';
import { GameData } from '#savedata/GameData';
import { startGame } from '#tests/harness/startGame';
import divaZave from '../../../src/games/divaZave/content/divaZave.ts';
import dav from '../../../src/games/mao/content/dovaVev.ts';
import rivivuZivo from '../../../src/games/rivivuZivo/content/rivivuZivo.ts';
import '../../../src/games/divaZave/launch.ts';
import '../../../src/games/mao/launch.ts';
import '../../../src/games/rivivuZivo/launch.ts';

const OPENING_MS = 3000;

/** As a version would have stored it that knew none of the fields within the save's records, and no entry of its lists. */
const hollow = (save: object) =>
  Object.fromEntries(
    Object.entries(save).map(([field, value]) => [
      field,
      typeof value === 'object' ? (Array.isArray(value) ? [] : {}) : value,
    ]),
  );

// Of the games that there are, only these keep records, or places for maps and roles, in the save.
test.each<[string, PackageSource]>([
  ['DivaZave', divaZave],
  ['Mao', dav],
  ['RivivuZivo', rivivuZivo],
])('%s opens with a save whose inner records are empty', (name, content) => {
  startGame(name, content);
  const windows = driver.windows();
  driver.goHome();
  driver.load(hollow(GameData.inst.newSave()));
  const errors = vi.spyOn(console, 'error');
  driver.launch(name);
  runFor(OPENING_MS);
  expect(driver.windows()).toEqual(windows);
  expect(errors).not.toHaveBeenCalled();
});
