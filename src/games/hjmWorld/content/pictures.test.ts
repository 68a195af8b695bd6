/*
 * Checks the game's tables against its drawn content, so that a new table row without a picture
 * fails here. It also keeps monster shadows within a size range.
 */
import { beforeAll, expect, test } from 'vitest';
import { TableMgr } from '#core/TableMgr';
import { loadTables } from '../../../table/loadTables.ts';
import { isWeapon } from '../itemTypes.ts';
import content from './hjmWorld.ts';
import { shaftBlock } from './world/shaft.ts';

// The tests read TableMgr.inst, so the tables must be loaded first.
beforeAll(loadTables);

test('every item, monster and ore in the tables has a picture', () => {
  const { sys_HjmWorldMapItem, sys_HjmWorldTool, sys_HjmWorldOre } = TableMgr.inst;
  const mapObjects = sys_HjmWorldMapItem.getArr();
  // A map object counts as a monster if it has a Level at all, so 0 counts too.
  const monsters = mapObjects.filter(({ Level }) => Level !== undefined);
  const items = sys_HjmWorldTool.getArr();
  const pictureNames = [
    ...mapObjects.map(({ Icon }) => Icon),
    ...items.map(({ Icon }) => Icon),
    // Monsters also have a shadow, and weapons another picture for slots.
    ...monsters.map(({ Icon }) => `${Icon}_0`),
    ...items.filter(isWeapon).map(({ Icon }) => `${Icon}_slot`),
  ];
  const missingPictures = pictureNames.filter((name) => !content.pictures?.[name]);
  expect(missingPictures).toEqual([]);

  // In a mine, each ore is a page of the same block.
  const oreNames = sys_HjmWorldOre.getArr().map(({ Icon }) => Icon);
  // Without an ore controller, includes is skipped and every ore is reported as missing.
  const missingOres = oreNames.filter((name) => !shaftBlock.controllers?.ore?.includes(name));
  expect(missingOres).toEqual([]);
});

test('all monsters are smaller than a cell, but wide enough to be hit', () => {
  const MAX_SIZE_PX = 90;
  const MIN_WIDTH_PX = 64;
  // The shadow of a monster determines where it can be hit.
  const isMonsterShadow = (pictureName: string) => /^(gw|boss)_\d_0$/.test(pictureName);
  const shadows = Object.entries(content.pictures ?? {}).filter(([name]) => isMonsterShadow(name));
  // Keeps the loop below from passing on an empty list. The pattern takes one digit: gw_2_0
  // matches, gw_10_0 doesn't.
  expect(shadows).toHaveLength(12);

  for (const [name, { width, height }] of shadows) {
    expect(width, name).toBeGreaterThanOrEqual(MIN_WIDTH_PX);
    expect(Math.max(width, height), name).toBeLessThanOrEqual(MAX_SIZE_PX);
  }
});
