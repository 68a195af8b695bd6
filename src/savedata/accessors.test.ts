import { afterAll, beforeAll, expect, test, vi } from 'vitest';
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

/** Runs a call on a new save. Returns its result, the log and the save. */
function recordCall(call: () => unknown) {
  game.init();
  game.clearData();
  log.length = 0;
  const result = call();
  return { result, log: log.join(', '), save: game.gameData };
}

test.each<[name: string, set: () => void, log: string]>([
  ['Coin', () => (game.Coin = 1), 'save, MVC_CASH_CHANGE'],
  ['cardCoin', () => (game.cardCoin = 1), 'MVC_CASH_CHANGE, save'],
  ['xCoin', () => (game.xCoin = 1), 'save, MVC_CASH_CHANGE'],
  ['xPlayerExp', () => (game.xPlayerExp = 1), 'MVC_ZAVIROV_EXP_CHANGE, save'],
  ['zaRUDGold', () => (game.zaRUDGold = 1), 'save, MVC_ZARUD_COIN_CHANGE'],
  ['CFishCoin', () => (game.CFishCoin = 1), 'MVC_CFISH_COIN_CHANGE, save'],
  ['UIWordCoin', () => (game.UIWordCoin = 1), 'MVC_UIWORD_COIN_CHANGE, save'],
  ['RivivuZivoCoinDb', () => (game.RivivuZivoCoinDb = 1), 'MVC_RivivuZivo_MONEY, save'],
  ['unlockLevel', () => (game.unlockLevel = 1), 'MVC_unLock_Level, save'],
  ['HjmRoleExp', () => (game.HjmRoleExp = 1), 'save, MVC_Hjmw_EXP_CHANGE'],
  ['nowRod', () => (game.nowRod = 2), 'save'],
])('setting %s stores the save and sends its event in the right order', (_, set, expected) => {
  expect(recordCall(set).log).toBe(expected);
});

interface AccessorCase {
  readonly call: () => unknown;
  readonly result?: unknown;
  readonly log?: string;
  readonly save?: object;
}

/** Runs several calls and returns their results. */
const all =
  (...calls: (() => unknown)[]) =>
  () =>
    calls.map((call) => call());

const cases: Record<string, AccessorCase> = {
  // ---- Shared by all games
  'the last coin can be spent': {
    call: all(
      () => (game.Coin = 5),
      () => game.useCoin(6),
      () => game.useCoin(5),
    ),
    result: [5, false, true],
    log: 'save, MVC_CASH_CHANGE, save, MVC_CASH_CHANGE',
    save: { coin: 0 },
  },
  "power can't be used when there is none": {
    call: all(
      () => (game.Power = 0),
      () => game.usePower(),
    ),
    result: [0, false],
    log: 'save, MVC_POWER',
  },
  'a gift is recorded only once, a locked game every time': {
    call: () => {
      game.addGift(2);
      game.addGift(2);
      game.addLockGame('a');
      game.addLockGame('a');
    },
    log: 'save, save, save',
    save: { hasGift: [2], lockGames: ['a', 'a'] },
  },
  'cards are sorted by id': {
    call: all(
      () => game.addCard(3),
      () => game.addCard(2),
      () => game.addCard(3),
      () => game.getCard(9),
    ),
    result: [undefined, undefined, undefined, null],
    save: {
      cards: [
        { id: 1, num: 1 },
        { id: 2, num: 1 },
        { id: 3, num: 2 },
      ],
    },
  },

  // ---- The game VaviVivo
  'a fishing method is learnt with its first level': {
    call: all(
      () => game.getMethods(),
      () => game.upMethodsLevel(4),
      () => game.getMethods(),
    ),
    result: [[1], undefined, [1, 4]],
    log: 'save',
  },
  'a map is announced only once': {
    call: all(
      () => game.pushMap(0),
      () => game.pushMap(3),
      () => game.pushMap(3),
    ),
    result: [false, true, false],
    log: 'save',
  },

  // ---- The game Frog
  'a sold frog adds to the common coins': {
    call: () => {
      game.addFrog({ UUID: 'a', price: 7.6, position: 0, data: 0 });
      game.removeFrog('b');
      game.removeFrog('a');
    },
    log: 'save, save, MVC_CASH_CHANGE, MVC_delete_frog ["a"], MVC_numItems_frog, save',
    save: { coin: 8, haveFrog: [] },
  },

  // ---- The game ZezOzovud
  'hit points are rounded down to four decimal places': {
    call: all(
      () => (game.maxHp = 1.23456),
      () => game.maxHp,
      () => (game.maxHp = 1.001),
      () => game.maxHp,
    ),
    result: [1.23456, 1.2345, 1.001, 1.001],
  },
  'an empty stack is removed from the bag': {
    call: all(
      () => game.delBag(0, 1, 1),
      () => game.delBag(0, 1, 1),
      () => game.addBag(2, 7, 1),
    ),
    log: 'save, MVC_BAG_CHANGE, save, MVC_BAG_CHANGE',
    save: { bag: [{ type: 2, id: 7, num: 1 }] },
  },

  // ---- The game Dav
  'a backpack refuses goods that are too heavy, except bullets': {
    call: all(
      () => game.addMaoGoodsToPackage(Goods_yp, 3, 13),
      () => game.addMaoGoodsToPackage(Goods_yp, 1, 1),
      () => game.addMaoGoodsToPackage(Goods_zd, 1, 999),
      () => game.delPackage(Goods_yp, 3, 3),
      () => game.getPackageDrugs(),
    ),
    result: [true, false, true, undefined, [{ type: Goods_yp, id: 3, num: 10 }]],
    log: 'save, save, save, MVC_DEL_PACKAGE',
    save: { package: { weightMax: 200, weightHas: 150 } },
  },
  'a third gun replaces the first one, which returns to the warehouse': {
    call: all(
      () => game.wearEq(Goods_pj, 1),
      () => game.wearEq(Goods_qx, 2),
      () => game.wearEq(Goods_qx, 3),
      () => game.wearEq(Goods_pj, 1),
      () => game.wearEq(Goods_pj, 2),
      () => game.wearEq(Goods_qx, 1),
      () => [game.WearEq.Gun_1?.ID, game.WearEq.Gun_2?.ID],
    ),
    result: [false, true, true, true, true, true, [1, 3]],
    save: {
      warehouse: [
        { type: Goods_pj, id: 1, num: 1 },
        { type: Goods_pj, id: 2, num: 1 },
        { type: Goods_qx, id: 2, num: 1 },
      ],
    },
  },
  'an equipped backpack increases the maximum weight': {
    call: all(
      () => game.addWarehouse(Goods_bb, 1, 1),
      () => game.wearEq(Goods_bb, 1),
      () => [game.Package.weightMax, game.Warehouse.length],
      () => game.unWearEq(MaoEquipSlot.Package),
      () => [game.Package.weightMax, game.Warehouse.length],
    ),
    result: [undefined, true, [300, 0], undefined, [200, 1]],
  },
  'a replaced helmet that is too heavy is lost during a raid': {
    call: () => {
      game.wearEq(Goods_tk, 1);
      game.addPackage(Goods_tk, 2, 1, 50);
      game.addPackage(Goods_yp, 3, 10, 160);
      return game.wearGameEq(Goods_tk, 2);
    },
    result: true,
    save: { currentEq: { HelmetID: 2 }, package: { goods: [{ type: Goods_yp, id: 3, num: 10 }] } },
  },

  // ---- The game ZavIrov
  'a replaced item returns to the bag, and a ring makes the bag larger': {
    call: () => {
      const [ring, other] = [6000, 6000].map((id) => new ZavIrovEquipment(id, ZavIrovPlace.JZ));
      game.xAddBag(ring!);
      game.xAddBag(other!);
      game.eqProp(ring!);
      game.eqProp(other!);
      const isRingBack = game.xBagItems()[0] === ring;
      for (let i = 0; i < 5; i++) game.xAddBag(new ZavIrovEquipment(1, ZavIrovPlace.WQ));
      const [size, num] = [game.getZavIrovBagSize(), game.BagItemNum];
      const answers = [
        isRingBack,
        size,
        num,
        game.unEqProp(ZavIrovPlace.SKILL1),
        game.unEqProp(ZavIrovPlace.SKILL2),
      ];
      return [...answers, game.getBodyProp(ZavIrovPlace.SKILL1)];
    },
    result: [true, 7, 6, true, false, null],
  },
  'an attribute can be raised only with unspent points': {
    call: all(
      () => game.addAttribute(2),
      () => (game.xAttribute = 1),
      () => game.addAttribute(2),
    ),
    log: 'save, save',
    save: { xHasAttributes: [0, 0, 1, 0], xAttribute: 0 },
  },

  // ---- The games DouLuo, Razorora and DuVu
  'soul items are stacked, weapons are not': {
    call: () => {
      for (const [id, type] of [
        [3, 0],
        [3, 0],
        [5, 2],
        [5, 2],
      ] as const)
        game.addDlBag(id, type, 1);
      log.length = 0;
      game.delDlBag(9, 2, 1);
    },
    log: 'save, MVC_BAG_CHANGED',
    save: {
      DLBagList: [
        { id: 3, num: 1, type: 0 },
        { id: 3, num: 1, type: 0 },
        { id: 5, num: 2, type: 2 },
      ],
    },
  },
  'attribute levels start at 0': {
    call: all(
      () => game.getDuvuAttrLv(5),
      () => game.upDuvuAttrLv(5),
      () => game.getDuvuAttrLv(5),
    ),
    result: [0, undefined, 1],
    log: 'save',
  },

  // ---- The games School and RirUzav
  'only goods with a type above 1 are stacked': {
    call: () => {
      for (const id of [1, 1, 3, 3]) game.addSchoolBag(id, 1);
      game.addSchoolBag(3, 0);
    },
    log: 'save, save, save, save',
    save: {
      schoolBag: [
        { id: 1, num: 1 },
        { id: 1, num: 1 },
        { id: 3, num: 2 },
      ],
    },
  },
  'skills are sorted by id and learnt only once': {
    call: () => {
      game.addRirUzavSkill(5, 2);
      game.addRirUzavSkill(3, 1);
      game.addRirUzavSkill(3, 1);
      game.rirUzavSkillLevelUp(3);
      game.rirUzavSkillLevelUp(4);
    },
    log: 'save, save, save',
    save: {
      rirUzavSkill: [
        { id: 3, level: 2, type: 1 },
        { id: 5, level: 1, type: 2 },
      ],
    },
  },
  'fish of the same kind are stacked': {
    call: all(
      () => game.addFishBag(12),
      () => game.addFishBag(12),
      () => game.delFishBag(41, 10),
    ),
    save: { rirUzavBag: [{ id: 12, count: 2 }] },
  },

  // ---- The game DivaZave
  'each map has its own coins': {
    call: all(
      () => game.addCoinDivaZave(1, 50),
      () => game.addCoinDivaZave(1, -20),
      () => game.getCoinDivaZave(1),
    ),
    result: [undefined, undefined, 30],
    log: 'MVC_CASH_CHANGE [1], save, MVC_CASH_CHANGE [1], save',
  },
  'the oldest fish comes first': {
    call: all(
      () => game.addFishList(0, 7),
      () => game.addFishList(0, 9),
      () => game.getFirstFish(0),
      () => game.delFirstFish(0),
      () => game.getFirstFish(0),
      () => game.getFirstFish(4),
    ),
    result: [undefined, undefined, 7, undefined, 9, undefined],
  },
  'a species is added to the collection only once': {
    call: all(
      () => game.addFishCollection(2, 8),
      () => game.addFishCollection(2, 8),
      () => game.fishCollectionNum(2),
    ),
    result: [undefined, undefined, 1],
    log: 'save',
  },

  // ---- The game ZaRUD
  'removing a pet keeps others with the same id': {
    call: () => {
      for (const id of [5, 3, 5]) game.addZaRUDPetId(id);
      game.delZaRUDPetId(5);
      game.delZaRUDPetId(4);
      return game.getZaRUDPetIds();
    },
    result: [3, 5],
  },

  // ---- The games DarevoriReziv and RivivuZivo
  'removing items that are not in the bag changes nothing': {
    call: all(
      () => game.removeUIWordBag(7, 1),
      () => game.delUIWordBag(7),
      () => game.addUIWordBag(7, 5),
    ),
    log: 'save',
    save: {
      uiWordBag: [
        { id: 1, num: 1 },
        { id: 7, num: 5 },
      ],
    },
  },
  'using up items sends an event only when the stack is empty': {
    call: () => {
      game.addRivivuZivoBagDb(1, 5, 2, 1);
      game.addRivivuZivoBagDb(1, 5, 3, 7);
      const bag = structuredClone(game.getRivivuZivoBagDb(1));
      log.length = 0;
      for (const num of [1, 4, 1]) game.removeRivivuZivoBagDb(1, 5, num);
      game.delRivivuZivoBagIdDb(1, 5);
      return bag;
    },
    result: [{ id: 5, num: 5, type: 1 }],
    log: 'save, MVC_RivivuZivo_BAG, save, MVC_RivivuZivo_BAG, save',
  },
  'a warehouse slot accepts only one kind of item': {
    call: all(
      () => game.addRivivuZivoWarehouse(5, 1, 1, 2),
      () => game.addRivivuZivoWarehouse(5, 1, 1, 2),
      () => game.addRivivuZivoWarehouse(6, 1, 1, 2),
      () => game.getRivivuZivoWarehouseIndex(2),
      () => game.delRivivuZivoWarehouseIndex(2),
      () => game.getRivivuZivoWarehouseIndex(2),
    ),
    result: [true, true, false, { id: 5, num: 2, type: 1 }, undefined, null],
    log: 'save, save, save',
  },

  // ---- The games Mining and HjmWorld
  'an equipped tool is unequipped when it is removed': {
    call: () => game.removeMiningBag(0, 1, 1),
    log: 'save, MVC_ORE_EQUIP_TOOL, save, MVC_ORE_BAG_CHANGE',
    save: { miningTool: 0, miningBag: [] },
  },
  'items are sorted by id, highest first': {
    call: () => {
      game.addHjmwBagItem(10003, 2);
      game.addHjmwBagItem(10001, 4);
      log.length = 0;
      game.removeHjmwBagItem(9, 1);
      game.removeAllHjmwBagItem(9);
    },
    log: 'save, MVC_Hjmw_BAG_CHANGE',
    save: {
      hjmwBagItem: [
        { id: 10003, num: 2 },
        { id: 10001, num: 5 },
      ],
    },
  },
  'a whole stack can be moved to the warehouse': {
    call: all(
      () => game.addHjmwDbWarehouse(10001, game.removeAllHjmwDbBagItem(1, 10001)),
      () => game.delHjmwDbWarehouse(10001),
      () => game.delHjmwDbWarehouse(10001),
    ),
    result: [undefined, 1, 0],
    log: 'save, MVC_HjmwDB_BAG_CHANGE [1], save, MVC_HjmwDB_WAREHOUSE_CHANGE, save, MVC_HjmwDB_WAREHOUSE_CHANGE',
  },
  'a block is removed only at its exact position': {
    call: () => {
      game.addHjmwMapItem(7, 96, 96);
      game.removeHjmwMapItem(4, 4800, 4896);
      game.removeHjmwMapItem(4, 96, 96);
      return [game.HjmwMapItem.length, game.HjmwMapItem.at(-1)];
    },
    result: [13, { id: 7, x: 96, y: 96 }],
    log: 'save, save, save',
  },
};

test.each(Object.entries(cases))('%s', (_, { call, ...expected }) => {
  expect(recordCall(call)).toMatchObject(expected);
});

test('the damage of some rivals grows with the time of day', () => {
  game.clearData();
  const halfPastTen = new Date(2026, 0, 5, 10, 30).getTime();
  wallClock.advance(halfPastTen - wallClock.now());
  game.gameData.topData = [
    { id: 1, hurt: 0, type: 100 },
    { id: game.userId, hurt: 0, type: 0 },
    { id: 2, hurt: 500, type: 1 },
  ];
  game.setUserHurtBoss(700);
  expect(game.getTopData().map((entry) => entry.hurt)).toEqual([63000, 700, 500]);
  expect(game.getUserRank()?.index).toBe(1);
});
