import { beforeAll, expect, test } from 'vitest';
import { TableMgr } from '#core/TableMgr';
import { loadTables } from '../../../table/loadTables.ts';
import { isWeapon } from '../itemTypes.ts';
import content from './hjmWorld.ts';
import { shaftBlock } from './world/shaft.ts';

beforeAll(loadTables);

test('every item, monster and ore in the tables has a picture', () => {
  const { sys_HjmWorldMapItem, sys_HjmWorldTool, sys_HjmWorldOre } = TableMgr.inst;
  const standing = sys_HjmWorldMapItem.getArr();
  const monsters = standing.filter(({ Level }) => Level !== undefined);
  const wanted = [...standing, ...sys_HjmWorldTool.getArr()].map(({ Icon }) => Icon);
  wanted.push(...monsters.map(({ Icon }) => `${Icon}_0`));
  const weapons = sys_HjmWorldTool.getArr().filter(isWeapon);
  wanted.push(...weapons.map(({ Icon }) => `${Icon}_slot`));
  expect(wanted.filter((icon) => !content.pictures?.[icon])).toEqual([]);
  const blocks = sys_HjmWorldOre.getArr().map(({ Icon }) => Icon);
  expect(blocks.filter((icon) => !shaftBlock.controllers?.ore?.includes(icon))).toEqual([]);
});

test('all monsters are narrower than a cell, but large enough to be hit', () => {
  const places = Object.entries(content.pictures ?? {}).filter(([name]) => /^(gw|boss)_\d_0$/.test(name));
  expect(places).toHaveLength(12);
  for (const [name, { width, height }] of places) {
    expect(width, name).toBeGreaterThanOrEqual(64);
    expect(Math.max(width, height), name).toBeLessThanOrEqual(90);
  }
});
