/*
 * Checks what the accessors and methods of `GameData` leave in the save, and which writes and
 * events they cause in which order. One storage and one replaced `EventBus.Send` put their entries
 * into a shared log, `savesAndEvents`, so a write and an event can be compared by position. The
 * setup before all tests installs both and puts small test tables in place; the setup before each
 * test resets the shared `game` and empties the log. Tests that need preparing steps empty the log
 * again, because those steps write and send too.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { MemoryStorage, useStorage, wallClock } from '#engine';
import { loadTables } from '../table/loadTables.ts';
import { GameData } from './GameData.ts';
import { MaoEquipSlot, MaoGoodsType } from './parts/DavGoods.ts';
import { MiningItemType } from './parts/Mining.ts';
import { ZavIrovAttrType, ZavIrovEquipment, ZavIrovPlace } from './parts/ZavIrov.ts';

/**
 * One object is shared by all tests, so a change made in one test would reach the next without the
 * reset in `beforeEach`.
 */
const game = GameData.inst;
const {
  Goods_qx: GUN,
  Goods_zd: BULLETS,
  Goods_tk: HELMET,
  Goods_bb: BACKPACK,
  Goods_pj: ACCESSORY,
  Goods_yp: DRUG,
} = MaoGoodsType;

// Test data instead of the real tables, which change whenever a game is rebalanced.
const backpack = { ID: 1, Weight: 50, Capacity: 100 };
/**
 * The weights matter in the raid test: next to the drugs packed there, 50 fits into the backpack
 * and 80 doesn't.
 */
const [heavyHelmet, lightHelmet] = [
  { ID: 1, Weight: 80 },
  { ID: 2, Weight: 50 },
];
/**
 * The weights are chosen so that 13 heavy drugs and a light one add up to 200, the maximum weight
 * without an equipped backpack.
 */
const [lightDrug, heavyDrug] = [
  { ID: 1, Weight: 5 },
  { ID: 3, Weight: 15 },
];
/**
 * The tests expect one equipped ring to add `BagNum`, so 2 slots, to the bag.
 */
const ring = { ID: 6000, BagNum: 2 };
/** Goods of the school game: type 1 are clothes, type 3 are things to sell. */
const [clothes, goodsToSell] = [
  { ID: 1, Type: 1 },
  { ID: 3, Type: 3 },
];

/** Writes and events in their order: "save", or the name of the event and its payload. */
const savesAndEvents: string[] = [];

/** Call this before the step whose writes and events a test checks. */
function forgetSavesAndEvents(): void {
  // Empties the array in place. The storage and the replaced `Send` push into this same array, so
  // it can't be exchanged for a new one.
  savesAndEvents.length = 0;
}

/**
 * Still keeps the texts in memory through the base class, so whatever is written can be read back
 * during a test.
 */
class LoggingStorage extends MemoryStorage {
  /**
   * The text may be a function that makes it. It is passed on uncalled, as `SaveStore.save` hands
   * it over.
   */
  override write(key: string, text: string): boolean {
    // The key is not looked at, so a write under another key, such as the one for the last start,
    // would be logged as "save" too. The entry is made before the write, whatever the write
    // returns.
    savesAndEvents.push('save');
    return super.write(key, text);
  }
}

// Runs once. The test rows come after `loadTables`, so they are what the methods find under these
// table names.
beforeAll(() => {
  useStorage(new LoggingStorage());
  // The original `Send` is not called, so no listener can add writes or events of its own to the
  // log. The payload is one array: `Send('MVC_CASH_CHANGE', [1])` is logged as "MVC_CASH_CHANGE
  // [1]", and an event without payload as its bare name.
  vi.spyOn(EventBus, 'Send').mockImplementation((name, payload) => {
    savesAndEvents.push(payload ? `${name} ${JSON.stringify(payload)}` : name);
  });
  loadTables();
  // A gun accepts accessories of type 2 if its `PJ2` is 1.
  const gun = { Weight: 50, PJ0: 0, PJ1: 0, PJ3: 0, PJ4: 0 };
  // Replaces whole tables by name and keeps the others. If `sdata` didn't exist, the rows would go
  // into a temporary object and be lost without an error.
  Object.assign(globalThis.sdata ?? {}, {
    MaoGun: [
      { ID: 1, ...gun, PJ2: 0 },
      { ID: 2, ...gun, PJ2: 1 },
      { ID: 3, ...gun, PJ2: 0 },
    ],
    Accessory: [1, 2].map((ID) => ({ ID, Weight: 50, AccessoryType: 2 })),
    Package: [backpack],
    Helmet: [heavyHelmet, lightHelmet],
    Drug: [lightDrug, heavyDrug],
    ShoolGoods: [clothes, goodsToSell],
    XianProp: [ring],
  });
});

// Gives `EventBus` its original `Send` back.
afterAll(() => vi.restoreAllMocks());

// The log is emptied last, so anything that the two calls before it write or send isn't counted as
// a result of the test.
beforeEach(() => {
  game.init();
  game.clearData();
  forgetSavesAndEvents();
});

// The assignments are wrapped in functions because this table is built while the tests are
// collected, before any setup has run. This order corresponds to `eventAfterSave` in
// `SavePart.ts`: when listeners run, the storage has already been given the new value.
test.each<[name: string, event: string, set: () => void]>([
  ['Coin', 'MVC_CASH_CHANGE', () => (game.Coin = 1)],
  ['Power', 'MVC_POWER', () => (game.Power = 0)],
  ['xCoin', 'MVC_CASH_CHANGE', () => (game.xCoin = 1)],
  ['zaRUDGold', 'MVC_ZARUD_COIN_CHANGE', () => (game.zaRUDGold = 1)],
  ['HjmRoleExp', 'MVC_Hjmw_EXP_CHANGE', () => (game.HjmRoleExp = 1)],
])('setting %s stores the save, then sends the event %s', (_name, event, set) => {
  set();

  // Compares the whole log, so a second write or an additional event would fail as well.
  expect(savesAndEvents).toEqual(['save', event]);
});

// This order corresponds to `eventBeforeSave`: listeners already see the new value in `gameData`,
// and what they change in it themselves is included in the write that follows.
test.each<[name: string, event: string, set: () => void]>([
  ['cardCoin', 'MVC_CASH_CHANGE', () => (game.cardCoin = 1)],
  ['xPlayerExp', 'MVC_ZAVIROV_EXP_CHANGE', () => (game.xPlayerExp = 1)],
  ['CFishCoin', 'MVC_CFISH_COIN_CHANGE', () => (game.CFishCoin = 1)],
  ['UIWordCoin', 'MVC_UIWORD_COIN_CHANGE', () => (game.UIWordCoin = 1)],
  ['RivivuZivoCoinDb', 'MVC_RivivuZivo_MONEY', () => (game.RivivuZivoCoinDb = 1)],
  ['unlockLevel', 'MVC_unLock_Level', () => (game.unlockLevel = 1)],
])('setting %s sends the event %s, then stores the save', (_name, event, set) => {
  set();

  expect(savesAndEvents).toEqual([event, 'save']);
});

test('setting nowRod stores the save without sending an event', () => {
  game.nowRod = 2;

  expect(savesAndEvents).toEqual(['save']);
});

/** New players don't have this item in any game. */
const MISSING_ITEM = 9;

// Some methods store the save and send their event even if nothing has changed.
test.each<[method: string, removeMissingItem: () => void, log: string[]]>([
  ['delBag', () => game.delBag(0, MISSING_ITEM, 1), []],
  ['delDlBag', () => game.delDlBag(MISSING_ITEM, 2, 1), ['save', 'MVC_BAG_CHANGED']],
  ['removeUIWordBag', () => game.removeUIWordBag(MISSING_ITEM, 1), []],
  ['delUIWordBag', () => game.delUIWordBag(MISSING_ITEM), []],
  ['removeRivivuZivoBagDb', () => game.removeRivivuZivoBagDb(1, MISSING_ITEM, 1), []],
  ['delRivivuZivoBagIdDb', () => game.delRivivuZivoBagIdDb(1, MISSING_ITEM), ['MVC_RivivuZivo_BAG', 'save']],
  ['removeHjmwBagItem', () => game.removeHjmwBagItem(MISSING_ITEM, 1), ['save', 'MVC_Hjmw_BAG_CHANGE']],
  ['removeAllHjmwBagItem', () => game.removeAllHjmwBagItem(MISSING_ITEM), []],
])('%s changes no bag when the item is missing', (_method, removeMissingItem, expectedLog) => {
  // The bags that are empty for a new player get another item, which must stay.
  const otherItem = { id: 1, type: 2 };
  // This item has type 2, which is also passed to `delDlBag` above. A method that compared only
  // the type would remove it and fail the test.
  game.addDlBag(otherItem.id, otherItem.type, 1);
  const player = 1;
  game.addRivivuZivoBagDb(player, otherItem.id, 1, otherItem.type);
  forgetSavesAndEvents();
  // A deep copy is needed. The methods may change the bags in place, and a plain reference would
  // then be compared with itself.
  const dataBefore = structuredClone(game.gameData);

  removeMissingItem();

  // Storing the save updates its time.
  expect(game.gameData).toEqual({ ...dataBefore, aliveTime: expect.any(Number) });
  // The expected log is part of each row, because the methods differ: with nothing to remove, some
  // return early and others still write and send.
  expect(savesAndEvents).toEqual(expectedLog);
});

describe('all games', () => {
  test('the player can spend all coins, but no more', () => {
    game.Coin = 5;
    forgetSavesAndEvents();

    // The refused call comes first, while the balance is 5. It must leave the 5 coins untouched,
    // or the second call couldn't succeed.
    const canSpendSix = game.useCoin(6);
    const canSpendFive = game.useCoin(5);

    expect({ canSpendSix, canSpendFive }).toEqual({ canSpendSix: false, canSpendFive: true });
    expect(game.gameData.coin).toBe(0);
    // A single write and a single event for two calls: the refused one causes neither.
    expect(savesAndEvents).toEqual(['save', 'MVC_CASH_CHANGE']);
  });

  test("power can't be used when there is none", () => {
    game.Power = 0;
    forgetSavesAndEvents();

    expect(game.usePower()).toBe(false);
    expect(savesAndEvents).toEqual([]);
  });

  test('a gift that the player has taken is recorded only once in the save', () => {
    game.addGift(2);
    game.addGift(2);

    expect(game.gameData.hasGift).toEqual([2]);
    // The second call finds the gift in the list and doesn't write again.
    expect(savesAndEvents).toEqual(['save']);
  });

  // Nothing reads this list at present, so this does no harm.
  test('a game that is locked twice appears twice in the saved list of locked games', () => {
    game.addLockGame('a');
    game.addLockGame('a');

    expect(game.gameData.lockGames).toEqual(['a', 'a']);
    expect(savesAndEvents).toEqual(['save', 'save']);
  });

  test('equal cards are saved as one entry with a count, and the entries are sorted by id', () => {
    const cardsOfNewPlayer = [{ id: 1, num: 1 }];
    expect(game.gameData.cards).toEqual(cardsOfNewPlayer);

    // The order tests inserting: 3 goes behind the existing 1, 2 has to go between them, and the
    // second 3 raises the count of its entry to 2.
    for (const id of [3, 2, 3]) game.addCard(id);

    expect(game.gameData.cards).toEqual([...cardsOfNewPlayer, { id: 2, num: 1 }, { id: 3, num: 2 }]);
    expect(game.getCard(9), 'a missing card').toBeNull();
  });
});

describe('VaviVivo', () => {
  test('the player learns a new fishing method by raising its level', () => {
    const [knownMethod, newMethod] = [1, 4];
    expect(game.getMethods()).toEqual([knownMethod]);

    // Method 4 has no level before this call, and the call doesn't require methods 2 and 3 to be
    // learnt first.
    game.upMethodsLevel(newMethod);

    expect(game.getMethods()).toEqual([knownMethod, newMethod]);
    expect(savesAndEvents).toEqual(['save']);
  });

  test('each map except the first one is announced once', () => {
    const [firstMap, otherMap] = [0, 3];

    // Map 0 gives false although it was not pushed before. Map 3 gives true the first time and
    // false the second, and only that true comes with a write.
    const isAnnounced = [firstMap, otherMap, otherMap].map((map) => game.pushMap(map));

    expect(isAnnounced).toEqual([false, true, false]);
    expect(savesAndEvents).toEqual(['save']);
  });
});

/**
 * With the price 7.6, rounding gives 8 coins, while cutting off the decimals would give 7.
 */
const frog = { UUID: 'a', price: 7.6, position: 0, data: 0 };

test('a new frog is stored', () => {
  game.addFrog(frog);

  expect(game.gameData.haveFrog).toEqual([frog]);
  expect(savesAndEvents).toEqual(['save']);
});

test('removing a frog sells it for its rounded price', () => {
  game.addFrog(frog);
  forgetSavesAndEvents();

  // An unknown `UUID` must not pay anything either, so the log has to stay empty, not just the
  // list unchanged.
  game.removeFrog('unknown');
  expect(savesAndEvents, 'an unknown frog').toEqual([]);

  game.removeFrog(frog.UUID);
  expect(game.gameData).toMatchObject({ coin: 8, haveFrog: [] });

  // The coins are stored first, then the list without the frog.
  const payment = ['save', 'MVC_CASH_CHANGE'];
  // The two halves use opposite orders: the payment is written before its event, but the removal
  // sends both of its events before its write.
  const removal = [`MVC_delete_frog ["${frog.UUID}"]`, 'MVC_numItems_frog', 'save'];
  expect(savesAndEvents).toEqual([...payment, ...removal]);
});

describe('ZezOzovud', () => {
  test('hit points are rounded down to four decimal places', () => {
    // 1.23456 times 10000 is 12345.6, which is rounded down to 12345 and gives 1.2345. Rounding to
    // the nearest value would give 1.2346.
    game.maxHp = 1.23456;
    expect(game.maxHp).toBe(1.2345);

    // Guards against a floating-point error: 1.001 * 10000 is 10009.999999999998, so simply
    // rounding that down and dividing again would turn 1.001 into 1.0009.
    game.maxHp = 1.001;
    expect(game.maxHp).toBe(1.001);
  });

  test('an empty stack is removed from the bag', () => {
    const onlyItem = { type: 0, id: 1, num: 1 };
    expect(game.gameData.bag).toEqual([onlyItem]);

    game.delBag(onlyItem.type, onlyItem.id, 1);

    expect(game.gameData.bag).toEqual([]);
    // This event is `MVC_BAG_CHANGE`. The bag changed by `delDlBag` has a different one,
    // `MVC_BAG_CHANGED`, so listeners must not mix them up.
    expect(savesAndEvents).toEqual(['save', 'MVC_BAG_CHANGE']);
  });

  test('new items are added to the bag', () => {
    const [itemOfNewPlayer] = structuredClone(game.gameData.bag);

    game.addBag(2, 7, 1);

    expect(game.gameData.bag).toEqual([itemOfNewPlayer, { type: 2, id: 7, num: 1 }]);
    expect(savesAndEvents).toEqual(['save', 'MVC_BAG_CHANGE']);
  });
});

describe('Dav', () => {
  // The maximum is 200, so the count below is (200 - 5) / 15 = 13. These weigh 195, and a light
  // drug would make exactly 200, which is already refused. Bullets have no weight and are accepted
  // even when there is hardly any room left.
  test('a backpack stays below its maximum weight, but takes any number of bullets', () => {
    // With one light drug more, the backpack would weigh exactly the maximum.
    const heavyDrugCount = (game.Package.weightMax - lightDrug.Weight) / heavyDrug.Weight;

    const isTaken = {
      heavyDrugs: game.addMaoGoodsToPackage(DRUG, heavyDrug.ID, heavyDrugCount),
      lightDrug: game.addMaoGoodsToPackage(DRUG, lightDrug.ID, 1),
      bullets: game.addMaoGoodsToPackage(BULLETS, 1, 999),
    };

    expect(isTaken).toEqual({ heavyDrugs: true, lightDrug: false, bullets: true });
    // Two writes for the two accepted calls; the refused one stores nothing. Adding goods sends no
    // event, unlike removing them.
    expect(savesAndEvents).toEqual(['save', 'save']);
  });

  test('a backpack becomes lighter when goods are removed', () => {
    game.addMaoGoodsToPackage(DRUG, heavyDrug.ID, 13);
    const bulletsWithoutWeight = 999;
    game.addMaoGoodsToPackage(BULLETS, 1, bulletsWithoutWeight);
    forgetSavesAndEvents();

    game.delPackage(DRUG, heavyDrug.ID, 3);

    const remainingCount = 13 - 3;
    expect(game.getPackageDrugs()).toEqual([{ type: DRUG, id: heavyDrug.ID, num: remainingCount }]);
    // 10 drugs of weight 15 are left, so 150. The 999 bullets are still in the backpack but add
    // nothing to the weight.
    expect(game.Package).toMatchObject({ weightMax: 200, weightHas: remainingCount * heavyDrug.Weight });
    expect(savesAndEvents).toEqual(['save', 'MVC_DEL_PACKAGE']);
  });

  test('an accessory needs a gun that accepts it, and replaces the previous one', () => {
    const [unsuitableGun, suitableGun] = [1, 2];
    const [accessory, otherAccessory] = [1, 2];
    expect(game.wearEq(ACCESSORY, accessory), 'without a gun').toBe(false);

    game.wearEq(GUN, unsuitableGun);
    expect(game.wearEq(ACCESSORY, accessory), 'with an unsuitable gun').toBe(false);

    // Guns 1 and 2 are now both worn, as there are two gun slots. The accessory is accepted
    // because one of them has `PJ2` set to 1.
    game.wearEq(GUN, suitableGun);
    expect(game.wearEq(ACCESSORY, accessory), 'with a suitable gun').toBe(true);

    expect(game.wearEq(ACCESSORY, otherAccessory), 'instead of the previous one').toBe(true);
    const replacedAccessory = { type: ACCESSORY, id: accessory, num: 1 };
    // The list contains just the accessory, which also shows that the second gun didn't push the
    // first one out.
    expect(game.gameData.warehouse).toEqual([replacedAccessory]);
  });

  test('a third gun replaces the first one, which returns to the warehouse with its accessory', () => {
    // Only the first gun accepts the accessory.
    const [firstGun, secondGun, thirdGun] = [2, 3, 1];
    const accessory = 2;
    // These two guns fill both slots, so the third one has to replace a gun. The accessory must
    // belong to the first gun, since the other has `PJ2` set to 0.
    for (const gun of [firstGun, secondGun]) expect(game.wearEq(GUN, gun)).toBe(true);
    expect(game.wearEq(ACCESSORY, accessory)).toBe(true);

    expect(game.wearEq(GUN, thirdGun)).toBe(true);

    const { Gun_1, Gun_2 } = game.WearEq;
    expect([Gun_1?.ID, Gun_2?.ID]).toEqual([thirdGun, secondGun]);
    // The accessory can't stay in the slot, because the new gun doesn't accept it. It is put into
    // the warehouse before its gun, and this comparison depends on that order.
    expect(game.gameData.warehouse).toEqual([
      { type: ACCESSORY, id: accessory, num: 1 },
      { type: GUN, id: firstGun, num: 1 },
    ]);
  });

  test('the maximum weight is higher while a backpack is equipped', () => {
    const maxWeightWithoutBackpack = game.Package.weightMax;
    // Put into the warehouse first, so the test can see that `wearEq` takes it out of there and
    // `unWearEq` puts it back.
    game.addWarehouse(BACKPACK, backpack.ID, 1);

    expect(game.wearEq(BACKPACK, backpack.ID)).toBe(true);
    expect(game.Package.weightMax).toBe(maxWeightWithoutBackpack + backpack.Capacity);
    expect(game.Warehouse).toHaveLength(0);

    // Takes the slot, whereas `wearEq` takes the type and the id of the goods.
    game.unWearEq(MaoEquipSlot.Package);
    expect(game.Package.weightMax).toBe(maxWeightWithoutBackpack);
    expect(game.Warehouse).toHaveLength(1);
  });

  test('a replaced helmet that is too heavy for the backpack is lost during a raid', () => {
    game.wearEq(HELMET, heavyHelmet.ID);
    // The backpack has room for the light helmet, but not for the heavy one.
    const drugCount = 9;
    // Nine drugs weigh 135. The light helmet makes that 185, which is below 200. When it has left
    // the backpack to be worn, the heavy one would make 135 + 80 = 215, so it can't go in.
    expect(game.addMaoGoodsToPackage(DRUG, heavyDrug.ID, drugCount)).toBe(true);
    expect(game.addMaoGoodsToPackage(HELMET, lightHelmet.ID, 1)).toBe(true);

    // Unlike `wearEq`, this moves the replaced helmet to the backpack.
    expect(game.wearGameEq(HELMET, lightHelmet.ID)).toBe(true);

    expect(game.gameData.currentEq).toMatchObject({ HelmetID: lightHelmet.ID });
    // Neither helmet is in the backpack: the light one is worn and the heavy one is gone, although
    // the call returned true.
    expect(game.Package.goods).toEqual([{ type: DRUG, id: heavyDrug.ID, num: drugCount }]);
  });
});

describe('ZavIrov', () => {
  // Each call makes a separate object with the same id, so the tests can tell the rings apart only
  // by identity.
  const createRing = () => new ZavIrovEquipment(ring.ID, ZavIrovPlace.JZ);

  test('a replaced ring returns to the bag', () => {
    const [oldRing, newRing] = [createRing(), createRing()];
    game.xAddBag(oldRing);
    game.xAddBag(newRing);

    game.eqProp(oldRing);
    game.eqProp(newRing);

    // `toBe` compares identity. `toEqual` could also accept the new ring, as both have the same
    // contents.
    expect(game.xBagItems()[0]).toBe(oldRing);
  });

  test('a ring makes the bag larger, but a replaced ring does not count', () => {
    const sizeWithoutRing = game.getZavIrovBagSize();
    const [replacedRing, newRing] = [createRing(), createRing()];

    game.eqProp(replacedRing);
    game.eqProp(newRing);

    // Two rings were put on one after the other, but the size grows by 2 and not by 4, so the size
    // depends on what is worn now.
    expect(game.getZavIrovBagSize()).toBe(sizeWithoutRing + ring.BagNum);
  });

  test('a skill book can be unequipped only if the bag has space', () => {
    const secondBook = game.getBodyProp(ZavIrovPlace.SKILL2);
    expect(secondBook).not.toBeNull();
    // The ring makes the bag larger.
    game.eqProp(createRing());
    const hasOneSlotLeft = () => game.BagItemNum === game.getZavIrovBagSize() - 1;
    // The condition tests for equality, so this loop ends only if the bag has at least one free
    // slot at the start.
    while (!hasOneSlotLeft()) game.xAddBag(new ZavIrovEquipment(1, ZavIrovPlace.WQ));

    // This book takes the last free slot, which is why the same call for the second book is
    // refused.
    expect(game.unEqProp(ZavIrovPlace.SKILL1), 'with one free slot').toBe(true);
    expect(game.unEqProp(ZavIrovPlace.SKILL2), 'with a full bag').toBe(false);

    expect(game.getBodyProp(ZavIrovPlace.SKILL1)).toBeNull();
    expect(game.getBodyProp(ZavIrovPlace.SKILL2)).toBe(secondBook);
  });

  test('an attribute can be raised only with unspent points', () => {
    game.addAttribute(ZavIrovAttrType.Hp);
    expect(savesAndEvents).toEqual([]);

    game.xAttribute = 1;
    game.addAttribute(ZavIrovAttrType.Hp);

    // The points are stored by position. The raised attribute is at index 2 and goes from 0 to 1,
    // while the unspent points go from 1 back to 0.
    const [atk, def, hp, mana] = [0, 0, 1, 0];
    expect(game.gameData).toMatchObject({ xHasAttributes: [atk, def, hp, mana], xAttribute: 0 });
    // The new point and its use are both stored.
    expect(savesAndEvents).toEqual(['save', 'save']);
  });
});

test('DouLuo: soul items are stacked, weapons are not', () => {
  const weapon = { id: 3, type: 0 };
  const soulItem = { id: 5, type: 2 };

  // Four calls give three entries: each weapon gets its own, and the second soul item raises the
  // count of the first.
  for (const { id, type } of [weapon, weapon, soulItem, soulItem]) game.addDlBag(id, type, 1);

  expect(game.gameData.DLBagList).toEqual([
    { ...weapon, num: 1 },
    { ...weapon, num: 1 },
    { ...soulItem, num: 2 },
  ]);
});

test('DuVu: the first upgrade raises an attribute from level 0 to 1', () => {
  const attribute = 5;
  expect(game.getDuvuAttrLv(attribute)).toBe(0);

  game.upDuvuAttrLv(attribute);

  expect(game.getDuvuAttrLv(attribute)).toBe(1);
  expect(savesAndEvents).toEqual(['save']);
});

test('School: goods to sell are stacked in the bag, but clothes are not', () => {
  // Only the id and the count are passed, so whether goods are stacked must come from their `Type`
  // in the test table `ShoolGoods`.
  for (const { ID } of [clothes, clothes, goodsToSell, goodsToSell]) game.addSchoolBag(ID, 1);
  expect(savesAndEvents).toEqual(['save', 'save', 'save', 'save']);

  // Adding nothing doesn't store the save.
  game.addSchoolBag(goodsToSell.ID, 0);
  expect(savesAndEvents).toHaveLength(4);

  expect(game.gameData.schoolBag).toEqual([
    { id: clothes.ID, num: 1 },
    { id: clothes.ID, num: 1 },
    { id: goodsToSell.ID, num: 2 },
  ]);
});

describe('RirUzav', () => {
  test('skills are sorted by id and learnt only once', () => {
    const [highSkill, lowSkill] = [
      { id: 5, type: 20 },
      { id: 3, type: 10 },
    ];

    // The higher id is added first, so the lower one has to be moved in front of it. The third
    // call repeats a known skill and causes no write.
    for (const { id, type } of [highSkill, lowSkill, lowSkill]) game.addRirUzavSkill(id, type);

    expect(game.gameData.rirUzavSkill).toEqual([
      { ...lowSkill, level: 1 },
      { ...highSkill, level: 1 },
    ]);
    expect(savesAndEvents).toEqual(['save', 'save']);
  });

  test('levelling up raises only the chosen skill, which must have been learnt', () => {
    const [skill, otherSkill] = [
      { id: 3, type: 10 },
      { id: 5, type: 20 },
    ];
    // Lies between the two learnt ids, 3 and 5, so a search that accepted the nearest skill would
    // raise a wrong one.
    const unknownId = 4;
    for (const { id, type } of [skill, otherSkill]) game.addRirUzavSkill(id, type);
    forgetSavesAndEvents();

    game.rirUzavSkillLevelUp(skill.id);
    game.rirUzavSkillLevelUp(unknownId);

    expect(game.gameData.rirUzavSkill).toEqual([
      { ...skill, level: 2 },
      { ...otherSkill, level: 1 },
    ]);
    // One write for two calls: the unknown id stores nothing.
    expect(savesAndEvents).toEqual(['save']);
  });

  test('fish of the same kind are stacked, and the stack disappears with its last fish', () => {
    const fishOfNewPlayer = structuredClone(game.gameData.rirUzavBag);
    const newFish = 12;

    game.addFishBag(newFish);
    game.addFishBag(newFish);
    expect(game.gameData.rirUzavBag).toEqual([...fishOfNewPlayer, { id: newFish, count: 2 }]);

    game.delFishBag(newFish, 2);
    expect(game.gameData.rirUzavBag).toEqual(fishOfNewPlayer);
  });
});

describe('DivaZave', () => {
  test('each map has its own coins, and the event about them contains the number of the map', () => {
    const [firstMap, secondMap] = [1, 2];

    game.addCoinDivaZave(firstMap, 50);
    game.addCoinDivaZave(secondMap, 7);
    // A negative amount takes coins away: 50 - 20 leaves 30 on the first map, and the 7 on the
    // second stay as they are.
    game.addCoinDivaZave(firstMap, -20);

    expect(game.getCoinDivaZave(firstMap)).toBe(50 - 20);
    expect(game.getCoinDivaZave(secondMap)).toBe(7);
    // `Coin` uses the same event name without a payload. Here the payload tells listeners which
    // map has changed.
    const [firstMapEvent, secondMapEvent] = ['MVC_CASH_CHANGE [1]', 'MVC_CASH_CHANGE [2]'];
    expect(savesAndEvents).toEqual([firstMapEvent, 'save', secondMapEvent, 'save', firstMapEvent, 'save']);
  });

  test('fish leave the cabin in the order in which they were caught', () => {
    const [map, emptyMap] = [0, 4];
    const [oldFish, newFish] = [7, 9];
    game.addFishList(map, oldFish);
    game.addFishList(map, newFish);
    expect(game.getFirstFish(map)).toBe(oldFish);

    game.delFirstFish(map);

    expect(game.getFirstFish(map)).toBe(newFish);
    // A map without fish gives undefined, not null as a missing card does.
    expect(game.getFirstFish(emptyMap)).toBeUndefined();
  });

  test('a species is added to the collection of a map only once', () => {
    const [map, species] = [2, 8];

    game.addFishCollection(map, species);
    game.addFishCollection(map, species);

    expect(game.fishCollectionNum(map)).toBe(1);
    expect(savesAndEvents).toEqual(['save']);
  });
});

test('ZaRUD: removing a pet keeps another one with the same id', () => {
  const [dog, cat, missingPet] = [5, 3, 4];
  for (const pet of [dog, cat, dog]) game.addZaRUDPetId(pet);

  // The pets are 5, 3, 5. Removing the first 5 leaves 3, 5; removing all of them would leave 3,
  // and removing the last would leave 5, 3.
  game.delZaRUDPetId(dog);
  // Must change nothing. With a plain `splice` at the result of `indexOf`, the -1 for a missing
  // pet would remove the last one.
  game.delZaRUDPetId(missingPet);

  expect(game.getZaRUDPetIds()).toEqual([cat, dog]);
});

test('DarevoriReziv: new items are stored behind the others', () => {
  const bagBefore = structuredClone(game.getUIWordBag());
  const newItem = 7;

  game.addUIWordBag(newItem, 5);

  expect(game.getUIWordBag()).toEqual([...bagBefore, { id: newItem, num: 5 }]);
  expect(savesAndEvents).toEqual(['save']);
});

describe('RivivuZivo', () => {
  const player = 1;
  const item = 5;
  const type = 1;

  test('an item keeps its type when more pieces of it are added to the stack', () => {
    const otherType = 7;

    game.addRivivuZivoBagDb(player, item, 2, type);
    game.addRivivuZivoBagDb(player, item, 3, otherType);

    // The count becomes 5 and the type stays 1: the type passed with the second call is ignored,
    // because the stack already exists.
    expect(game.getRivivuZivoBagDb(player)).toEqual([{ id: item, num: 2 + 3, type }]);
  });

  test('removing some pieces of an item sends an event only if none are left', () => {
    game.addRivivuZivoBagDb(player, item, 5, type);

    forgetSavesAndEvents();
    // 4 of 5 pieces are left, so there is a write but no event. Removing those 4 below empties the
    // stack, and its event is sent before the write.
    game.removeRivivuZivoBagDb(player, item, 1);
    expect(savesAndEvents).toEqual(['save']);

    forgetSavesAndEvents();
    game.removeRivivuZivoBagDb(player, item, 4);
    expect(savesAndEvents).toEqual(['MVC_RivivuZivo_BAG', 'save']);
  });

  test('a warehouse slot accepts only one kind of item until it is emptied', () => {
    const slot = 2;
    const otherItem = 6;
    const addOne = (id: number) => game.addRivivuZivoWarehouse(id, 1, type, slot);

    // The calls run from left to right on the same slot. The third has a different id and is
    // refused, so the count stays at 2.
    const isAccepted = [addOne(item), addOne(item), addOne(otherItem)];
    expect(isAccepted).toEqual([true, true, false]);
    expect(game.getRivivuZivoWarehouseIndex(slot)).toEqual({ id: item, num: 2, type });
    // The refused item isn't stored.
    expect(savesAndEvents).toEqual(['save', 'save']);

    // An emptied slot is null afterwards and takes any item again, even the one refused before.
    game.delRivivuZivoWarehouseIndex(slot);
    expect(savesAndEvents).toEqual(['save', 'save', 'save']);
    expect(game.getRivivuZivoWarehouseIndex(slot)).toBeNull();
    expect(addOne(otherItem)).toBe(true);
  });
});

test('Mining: an equipped tool is unequipped when it is removed', () => {
  const noTool = 0;
  // Copied because the tool is about to be removed from the bag, and its id is still needed for
  // the call.
  const [onlyTool] = structuredClone(game.MiningBag);
  expect(game.MiningTool).toBe(onlyTool!.id);

  game.removeMiningBag(MiningItemType.Tools, onlyTool!.id, 1);

  expect(game.MiningTool).toBe(noTool);
  expect(game.MiningBag).toEqual([]);
  // Each event is sent after its change has been stored.
  expect(savesAndEvents).toEqual(['save', 'MVC_ORE_EQUIP_TOOL', 'save', 'MVC_ORE_BAG_CHANGE']);
});

describe('HjmWorld', () => {
  test('items in the bag and in the warehouse are sorted by id, highest first', () => {
    const [woodenSword, otherItem] = [10001, 10003];
    expect(game.gameData.hjmwBagItem).toEqual([{ id: woodenSword, num: 1 }]);
    // Gives the warehouse the same single sword that the bag of a new player has, so both lists
    // must end up equal.
    game.addHjmwDbWarehouse(woodenSword, 1);

    game.addHjmwBagItem(otherItem, 2);
    game.addHjmwBagItem(woodenSword, 4);
    game.addHjmwDbWarehouse(otherItem, 2);
    game.addHjmwDbWarehouse(woodenSword, 4);

    const sortedItems = [
      { id: otherItem, num: 2 },
      { id: woodenSword, num: 1 + 4 },
    ];
    expect(game.gameData.hjmwBagItem).toEqual(sortedItems);
    expect(game.getHjmwDbWarehouse()).toEqual(sortedItems);
  });

  test('a whole stack can be moved to the warehouse, and out of it again', () => {
    const player = 1;
    const item = 7;
    game.addHjmwDbBagItem(player, item, 3);
    forgetSavesAndEvents();

    // Removing a stack returns the number of its items.
    const countFromBag = game.removeAllHjmwDbBagItem(player, item);
    expect(countFromBag).toBe(3);
    expect(savesAndEvents).toEqual(['save', `MVC_HjmwDB_BAG_CHANGE [${player}]`]);

    forgetSavesAndEvents();
    game.addHjmwDbWarehouse(item, countFromBag);
    // The event has no payload, unlike the one for the bag, which names the player.
    expect(savesAndEvents).toEqual(['save', 'MVC_HjmwDB_WAREHOUSE_CHANGE']);

    forgetSavesAndEvents();
    expect(game.delHjmwDbWarehouse(item)).toBe(3);
    // Returns 0 for a missing stack and neither writes nor sends, so the log below contains only
    // the first removal.
    expect(game.delHjmwDbWarehouse(item), 'from the empty warehouse').toBe(0);
    expect(savesAndEvents).toEqual(['save', 'MVC_HjmwDB_WAREHOUSE_CHANGE']);
  });

  test('a block of the map is removed only if both its id and its position are right', () => {
    // Copied before the first block is removed, so that `otherBlocks` can serve as the expected
    // rest.
    const [firstBlock, ...otherBlocks] = structuredClone(game.HjmwMapItem);
    const newBlock = { id: 7, x: 96, y: 96 };
    game.addHjmwMapItem(newBlock.id, newBlock.x, newBlock.y);

    game.removeHjmwMapItem(firstBlock!.id, firstBlock!.x, firstBlock!.y);
    // The id of one block, but the position of another: removes nothing.
    game.removeHjmwMapItem(firstBlock!.id, newBlock.x, newBlock.y);

    expect(game.HjmwMapItem).toEqual([...otherBlocks, newBlock]);
    // All three calls store the save.
    expect(savesAndEvents).toEqual(['save', 'save', 'save']);
  });
});

test('the damage of some rivals grows with the time of day', () => {
  const halfPastTen = new Date(2026, 0, 5, 10, 30).getTime();
  // Moves the clock by the difference, so that it reads exactly 10:30 in local time. Without this
  // the expected damage would depend on when the test runs.
  wallClock.advance(halfPastTen - wallClock.now());
  const minutesSinceMidnight = 10 * 60 + 30;
  const damagePerMinute = 100;
  // If `hurt` is 0, `type` is the damage per minute.
  const growingRival = { id: 1, hurt: 0, type: damagePerMinute };
  // `hurt` isn't 0, so `type` must be ignored. Otherwise this rival would have 1 * 630 instead of
  // 500.
  const constantRival = { id: 2, hurt: 500, type: 1 };
  // Has the id of the current user, so the damage set below belongs to this entry and
  // `getUserRank` can find it.
  const player = { id: game.userId, hurt: 0, type: 0 };
  game.gameData.topData = [growingRival, player, constantRival];

  game.setUserHurtBoss(700);

  const damageRanking = game.getTopData().map(({ hurt }) => hurt);
  // 10:30 is 630 minutes after midnight, so the growing rival has 63000 and is first, ahead of 700
  // and 500.
  expect(damageRanking).toEqual([damagePerMinute * minutesSinceMidnight, 700, constantRival.hurt]);
  // The index counts from 0, so 1 is the second place.
  expect(game.getUserRank()?.index).toBe(1);
});
