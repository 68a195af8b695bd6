/*
 * Checks the balance of the game's data tables, not the behaviour of single functions. The tables
 * are loaded once, and each test then reads their rows and compares them with fixed limits or with
 * each other. An edit to a table can therefore fail a test here without any change in code.
 */
import { beforeAll, expect, test } from 'vitest';
import type { MaoGun } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { getMaoGoodsTable } from '#savedata/parts/DavGoods';
import { loadTables } from '../../../table/loadTables.ts';
import { EQUIPMENT_TYPES } from './goods.ts';
import { damagePerSecondOf, GunType, pickRandomTopGun, TOP_ORDINARY_QUALITY } from './guns.ts';
import { MaoConst } from './MaoConst.ts';

beforeAll(loadTables);

/** Melee weapons follow in the rows below the guns. */
const GUN_COUNT = 290;
/**
 * A function, because the rows exist only after `beforeAll` has loaded the tables.
 */
const gunRows = () => TableMgr.inst.sys_MaoGun.getArr().slice(0, GUN_COUNT);
/** The shop leaves out guns of this quality. They can only be won from bosses. */
const TROPHY_QUALITY = TOP_ORDINARY_QUALITY + 1;

test('the damage, range and firing rate of all guns are within balanced limits', () => {
  // A shot of 3 bullets needs a `ShootInterval` of at least (3 - 1) * 0.1 = 0.2 seconds.
  const bulletIntervalSeconds = 0.1;
  const isBalanced = ({ GunType: type, Bullet, Atk, AimRange, ShootInterval, ShootNum }: MaoGun) =>
    type < GunType.Gun_End &&
    Bullet === 1 &&
    Atk >= 20 &&
    Atk <= 120 &&
    AimRange >= 500 &&
    AimRange <= 650 &&
    // All bullets of one shot are fired before the next shot.
    ShootInterval >= (ShootNum - 1) * bulletIntervalSeconds;

  // `slice` returns fewer rows without an error if the table shrinks, so the length is checked
  // first.
  expect(gunRows()).toHaveLength(GUN_COUNT);
  // Comparing the failing rows with an empty list makes a failure print the guns concerned.
  expect(gunRows().filter((gun) => !isBalanced(gun))).toEqual([]);
});

test('among guns of the same type and the lowest quality, a more expensive one does more damage', () => {
  for (let type = 0; type < GunType.Gun_End; type++) {
    const models = gunRows().filter((gun) => gun.GunType === type && gun.Quality === 0);
    // The sort is stable, so guns with equal values stay in table order.
    const namesSortedBy = (value: (gun: MaoGun) => number) =>
      models.toSorted((a, b) => value(a) - value(b)).map(({ Name }) => Name);
    expect(namesSortedBy(damagePerSecondOf)).toEqual(namesSortedBy(({ Price }) => Price));
  }
});

test("the shop doesn't sell the guns that bosses drop, except for the starter gun", () => {
  const { sys_MaoBoss, sys_MaoGun } = TableMgr.inst;
  const starterGun = sys_MaoGun.getData(1)!;

  // The table also has rows for future bosses, who don't have a gun yet.
  const bossGuns = sys_MaoBoss.getArr().flatMap(({ RewardsID }) => sys_MaoGun.getData(RewardsID) ?? []);
  // Leaves the boss guns below or above quality 6, which is 5 + 1.
  const bossGunsInShop = bossGuns.filter(({ Quality }) => Quality !== TROPHY_QUALITY);

  expect(bossGuns).toHaveLength(6);
  expect(bossGunsInShop).toEqual([starterGun]);
  expect(starterGun).toMatchObject({ Name: 'G36C突击步枪[黑鹰]', Quality: 0 });
});

test('each type of equipment has items of all qualities with unique names', () => {
  const allQualities = Array.from({ length: TROPHY_QUALITY + 1 }, (_, quality) => quality);
  for (const type of EQUIPMENT_TYPES) {
    const rows = getMaoGoodsTable(type)!.getArr();
    const qualities = new Set(rows.map(({ Quality }) => Quality));
    const names = new Set(rows.map(({ Name }) => Name));
    // `sort()` without a comparator compares as text, which matches numeric order while qualities
    // have one digit.
    expect([...qualities].sort(), `type ${type}`).toEqual(allQualities);
    expect(names.size, `type ${type}`).toBe(rows.length);
  }
});

test('`pickRandomTopGun()` returns a gun of the highest quality that the shop sells', () => {
  // The pick is random, so this must hold for every candidate. With no candidates the result is
  // `undefined` and the test fails.
  expect(pickRandomTopGun()?.Quality).toBe(TOP_ORDINARY_QUALITY);
});

test('at least a fifth of the damage gets through the best armour', () => {
  const { sys_Clothing, sys_Helmet } = TableMgr.inst;
  const maxDefence = (rows: readonly { readonly Defense?: number }[]) =>
    Math.max(...rows.map(({ Defense = 0 }) => Defense));
  // The shares of armour and helmet add up, as in `armourBonus()`.
  expect(maxDefence(sys_Clothing.getArr()) + maxDefence(sys_Helmet.getArr())).toBeLessThan(0.8);
});

test('a full package of trade goods is worth half the price of a reward box', () => {
  const tradeGoods = TableMgr.inst.sys_Goods.getArr();
  const totalPrice = tradeGoods.reduce((sum, { Price }) => sum + Price, 0);
  const totalWeight = tradeGoods.reduce((sum, { Weight }) => sum + Weight, 0);
  // Total price by total weight, as if one piece of each were carried, so heavy goods count for
  // more.
  const averagePricePerWeight = totalPrice / totalWeight;

  const packageValue = averagePricePerWeight * MaoConst.BagWeight;

  // One digit of precision accepts a difference below 0.05, so roughly 0.45 to 0.55.
  expect(packageValue / MaoConst.KanTanCoin).toBeCloseTo(0.5, 1);
});
