import { readdirSync } from 'node:fs';
import { beforeAll, expect, test, vi } from 'vitest';
import { loadTables } from '../table/loadTables.ts';
import { tableFiles } from '../table/order.ts';
import { KeyedRows } from './KeyedRows.ts';
import { Table } from './Table.ts';
import { TableMgr } from './TableMgr.ts';

beforeAll(loadTables);

test('the files fill every table', () => {
  const complaint = vi.spyOn(console, 'error');
  const tables = Object.values(TableMgr.inst).filter((member) => member instanceof Table);
  expect(complaint).not.toHaveBeenCalled();
  expect(tables).toHaveLength(82);
  expect(Object.keys(globalThis.sdata ?? {})).toHaveLength(89);

  const files = readdirSync(new URL('../table/', import.meta.url)).filter((name) => name.endsWith('.js'));
  const loaded = tableFiles.map((name) => `${name}.js`);
  const left = ['Const.js', 'DLmonstor.js', 'GameLevel.js', 'Sheet1.js'];
  expect(files.sort()).toEqual([...loaded, ...left].sort());
});

test('rows are found by their key, as number or text, and keep the order of the file', () => {
  const { sys_RivivuZivoRoleSkin, sys_roleLevelCard, sys_Weapon } = TableMgr.inst;
  expect(sys_RivivuZivoRoleSkin.getData('3')).toBe(sys_RivivuZivoRoleSkin.getData(3));
  expect(sys_RivivuZivoRoleSkin.getArr()[0]?.ID).toBe(1001);
  expect(sys_RivivuZivoRoleSkin.length).toBe(30);
  expect(sys_roleLevelCard.getData(1)?.Level).toBe(1);
  expect(sys_Weapon.getData(1)).toBeDefined();
});

test('what pays and drops names rows that exist', () => {
  const tables = TableMgr.inst;
  const idOf = (amount: string) => Number(amount.split('&')[0]);
  const named = [
    ...tables.sys_HjmWorldMapItem.getArr().flatMap((item) => item.Drop ?? []),
    ...tables.sys_HjmWorldTool.getArr().flatMap((tool) => tool.Material ?? []),
    ...tables.sys_HjmWorldOre.getArr().map((ore) => ore.Resource),
  ];
  expect(named.filter((amount) => !tables.sys_HjmWorldTool.getData(idOf(amount)))).toEqual([]);

  const special = tables.sys_RivivuZivoRoleSkin.getArr().filter((skin) => skin.PayType > 2);
  expect(special.filter((skin) => !tables.sys_RivivuZivoGoods.getData(skin.PayType))).toEqual([]);
});

test('rows with several keys, replaced and removed', () => {
  const rows = new KeyedRows(
    [
      { ID: 3, Lv: 2 },
      { ID: 3, Lv: 1 },
    ],
    ['ID', 'Lv'],
  );
  expect(rows.getData(3, 2)).toBe(rows.getData('3_2'));
  const better = { ID: 3, Lv: 2 };
  rows.addOrReplace(3, better, 2);
  expect(rows.getData(3, 2)).toBe(better);
  expect(rows.length).toBe(2);
  rows.remove(3, 1);
  rows.remove(3, 1);
  expect(rows.length).toBe(1);
});
