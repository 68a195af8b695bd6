/*
 * Checks the real table files against `TableMgr`: that each table has rows, that files and tables
 * match, and that ids in one table exist in another. The files are loaded once, and most tests
 * then read the shared `TableMgr.inst`. The last test needs no files, since it changes rows and
 * uses its own `KeyedRows`.
 */
import { readdirSync } from 'node:fs';
import { beforeAll, expect, test, vi } from 'vitest';
import { loadTables } from '../table/loadTables.ts';
import { tableFiles } from '../table/order.ts';
import { KeyedRows } from './KeyedRows.ts';
import { Table } from './Table.ts';
import { TableMgr } from './TableMgr.ts';

beforeAll(loadTables);

test('every table finds its rows in one of the loaded files', () => {
  // The spy has to be in place before the tables are built. A new `TableMgr` is created because
  // `TableMgr.inst` would build its tables only on the first read.
  const reportMissingRows = vi.spyOn(console, 'error');

  // Creating the tables reports those without rows.
  new TableMgr();

  expect(reportMissingRows).not.toHaveBeenCalled();
});

test('every loaded table file is used, except seven that no game needs at present', () => {
  const rowsByFile = Object.entries(globalThis.sdata ?? {});
  expect(rowsByFile).toHaveLength(tableFiles.length);

  const tables = Object.values(TableMgr.inst).filter((member) => member instanceof Table);
  // `getArr` returns the very array that `sdata` holds, so a file counts as used if its array is
  // found by identity. Copying the rows in `Table` would make every file look unused.
  const usedRows = new Set<unknown>(tables.map((table) => table.getArr()));
  const unusedFiles = rowsByFile.filter(([, rows]) => !usedRows.has(rows)).map(([name]) => name);

  // The names come in the order in which the tables were added to `sdata`, so this list depends on
  // the load order.
  expect(unusedFiles).toEqual([
    'frog',
    'attribute',
    'attributeAdd',
    'frogNum',
    'qualityWeight',
    'insect',
    'DuVuEq',
  ]);
});

test('all table files are loaded, except four that are not used', () => {
  const unusedFiles = ['Const.js', 'DLmonstor.js', 'GameLevel.js', 'Sheet1.js'];
  const loadedFiles = tableFiles.map((name) => `${name}.js`);

  const files = readdirSync(new URL('../table/', import.meta.url)).filter((name) => name.endsWith('.js'));

  expect(files.sort()).toEqual([...loadedFiles, ...unusedFiles].sort());
});

test('getData finds a row by its key, as a number or text', () => {
  const { sys_RivivuZivoRoleSkin: skins, sys_roleLevelCard: levels, sys_Weapon: weapons } = TableMgr.inst;

  const skin = skins.getArr()[0]!;
  expect(skins.getData(skin.ID)).toBe(skin);
  expect(skins.getData(String(skin.ID))).toBe(skin);
  expect(weapons.getData(1)?.ID).toBe(1);
  // The key of this table is the level. It has no ids.
  expect(levels.getData(1)?.Level).toBe(1);
});

test('getArr returns the rows of a table in the order of its file', () => {
  const idsFrom = (first: number, count: number) => Array.from({ length: count }, (_, i) => first + i);

  // The file of this table isn't sorted by id.
  const ids = TableMgr.inst.sys_RivivuZivoRoleSkin.getArr().map(({ ID }) => ID);

  // The ids 1001 to 1010 come first, then 1 to 20.
  expect(ids).toEqual([...idsFrom(1001, 10), ...idsFrom(1, 20)]);
});

test('drops and materials are items that exist', () => {
  const tables = TableMgr.inst;
  // An entry starts with the id, up to the first `&`: '12&5' gives 12.
  const idOf = (entry: string) => Number(entry.split('&')[0]);
  const entries = [
    ...tables.sys_HjmWorldMapItem.getArr().flatMap((item) => item.Drop ?? []),
    ...tables.sys_HjmWorldTool.getArr().flatMap((tool) => tool.Material ?? []),
    ...tables.sys_HjmWorldOre.getArr().map((ore) => ore.Resource),
  ];

  const unknownEntries = entries.filter((entry) => !tables.sys_HjmWorldTool.getData(idOf(entry)));

  expect(unknownEntries).toEqual([]);
});

test('skins that are sold for goods cost goods that exist', () => {
  const tables = TableMgr.inst;
  // 1 and 2 stand for money. Any other pay type is the id of the goods.
  const skinsSoldForGoods = tables.sys_RivivuZivoRoleSkin.getArr().filter((skin) => skin.PayType > 2);

  const skinsWithUnknownPrice = skinsSoldForGoods.filter(
    (skin) => !tables.sys_RivivuZivoGoods.getData(skin.PayType),
  );

  expect(skinsWithUnknownPrice).toEqual([]);
});

test('rows with several key columns can be found, replaced and removed', () => {
  const [firstRow, secondRow] = [
    { ID: 3, Lv: 2 },
    { ID: 3, Lv: 1 },
  ];
  const rows = new KeyedRows([firstRow, secondRow], ['ID', 'Lv']);
  expect(rows.getData(3, 2)).toBe(firstRow);
  expect(rows.getData('3_2')).toBe(firstRow);

  const replacement = { ID: 3, Lv: 2 };
  // The key '3_2' exists, so only the index changes and the length stays 2.
  rows.addOrReplace(3, replacement, 2);
  expect(rows.getData(3, 2)).toBe(replacement);
  expect(rows.length).toBe(2);

  // The second call finds no row. Without the index check in `remove`, `splice(-1, 1)` would then
  // delete the last row.
  rows.remove(3, 1);
  expect(rows.length).toBe(1);
  // The row is already gone, so nothing else may be removed.
  rows.remove(3, 1);
  expect(rows.length).toBe(1);
});
