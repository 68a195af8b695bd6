/*
 * Checks how the progress of both games is read, changed, reported and stored. Each test gets its
 * own memory storage and a shared mock that listens for bag changes. Most tests prepare stored
 * texts or a new store, act on it, and then compare its properties, the stored texts or the calls
 * of the mock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { MemoryStorage, storage, useStorage } from '#engine';
import { VadidUziraData } from '../vadidUzira/VadidUziraData.ts';
import { ZovaraZuzData } from '../zovaraZuz/ZovaraZuzData.ts';
import { GoodsType } from './GrowthStore.ts';
import { ZovaraZuzEvents } from './ZovaraZuzEvents.ts';

/**
 * Also serves as the caller of its registrations, so `offAllCaller` removes them all, including
 * the coin listener that one test adds.
 */
const listener = { onChange: vi.fn() };

/** Entries of the bag. */
const weapon = { id: 1, type: GoodsType.Weapon, count: 1 } as const;
/**
 * Has the same id as `weapon`, so tests that use both fail if the bag tells goods apart by id
 * alone.
 */
const pellets = (count: number) => ({ id: 1, type: GoodsType.Pellet, count });

beforeEach(() => {
  useStorage(new MemoryStorage());
  listener.onChange.mockClear();
  EventBus.On(ZovaraZuzEvents.MVC_UPDATE_EQUIPMENT_LIST, listener, listener.onChange);
});
afterEach(() => {
  EventBus.offAllCaller(listener);
  useStorage(null);
});

test('the first start of ZovaraZuz stores an empty bag, no coins and the initial strength', () => {
  const eater = new ZovaraZuzData();

  expect(eater).toMatchObject({
    attack: 10,
    hp: 200,
    coin: 0,
    equipment: [],
    damageMultiple: 1,
    dropMultiple: 1,
    isOpenHpAD: false,
  });
  // Nothing has been set yet: these texts exist because the constructor writes every value back.
  expect(storage.read('ZovaraZuz_attack')).toBe('10');
  expect(storage.read('ZovaraZuz_coin')).toBe('0');
  expect(storage.read('ZovaraZuz_equipment')).toBe('[]');
});

test('changed values are kept when the game is restarted', () => {
  // The second step already gives 1.2000000000000002. `toBe` below demands exactly the same
  // number, so rounding while storing would fail.
  const storeBefore = new ZovaraZuzData();
  // Ten small steps lead to a number with rounding errors, which must be kept, too.
  for (let pill = 0; pill < 10; pill++) storeBefore.damageMultiple += 0.1;
  storeBefore.isOpenAttackAD = true;
  storeBefore.addProp(weapon.id, weapon.type);

  const storeAfterRestart = new ZovaraZuzData();

  expect(storeAfterRestart.damageMultiple).toBe(storeBefore.damageMultiple);
  expect(storeAfterRestart.isOpenAttackAD).toBe(true);
  expect(storeAfterRestart.equipment).toEqual([weapon]);
});

// Some texts are well formed but still not accepted: 0 and -5 are numbers, but hit points must be
// positive, and `{"id":1}` is JSON, but not a list.
test.each([
  { key: 'ZovaraZuz_attack', text: 'strong', property: 'attack', initialValue: 10 },
  { key: 'ZovaraZuz_hp', text: '', property: 'hp', initialValue: 200 },
  { key: 'ZovaraZuz_hp', text: '0', property: 'hp', initialValue: 200 },
  { key: 'ZovaraZuz_hp', text: '-5', property: 'hp', initialValue: 200 },
  { key: 'ZovaraZuz_coin', text: 'undefined', property: 'coin', initialValue: 0 },
  { key: 'ZovaraZuz_isOpenHpAD', text: 'true', property: 'isOpenHpAD', initialValue: false },
  { key: 'ZovaraZuz_equipment', text: '{"id":1}', property: 'equipment', initialValue: [] },
  { key: 'ZovaraZuz_equipment', text: '[{"id":1,', property: 'equipment', initialValue: [] },
] as const)(
  'if $key contains the invalid text "$text", the initial value is used',
  ({ key, text, property, initialValue }) => {
    // Must come before the store is created, because its constructor reads the values and writes
    // them back.
    storage.write(key, text);

    expect(new ZovaraZuzData()[property]).toEqual(initialValue);
  },
);

test('if a stored bag contains an invalid entry, the other entries are kept', () => {
  // The 7 is dropped because it isn't an object. Type 1 is `GoodsType.Pellet`, so the second entry
  // equals `pellets(3)`.
  storage.write('ZovaraZuz_equipment', '[7,{"id":1,"type":1,"count":3}]');

  expect(new ZovaraZuzData().equipment).toEqual([pellets(3)]);
});

test.each([
  ['ZovaraZuz', '1', { Store: ZovaraZuzData, textsForOn: ['1'], textsForOff: ['0', '2', 'true'] }],
  [
    'VadidUzira',
    'a number other than 0',
    { Store: VadidUziraData, textsForOn: ['1', '2'], textsForOff: ['0', 'true'] },
  ],
])('in the game %s, the damage bonus is on only if %s is stored for it', (game, _, { Store, ...texts }) => {
  // Creates a new store for each text. Used as a filter, it keeps the texts that switch the bonus
  // on: all of the first list must remain, and none of the second.
  const hasBonus = (text: string) => {
    storage.write(`${game}_isOpenAttackAD`, text);
    return new Store().isOpenAttackAD;
  };

  expect(texts.textsForOn.filter(hasBonus)).toEqual(texts.textsForOn);
  expect(texts.textsForOff.filter(hasBonus)).toEqual([]);
});

// Here the stored 0 is not only ignored but overwritten with 1 as soon as the store is created.
test('the bonus that lets every dead enemy leave a pellet is on at every start of the game', () => {
  storage.write('VadidUzira_isOpenFallAD', '0');

  const clicker = new VadidUziraData();

  expect(clicker.isOpenFallAD).toBe(true);
  expect(storage.read('VadidUzira_isOpenFallAD')).toBe('1');
});

test('the bag counts goods by kind', () => {
  const store = new ZovaraZuzData();

  store.addProp(1, GoodsType.Weapon);
  store.addProp(1, GoodsType.Pellet);
  store.addProp(1, GoodsType.Pellet, 4);
  store.useProp(1, GoodsType.Pellet, 2);
  const missingId = 9;
  // Using goods that aren't in the bag leaves it unchanged.
  store.useProp(missingId, GoodsType.Pellet);
  expect(store.equipment).toEqual([weapon, pellets(1 + 4 - 2)]);

  // Using 5 of 1 removes the entry instead of leaving a count of -4. The pellets with the same id
  // stay.
  const moreThanOwned = 5;
  store.useProp(1, GoodsType.Weapon, moreThanOwned);
  expect(store.equipment).toEqual([pellets(3)]);
});

test('listeners of the bag get the index of a changed entry, or -1 if one was added or removed', () => {
  const bag = new ZovaraZuzData();
  // A weapon and a pellet can have the same id.
  const [weaponId, pelletId, missingId] = [7, 7, 9];
  /** Changes the bag and returns all numbers that its listeners get. */
  const reportsOf = (changeBag: () => void) => {
    // Forgets the calls of earlier steps, so each report covers one change. `flat` then joins the
    // argument lists: one call with -1 becomes `[-1]`.
    listener.onChange.mockClear();
    changeBag();
    return listener.onChange.mock.calls.flat();
  };

  // The order matters, as each step works on the bag left by the one before. The weapon takes
  // index 0 and the pellets index 1, where their count goes from 1 to 5 and then to 3. Removing
  // the weapon earlier would move the pellets to index 0.
  const reports = {
    weaponAdded: reportsOf(() => bag.addProp(weaponId, GoodsType.Weapon)),
    pelletAdded: reportsOf(() => bag.addProp(pelletId, GoodsType.Pellet)),
    morePellets: reportsOf(() => bag.addProp(pelletId, GoodsType.Pellet, 4)),
    fewerPellets: reportsOf(() => bag.useProp(pelletId, GoodsType.Pellet, 2)),
    weaponRemoved: reportsOf(() => bag.useProp(weaponId, GoodsType.Weapon)),
    nothingChanged: reportsOf(() => bag.useProp(missingId, GoodsType.Pellet)),
  };

  const pelletIndex = 1;
  expect(reports).toEqual({
    weaponAdded: [-1],
    pelletAdded: [-1],
    morePellets: [pelletIndex],
    fewerPellets: [pelletIndex],
    weaponRemoved: [-1],
    nothingChanged: [],
  });
});

test('clearing the store of VadidUzira restores the values of a new player', () => {
  const clicker = new VadidUziraData();
  const initialValues = { attack: 1, hp: 100, addSpeed: 1, clickNum: 0, equipment: [], isOpenFallAD: true };
  expect(clicker).toMatchObject(initialValues);

  clicker.addProp(weapon.id, weapon.type);
  clicker.clickNum = 5;
  clicker.isOpenFallAD = false;

  clicker.clearGameData();

  expect(clicker).toMatchObject(initialValues);
  // Clearing also writes the initial values back, so the key exists again with the text 0 instead
  // of 5.
  expect(storage.read('VadidUzira_clickNum')).toBe('0');
});

// Tests both sides of the limit: 101 of 100 coins is refused and takes nothing, while exactly 100
// is accepted and leaves 0.
test('coins can only be spent if there are enough', () => {
  const store = new ZovaraZuzData();
  store.coin = 100;

  expect(store.useCoin(101)).toBe(false);
  expect(store.coin).toBe(100);

  expect(store.useCoin(100)).toBe(true);
  expect(store.coin).toBe(0);
});

test('listeners are notified when the number of coins changes, but not of a refused payment', () => {
  const store = new ZovaraZuzData();
  // Added after the store is created, so only later changes count. The mock also hears bag
  // changes, but this test makes none.
  EventBus.On(EventNames.MVC_CASH_CHANGE, listener, listener.onChange);

  store.coin = 100;
  expect(listener.onChange, 'after a gain').toHaveBeenCalledTimes(1);

  store.useCoin(101);
  // The mock isn't cleared in between, so the counts add up: still 1 after the refusal, then 2
  // after the payment.
  expect(listener.onChange, 'after a refused payment').toHaveBeenCalledTimes(1);

  store.useCoin(100);
  expect(listener.onChange, 'after a payment').toHaveBeenCalledTimes(2);
});
