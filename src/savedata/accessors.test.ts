import { afterAll, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { MemoryStorage, useStorage, wallClock } from '#engine';
import { loadTables } from '../table/loadTables.ts';
import { GameData } from './GameData.ts';
import { MaoEquipSlot, MaoGoodsType } from './parts/DavGoods.ts';
import { ZavIrovEquipment, ZavIrovPlace } from './parts/ZavIrov.ts';

const game = GameData.inst;
const { Goods_qx, Goods_zd, Goods_tk, Goods_bb, Goods_pj, Goods_yp } = MaoGoodsType;

/** Writes and events in their order: "save", or the name of the event and its payload. */
const log: string[] = [];

class LoggingStorage extends MemoryStorage {
  override write(key: string, text: string): boolean {
    log.push('save');
    return super.write(key, text);
  }
}

beforeAll(() => {
  useStorage(new LoggingStorage());
  vi.spyOn(EventBus, 'Send').mockImplementation((name, payload) => {
    log.push(payload ? `${name} ${JSON.stringify(payload)}` : name);
  });
  loadTables();
  // Test data instead of the real tables, which change whenever a game is rebalanced.
  // A gun accepts accessories of type 2 if its `PJ2` is 1.
  const gun = { Weight: 50, PJ0: 0, PJ1: 0, PJ3: 0, PJ4: 0 };
  Object.assign(globalThis.sdata ?? {}, {
    MaoGun: [
      { ID: 1, ...gun, PJ2: 0 },
      { ID: 2, ...gun, PJ2: 1 },
      { ID: 3, ...gun, PJ2: 0 },
    ],
    Accessory: [1, 2].map((ID) => ({ ID, Weight: 50, AccessoryType: 2 })),
    Package: [{ ID: 1, Weight: 50, Capacity: 100 }],
    Helmet: [1, 2].map((ID) => ({ ID, Weight: 50 })),
    Drug: [
      { ID: 1, Weight: 5 },
      { ID: 3, Weight: 15 },
    ],
    ShoolGoods: [
      { ID: 1, Type: 1 },
      { ID: 3, Type: 3 },
    ],
    XianProp: [{ ID: 6000, BagNum: 2 }],
  });
});

afterAll(() => vi.restoreAllMocks());

beforeEach(() => {
  game.init();
  game.clearData();
  log.length = 0;
});

test.each<[name: string, set: () => void, log: string[]]>([
  ['Coin', () => (game.Coin = 1), ['save', 'MVC_CASH_CHANGE']],
  ['cardCoin', () => (game.cardCoin = 1), ['MVC_CASH_CHANGE', 'save']],
  ['xCoin', () => (game.xCoin = 1), ['save', 'MVC_CASH_CHANGE']],
  ['xPlayerExp', () => (game.xPlayerExp = 1), ['MVC_ZAVIROV_EXP_CHANGE', 'save']],
  ['zaRUDGold', () => (game.zaRUDGold = 1), ['save', 'MVC_ZARUD_COIN_CHANGE']],
  ['CFishCoin', () => (game.CFishCoin = 1), ['MVC_CFISH_COIN_CHANGE', 'save']],
  ['UIWordCoin', () => (game.UIWordCoin = 1), ['MVC_UIWORD_COIN_CHANGE', 'save']],
  ['RivivuZivoCoinDb', () => (game.RivivuZivoCoinDb = 1), ['MVC_RivivuZivo_MONEY', 'save']],
  ['unlockLevel', () => (game.unlockLevel = 1), ['MVC_unLock_Level', 'save']],
  ['HjmRoleExp', () => (game.HjmRoleExp = 1), ['save', 'MVC_Hjmw_EXP_CHANGE']],
  ['nowRod', () => (game.nowRod = 2), ['save']],
])('setting %s stores the save and sends its event in the right order', (_name, set, expectedLog) => {
  set();

  expect(log).toEqual(expectedLog);
});

describe('all games', () => {
  test('the player can spend all coins, but no more', () => {
    game.Coin = 5;
    log.length = 0;

    const canSpendSix = game.useCoin(6);
    const canSpendFive = game.useCoin(5);

    expect({ canSpendSix, canSpendFive }).toEqual({ canSpendSix: false, canSpendFive: true });
    expect(game.gameData.coin).toBe(0);
    expect(log).toEqual(['save', 'MVC_CASH_CHANGE']);
  });

  test("power can't be used when there is none", () => {
    game.Power = 0;
    log.length = 0;

    expect(game.usePower()).toBe(false);
    expect(log).toEqual([]);
  });

  test('setting the power sends an event', () => {
    game.Power = 0;

    expect(log).toEqual(['save', 'MVC_POWER']);
  });

  test('a gift is recorded only once', () => {
    game.addGift(2);
    game.addGift(2);

    expect(game.gameData.hasGift).toEqual([2]);
    expect(log).toEqual(['save']);
  });

  test('a locked game is recorded every time', () => {
    game.addLockGame('a');
    game.addLockGame('a');

    expect(game.gameData.lockGames).toEqual(['a', 'a']);
    expect(log).toEqual(['save', 'save']);
  });

  test('cards are stacked and sorted by id', () => {
    for (const id of [3, 2, 3]) game.addCard(id);

    expect(game.gameData.cards).toEqual([
      { id: 1, num: 1 },
      { id: 2, num: 1 },
      { id: 3, num: 2 },
    ]);
    expect(game.getCard(9)).toBeNull();
  });
});

describe('VaviVivo', () => {
  test('a fishing method is learnt with its first level', () => {
    expect(game.getMethods()).toEqual([1]);

    game.upMethodsLevel(4);

    expect(game.getMethods()).toEqual([1, 4]);
    expect(log).toEqual(['save']);
  });

  test('a map is new only at the first visit', () => {
    const isStartMapNew = game.pushMap(0);
    const isMapNew = game.pushMap(3);
    const isMapNewAgain = game.pushMap(3);

    expect({ isStartMapNew, isMapNew, isMapNewAgain }).toEqual({
      isStartMapNew: false,
      isMapNew: true,
      isMapNewAgain: false,
    });
    expect(log).toEqual(['save']);
  });
});

test('Frog: the price of a sold frog is rounded and added to the shared coins', () => {
  game.addFrog({ UUID: 'a', price: 7.6, position: 0, data: 0 });
  log.length = 0;

  game.removeFrog('unknown');
  game.removeFrog('a');

  expect(game.gameData).toMatchObject({ coin: 8, haveFrog: [] });
  expect(log).toEqual(['save', 'MVC_CASH_CHANGE', 'MVC_delete_frog ["a"]', 'MVC_numItems_frog', 'save']);
});

describe('ZezOzovud', () => {
  test.each([
    { hp: 1.23456, storedHp: 1.2345 },
    { hp: 1.001, storedHp: 1.001 },
  ])('$hp hit points are rounded down to four decimal places', ({ hp, storedHp }) => {
    game.maxHp = hp;

    expect(game.maxHp).toBe(storedHp);
  });

  test('an empty stack is removed from the bag', () => {
    const onlyItem = { type: 0, id: 1, num: 1 };
    game.delBag(onlyItem.type, onlyItem.id, 1);
    game.delBag(onlyItem.type, onlyItem.id, 1);
    game.addBag(2, 7, 1);

    expect(game.gameData.bag).toEqual([{ type: 2, id: 7, num: 1 }]);
    // Nothing is stored when the missing item is removed again.
    expect(log).toEqual(['save', 'MVC_BAG_CHANGE', 'save', 'MVC_BAG_CHANGE']);
  });
});

describe('Dav', () => {
  test('a backpack refuses goods that are too heavy, except bullets', () => {
    const heavyDrug = { id: 3, weight: 15 };
    const hasTaken = {
      heavyDrugs: game.addMaoGoodsToPackage(Goods_yp, heavyDrug.id, 13),
      anotherDrug: game.addMaoGoodsToPackage(Goods_yp, 1, 1),
      bullets: game.addMaoGoodsToPackage(Goods_zd, 1, 999),
    };
    expect(hasTaken).toEqual({ heavyDrugs: true, anotherDrug: false, bullets: true });

    game.delPackage(Goods_yp, heavyDrug.id, 3);

    expect(game.getPackageDrugs()).toEqual([{ type: Goods_yp, id: heavyDrug.id, num: 10 }]);
    expect(game.gameData.package).toMatchObject({ weightMax: 200, weightHas: 10 * heavyDrug.weight });
    expect(log).toEqual(['save', 'save', 'save', 'MVC_DEL_PACKAGE']);
  });

  test('an accessory needs a gun that accepts it, and replaces the previous one', () => {
    const isEquippedWithoutGun = game.wearEq(Goods_pj, 1);
    game.wearEq(Goods_qx, 2);
    const isEquippedOnGun = game.wearEq(Goods_pj, 1);
    game.wearEq(Goods_pj, 2);

    expect({ isEquippedWithoutGun, isEquippedOnGun }).toEqual({
      isEquippedWithoutGun: false,
      isEquippedOnGun: true,
    });
    expect(game.gameData.warehouse).toEqual([{ type: Goods_pj, id: 1, num: 1 }]);
  });

  test('a third gun replaces the first one, which returns to the warehouse with its accessory', () => {
    const [firstGun, secondGun, thirdGun] = [2, 3, 1];
    for (const gun of [firstGun, secondGun]) expect(game.wearEq(Goods_qx, gun)).toBe(true);
    expect(game.wearEq(Goods_pj, 2)).toBe(true);

    expect(game.wearEq(Goods_qx, thirdGun)).toBe(true);

    const { Gun_1, Gun_2 } = game.WearEq;
    expect([Gun_1?.ID, Gun_2?.ID]).toEqual([thirdGun, secondGun]);
    expect(game.gameData.warehouse).toEqual([
      { type: Goods_pj, id: 2, num: 1 },
      { type: Goods_qx, id: firstGun, num: 1 },
    ]);
  });

  test('the maximum weight is higher while a backpack is equipped', () => {
    const capacity = 100;
    const maxWeightWithoutBackpack = game.Package.weightMax;
    game.addWarehouse(Goods_bb, 1, 1);

    expect(game.wearEq(Goods_bb, 1)).toBe(true);
    expect(game.Package.weightMax).toBe(maxWeightWithoutBackpack + capacity);
    expect(game.Warehouse).toHaveLength(0);

    game.unWearEq(MaoEquipSlot.Package);
    expect(game.Package.weightMax).toBe(maxWeightWithoutBackpack);
    expect(game.Warehouse).toHaveLength(1);
  });

  test('a replaced helmet that is too heavy for the backpack is lost during a raid', () => {
    const [wornHelmet, foundHelmet] = [1, 2];
    game.wearEq(Goods_tk, wornHelmet);
    game.addPackage(Goods_tk, foundHelmet, 1, 50);
    game.addPackage(Goods_yp, 3, 10, 160);

    expect(game.wearGameEq(Goods_tk, foundHelmet)).toBe(true);

    expect(game.gameData.currentEq).toMatchObject({ HelmetID: foundHelmet });
    expect(game.gameData.package.goods).toEqual([{ type: Goods_yp, id: 3, num: 10 }]);
  });
});

describe('ZavIrov', () => {
  const createRing = () => new ZavIrovEquipment(6000, ZavIrovPlace.JZ);

  test('a replaced ring returns to the bag', () => {
    const [oldRing, newRing] = [createRing(), createRing()];
    game.xAddBag(oldRing);
    game.xAddBag(newRing);

    game.eqProp(oldRing);
    game.eqProp(newRing);

    expect(game.xBagItems()[0]).toBe(oldRing);
  });

  test('a ring makes the bag larger, and a skill can be unequipped only if the bag has space', () => {
    const ring = createRing();
    game.xAddBag(ring);
    game.eqProp(ring);
    expect(game.getZavIrovBagSize()).toBe(7);
    for (let i = 0; i < 6; i++) game.xAddBag(new ZavIrovEquipment(1, ZavIrovPlace.WQ));
    expect(game.BagItemNum).toBe(6);

    const isFirstUnequipped = game.unEqProp(ZavIrovPlace.SKILL1);
    const isSecondUnequipped = game.unEqProp(ZavIrovPlace.SKILL2);

    expect({ isFirstUnequipped, isSecondUnequipped }).toEqual({
      isFirstUnequipped: true,
      isSecondUnequipped: false,
    });
    expect(game.getBodyProp(ZavIrovPlace.SKILL1)).toBeNull();
  });

  test('an attribute can be raised only with unspent points', () => {
    game.addAttribute(2);
    expect(log).toEqual([]);

    game.xAttribute = 1;
    game.addAttribute(2);

    expect(game.gameData).toMatchObject({ xHasAttributes: [0, 0, 1, 0], xAttribute: 0 });
    expect(log).toEqual(['save', 'save']);
  });
});

describe('DouLuo', () => {
  test('soul items are stacked, weapons are not', () => {
    const [weapon, soulItem] = [0, 2];
    for (let i = 0; i < 2; i++) game.addDlBag(3, weapon, 1);
    for (let i = 0; i < 2; i++) game.addDlBag(5, soulItem, 1);

    expect(game.gameData.DLBagList).toEqual([
      { id: 3, num: 1, type: weapon },
      { id: 3, num: 1, type: weapon },
      { id: 5, num: 2, type: soulItem },
    ]);
  });

  test('removing a missing item sends an event, too', () => {
    game.delDlBag(9, 2, 1);

    expect(log).toEqual(['save', 'MVC_BAG_CHANGED']);
  });
});

test('DuVu: attribute levels start at 0', () => {
  expect(game.getDuvuAttrLv(5)).toBe(0);

  game.upDuvuAttrLv(5);

  expect(game.getDuvuAttrLv(5)).toBe(1);
  expect(log).toEqual(['save']);
});

test('School: only goods with a type above 1 are stacked', () => {
  const [singleItem, stackedItem] = [1, 3];
  for (const id of [singleItem, singleItem, stackedItem, stackedItem]) game.addSchoolBag(id, 1);
  game.addSchoolBag(stackedItem, 0);

  expect(game.gameData.schoolBag).toEqual([
    { id: singleItem, num: 1 },
    { id: singleItem, num: 1 },
    { id: stackedItem, num: 2 },
  ]);
  expect(log).toEqual(['save', 'save', 'save', 'save']);
});

describe('RirUzav', () => {
  test('skills are sorted by id and learnt only once', () => {
    game.addRirUzavSkill(5, 2);
    game.addRirUzavSkill(3, 1);
    game.addRirUzavSkill(3, 1);

    expect(game.gameData.rirUzavSkill).toEqual([
      { id: 3, level: 1, type: 1 },
      { id: 5, level: 1, type: 2 },
    ]);
    expect(log).toEqual(['save', 'save']);
  });

  test('only a learnt skill can be levelled up', () => {
    game.addRirUzavSkill(3, 1);
    log.length = 0;

    game.rirUzavSkillLevelUp(3);
    game.rirUzavSkillLevelUp(4);

    expect(game.gameData.rirUzavSkill).toEqual([{ id: 3, level: 2, type: 1 }]);
    expect(log).toEqual(['save']);
  });

  test('fish of the same kind are stacked', () => {
    const firstFish = 41;
    game.addFishBag(12);
    game.addFishBag(12);
    game.delFishBag(firstFish, 10);

    expect(game.gameData.rirUzavBag).toEqual([{ id: 12, count: 2 }]);
  });
});

describe('DivaZave', () => {
  test('each map has its own coins', () => {
    game.addCoinDivaZave(1, 50);
    game.addCoinDivaZave(1, -20);

    expect(game.getCoinDivaZave(1)).toBe(50 - 20);
    expect(log).toEqual(['MVC_CASH_CHANGE [1]', 'save', 'MVC_CASH_CHANGE [1]', 'save']);
  });

  test('the oldest fish of a map comes first', () => {
    game.addFishList(0, 7);
    game.addFishList(0, 9);
    expect(game.getFirstFish(0)).toBe(7);

    game.delFirstFish(0);

    expect(game.getFirstFish(0)).toBe(9);
    expect(game.getFirstFish(4)).toBeUndefined();
  });

  test('a species is added to the collection only once', () => {
    game.addFishCollection(2, 8);
    game.addFishCollection(2, 8);

    expect(game.fishCollectionNum(2)).toBe(1);
    expect(log).toEqual(['save']);
  });
});

test('ZaRUD: removing a pet keeps another one with the same id', () => {
  for (const id of [5, 3, 5]) game.addZaRUDPetId(id);

  game.delZaRUDPetId(5);
  game.delZaRUDPetId(4);

  expect(game.getZaRUDPetIds()).toEqual([3, 5]);
});

test('DarevoriReziv: removing items that are not in the bag changes nothing', () => {
  game.removeUIWordBag(7, 1);
  game.delUIWordBag(7);
  expect(log).toEqual([]);

  game.addUIWordBag(7, 5);

  expect(game.gameData.uiWordBag).toEqual([
    { id: 1, num: 1 },
    { id: 7, num: 5 },
  ]);
  expect(log).toEqual(['save']);
});

describe('RivivuZivo', () => {
  const player = 1;

  test('an item keeps its type when more of it are added to the stack', () => {
    game.addRivivuZivoBagDb(player, 5, 2, 1);
    game.addRivivuZivoBagDb(player, 5, 3, 7);

    expect(game.getRivivuZivoBagDb(player)).toEqual([{ id: 5, num: 2 + 3, type: 1 }]);
  });

  test('using items sends an event only when the stack is empty', () => {
    game.addRivivuZivoBagDb(player, 5, 5, 1);
    log.length = 0;

    game.removeRivivuZivoBagDb(player, 5, 1);
    expect(log).toEqual(['save']);
    game.removeRivivuZivoBagDb(player, 5, 4);
    game.removeRivivuZivoBagDb(player, 5, 1);
    game.delRivivuZivoBagIdDb(player, 5);

    expect(log).toEqual(['save', 'MVC_RivivuZivo_BAG', 'save', 'MVC_RivivuZivo_BAG', 'save']);
  });

  test('a warehouse slot accepts only one kind of item', () => {
    const slot = 2;
    expect(game.addRivivuZivoWarehouse(5, 1, 1, slot)).toBe(true);
    expect(game.addRivivuZivoWarehouse(5, 1, 1, slot)).toBe(true);
    expect(game.addRivivuZivoWarehouse(6, 1, 1, slot)).toBe(false);
    expect(game.getRivivuZivoWarehouseIndex(slot)).toEqual({ id: 5, num: 2, type: 1 });

    game.delRivivuZivoWarehouseIndex(slot);

    expect(game.getRivivuZivoWarehouseIndex(slot)).toBeNull();
    expect(log).toEqual(['save', 'save', 'save']);
  });
});

test('Mining: an equipped tool is unequipped when it is removed', () => {
  game.removeMiningBag(0, 1, 1);

  expect(game.gameData).toMatchObject({ miningTool: 0, miningBag: [] });
  expect(log).toEqual(['save', 'MVC_ORE_EQUIP_TOOL', 'save', 'MVC_ORE_BAG_CHANGE']);
});

describe('HjmWorld', () => {
  test('items are sorted by id, highest first', () => {
    game.addHjmwBagItem(10003, 2);
    game.addHjmwBagItem(10001, 4);

    expect(game.gameData.hjmwBagItem).toEqual([
      { id: 10003, num: 2 },
      // A new save contains one of these.
      { id: 10001, num: 1 + 4 },
    ]);
  });

  test('removing a missing item changes nothing, but can send an event', () => {
    const itemsBefore = structuredClone(game.gameData.hjmwBagItem);

    game.removeHjmwBagItem(9, 1);
    game.removeAllHjmwBagItem(9);

    expect(game.gameData.hjmwBagItem).toEqual(itemsBefore);
    expect(log).toEqual(['save', 'MVC_Hjmw_BAG_CHANGE']);
  });

  test('a whole stack can be moved to the warehouse', () => {
    const player = 1;
    const movedCount = game.removeAllHjmwDbBagItem(player, 10001);
    game.addHjmwDbWarehouse(10001, movedCount);
    expect(log).toEqual(['save', 'MVC_HjmwDB_BAG_CHANGE [1]', 'save', 'MVC_HjmwDB_WAREHOUSE_CHANGE']);
    log.length = 0;

    const countInWarehouse = game.delHjmwDbWarehouse(10001);
    const countAfterRemoval = game.delHjmwDbWarehouse(10001);

    expect({ countInWarehouse, countAfterRemoval }).toEqual({ countInWarehouse: 1, countAfterRemoval: 0 });
    expect(log).toEqual(['save', 'MVC_HjmwDB_WAREHOUSE_CHANGE']);
  });

  test('a block of the map is removed only at its exact position', () => {
    const countBefore = game.HjmwMapItem.length;
    const newBlock = { id: 7, x: 96, y: 96 };
    game.addHjmwMapItem(newBlock.id, newBlock.x, newBlock.y);

    game.removeHjmwMapItem(4, 4800, 4896);
    game.removeHjmwMapItem(4, newBlock.x, newBlock.y);

    expect(game.HjmwMapItem).toHaveLength(countBefore);
    expect(game.HjmwMapItem.at(-1)).toEqual(newBlock);
    expect(log).toEqual(['save', 'save', 'save']);
  });
});

test('the damage of some rivals grows with the time of day', () => {
  const halfPastTen = new Date(2026, 0, 5, 10, 30).getTime();
  wallClock.advance(halfPastTen - wallClock.now());
  const [growingRival, constantRival] = [
    { id: 1, hurt: 0, type: 100 },
    { id: 2, hurt: 500, type: 1 },
  ];
  game.gameData.topData = [growingRival, { id: game.userId, hurt: 0, type: 0 }, constantRival];

  game.setUserHurtBoss(700);

  const minutesSinceMidnight = 10 * 60 + 30;
  const damageRanking = game.getTopData().map(({ hurt }) => hurt);
  expect(damageRanking).toEqual([growingRival.type * minutesSinceMidnight, 700, constantRival.hurt]);
  expect(game.getUserRank()?.index).toBe(1);
});
