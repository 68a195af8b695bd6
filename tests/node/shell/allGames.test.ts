import { expect, test, vi } from 'vitest';
import { driver, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { ZavIrovEquipment, ZavIrovPlace } from '#savedata/parts/ZavIrov';
import { launches } from '#shell/launch/launch';
import { allContent } from '#tests/harness/allContent';
import { hold } from '#tests/harness/keys';
import { startGame } from '#tests/harness/startGame';
import '../../../src/games.ts';

/** All games at once: what must hold for each of them. */
const content = await allContent();

const OPENING_MS = 6000;
const [A, D, J, K, W] = [65, 68, 74, 75, 87];

/** No version has so many levels, and no table such an id. */
const UNKNOWN = 999;

/** As a later version might store it: each number is unknown here, and each list has such an entry more. */
function fromLater(value: unknown): unknown {
  if (typeof value === 'number') return UNKNOWN;
  if (Array.isArray(value)) return value.length ? [...value, fromLater(value[0])] : value;
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([field, inner]) => [field, fromLater(inner)]));
}

/** What stands in lists that a new save has empty. */
const entries: readonly [entry: unknown, lists: string][] = [
  [UNKNOWN, 'knifeLevel rodLevel hookLevel duvuAttrLv skinMaoList zaRUDPetIds zaRUDEqPetIds'],
  [UNKNOWN, 'unLockEquipment unLockTemplate unLockChemicals'],
  [[UNKNOWN], 'fishList fishMeat fishCollection openBox'],
  [{ id: UNKNOWN, num: 1, type: 1, level: UNKNOWN }, 'warehouse DLBagList schoolBag rirUzavSkill'],
  [{ id: UNKNOWN, num: 1, type: 1 }, 'rivivuZivoBag rivivuZivoWarehouse hjmwDbWarehouse'],
  [new ZavIrovEquipment(UNKNOWN, ZavIrovPlace.SKILL1), 'xBag xStorehouse'],
];
const lists = entries.flatMap(([entry, names]) => names.split(' ').map((name) => [name, [entry, entry]]));

test.each(launches())('%s opens and plays with levels and ids that there are not', (name) => {
  startGame(name, ...content);
  const windows = driver.windows();
  driver.goHome();
  const errors = vi.spyOn(console, 'error');
  driver.load({ ...Object(fromLater(GameData.inst.newSave())), ...Object.fromEntries(lists) });
  driver.launch(name);
  runFor(OPENING_MS);
  expect(driver.windows()).toEqual(windows);
  for (const key of [D, J, K, W, J, A]) hold(800, key);
  expect(errors.mock.calls).toEqual([]);
  // Whoever goes back to the later version still has it all.
  const kept = { knifeLevel: [UNKNOWN, UNKNOWN], cardRoleLevel: UNKNOWN, rirUzavRodId: UNKNOWN };
  expect(GameData.inst.gameData).toMatchObject(kept);
});
