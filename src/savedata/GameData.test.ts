import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { Table } from '#core/Table';
import { TableMgr } from '#core/TableMgr';
import { MemoryStorage, useStorage, wallClock } from '#engine';
import { uiSettings } from '#toolkit';
import { loadTables } from '../table/loadTables.ts';
import { GameData } from './GameData.ts';
import { combineParts, createPartClass } from './SavePart.ts';
import { SaveStore } from './SaveStore.ts';

const COINS_OF_NEW_MAO_PLAYER = 200_000;
/** Id of the gun that the player gets as the first gift. */
const GIFT_GUN = 1;

/** Counts the writes of the save. Refuses all writes if it is full. */
class TestStorage extends MemoryStorage {
  writes = 0;
  isFull = false;

  override write(key: string, text: string): boolean {
    if (this.isFull) return false;
    if (key === SaveStore.SAVE_KEY) this.writes++;
    return super.write(key, text);
  }
}

let storage: TestStorage;
const game = GameData.inst;

function reopenPage(): void {
  useStorage(storage);
  game.init();
}

const readStoredSave = () => JSON.parse(storage.read(SaveStore.SAVE_KEY) ?? 'null');

beforeEach(() => {
  storage = new TestStorage();
  useStorage(storage);
  game.init();
});

afterEach(() => vi.restoreAllMocks());

describe('new saves', () => {
  test('a new save is stored only once', () => {
    expect(storage.writes).toBe(1);
  });

  test('the fields of a new save are in the order of earlier versions', () => {
    const fields = Object.keys(readStoredSave());
    const someFields = { aliveTime: 1, topData: 15, cardRoleExp: 22, cashs: 39, benefit: 52, hasGift: 76 };

    const positions = Object.keys(someFields).map((name) => [name, fields.indexOf(name) + 1]);

    expect(Object.fromEntries(positions)).toEqual(someFields);
    expect(fields).toHaveLength(147);
    expect(fields.at(-1)).toBe('hjmwDbWarehouse');
  });

  test('a new save has a boss ranking with the player in last place', () => {
    const ranking = game.gameData.topData;
    const rivals = ranking.slice(0, -1);

    expect(ranking.length).toBeGreaterThanOrEqual(12);
    expect(ranking.length).toBeLessThanOrEqual(21);
    expect(ranking.at(-1)).toEqual({ id: 12478658, hurt: 0, type: 0 });
    // The damage of a rival is either fixed or grows with the time of day. Then, `type` is the damage per minute.
    for (const { hurt, type } of rivals) expect(type > 1).toBe(hurt === 0);
  });

  test('a new save contains only items that exist in the tables', () => {
    loadTables();
    const save = game.gameData;
    const tables = TableMgr.inst;
    const idsByTable: [Table<object>, readonly number[]][] = [
      [tables.sys_roleLevelCard, [save.cardRoleLevel]],
      [tables.sys_FishRod, save.rods],
      [tables.sys_FishRole, save.roles],
      [tables.sys_FishMethods, game.getMethods()],
      [tables.sys_Weapon, save.bag.map((stack) => stack.id)],
      [tables.sys_MaoGun, [GIFT_GUN]],
      [tables.sys_XianProp, save.xBody.flatMap((item) => item?.Id ?? [])],
      [tables.sys_AnnoRole, save.unLockRoles],
      [tables.sys_RirUzav, save.rirUzavBag.map((fish) => fish.id)],
      [tables.sys_RirUzavRod, save.rirUzavRod.map((rod) => rod.id)],
      [tables.sys_RirUzavSkin, save.rirUzavSkins],
      [tables.sys_UiWorldWp, [save.uiWordWeapon]],
      [tables.sys_RivivuZivoRoleSkin, save.rivivuZivoRoleSkinListDb],
      [tables.sys_MiningTools, [save.miningTool]],
      [tables.sys_HjmWorldTool, [save.hjmwHandItemId]],
      [tables.sys_HjmWorldMapItem, save.hjmwDbMapItem.map((item) => item.id)],
    ];

    const missingItems = idsByTable.flatMap(([table, ids], tableIndex) =>
      ids.filter((id) => !table.getData(id)).map((id) => ({ tableIndex, id })),
    );

    expect(missingItems).toEqual([]);
  });
});

describe('stored saves', () => {
  test('an intact save is loaded unchanged and not written again', () => {
    const [mapWithoutRod, mapWithRod] = [0, 3];
    game.setRodLevel(mapWithRod);
    game.setFishMaxNum(1, 20);
    const saveBefore = structuredClone(readStoredSave());
    const writesBefore = storage.writes;

    game.init();

    expect(game.gameData).toEqual(saveBefore);
    expect(storage.writes).toBe(writesBefore);
    // The levels of the first maps are stored as null.
    expect(game.getRodLevel(mapWithoutRod)).toBe(0);
    expect(game.getRodLevel(mapWithRod)).toBe(1);
  });

  test('missing and invalid fields are taken from a new save', () => {
    const validFields = { coin: 7, rods: [], hjmwMapItem: [{ id: 1 }], xBody: [null] };
    const incompleteFields = { package: { weightHas: 5 }, fishMaxNum: [20], hjmwDbBagItem: [[], null] };
    const invalidFields = { DLRoleSX: 3, currentEq: [], baitNum: 1, warehouse: 'all' };
    const save = {
      aliveTime: wallClock.now(),
      fishCollection: null,
      ...validFields,
      ...incompleteFields,
      ...invalidFields,
    };
    storage.write(SaveStore.SAVE_KEY, JSON.stringify(save));

    reopenPage();

    expect(game.gameData).toEqual({
      ...game.newSave(),
      ...validFields,
      package: { weightMax: 200, weightHas: 5, goods: [] },
      fishMaxNum: [20, 10, 10, 10, 10],
      hjmwDbBagItem: [[], [{ id: 10001, num: 1 }]],
      aliveTime: expect.any(Number),
      topData: expect.any(Array),
    });
    expect(game.getUserRank()).toBeDefined();
  });

  test('invalid levels and empty entries are repaired', () => {
    const levels = { knifeLevel: [-1, null, 2.5, 999], cardRoleLevel: 1.5, hjmwDbRoleLevel: [-3, 2] };
    const owned = { cards: [null, { id: 2, num: 1 }], rirUzavRod: [null, { id: 999, level: -1 }] };
    Object.assign(game.gameData, levels, owned, { xBody: [null, { Id: 7000 }] });
    game.saveData();

    game.init();

    expect(game.gameData).toMatchObject({
      knifeLevel: [0, null, 2, 999],
      cardRoleLevel: 1,
      hjmwDbRoleLevel: [1, 2],
      cards: [{ id: 2, num: 1 }],
      // Without the first rod, the game can't be played.
      rirUzavRod: [
        { id: 1, level: 1 },
        { id: 999, level: 1 },
      ],
      xBody: [null, { Id: 7000 }],
    });
  });

  test('a role without hit points gets those of a new save', () => {
    Object.assign(game.gameData, { maxHp: 0, DLRoleSX: { Hp: -3, ATK: 12, HL: 5 } });
    game.saveData();

    game.init();

    expect(game.gameData).toMatchObject({ maxHp: 1, DLRoleSX: { Hp: 200, ATK: 12, HL: 5 } });
  });

  const setClock = (time: string) => vi.spyOn(wallClock, 'now').mockReturnValue(Date.parse(`2026-${time}`));

  /** Daily values after the player has used and bought bait, fought the boss and opened a gift. */
  const usedValues = { baitNum: [3, 12, 10, -1, 9], buyBaitNum: [1, 0, 2, 0, 0], atkBoss: 4 };
  const useDailyValues = (): void => {
    Object.assign(game.gameData, usedValues);
    game.setGiftGot(1);
  };

  test.each([
    { started: '3-6 00:01', saved: '3-6 00:02', next: '3-6 23:59' },
    { started: '3-7 10:00', saved: '3-7 10:10', next: '3-7 11:00' },
  ])('daily values stay the same from $saved to $next', ({ started, saved, next }) => {
    setClock(started);
    game.clearData();
    setClock(saved);
    useDailyValues();
    const saveBefore = structuredClone(readStoredSave());

    setClock(next);
    game.init();

    expect(readStoredSave()).toMatchObject(saveBefore);
    expect(game.canGetGift(1)).toBe(false);
  });

  test.each([
    {
      when: 'after midnight',
      times: { started: '3-6 08:00', saved: '3-6 23:59', next: '3-7 00:01' },
      bait: { baitNum: [10, 12, 10, 10, 10], buyBaitNum: [0, 0, 0, 0, 0] },
    },
    {
      when: 'at the next start after a night in the game, except bait that was bought since midnight',
      times: { started: '3-6 23:50', saved: '3-7 00:10', next: '3-7 10:00' },
      bait: { baitNum: [10, 12, 10, -1, 10], buyBaitNum: usedValues.buyBaitNum },
    },
  ])('daily values are reset once $when', ({ times, bait }) => {
    setClock(times.started);
    game.clearData();
    setClock(times.saved);
    useDailyValues();

    setClock(times.next);
    game.init();

    expect(readStoredSave()).toMatchObject({ ...bait, atkBoss: 0, benefit: [] });
    expect(game.canGetGift(1)).toBe(true);
    const writesAfterReset = storage.writes;
    game.init();
    expect(storage.writes).toBe(writesAfterReset);
  });

  test.each(['{"coin":1', '[]', '7'])(
    'a damaged save is replaced, but kept under another key: %s',
    (text) => {
      const errorLog = vi.spyOn(console, 'error').mockReturnValue();

      storage.write(SaveStore.SAVE_KEY, text);
      reopenPage();
      expect(readStoredSave().coinMao).toBe(COINS_OF_NEW_MAO_PLAYER);
      storage.write(SaveStore.SAVE_KEY, 'damaged again');
      reopenPage();

      // Later ones don't replace the first damaged save, which has the most progress.
      expect(storage.read(SaveStore.DAMAGED_KEY)).toBe(text);
      expect(errorLog).toHaveBeenCalledTimes(2);
    },
  );
});

test('two parts with a field of the same name cause an error', () => {
  class Purse {
    coin = 0;
  }

  const combine = () => combineParts(createPartClass(Purse, {}), createPartClass(Purse, {}));

  expect(combine).toThrow('"coin"');
});

test('a change that a full storage refuses is stored together with the next change', () => {
  storage.isFull = true;
  game.Coin = 5;
  expect(game.Coin).toBe(5);
  expect(readStoredSave().coin).toBe(0);

  storage.isFull = false;
  game.guide = 1;

  expect(readStoredSave()).toMatchObject({ coin: 5, guide: 1 });
});

test('clearing all data stores a new save before it sends an event', () => {
  game.Coin = 5;
  const storedCoinsAtEvent: number[] = [];
  const listener = {};
  EventBus.On(EventNames.MVC_CASH_CHANGE, listener, () => storedCoinsAtEvent.push(readStoredSave().coin));

  game.clearData();
  EventBus.offAllCaller(listener);

  expect(storedCoinsAtEvent).toEqual([0]);
});

test('clearing all data keeps values that are not stored', () => {
  game.gameCoin = 7;

  game.clearData();

  expect(game.gameCoin).toBe(7);
});

test('click sounds are on again after all data is cleared', () => {
  game.sound = false;
  SoundMgr.instance.stopAllSound();
  expect(uiSettings.playsClickSounds).toBe(false);

  game.clearData();

  expect(uiSettings.playsClickSounds).toBe(true);
});
