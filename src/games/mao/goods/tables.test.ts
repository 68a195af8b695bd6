import { beforeAll, expect, test } from 'vitest';
import type { MaoGun } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { getMaoGoodsTable, MaoGoodsType } from '#savedata/parts/DavGoods';
import { loadTables } from '../../../table/loadTables.ts';
import { damagePerSecondOf, GunType, pickRandomTopGun } from './guns.ts';
import { MaoConst } from './MaoConst.ts';

beforeAll(loadTables);

test('the first 290 rows of the gun table are guns with balanced values', () => {
  const guns = TableMgr.inst.sys_MaoGun.getArr().slice(0, 290);
  const unbalancedGuns = guns.filter(
    ({ GunType: type, Bullet, Atk, AimRange, ShootInterval, ShootNum }) =>
      type >= GunType.Gun_End ||
      Bullet !== 1 ||
      Atk < 20 ||
      Atk > 120 ||
      AimRange < 500 ||
      AimRange > 650 ||
      // The bullets of one shot are fired 100 ms apart.
      ShootInterval < (ShootNum - 1) * 0.1,
  );
  expect([guns.length, unbalancedGuns]).toEqual([290, []]);
});

test('among guns of the same type, a more expensive one does more damage', () => {
  const guns = TableMgr.inst.sys_MaoGun.getArr().slice(0, 290);
  for (let type = 0; type < GunType.Gun_End; type++) {
    const models = guns.filter(({ GunType: gunType, Quality }) => gunType === type && Quality === 0);
    const namesSortedBy = (value: (gun: MaoGun) => number) =>
      models.toSorted((a, b) => value(a) - value(b)).map(({ Name }) => Name);
    expect(namesSortedBy(damagePerSecondOf)).toEqual(namesSortedBy(({ Price }) => Price));
  }
});

test("the guns of bosses can't be bought, except for the starter gun", () => {
  const { sys_MaoBoss, sys_MaoGun } = TableMgr.inst;
  const rewards = sys_MaoBoss.getArr().flatMap(({ RewardsID }) => RewardsID ?? []);
  expect(rewards.map((id) => sys_MaoGun.getData(id)?.Quality)).toEqual([6, 6, 0, 6, 6, 6]);
  expect(sys_MaoGun.getData(1)?.Name).toBe('G36C突击步枪[黑鹰]');
});

test('each type of equipment has items of all qualities with unique names', () => {
  for (const type of [
    MaoGoodsType.Goods_qx,
    MaoGoodsType.Goods_yf,
    MaoGoodsType.Goods_tk,
    MaoGoodsType.Goods_bb,
  ]) {
    const rows = getMaoGoodsTable(type)!.getArr();
    expect(new Set(rows.map(({ Quality }) => Quality)).size).toBe(7);
    expect(new Set(rows.map(({ Name }) => Name)).size).toBe(rows.length);
  }
  expect(pickRandomTopGun()?.Quality).toBe(5);
});

test("the best armour doesn't absorb all damage, and a full package of loot pays for half an exploration", () => {
  const { sys_Clothing, sys_Helmet, sys_Goods } = TableMgr.inst;
  const maxDefence = (rows: readonly { readonly Defense?: number }[]) =>
    Math.max(...rows.map(({ Defense = 0 }) => Defense));
  expect(maxDefence(sys_Clothing.getArr()) + maxDefence(sys_Helmet.getArr())).toBeLessThan(0.8);

  const totalOf = (column: 'Price' | 'Weight') =>
    sys_Goods.getArr().reduce((all, row) => all + row[column], 0);
  const packageValue = (totalOf('Price') / totalOf('Weight')) * MaoConst.BagWeight;
  expect(packageValue / MaoConst.KanTanCoin).toBeCloseTo(0.5, 1);
});
