/*
 * Tests how `GameData` creates, loads, repairs, resets and clears the save. The tests share the
 * single `GameData` object, but each starts with an empty `TestStorage` in which a new save has
 * just been stored. Most of them put a save into the storage, call `init` as a new page would, and
 * compare the save in memory or in the storage with the expected one. The tests of daily values
 * also replace the clock.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { MemoryStorage, useStorage, wallClock } from '#engine';
import { uiSettings } from '#toolkit';
import { loadTables } from '../table/loadTables.ts';
import { GameData } from './GameData.ts';
import { combineParts, createPartClass } from './SavePart.ts';
import { SaveStore } from './SaveStore.ts';

const COINS_OF_NEW_MAO_PLAYER = 200_000;
/** Id of the player in the boss ranking. */
const PLAYER_ID = 12478658;
/** Id of the gun that the player gets as the first gift. */
const GIFT_GUN = 1;

/** Counts the writes of the save. Refuses all writes if it is full. */
class TestStorage extends MemoryStorage {
  writes = 0;
  isFull = false;

  /**
   * Returns false instead of throwing an error, and leaves the old text in place. Only writes of
   * the save are counted, because `init` also stores the time of the start under another key.
   */
  override write(key: string, text: string): boolean {
    if (this.isFull) return false;
    if (key === SaveStore.SAVE_KEY) this.writes++;
    return super.write(key, text);
  }
}

let storage: TestStorage;
const game = GameData.inst;

/**
 * The `GameData` object itself stays the same, so values that it keeps outside the save survive
 * this.
 */
function reopenPage(): void {
  useStorage(storage);
  game.init();
}

/**
 * Gives null if nothing is stored.
 */
const readStoredSave = () => JSON.parse(storage.read(SaveStore.SAVE_KEY) ?? 'null');

function startAsNewPlayer(): void {
  storage = new TestStorage();
  reopenPage();
}

/** Loads a save that has only these fields. */
function loadSave(fields: object): void {
  // Without `aliveTime`, the text would not count as a save. The current time also prevents a
  // daily reset, which would change the loaded values.
  storage.write(SaveStore.SAVE_KEY, JSON.stringify({ aliveTime: wallClock.now(), ...fields }));
  reopenPage();
}

beforeEach(startAsNewPlayer);

// Brings back the real clock before `beforeEach` starts the next game.
afterEach(() => vi.restoreAllMocks());

describe('new saves', () => {
  test('the save of a new player is stored only once', () => {
    // Creates another storage, so the count begins at 0 and covers exactly one start.
    startAsNewPlayer();

    expect(storage.writes).toBe(1);
  });

  test('the fields of a new save are in the order of earlier versions', () => {
    const positionsInEarlierVersions = {
      aliveTime: 1,
      topData: 15,
      cardRoleExp: 22,
      cashs: 39,
      benefit: 52,
      hasGift: 76,
      hjmwDbWarehouse: 147,
    };

    const fields = Object.keys(readStoredSave());

    // Positions count from 1, so the position of the last field is also the number of fields.
    const positions = new Map(fields.map((name, i) => [name, i + 1]));
    expect(Object.fromEntries(positions)).toMatchObject(positionsInEarlierVersions);
    expect(fields).toHaveLength(positionsInEarlierVersions.hjmwDbWarehouse);
  });

  test('a new save has a boss ranking with 11 to 20 rivals and the player in last place', () => {
    const ranking = game.gameData.topData;
    const rivals = ranking.slice(0, -1);
    const rivalsWithFixedDamage = rivals.filter(({ hurt, type }) => hurt > 0 && type === 1);
    const rivalsWithDamagePerMinute = rivals.filter(({ hurt, type }) => hurt === 0 && type > 1);

    expect(ranking.at(-1)).toEqual({ id: PLAYER_ID, hurt: 0, type: 0 });
    expect(rivals.length).toBeGreaterThanOrEqual(11);
    expect(rivals.length).toBeLessThanOrEqual(20);
    // No rival can pass both filters, so an equal sum means that each rival is of one of the two
    // kinds.
    expect(rivalsWithFixedDamage.length + rivalsWithDamagePerMinute.length).toBe(rivals.length);
  });

  test('all items of a new player exist in the tables', () => {
    loadTables();
    const save = game.gameData;
    const idsByTable = [
      ['sys_roleLevelCard', [save.cardRoleLevel]],
      ['sys_FishRod', save.rods],
      ['sys_FishRole', save.roles],
      ['sys_FishMethods', game.getMethods()],
      ['sys_Weapon', save.bag.map((stack) => stack.id)],
      ['sys_MaoGun', [GIFT_GUN]],
      ['sys_XianProp', save.xBody.flatMap((item) => item?.Id ?? [])],
      ['sys_AnnoRole', save.unLockRoles],
      ['sys_RirUzav', save.rirUzavBag.map((fish) => fish.id)],
      ['sys_RirUzavRod', save.rirUzavRod.map((rod) => rod.id)],
      ['sys_RirUzavSkin', save.rirUzavSkins],
      ['sys_UiWorldWp', [save.uiWordWeapon]],
      ['sys_RivivuZivoRoleSkin', save.rivivuZivoRoleSkinListDb],
      ['sys_MiningTools', [save.miningTool]],
      ['sys_HjmWorldTool', [save.hjmwHandItemId]],
      ['sys_HjmWorldMapItem', save.hjmwDbMapItem.map((item) => item.id)],
    ] as const;

    // Collects all missing items as table and id, so that a failure lists them together.
    const missingItems = idsByTable.flatMap(([table, ids]) =>
      ids.filter((id) => !TableMgr.inst[table].getData(id)).map((id) => `${table} ${id}`),
    );

    expect(missingItems).toEqual([]);
  });
});

describe('stored saves', () => {
  test('an intact save is loaded unchanged and not written again', () => {
    const [mapWithoutRod, mapWithRod] = [0, 3];
    // The levels of the maps without a rod are stored as null.
    game.setRodLevel(mapWithRod);
    // Taken from the stored text, so the comparison also covers what JSON changes, such as gaps
    // that become null.
    const saveBefore = structuredClone(readStoredSave());
    const writesBefore = storage.writes;

    game.init();

    expect(game.gameData).toEqual(saveBefore);
    expect(storage.writes).toBe(writesBefore);
    expect(game.getRodLevel(mapWithoutRod)).toBe(0);
    expect(game.getRodLevel(mapWithRod)).toBe(1);
  });

  test('missing fields, and those of a wrong type, get the values of a new save', () => {
    // Empty lists and a list with an empty slot are valid values, and must not be replaced by
    // those of a new save.
    const validFields = { coin: 7, rods: [], hjmwMapItem: [{ id: 1 }], xBody: [null] };
    const fieldsOfWrongType = {
      DLRoleSX: 3,
      currentEq: [],
      baitNum: 1,
      warehouse: 'all',
      fishCollection: null,
    };

    loadSave({ ...validFields, ...fieldsOfWrongType });

    // The time and the random ranking differ between runs, so only their types are compared.
    const [storageTime, randomRanking] = [expect.any(Number), expect.any(Array)];
    expect(game.gameData).toEqual({
      ...game.newSave(),
      ...validFields,
      aliveTime: storageTime,
      topData: randomRanking,
    });
    expect(game.getUserRank()).toBeDefined();
  });

  test('gaps in a loaded save are filled with the values of a new game', () => {
    // An empty list is complete, null is a gap.
    loadSave({ package: { weightHas: 5 }, fishMaxNum: [20], hjmwDbBagItem: [[], null] });

    // Lists are filled by position: `[20]` keeps its first number and takes the other four from
    // the new save.
    expect(game.gameData).toMatchObject({
      package: { weightHas: 5, weightMax: 200, goods: [] },
      fishMaxNum: [20, 10, 10, 10, 10],
      hjmwDbBagItem: [[], [{ id: 10001, num: 1 }]],
    });
  });

  test('loading a save repairs levels that are fractions or too low, but no others', () => {
    // Fractions are rounded down, so 2.5 becomes 2. There is no upper limit, so 999 stays, and
    // null is not turned into a level.
    loadSave({
      knifeLevel: [-1, 2.5, 999, null],
      cardRoleLevel: 1.5,
      hjmwDbRoleLevel: [-3, 2],
      rirUzavRod: [{ id: 1, level: -1 }],
    });

    // The lowest level is that of a new save: 0 for knives, but 1 for roles and owned rods.
    expect(game.gameData).toMatchObject({
      knifeLevel: [0, 2, 999, null],
      cardRoleLevel: 1,
      hjmwDbRoleLevel: [1, 2],
      rirUzavRod: [{ id: 1, level: 1 }],
    });
  });

  test('empty entries are removed from collections, but not from equipment slots', () => {
    const [card, weapon] = [{ id: 2, num: 1 }, { Id: 7000 }];

    loadSave({ cards: [null, card], xBody: [null, weapon] });

    // Without its null, the weapon would move from slot 1 to slot 0.
    expect(game.gameData).toMatchObject({ cards: [card], xBody: [null, weapon] });
  });

  test('a loaded save gets back hit points and the first fishing rod, which the games need', () => {
    const [firstRod, otherRod] = [
      { id: 1, level: 1 },
      { id: 999, level: 2 },
    ];

    // These hit points belong to two different games.
    loadSave({ maxHp: 0, DLRoleSX: { Hp: -3, ATK: 12, HL: 5 }, rirUzavRod: [otherRod] });

    // Only the hit points are replaced, by those of a new save. The other attributes stay, and the
    // first rod is put in front of the rods that the player has.
    expect(game.gameData).toMatchObject({
      maxHp: 1,
      DLRoleSX: { Hp: 200, ATK: 12, HL: 5 },
      rirUzavRod: [firstRod, otherRod],
    });
  });

  // The text has no time zone, so it is read as local time. A test can call this repeatedly,
  // because each call gives the existing spy a new time.
  const setClock = (time: string) => vi.spyOn(wallClock, 'now').mockReturnValue(Date.parse(`2026-${time}`));

  function startGameAt(time: string): void {
    setClock(time);
    game.init();
  }

  /** Whether another start at the same time changes the save. */
  function doesRestartChangeSave(): boolean {
    const writesBefore = storage.writes;
    game.init();
    return storage.writes > writesBefore;
  }

  /** Kinds of bait supply on a map. Every morning, the player gets the daily bait. */
  const [DAILY_BAIT, NEARLY_USED_UP, BOUGHT_BAIT, UNLIMITED_BAIT] = [10, 3, 12, -1];
  // One number per map: one purchase on the third map and two on the fourth.
  const BAIT_PURCHASES = [0, 0, 1, 2, 0];

  /** Uses and buys bait, fights the boss and opens a gift. */
  function playAt(time: string): void {
    setClock(time);
    const baitNum = [DAILY_BAIT, NEARLY_USED_UP, BOUGHT_BAIT, UNLIMITED_BAIT, NEARLY_USED_UP];
    // These values bypass the accessors, so `setGiftGot` has to store them together with the gift.
    Object.assign(game.gameData, { baitNum, buyBaitNum: BAIT_PURCHASES, atkBoss: 4 });
    game.setGiftGot(1);
  }

  test('daily values stay the same until midnight', () => {
    startGameAt('03-06 00:01');
    playAt('03-06 00:02');
    const saveBefore = structuredClone(readStoredSave());

    for (const time of ['10:00', '23:59']) {
      startGameAt(`03-06 ${time}`);

      expect(readStoredSave(), time).toMatchObject(saveBefore);
      expect(game.canGetGift(1), time).toBe(false);
    }
  });

  test('the first start of a day refills the bait and resets the other daily values', () => {
    startGameAt('03-06 08:00');
    playAt('03-06 23:59');

    startGameAt('03-07 00:01');

    // The save was last stored on the day before, so every bait below 10 is raised to 10. That
    // turns 3 into 10 and also ends the unlimited supply of -1, while 12 stays.
    expect(readStoredSave()).toMatchObject({
      baitNum: [DAILY_BAIT, DAILY_BAIT, BOUGHT_BAIT, DAILY_BAIT, DAILY_BAIT],
      buyBaitNum: [0, 0, 0, 0, 0],
      atkBoss: 0,
      benefit: [],
    });
    expect(game.canGetGift(1)).toBe(true);
    // The reset stores the save with the new time, so a second start finds nothing to do.
    expect(doesRestartChangeSave()).toBe(false);
  });

  test('after the player has played past midnight, the next start resets the daily values, but not bought bait', () => {
    startGameAt('03-06 23:50');
    playAt('03-07 00:10');

    // The save was stored today at 00:10, so its time alone would not cause a reset. The last
    // recorded start, at 23:50 of the day before, does.
    startGameAt('03-07 10:00');

    // The bait was bought on the new day, so it stays. Only the bait that was nearly used up is refilled.
    expect(readStoredSave()).toMatchObject({
      baitNum: [DAILY_BAIT, DAILY_BAIT, BOUGHT_BAIT, UNLIMITED_BAIT, DAILY_BAIT],
      buyBaitNum: BAIT_PURCHASES,
      atkBoss: 0,
      benefit: [],
    });
    expect(game.canGetGift(1)).toBe(true);
    // The start is now recorded for the new day. Otherwise, each further start would reset the
    // values again.
    expect(doesRestartChangeSave()).toBe(false);
  });

  // Each text fails at a different point: the first is incomplete JSON, the list has no
  // `aliveTime`, and the `in` operator throws an error for a number.
  test.each(['{"coin":1', '[]', '7'])(
    'a damaged save is replaced, but kept under another key: %s',
    (text) => {
      const errorLog = vi.spyOn(console, 'error').mockReturnValue();

      storage.write(SaveStore.SAVE_KEY, text);
      reopenPage();
      // The coins show that a new save has taken the place of the damaged one.
      expect(readStoredSave().coinMao).toBe(COINS_OF_NEW_MAO_PLAYER);

      // Later damaged saves don't replace the first one, which has the most progress.
      storage.write(SaveStore.SAVE_KEY, 'damaged again');
      reopenPage();
      expect(storage.read(SaveStore.DAMAGED_KEY)).toBe(text);
      expect(errorLog).toHaveBeenCalledTimes(2);
    },
  );
});

test('combining two parts of the save throws an error if they have a field of the same name', () => {
  class Purse {
    coin = 0;
  }

  // The same class is used twice, so the names are certain to clash.
  const combine = () => combineParts(createPartClass(Purse, {}), createPartClass(Purse, {}));

  expect(combine).toThrow('"coin"');
});

test('a change that a full storage refuses is stored together with the next change', () => {
  storage.isFull = true;
  game.Coin = 5;
  expect(game.Coin).toBe(5);
  // The refused write leaves the earlier save in the storage, while the game goes on with the new
  // value.
  expect(readStoredSave().coin).toBe(0);

  storage.isFull = false;
  // Any change stores the whole save, so this one also brings the coins into the storage.
  game.guide = 1;

  expect(readStoredSave()).toMatchObject({ coin: 5, guide: 1 });
});

test('clearing all data stores a new save before it sends an event', () => {
  game.Coin = 5;
  // Receives the stored coins at each event. The single 0 expected below proves both the order and
  // that the event is sent once.
  const storedCoinsAtEvent: number[] = [];
  const listener = {};
  EventBus.On(EventNames.MVC_CASH_CHANGE, listener, () => storedCoinsAtEvent.push(readStoredSave().coin));

  game.clearData();
  // The event bus outlives this test, so the listener has to be removed.
  EventBus.offAllCaller(listener);

  expect(storedCoinsAtEvent).toEqual([0]);
});

test('clearing all saved data keeps values that exist only in memory', () => {
  game.gameCoin = 7;

  // Replaces the save inside the object, but not the object, so its other fields keep their
  // values.
  game.clearData();

  expect(game.gameCoin).toBe(7);
});

test('click sounds are on again after all data is cleared', () => {
  game.sound = false;
  // Applies the setting to the buttons.
  SoundMgr.instance.stopAllSound();
  expect(uiSettings.playsClickSounds).toBe(false);

  // The settings object stays the same, so `init` must pass it to `SoundMgr` again for the new
  // value to reach the buttons.
  game.clearData();

  expect(uiSettings.playsClickSounds).toBe(true);
});
