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

const stored = () => JSON.parse(storage.read(SaveStore.SAVE_KEY) ?? 'null');

beforeEach(() => {
  storage = new TestStorage();
  useStorage(storage);
  game.init();
});

afterEach(() => vi.restoreAllMocks());

describe('new saves', () => {
  test('a new save is stored once, with all fields in the right order', () => {
    const fields = Object.keys(stored());
    expect(storage.writes).toBe(1);
    expect(fields).toHaveLength(147);
    // Positions of some fields in the saves of earlier versions.
    const positions = { aliveTime: 1, topData: 15, cardRoleExp: 22, cashs: 39, benefit: 52, hasGift: 76 };
    expect(positions).toEqual(
      Object.fromEntries(Object.keys(positions).map((name) => [name, fields.indexOf(name) + 1])),
    );
    expect(fields.at(-1)).toBe('hjmwDbWarehouse');
  });

  test('a new save has a boss ranking with the player in last place', () => {
    const ranking = game.gameData.topData;
    expect(ranking.length).toBeGreaterThanOrEqual(12);
    expect(ranking.length).toBeLessThanOrEqual(21);
    expect(ranking.at(-1)).toEqual({ id: 12478658, hurt: 0, type: 0 });
    for (const { hurt, type } of ranking.slice(0, -1)) expect(type > 1).toBe(hurt === 0);
  });

  test('a new save contains only items that exist in the tables', () => {
    loadTables();
    const save = game.gameData;
    const tables = TableMgr.inst;
    const owned: [Table<object>, readonly number[]][] = [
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
    const missing = owned.flatMap(([table, ids], index) =>
      ids.filter((id) => !table.getData(id)).map((id) => ({ place: index, id })),
    );
    expect(missing).toEqual([]);
  });
});

describe('stored saves', () => {
  test('an intact save is loaded unchanged and not written again', () => {
    game.setRodLevel(3);
    game.setFishMaxNum(1, 20);
    const before = structuredClone(stored());
    const { writes } = storage;
    game.init();
    expect(game.gameData).toEqual(before);
    expect(storage.writes).toBe(writes);
    expect([game.getRodLevel(0), game.getRodLevel(3)]).toEqual([0, 1]);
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

  const bought = { baitNum: [10, 12, 10, -1, 10], buyBaitNum: [1, 0, 2, 0, 0] };
  test.each([
    { started: '3-6 08:00', saved: '3-6 23:59', next: '3-7 00:01', isNewDay: true },
    { started: '3-6 00:01', saved: '3-6 00:02', next: '3-6 23:59', isNewDay: false },
    // After midnight, the daily values are reset at the next start. Bait that was bought since midnight stays.
    { started: '3-6 23:50', saved: '3-7 00:10', next: '3-7 10:00', isNewDay: true, bought },
    { started: '3-7 10:00', saved: '3-7 10:10', next: '3-7 11:00', isNewDay: false },
  ])('started $started, saved $saved, started again $next: daily values are reset: $isNewDay', (times) => {
    const setClock = (time: string) => vi.spyOn(wallClock, 'now').mockReturnValue(Date.parse(`2026-${time}`));
    setClock(times.started);
    game.clearData();
    setClock(times.saved);
    Object.assign(game.gameData, { baitNum: [3, 12, 10, -1, 9], buyBaitNum: [1, 0, 2, 0, 0], atkBoss: 4 });
    game.setGiftGot(1);
    const before = structuredClone(stored());
    setClock(times.next);
    game.init();
    const bait = times.bought ?? { baitNum: [10, 12, 10, 10, 10], buyBaitNum: [0, 0, 0, 0, 0] };
    expect(stored()).toMatchObject(times.isNewDay ? { ...bait, atkBoss: 0, benefit: [] } : before);
    expect(game.canGetGift(1)).toBe(times.isNewDay);
    const { writes } = storage;
    game.init();
    expect(storage.writes).toBe(writes);
  });

  test.each(['{"coin":1', '[]', '7'])('a damaged save is kept under another key: %s', (text) => {
    const errorLog = vi.spyOn(console, 'error').mockReturnValue();
    storage.write(SaveStore.SAVE_KEY, text);
    reopenPage();
    expect(stored().coinMao).toBe(200000);
    storage.write(SaveStore.SAVE_KEY, 'another');
    reopenPage();
    expect(storage.read(SaveStore.DAMAGED_KEY)).toBe(text);
    expect(errorLog).toHaveBeenCalledTimes(2);
  });
});

test('two parts with a field of the same name cause an error', () => {
  class Purse {
    coin = 0;
  }
  expect(() => combineParts(createPartClass(Purse, {}), createPartClass(Purse, {}))).toThrow('"coin"');
});

test('a refused change is stored with the next one', () => {
  storage.isFull = true;
  game.Coin = 5;
  expect(game.Coin).toBe(5);
  expect(stored().coin).toBe(0);
  storage.isFull = false;
  game.guide = 1;
  expect(stored()).toMatchObject({ coin: 5, guide: 1 });
});

test('clearing all data creates a new save and keeps values that are not stored', () => {
  game.Coin = 5;
  game.gameCoin = 7;
  const storedCoins: number[] = [];
  const listener = {};
  EventBus.On(EventNames.MVC_CASH_CHANGE, listener, () => storedCoins.push(stored().coin));
  game.clearData();
  EventBus.offAllCaller(listener);
  expect(storedCoins).toEqual([0]);
  expect(game.gameCoin).toBe(7);
});

test('click sounds are on again after all data is cleared', () => {
  game.sound = false;
  SoundMgr.instance.stopAllSound();
  expect(uiSettings.playsClickSounds).toBe(false);
  game.clearData();
  expect(uiSettings.playsClickSounds).toBe(true);
});
