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
 * The solo world and the world for two players. "Db" in names means "for two players". Only in `…DbAtkTime` and
 * `…DbHpTime`, it means that attack or health are doubled. Fields for two players have one value per player, or one
 * value that both share.
 */
class HjmWorldFields {
  /** Id of the item in the player's hand. */
  hjmwHandItemId = WOODEN_SWORD;
  /** Items in the bag, sorted by id, highest first. */
  hjmwBagItem = records<Stack>({ id: WOODEN_SWORD, num: 1 });
  /** Coins in the solo world. */
  hjmwCoin = 0;
  /** Diamonds in the solo world. */
  hjmwDiamond = 0;
  /** Level of the player in the solo world. */
  hjmwRoleLevel = 1;
  /** Experience of the player in the solo world. */
  hjmwRoleExp = 0;
  /** Objects in the solo world. */
  // biome-ignore format: one row of the hut per line
  hjmwMapItem = treeTrunksAt(
    [4800, 4896], [4800, 4800], [4800, 4704], [4800, 4992],
    [4896, 4704], [4992, 4704], [5088, 4704],
    [5184, 4704], [5184, 4800], [5184, 4896], [5184, 4992], [5184, 5088],
    [4800, 5088],
  );

  /** Id of the item in the hand of each of the two players. */
  hjmwDbHandItemId = fixedSlots(WOODEN_SWORD, WOODEN_SWORD);
  /** Items in the bag of each of the two players, sorted by id, highest first. */
  hjmwDbBagItem = fixedSlots(
    records<Stack>({ id: WOODEN_SWORD, num: 1 }),
    records<Stack>({ id: WOODEN_SWORD, num: 1 }),
  );
  /** Coins that the two players share. */
  hjmwDbCoin = 0;
  /** Diamonds that the two players share. */
  hjmwDbDiamond = 0;
  /** Objects in the world for two players. */
  // biome-ignore format: one row of the hut per line
  hjmwDbMapItem = treeTrunksAt(
    [4800, 4896], [4800, 4800], [4800, 4704], [4800, 4992],
    [4896, 4704], [4992, 4704], [5088, 4704], [5184, 4704], [5280, 4704],
    [5376, 4704], [5376, 4800], [5376, 4896], [5376, 4992], [5376, 5088],
    [4800, 5088],
  );
  /** Level of each of the two players. */
  hjmwDbRoleLevel = fixedSlots(1, 1);
  /** Experience of each of the two players. */
  hjmwDbRoleExp = fixedSlots(0, 0);
  /** Items in the warehouse that the two players share. */
  hjmwDbWarehouse = records<Stack>();
}

function addByDescendingId(stacks: Stack[], added: Stack): void {
  if (addById(stacks, added)) stacks.sort((a, b) => b.id - a.id);
}

/** With two players, `role` is the index of a player: 0 or 1. */
export class HjmWorld extends createPartClass(HjmWorldFields, {
  /** Coins in the solo world. */
  HjmwCoin: { field: 'hjmwCoin', eventAfterSave: EventNames.MVC_Hjmw_COIN_CHANGE },
  /** Diamonds in the solo world. */
  HjmwDiamond: { field: 'hjmwDiamond', eventAfterSave: EventNames.MVC_Hjmw_COIN_CHANGE },
  /** Level of the player in the solo world. */
  HjmRoleLevel: { field: 'hjmwRoleLevel', eventAfterSave: EventNames.MVC_Hjmw_LEVEL_UP },
  /** Experience of the player in the solo world. */
  HjmRoleExp: { field: 'hjmwRoleExp', eventAfterSave: EventNames.MVC_Hjmw_EXP_CHANGE },
  /** Id of the item in the player's hand, in the solo world. */
  HjmwHandItemId: { field: 'hjmwHandItemId' },
  /** Coins that the two players share. */
  HjmwDbCoin: { field: 'hjmwDbCoin', eventAfterSave: EventNames.MVC_Hjmw_COIN_CHANGE },
  /** Diamonds that the two players share. */
  HjmwDbDiamond: { field: 'hjmwDbDiamond', eventAfterSave: EventNames.MVC_Hjmw_COIN_CHANGE },
}) {
  /** Remaining seconds of doubled attack in the solo world. */
  hjmDbAtkTime = 0;
  /** Remaining seconds of doubled health in the solo world. */
  hjmDbHpTime = 0;
  /** Remaining seconds of doubled attack in the mine. */
  hjmOreDbAtkTime = 0;
  /** Remaining seconds of doubled attack, for each of the two players. */
  hjmDbDbAtkTime = [0, 0];
  /** Remaining seconds of doubled health, for each of the two players. */
  hjmDbDbHpTime = [0, 0];
  /** Ores collected in the current mining trip. */
  HjmMiningBag: TypedStack[] = [];

  /** Adds ores to those of the current mining trip. */
  addHjmMiningBag(type: number, id: number, num: number): void {
    addByType(this.HjmMiningBag, { type, id, num });
    this.saveAndSend(EventNames.MVC_HjmwORE_BAG_CHANGE);
  }

  // ---- Bag of the solo world

  /** Items in the bag, in the solo world. */
  get HjmwBagItems(): readonly Stack[] {
    return this.gameData.hjmwBagItem;
  }

  /** Returns how many of an item are in the bag, in the solo world. */
  getHjmwBagItemNum(id: number): number {
    return countOf(this.gameData.hjmwBagItem, id);
  }

  /** Puts items into the bag, in the solo world. */
  addHjmwBagItem(id: number, num: number): void {
    addByDescendingId(this.gameData.hjmwBagItem, { id, num });
    this.saveAndSend(EventNames.MVC_Hjmw_BAG_CHANGE);
  }

  /** Removes `num` pieces of an item from the bag, in the solo world. */
  removeHjmwBagItem(id: number, num: number): void {
    takeFrom(this.gameData.hjmwBagItem, num, id);
    this.saveAndSend(EventNames.MVC_Hjmw_BAG_CHANGE);
  }

  /** Removes all pieces of an item from the bag, in the solo world. */
  removeAllHjmwBagItem(id: number): void {
    if (takeStack(this.gameData.hjmwBagItem, id)) this.saveAndSend(EventNames.MVC_Hjmw_BAG_CHANGE);
  }

  // ---- Bags of the two roles

  /** Returns the items in the bag of one of the two players. */
  getHjmwDbBagItems(role: number): Stack[] {
    return this.gameData.hjmwDbBagItem[role]!;
  }

  /** Returns how many of an item are in the bag of one of the two players. */
  getHjmwDbBagItemNum(role: number, id: number): number {
    return countOf(this.getHjmwDbBagItems(role), id);
  }

  /** Puts items into the bag of one of the two players. */
  addHjmwDbBagItem(role: number, id: number, num: number): void {
    addByDescendingId(this.getHjmwDbBagItems(role), { id, num });
    this.saveAndSend(EventNames.MVC_HjmwDB_BAG_CHANGE, [role]);
  }

  /** Removes `num` pieces of an item from the bag of one of the two players. */
  removeHjmwDbBagItem(role: number, id: number, num: number): void {
    takeFrom(this.getHjmwDbBagItems(role), num, id);
    this.saveAndSend(EventNames.MVC_HjmwDB_BAG_CHANGE, [role]);
  }

  /** Removes all pieces of an item from the bag of one of the two players. Returns how many there were. */
  removeAllHjmwDbBagItem(role: number, id: number): number {
    const removed = takeStack(this.getHjmwDbBagItems(role), id);
    if (removed) this.saveAndSend(EventNames.MVC_HjmwDB_BAG_CHANGE, [role]);
    return removed?.num ?? 0;
  }

  // ---- Warehouse of the two roles

  /** Returns the items in the warehouse that the two players share. */
  getHjmwDbWarehouse(): readonly Stack[] {
    return this.gameData.hjmwDbWarehouse;
  }

  /** Puts items into the warehouse that the two players share. */
  addHjmwDbWarehouse(id: number, num: number): void {
    addByDescendingId(this.gameData.hjmwDbWarehouse, { id, num });
    this.saveAndSend(EventNames.MVC_HjmwDB_WAREHOUSE_CHANGE);
  }

  /** Removes all pieces of an item from the warehouse of the two players. Returns how many there were. */
  delHjmwDbWarehouse(id: number): number {
    const removed = takeStack(this.gameData.hjmwDbWarehouse, id);
    if (removed) this.saveAndSend(EventNames.MVC_HjmwDB_WAREHOUSE_CHANGE);
    return removed?.num ?? 0;
  }

  // ---- The two roles

  /** Returns the level of one of the two players. */
  getHjmDbRoleLevel(role: number): number {
    return this.gameData.hjmwDbRoleLevel[role]!;
  }

  /** Sets the level of one of the two players. */
  setHjmDbRoleLevel(role: number, level: number): void {
    this.gameData.hjmwDbRoleLevel[role] = level;
    this.saveAndSend(EventNames.MVC_Hjmw_LEVEL_UP);
  }

  /** Returns the experience of one of the two players. */
  getHjmDbRoleExp(role: number): number {
    return this.gameData.hjmwDbRoleExp[role]!;
  }

  /** Sets the experience of one of the two players. */
  setHjmDbRoleExp(role: number, exp: number): void {
    this.gameData.hjmwDbRoleExp[role] = exp;
    this.saveAndSend(EventNames.MVC_Hjmw_EXP_CHANGE, [role]);
  }

  /** Returns the id of the item in the hand of one of the two players. */
  getHjmwDbHandItemId(role: number): number {
    return this.gameData.hjmwDbHandItemId[role]!;
  }

  /** Sets the item in the hand of one of the two players. */
  setHjmwDbHandItemId(role: number, id: number): void {
    this.gameData.hjmwDbHandItemId[role] = id;
    this.saveData();
  }

  // ---- Objects in the worlds

  /** Objects in the solo world. */
  get HjmwMapItem(): readonly MapItem[] {
    return this.gameData.hjmwMapItem;
  }

  /** Puts an object into the solo world. */
  addHjmwMapItem(id: number, x: number, y: number): void {
    this.gameData.hjmwMapItem.push({ id, x, y });
    this.saveData();
  }

  /** Removes the object at this position from the solo world. */
  removeHjmwMapItem(id: number, x: number, y: number): void {
    this.removeFromMap(this.gameData.hjmwMapItem, { id, x, y });
  }

  /** Objects in the world for two players. */
  get HjmwDbMapItem(): readonly MapItem[] {
    return this.gameData.hjmwDbMapItem;
  }

  /** Puts an object into the world for two players. */
  addHjmwDbMapItem(id: number, x: number, y: number): void {
    this.gameData.hjmwDbMapItem.push({ id, x, y });
    this.saveData();
  }

  /** Removes the object at this position from the world for two players. */
  removeHjmwDbMapItem(id: number, x: number, y: number): void {
    this.removeFromMap(this.gameData.hjmwDbMapItem, { id, x, y });
  }

  private removeFromMap(items: MapItem[], { id, x, y }: MapItem): void {
    const index = items.findIndex((item) => item.id === id && item.x === x && item.y === y);
    if (index >= 0) items.splice(index, 1);
    this.saveData();
  }
}
