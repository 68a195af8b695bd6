import { EventNames } from '#core/EventNames';
import { fixedSlots, records } from '../fillInDefaults.ts';
import { createPartClass } from '../SavePart.ts';
import type { Stack, TypedStack } from '../stacks.ts';
import { addById, addByType, countOf, takeFrom, takeStack } from '../stacks.ts';

/** An object in the world. Its position is in pixels. */
export interface MapItem {
  readonly id: number;
  readonly x: number;
  readonly y: number;
}

const WOODEN_SWORD = 10001;

/** Tree trunks that form the hut in a new world. */
function treeTrunksAt(...positions: [x: number, y: number][]): MapItem[] {
  return records(...positions.map(([x, y]) => ({ id: 4, x, y })));
}

/**
 * The fields of the solo world, followed by those of the two-player world. The latter have "Db" in their names, and
 * some of them have one value per role.
 */
class HjmWorldFields {
  /** Id of the item in the player's hand. */
  hjmwHandItemId = WOODEN_SWORD;
  /** Items in the bag, sorted by id, highest first. */
  hjmwBagItem = records<Stack>({ id: WOODEN_SWORD, num: 1 });
  hjmwCoin = 0;
  hjmwDiamond = 0;
  hjmwRoleLevel = 1;
  hjmwRoleExp = 0;
  // biome-ignore format: one row of the hut per line
  /** Objects in the world. */
  hjmwMapItem = treeTrunksAt(
    [4800, 4896], [4800, 4800], [4800, 4704], [4800, 4992],
    [4896, 4704], [4992, 4704], [5088, 4704],
    [5184, 4704], [5184, 4800], [5184, 4896], [5184, 4992], [5184, 5088],
    [4800, 5088],
  );

  hjmwDbHandItemId = fixedSlots(WOODEN_SWORD, WOODEN_SWORD);
  hjmwDbBagItem = fixedSlots(
    records<Stack>({ id: WOODEN_SWORD, num: 1 }),
    records<Stack>({ id: WOODEN_SWORD, num: 1 }),
  );
  hjmwDbCoin = 0;
  hjmwDbDiamond = 0;
  // biome-ignore format: one row of the hut per line
  hjmwDbMapItem = treeTrunksAt(
    [4800, 4896], [4800, 4800], [4800, 4704], [4800, 4992],
    [4896, 4704], [4992, 4704], [5088, 4704], [5184, 4704], [5280, 4704],
    [5376, 4704], [5376, 4800], [5376, 4896], [5376, 4992], [5376, 5088],
    [4800, 5088],
  );
  hjmwDbRoleLevel = fixedSlots(1, 1);
  hjmwDbRoleExp = fixedSlots(0, 0);
  /** Shared by both roles. */
  hjmwDbWarehouse = records<Stack>();
}

function addByDescendingId(stacks: Stack[], added: Stack): void {
  if (addById(stacks, added)) stacks.sort((a, b) => b.id - a.id);
}

export class HjmWorld extends createPartClass(HjmWorldFields, {
  HjmwCoin: { field: 'hjmwCoin', eventAfterSave: EventNames.MVC_Hjmw_COIN_CHANGE },
  HjmwDiamond: { field: 'hjmwDiamond', eventAfterSave: EventNames.MVC_Hjmw_COIN_CHANGE },
  HjmRoleLevel: { field: 'hjmwRoleLevel', eventAfterSave: EventNames.MVC_Hjmw_LEVEL_UP },
  HjmRoleExp: { field: 'hjmwRoleExp', eventAfterSave: EventNames.MVC_Hjmw_EXP_CHANGE },
  HjmwHandItemId: { field: 'hjmwHandItemId' },
  HjmwDbCoin: { field: 'hjmwDbCoin', eventAfterSave: EventNames.MVC_Hjmw_COIN_CHANGE },
  HjmwDbDiamond: { field: 'hjmwDbDiamond', eventAfterSave: EventNames.MVC_Hjmw_COIN_CHANGE },
}) {
  /** Remaining seconds of doubled attack in the solo world. */
  hjmDbAtkTime = 0;
  /** Remaining seconds of doubled health in the solo world. */
  hjmDbHpTime = 0;
  /** Remaining seconds of doubled attack in the mine. */
  hjmOreDbAtkTime = 0;
  /** Remaining seconds of doubled attack in the two-player world, by role. */
  hjmDbDbAtkTime = [0, 0];
  /** Remaining seconds of doubled health in the two-player world, by role. */
  hjmDbDbHpTime = [0, 0];
  /** Ores collected in the current mining trip. */
  HjmMiningBag: TypedStack[] = [];

  addHjmMiningBag(type: number, id: number, num: number): void {
    addByType(this.HjmMiningBag, { type, id, num });
    this.saveAndSend(EventNames.MVC_HjmwORE_BAG_CHANGE);
  }

  // ---- Bag of the solo world

  get HjmwBagItems(): readonly Stack[] {
    return this.gameData.hjmwBagItem;
  }

  /** Returns how many of an item are in the bag. */
  getHjmwBagItemNum(id: number): number {
    return countOf(this.gameData.hjmwBagItem, id);
  }

  addHjmwBagItem(id: number, num: number): void {
    addByDescendingId(this.gameData.hjmwBagItem, { id, num });
    this.saveAndSend(EventNames.MVC_Hjmw_BAG_CHANGE);
  }

  removeHjmwBagItem(id: number, num: number): void {
    takeFrom(this.gameData.hjmwBagItem, num, id);
    this.saveAndSend(EventNames.MVC_Hjmw_BAG_CHANGE);
  }

  /** Removes an item from the bag, however many there are. */
  removeAllHjmwBagItem(id: number): void {
    if (takeStack(this.gameData.hjmwBagItem, id)) this.saveAndSend(EventNames.MVC_Hjmw_BAG_CHANGE);
  }

  // ---- Bags of the two roles

  getHjmwDbBagItems(role: number): Stack[] {
    return this.gameData.hjmwDbBagItem[role]!;
  }

  /** Returns how many of an item are in the bag. */
  getHjmwDbBagItemNum(role: number, id: number): number {
    return countOf(this.getHjmwDbBagItems(role), id);
  }

  addHjmwDbBagItem(role: number, id: number, num: number): void {
    addByDescendingId(this.getHjmwDbBagItems(role), { id, num });
    this.saveAndSend(EventNames.MVC_HjmwDB_BAG_CHANGE, [role]);
  }

  removeHjmwDbBagItem(role: number, id: number, num: number): void {
    takeFrom(this.getHjmwDbBagItems(role), num, id);
    this.saveAndSend(EventNames.MVC_HjmwDB_BAG_CHANGE, [role]);
  }

  /** Removes an item from the bag, however many there are. Returns how many there were. */
  removeAllHjmwDbBagItem(role: number, id: number): number {
    const removed = takeStack(this.getHjmwDbBagItems(role), id);
    if (removed) this.saveAndSend(EventNames.MVC_HjmwDB_BAG_CHANGE, [role]);
    return removed?.num ?? 0;
  }

  // ---- Warehouse of the two roles

  getHjmwDbWarehouse(): readonly Stack[] {
    return this.gameData.hjmwDbWarehouse;
  }

  addHjmwDbWarehouse(id: number, num: number): void {
    addByDescendingId(this.gameData.hjmwDbWarehouse, { id, num });
    this.saveAndSend(EventNames.MVC_HjmwDB_WAREHOUSE_CHANGE);
  }

  /** Removes an item from the warehouse, however many there are. Returns how many there were. */
  delHjmwDbWarehouse(id: number): number {
    const removed = takeStack(this.gameData.hjmwDbWarehouse, id);
    if (removed) this.saveAndSend(EventNames.MVC_HjmwDB_WAREHOUSE_CHANGE);
    return removed?.num ?? 0;
  }

  // ---- The two roles

  getHjmDbRoleLevel(role: number): number {
    return this.gameData.hjmwDbRoleLevel[role]!;
  }

  setHjmDbRoleLevel(role: number, level: number): void {
    this.gameData.hjmwDbRoleLevel[role] = level;
    this.saveAndSend(EventNames.MVC_Hjmw_LEVEL_UP);
  }

  getHjmDbRoleExp(role: number): number {
    return this.gameData.hjmwDbRoleExp[role]!;
  }

  setHjmDbRoleExp(role: number, exp: number): void {
    this.gameData.hjmwDbRoleExp[role] = exp;
    this.saveAndSend(EventNames.MVC_Hjmw_EXP_CHANGE, [role]);
  }

  getHjmwDbHandItemId(role: number): number {
    return this.gameData.hjmwDbHandItemId[role]!;
  }

  setHjmwDbHandItemId(role: number, id: number): void {
    this.gameData.hjmwDbHandItemId[role] = id;
    this.saveData();
  }

  // ---- Objects in the worlds

  get HjmwMapItem(): readonly MapItem[] {
    return this.gameData.hjmwMapItem;
  }

  /** Puts an object into the solo world. */
  addHjmwMapItem(id: number, x: number, y: number): void {
    this.gameData.hjmwMapItem.push({ id, x, y });
    this.saveData();
  }

  removeHjmwMapItem(id: number, x: number, y: number): void {
    this.removeFromMap(this.gameData.hjmwMapItem, { id, x, y });
  }

  get HjmwDbMapItem(): readonly MapItem[] {
    return this.gameData.hjmwDbMapItem;
  }

  /** Puts an object into the two-player world. */
  addHjmwDbMapItem(id: number, x: number, y: number): void {
    this.gameData.hjmwDbMapItem.push({ id, x, y });
    this.saveData();
  }

  removeHjmwDbMapItem(id: number, x: number, y: number): void {
    this.removeFromMap(this.gameData.hjmwDbMapItem, { id, x, y });
  }

  private removeFromMap(items: MapItem[], { id, x, y }: MapItem): void {
    const index = items.findIndex((item) => item.id === id && item.x === x && item.y === y);
    if (index >= 0) items.splice(index, 1);
    this.saveData();
  }
}
