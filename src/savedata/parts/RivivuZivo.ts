import { EventNames } from '#core/EventNames';
import { fixedSlots, records } from '../fillInDefaults.ts';
import { createPartClass } from '../SavePart.ts';
import type { TypedStack } from '../stacks.ts';
import { addById, countOf, findStack, takeFrom, takeStack } from '../stacks.ts';

/** The stacks in a warehouse, by slot. */
type WarehouseSlots = (TypedStack | null)[];

/**
 * The fields of the one-player mode, followed by those of the two-player mode. The latter have "Db" in their names, and
 * some of them have one value per role.
 */
class RivivuZivoFields {
  rivivuZivoCoin = 0;
  rivivuZivoDiamond = 0;
  rivivuZivoBag = records<TypedStack>();
  /** Id of the weapon in use. 0 means none. */
  rivivuZivoWeapon = 0;
  rivivuZivoWarehouse: WarehouseSlots = [];
  rivivuZivoRoleLevel = 1;
  /** Id of the worn skin. */
  rivivuZivoRoleSkin = 1;
  /** Ids of the skins that the player owns. */
  rivivuZivoRoleSkinList = [1];

  rivivuZivoCoinDb = 0;
  rivivuZivoDiamondDb = 0;
  rivivuZivoBagDb = fixedSlots(records<TypedStack>(), records<TypedStack>());
  rivivuZivoWeaponDb = fixedSlots(0, 0);
  rivivuZivoWarehouseDb: WarehouseSlots = [];
  rivivuZivoRoleLevelDb = fixedSlots(1, 1);
  rivivuZivoRoleSkinDb = fixedSlots(1, 2);
  rivivuZivoRoleSkinListDb = [1, 2];
}

const MONEY_EVENT = EventNames.MVC_RivivuZivo_MONEY;
const BAG_EVENT = EventNames.MVC_RivivuZivo_BAG;

export class RivivuZivo extends createPartClass(RivivuZivoFields, {
  RivivuZivoCoin: { field: 'rivivuZivoCoin', eventBeforeSave: MONEY_EVENT },
  RivivuZivoDiamond: { field: 'rivivuZivoDiamond', eventBeforeSave: MONEY_EVENT },
  RivivuZivoWeapon: { field: 'rivivuZivoWeapon' },
  RivivuZivoRoleLevel: { field: 'rivivuZivoRoleLevel' },
  RivivuZivoRoleSkin: { field: 'rivivuZivoRoleSkin' },
  RivivuZivoCoinDb: { field: 'rivivuZivoCoinDb', eventBeforeSave: MONEY_EVENT },
  RivivuZivoDiamondDb: { field: 'rivivuZivoDiamondDb', eventBeforeSave: MONEY_EVENT },
}) {
  /** Current mode: 1 for one player, 2 for two players. */
  rivivuZivoModel = 2;

  // ---- Bag of the one-player mode

  getRivivuZivoBag(): readonly TypedStack[] {
    return this.gameData.rivivuZivoBag;
  }

  /** Returns how many of an item are in the bag. */
  getRivivuZivoBagId(id: number): number {
    return countOf(this.gameData.rivivuZivoBag, id);
  }

  addRivivuZivoBag(id: number, num: number, type: number): void {
    addById(this.gameData.rivivuZivoBag, { id, num, type });
    this.sendAndSave(BAG_EVENT);
  }

  /** Removes `num` pieces of an item. */
  removeRivivuZivoBag(id: number, num: number): void {
    this.removeFromBag(this.gameData.rivivuZivoBag, id, num);
  }

  /** Removes an item, however many there are. */
  delRivivuZivoBagId(id: number): void {
    takeStack(this.gameData.rivivuZivoBag, id);
    this.sendAndSave(BAG_EVENT);
  }

  clearRivivuZivoBag(): void {
    this.gameData.rivivuZivoBag = [];
    this.sendAndSave(BAG_EVENT);
  }

  // ---- Bags of the two-player mode

  getRivivuZivoBagDb(role: number): TypedStack[] {
    return this.gameData.rivivuZivoBagDb[role]!;
  }

  /** Returns how many of an item are in the bag of a role, 0 or 1. */
  getRivivuZivoBagIdDb(role: number, id: number): number {
    return countOf(this.getRivivuZivoBagDb(role), id);
  }

  addRivivuZivoBagDb(role: number, id: number, num: number, type: number): void {
    addById(this.getRivivuZivoBagDb(role), { id, num, type });
    this.sendAndSave(BAG_EVENT);
  }

  /** Removes `num` pieces of an item. */
  removeRivivuZivoBagDb(role: number, id: number, num: number): void {
    this.removeFromBag(this.getRivivuZivoBagDb(role), id, num);
  }

  /** Removes an item, however many there are. */
  delRivivuZivoBagIdDb(role: number, id: number): void {
    takeStack(this.getRivivuZivoBagDb(role), id);
    this.sendAndSave(BAG_EVENT);
  }

  clearRivivuZivoBagDb(role: number): void {
    this.gameData.rivivuZivoBagDb[role] = [];
    this.sendAndSave(BAG_EVENT);
  }

  /** Sends the event only when the stack is used up. */
  private removeFromBag(bag: TypedStack[], id: number, num: number): void {
    if (!takeFrom(bag, num, id)) return;
    if (findStack(bag, id)) this.saveData();
    else this.sendAndSave(BAG_EVENT);
  }

  // ---- Warehouses. Adding returns false if the slot contains other goods

  /** Returns the stack in a slot, or null if the slot is empty. */
  getRivivuZivoWarehouseIndex(slot: number): TypedStack | null {
    return this.gameData.rivivuZivoWarehouse[slot] ?? null;
  }

  addRivivuZivoWarehouse(id: number, num: number, type: number, slot: number): boolean {
    return this.addToSlot(this.gameData.rivivuZivoWarehouse, slot, { id, num, type });
  }

  /** Empties a slot. */
  delRivivuZivoWarehouseIndex(slot: number): void {
    this.gameData.rivivuZivoWarehouse[slot] = null;
    this.saveData();
  }

  /** Returns the stack in a slot, or null if the slot is empty. */
  getRivivuZivoWarehouseIndexDb(slot: number): TypedStack | null {
    return this.gameData.rivivuZivoWarehouseDb[slot] ?? null;
  }

  addRivivuZivoWarehouseDb(id: number, num: number, type: number, slot: number): boolean {
    return this.addToSlot(this.gameData.rivivuZivoWarehouseDb, slot, { id, num, type });
  }

  /** Empties a slot. */
  delRivivuZivoWarehouseIndexDb(slot: number): void {
    this.gameData.rivivuZivoWarehouseDb[slot] = null;
    this.saveData();
  }

  /** Returns false if the slot contains other goods. */
  private addToSlot(slots: WarehouseSlots, slot: number, goods: TypedStack): boolean {
    const stored = slots[slot];
    if (!stored) slots[slot] = goods;
    else if (stored.id === goods.id) stored.num += goods.num;
    else return false;
    this.saveData();
    return true;
  }

  // ---- Skins, levels and weapons

  hasRivivuZivoRoleSkin(id: number): boolean {
    return this.gameData.rivivuZivoRoleSkinList.includes(id);
  }

  addRivivuZivoRoleSkin(id: number): void {
    this.gameData.rivivuZivoRoleSkinList.push(id);
    this.saveData();
  }

  hasRivivuZivoRoleSkinDb(id: number): boolean {
    return this.gameData.rivivuZivoRoleSkinListDb.includes(id);
  }

  addRivivuZivoRoleSkinDb(id: number): void {
    this.gameData.rivivuZivoRoleSkinListDb.push(id);
    this.saveData();
  }

  getRivivuZivoRoleSkinDb(role: number): number {
    return this.gameData.rivivuZivoRoleSkinDb[role]!;
  }

  setRivivuZivoRoleSkinDb(role: number, id: number): void {
    this.gameData.rivivuZivoRoleSkinDb[role] = id;
    this.saveData();
  }

  getRivivuZivoRoleLevelDb(role: number): number {
    return this.gameData.rivivuZivoRoleLevelDb[role]!;
  }

  setRivivuZivoRoleLevelDb(role: number, level: number): void {
    this.gameData.rivivuZivoRoleLevelDb[role] = level;
    this.saveData();
  }

  getRivivuZivoWeaponDb(role: number): number {
    return this.gameData.rivivuZivoWeaponDb[role]!;
  }

  setRivivuZivoWeaponDb(role: number, id: number): void {
    this.gameData.rivivuZivoWeaponDb[role] = id;
    this.saveData();
  }
}
