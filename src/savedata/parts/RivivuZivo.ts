import { EventNames } from '#core/EventNames';
import { fixedSlots, records } from '../fillInDefaults.ts';
import { createPartClass } from '../SavePart.ts';
import type { TypedStack } from '../stacks.ts';
import { addById, countOf, findStack, takeFrom, takeStack } from '../stacks.ts';

/** The stacks in a warehouse, by slot. */
type WarehouseSlots = (TypedStack | null)[];

/**
 * The mode for one player and the mode for two players. "Db" in names means "for two players". Fields for two players
 * have one value per player, or one value that both share.
 */
class RivivuZivoFields {
  /** Cash, with one player. */
  rivivuZivoCoin = 0;
  /** Diamonds, with one player. */
  rivivuZivoDiamond = 0;
  /** Items in the bag, with one player. */
  rivivuZivoBag = records<TypedStack>();
  /** Id of the weapon in use, with one player. 0: none. */
  rivivuZivoWeapon = 0;
  /** Goods in the warehouse, with one player. */
  rivivuZivoWarehouse: WarehouseSlots = [];
  /** Level of the player, with one player. */
  rivivuZivoRoleLevel = 1;
  /** Id of the worn skin, with one player. */
  rivivuZivoRoleSkin = 1;
  /** Ids of the skins that the player owns, with one player. */
  rivivuZivoRoleSkinList = [1];

  /** Cash that the two players share. */
  rivivuZivoCoinDb = 0;
  /** Diamonds that the two players share. */
  rivivuZivoDiamondDb = 0;
  /** Items in the bag of each of the two players. */
  rivivuZivoBagDb = fixedSlots(records<TypedStack>(), records<TypedStack>());
  /** Id of the weapon of each of the two players. 0: none. */
  rivivuZivoWeaponDb = fixedSlots(0, 0);
  /** Goods in the warehouse that the two players share. */
  rivivuZivoWarehouseDb: WarehouseSlots = [];
  /** Level of each of the two players. */
  rivivuZivoRoleLevelDb = fixedSlots(1, 1);
  /** Id of the skin that each of the two players wears. */
  rivivuZivoRoleSkinDb = fixedSlots(1, 2);
  /** Ids of the skins that the two players own together. */
  rivivuZivoRoleSkinListDb = [1, 2];
}

const MONEY_EVENT = EventNames.MVC_RivivuZivo_MONEY;
const BAG_EVENT = EventNames.MVC_RivivuZivo_BAG;

/** With two players, `role` is the index of a player: 0 or 1. */
export class RivivuZivo extends createPartClass(RivivuZivoFields, {
  /** Cash, with one player. */
  RivivuZivoCoin: { field: 'rivivuZivoCoin', eventBeforeSave: MONEY_EVENT },
  /** Diamonds, with one player. */
  RivivuZivoDiamond: { field: 'rivivuZivoDiamond', eventBeforeSave: MONEY_EVENT },
  /** Id of the weapon in use, with one player. 0: none. */
  RivivuZivoWeapon: { field: 'rivivuZivoWeapon' },
  /** Level of the player, with one player. */
  RivivuZivoRoleLevel: { field: 'rivivuZivoRoleLevel' },
  /** Id of the worn skin, with one player. */
  RivivuZivoRoleSkin: { field: 'rivivuZivoRoleSkin' },
  /** Cash that the two players share. */
  RivivuZivoCoinDb: { field: 'rivivuZivoCoinDb', eventBeforeSave: MONEY_EVENT },
  /** Diamonds that the two players share. */
  RivivuZivoDiamondDb: { field: 'rivivuZivoDiamondDb', eventBeforeSave: MONEY_EVENT },
}) {
  /** Number of players in the current mode: 1 or 2. */
  rivivuZivoModel = 2;

  // ---- Bag of the one-player mode

  /** Returns the items in the bag, with one player. */
  getRivivuZivoBag(): readonly TypedStack[] {
    return this.gameData.rivivuZivoBag;
  }

  /** Returns how many of an item are in the bag, with one player. */
  getRivivuZivoBagId(id: number): number {
    return countOf(this.gameData.rivivuZivoBag, id);
  }

  /** Puts items into the bag, with one player. */
  addRivivuZivoBag(id: number, num: number, type: number): void {
    addById(this.gameData.rivivuZivoBag, { id, num, type });
    this.sendAndSave(BAG_EVENT);
  }

  /** Removes `num` pieces of an item from the bag, with one player. */
  removeRivivuZivoBag(id: number, num: number): void {
    this.removeFromBag(this.gameData.rivivuZivoBag, id, num);
  }

  /** Removes all pieces of an item from the bag, with one player. */
  delRivivuZivoBagId(id: number): void {
    takeStack(this.gameData.rivivuZivoBag, id);
    this.sendAndSave(BAG_EVENT);
  }

  /** Removes everything from the bag, with one player. */
  clearRivivuZivoBag(): void {
    this.gameData.rivivuZivoBag = [];
    this.sendAndSave(BAG_EVENT);
  }

  // ---- Bags of the two-player mode

  /** Returns the items in the bag of one of the two players. */
  getRivivuZivoBagDb(role: number): TypedStack[] {
    return this.gameData.rivivuZivoBagDb[role]!;
  }

  /** Returns how many of an item are in the bag of one of the two players. */
  getRivivuZivoBagIdDb(role: number, id: number): number {
    return countOf(this.getRivivuZivoBagDb(role), id);
  }

  /** Puts items into the bag of one of the two players. */
  addRivivuZivoBagDb(role: number, id: number, num: number, type: number): void {
    addById(this.getRivivuZivoBagDb(role), { id, num, type });
    this.sendAndSave(BAG_EVENT);
  }

  /** Removes `num` pieces of an item from the bag of one of the two players. */
  removeRivivuZivoBagDb(role: number, id: number, num: number): void {
    this.removeFromBag(this.getRivivuZivoBagDb(role), id, num);
  }

  /** Removes all pieces of an item from the bag of one of the two players. */
  delRivivuZivoBagIdDb(role: number, id: number): void {
    takeStack(this.getRivivuZivoBagDb(role), id);
    this.sendAndSave(BAG_EVENT);
  }

  /** Removes everything from the bag of one of the two players. */
  clearRivivuZivoBagDb(role: number): void {
    this.gameData.rivivuZivoBagDb[role] = [];
    this.sendAndSave(BAG_EVENT);
  }

  /** Removes `num` pieces of an item. Sends the event only if none are left. */
  private removeFromBag(bag: TypedStack[], id: number, num: number): void {
    if (!takeFrom(bag, num, id)) return;
    if (findStack(bag, id)) this.saveData();
    else this.sendAndSave(BAG_EVENT);
  }

  // ---- Warehouses

  /** Returns the goods in a slot of the warehouse, with one player. Null: the slot is empty. */
  getRivivuZivoWarehouseIndex(slot: number): TypedStack | null {
    return this.gameData.rivivuZivoWarehouse[slot] ?? null;
  }

  /** Puts goods into a slot of the warehouse, with one player. Returns false if the slot contains other goods. */
  addRivivuZivoWarehouse(id: number, num: number, type: number, slot: number): boolean {
    return this.addToSlot(this.gameData.rivivuZivoWarehouse, slot, { id, num, type });
  }

  /** Empties a slot of the warehouse, with one player. */
  delRivivuZivoWarehouseIndex(slot: number): void {
    this.gameData.rivivuZivoWarehouse[slot] = null;
    this.saveData();
  }

  /** Returns the goods in a slot of the warehouse of the two players. Null: the slot is empty. */
  getRivivuZivoWarehouseIndexDb(slot: number): TypedStack | null {
    return this.gameData.rivivuZivoWarehouseDb[slot] ?? null;
  }

  /** Puts goods into a slot of the warehouse of the two players. Returns false if the slot contains other goods. */
  addRivivuZivoWarehouseDb(id: number, num: number, type: number, slot: number): boolean {
    return this.addToSlot(this.gameData.rivivuZivoWarehouseDb, slot, { id, num, type });
  }

  /** Empties a slot of the warehouse of the two players. */
  delRivivuZivoWarehouseIndexDb(slot: number): void {
    this.gameData.rivivuZivoWarehouseDb[slot] = null;
    this.saveData();
  }

  /** Puts goods into a slot. Returns false if the slot contains other goods. */
  private addToSlot(slots: WarehouseSlots, slot: number, goods: TypedStack): boolean {
    const stored = slots[slot];
    if (!stored) slots[slot] = goods;
    else if (stored.id === goods.id) stored.num += goods.num;
    else return false;
    this.saveData();
    return true;
  }

  // ---- Skins, levels and weapons

  /** Whether the player owns a skin, with one player. */
  hasRivivuZivoRoleSkin(id: number): boolean {
    return this.gameData.rivivuZivoRoleSkinList.includes(id);
  }

  /** Gives a skin to the player, with one player. */
  addRivivuZivoRoleSkin(id: number): void {
    this.gameData.rivivuZivoRoleSkinList.push(id);
    this.saveData();
  }

  /** Whether the two players own a skin. */
  hasRivivuZivoRoleSkinDb(id: number): boolean {
    return this.gameData.rivivuZivoRoleSkinListDb.includes(id);
  }

  /** Gives a skin to the two players. */
  addRivivuZivoRoleSkinDb(id: number): void {
    this.gameData.rivivuZivoRoleSkinListDb.push(id);
    this.saveData();
  }

  /** Returns the id of the skin that one of the two players wears. */
  getRivivuZivoRoleSkinDb(role: number): number {
    return this.gameData.rivivuZivoRoleSkinDb[role]!;
  }

  /** Sets the skin that one of the two players wears. */
  setRivivuZivoRoleSkinDb(role: number, id: number): void {
    this.gameData.rivivuZivoRoleSkinDb[role] = id;
    this.saveData();
  }

  /** Returns the level of one of the two players. */
  getRivivuZivoRoleLevelDb(role: number): number {
    return this.gameData.rivivuZivoRoleLevelDb[role]!;
  }

  /** Sets the level of one of the two players. */
  setRivivuZivoRoleLevelDb(role: number, level: number): void {
    this.gameData.rivivuZivoRoleLevelDb[role] = level;
    this.saveData();
  }

  /** Returns the id of the weapon of one of the two players. 0: none. */
  getRivivuZivoWeaponDb(role: number): number {
    return this.gameData.rivivuZivoWeaponDb[role]!;
  }

  /** Sets the weapon of one of the two players. 0: none. */
  setRivivuZivoWeaponDb(role: number, id: number): void {
    this.gameData.rivivuZivoWeaponDb[role] = id;
    this.saveData();
  }
}
