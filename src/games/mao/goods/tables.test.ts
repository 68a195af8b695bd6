import { beforeAll, expect, test } from 'vitest';
import type { MaoGun } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { getMaoGoodsTable, MaoGoodsType } from '#savedata/parts/DavGoods';
import { loadTables } from '../../../table/loadTables.ts';
import { damagePerSecondOf, GunType, pickRandomTopGun } from './guns.ts';
import { MaoConst } from './MaoConst.ts';

beforeAll(loadTables);

test('soldiers find a gun that shoots in each of the first 290 rows, and nobody falls at its first shot', () => {
  const guns = TableMgr.inst.sys_MaoGun.getArr().slice(0, 290);
  const unfit = guns.filter(
    ({ GunType: type, Bullet, Atk, AimRange, ShootInterval, ShootNum }) =>
      type >= GunType.Gun_End ||
      Bullet !== 1 ||
      Atk < 20 ||
      Atk > 120 ||
      AimRange < 500 ||
      AimRange > 650 ||
      // The bullets of one shot leave 100 ms apart.
      ShootInterval < (ShootNum - 1) * 0.1,
  );
  expect([guns.length, unfit]).toEqual([290, []]);
});

test('whoever pays more for a gun of a kind gets one that does more', () => {
  const guns = TableMgr.inst.sys_MaoGun.getArr().slice(0, 290);
  for (let type = 0; type < GunType.Gun_End; type++) {
    const models = guns.filter(({ GunType: its, Quality }) => its === type && Quality === 0);
    const namesBy = (worth: (gun: MaoGun) => number) =>
      models.toSorted((a, b) => worth(a) - worth(b)).map(({ Name }) => Name);
    expect(namesBy(damagePerSecondOf)).toEqual(namesBy(({ Price }) => Price));
  }
});

test('whatever a boss carries exists and cannot be bought, but for the gun that newcomers get', () => {
  const { sys_MaoBoss, sys_MaoGun } = TableMgr.inst;
  const rewards = sys_MaoBoss.getArr().flatMap(({ RewardsID }) => RewardsID ?? []);
  expect(rewards.map((id) => sys_MaoGun.getData(id)?.Quality)).toEqual([6, 6, 0, 6, 6, 6]);
  expect(sys_MaoGun.getData(1)?.Name).toBe('G36C突击步枪[黑鹰]');
});

test('every quality that a box can hold exists of every kind, and each name is one thing', () => {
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

test('the best armour still lets something through, and a package full of loot pays half an exploration', () => {
  const { sys_Clothing, sys_Helmet, sys_Goods } = TableMgr.inst;
  const best = (rows: readonly { readonly Defense?: number }[]) =>
    Math.max(...rows.map(({ Defense = 0 }) => Defense));
  expect(best(sys_Clothing.getArr()) + best(sys_Helmet.getArr())).toBeLessThan(0.8);

  const sum = (of: 'Price' | 'Weight') => sys_Goods.getArr().reduce((all, row) => all + row[of], 0);
  const load = (sum('Price') / sum('Weight')) * MaoConst.BagWeight;
  expect(load / MaoConst.KanTanCoin).toBeCloseTo(0.5, 1);
});
