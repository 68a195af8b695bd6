import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { MemoryStorage, storage, useStorage } from '#engine';
import { VadidUziraData } from '../vadidUzira/VadidUziraData.ts';
import { ZovaraZuzData } from '../zovaraZuz/ZovaraZuzData.ts';
import { ZovaraZuzEvents } from './ZovaraZuzEvents.ts';

const listener = { onChange: vi.fn() };

beforeEach(() => {
  useStorage(new MemoryStorage());
  listener.onChange.mockClear();
  EventBus.On(ZovaraZuzEvents.MVC_UPDATE_EQUIPMENT_LIST, listener, listener.onChange);
});
afterEach(() => {
  EventBus.offAllCaller(listener);
  useStorage(null);
});

test('a new player has the initial values, and all of them are stored', () => {
  const { attack, hp, coin, equipment, damageMultiple, dropMultiple, isOpenHpAD } = new ZovaraZuzData();
  expect([attack, hp, coin, equipment, damageMultiple, dropMultiple, isOpenHpAD]).toEqual([
    10,
    200,
    0,
    [],
    1,
    1,
    false,
  ]);
  expect(storage.read('ZovaraZuz_coin')).toBe('0');
  expect(storage.read('ZovaraZuz_equipment')).toBe('[]');

  const clicker = new VadidUziraData();
  expect([clicker.attack, clicker.hp, clicker.addSpeed, clicker.clickNum]).toEqual([1, 100, 1, 0]);
});

test('changed values are kept when the game is restarted', () => {
  const savedStore = new ZovaraZuzData();
  for (let pill = 0; pill < 10; pill++) savedStore.damageMultiple += 0.1;
  savedStore.isOpenAttackAD = true;
  savedStore.addProp(1, 0);
  const reopenedStore = new ZovaraZuzData();
  expect(reopenedStore.damageMultiple).toBe(savedStore.damageMultiple);
  expect(reopenedStore.isOpenAttackAD).toBe(true);
  expect(reopenedStore.equipment).toEqual([{ id: 1, type: 0, count: 1 }]);
});

test.each([
  ['ZovaraZuz_attack', 'strong', 'attack', 10],
  ['ZovaraZuz_hp', '', 'hp', 200],
  ['ZovaraZuz_hp', '0', 'hp', 200],
  ['ZovaraZuz_hp', '-5', 'hp', 200],
  ['ZovaraZuz_coin', 'undefined', 'coin', 0],
  ['ZovaraZuz_isOpenHpAD', 'true', 'isOpenHpAD', false],
  ['ZovaraZuz_equipment', '{"id":1}', 'equipment', []],
  ['ZovaraZuz_equipment', '[{"id":1,', 'equipment', []],
  ['ZovaraZuz_equipment', '[7,{"id":2,"type":1,"count":3}]', 'equipment', [{ id: 2, type: 1, count: 3 }]],
] as const)(
  'if %s contains the invalid text "%s", the initial value is used',
  (key, text, property, expectedValue) => {
    storage.write(key, text);
    expect(new ZovaraZuzData()[property]).toEqual(expectedValue);
  },
);

test.each([
  ['1', true, true],
  ['2', true, false],
  ['0', false, false],
  ['true', false, false],
])('a bonus stored as "%s" is on in VadidUzira: %s, in ZovaraZuz: %s', (text, clicker, eater) => {
  storage.write('VadidUzira_isOpenAttackAD', text);
  storage.write('ZovaraZuz_isOpenAttackAD', text);
  expect([new VadidUziraData().isOpenAttackAD, new ZovaraZuzData().isOpenAttackAD]).toEqual([clicker, eater]);
});

test('the bonus for pellet drops is on at every start', () => {
  storage.write('VadidUzira_isOpenFallAD', '0');
  expect(new VadidUziraData().isOpenFallAD).toBe(true);
  expect(storage.read('VadidUzira_isOpenFallAD')).toBe('1');
});

test('the bag counts goods by kind and reports which entry has changed', () => {
  const store = new ZovaraZuzData();
  store.addProp(1, 0);
  store.addProp(1, 1);
  store.addProp(1, 1, 4);
  store.useProp(1, 1, 2);
  store.useProp(9, 1);
  expect(store.equipment).toEqual([
    { id: 1, type: 0, count: 1 },
    { id: 1, type: 1, count: 3 },
  ]);
  store.useProp(1, 0, 5);
  expect(store.equipment).toEqual([{ id: 1, type: 1, count: 3 }]);
  expect(listener.onChange.mock.calls).toEqual([[-1], [-1], [1], [1], [-1]]);
});

test('clearing the store restores the initial values', () => {
  const clicker = new VadidUziraData();
  clicker.addProp(1, 0);
  clicker.clickNum = 5;
  clicker.isOpenFallAD = false;
  clicker.clearGameData();
  expect([clicker.equipment, clicker.clickNum, clicker.isOpenFallAD]).toEqual([[], 0, true]);
  expect(storage.read('VadidUzira_clickNum')).toBe('0');
});

test('coins can only be spent if there are enough', () => {
  const store = new ZovaraZuzData();
  EventBus.On(EventNames.MVC_CASH_CHANGE, listener, listener.onChange);
  store.coin = 100;
  expect([store.useCoin(101), store.useCoin(100), store.coin]).toEqual([false, true, 0]);
  expect(listener.onChange).toHaveBeenCalledTimes(2);
});
