import { EventNames } from '#core/EventNames';
import { fixedSlots, records } from '../fillUp.ts';
import { savePart } from '../SavePart.ts';
import type { TypedStack } from '../stacks.ts';
import { addById, countOf, findStack, takeFrom, takeStack } from '../stacks.ts';

/** A warehouse by the places in it. */
type Slots = (TypedStack | null)[];

/** First the one-role mode; then, with names in "Db", the two-role mode, which keeps some things by role. */
class RivivuZivoFields {
  rivivuZivoCoin = 0;
  rivivuZivoDiamond = 0;
  rivivuZivoBag = records<TypedStack>();
  /** 0 is none. */
  rivivuZivoWeapon = 0;
  rivivuZivoWarehouse: Slots = [];
  rivivuZivoRoleLevel = 1;
  rivivuZivoRoleSkin = 1;
  rivivuZivoRoleSkinList = [1];

  rivivuZivoCoinDb = 0;
  rivivuZivoDiamondDb = 0;
  rivivuZivoBagDb = fixedSlots(records<TypedStack>(), records<TypedStack>());
  rivivuZivoWeaponDb = fixedSlots(0, 0);
  rivivuZivoWarehouseDb: Slots = [];
  rivivuZivoRoleLevelDb = fixedSlots(1, 1);
  rivivuZivoRoleSkinDb = fixedSlots(1, 2);
  rivivuZivoRoleSkinListDb = [1, 2];
}

const MONEY = EventNames.MVC_RivivuZivo_MONEY;
const BAG = EventNames.MVC_RivivuZivo_BAG;

export class RivivuZivo extends savePart(RivivuZivoFields, {
  RivivuZivoCoin: { field: 'rivivuZivoCoin', sendsFirst: MONEY },
  RivivuZivoDiamond: { field: 'rivivuZivoDiamond', sendsFirst: MONEY },
  RivivuZivoWeapon: { field: 'rivivuZivoWeapon' },
  RivivuZivoRoleLevel: { field: 'rivivuZivoRoleLevel' },
  RivivuZivoRoleSkin: { field: 'rivivuZivoRoleSkin' },
  RivivuZivoCoinDb: { field: 'rivivuZivoCoinDb', sendsFirst: MONEY },
  RivivuZivoDiamondDb: { field: 'rivivuZivoDiamondDb', sendsFirst: MONEY },
}) {
  /** The mode on show: 1 with one role, 2 with two. */
  rivivuZivoModel = 2;

  // ---- Bag of the one-role mode

  getRivivuZivoBag(): readonly TypedStack[] {
    return this.gameData.rivivuZivoBag;
  }

  getRivivuZivoBagId(id: number): number {
    return countOf(this.gameData.rivivuZivoBag, id);
  }

  addRivivuZivoBag(id: number, num: number, type: number): void {
    addById(this.gameData.rivivuZivoBag, { id, num, type });
    this.sendAndSave(BAG);
  }

  removeRivivuZivoBag(id: number, num: number): void {
    this.useUp(this.gameData.rivivuZivoBag, id, num);
  }

  delRivivuZivoBagId(id: number): void {
    takeStack(this.gameData.rivivuZivoBag, id);
    this.sendAndSave(BAG);
  }

  clearRivivuZivoBag(): void {
    this.gameData.rivivuZivoBag = [];
    this.sendAndSave(BAG);
  }

  // ---- Bags of the two-role mode

  getRivivuZivoBagDb(role: number): TypedStack[] {
    return this.gameData.rivivuZivoBagDb[role]!;
  }

  getRivivuZivoBagIdDb(role: number, id: number): number {
    return countOf(this.getRivivuZivoBagDb(role), id);
  }

  addRivivuZivoBagDb(role: number, id: number, num: number, type: number): void {
    addById(this.getRivivuZivoBagDb(role), { id, num, type });
    this.sendAndSave(BAG);
  }

  removeRivivuZivoBagDb(role: number, id: number, num: number): void {
    this.useUp(this.getRivivuZivoBagDb(role), id, num);
  }

  delRivivuZivoBagIdDb(role: number, id: number): void {
    takeStack(this.getRivivuZivoBagDb(role), id);
    this.sendAndSave(BAG);
  }

  clearRivivuZivoBagDb(role: number): void {
    this.gameData.rivivuZivoBagDb[role] = [];
    this.sendAndSave(BAG);
  }

  /** Only a stack that is gone is told. */
  private useUp(bag: TypedStack[], id: number, num: number): void {
    if (!takeFrom(bag, num, id)) return;
    if (findStack(bag, id)) this.saveData();
    else this.sendAndSave(BAG);
  }

  // ---- Warehouses: false when other goods lie in the slot

  getRivivuZivoWarehouseIndex(slot: number): TypedStack | null {
    return this.gameData.rivivuZivoWarehouse[slot] ?? null;
  }

  addRivivuZivoWarehouse(id: number, num: number, type: number, slot: number): boolean {
    return this.store(this.gameData.rivivuZivoWarehouse, slot, { id, num, type });
  }

  delRivivuZivoWarehouseIndex(slot: number): void {
    this.gameData.rivivuZivoWarehouse[slot] = null;
    this.saveData();
  }

  getRivivuZivoWarehouseIndexDb(slot: number): TypedStack | null {
    return this.gameData.rivivuZivoWarehouseDb[slot] ?? null;
  }

  addRivivuZivoWarehouseDb(id: number, num: number, type: number, slot: number): boolean {
    return this.store(this.gameData.rivivuZivoWarehouseDb, slot, { id, num, type });
  }

  delRivivuZivoWarehouseIndexDb(slot: number): void {
    this.gameData.rivivuZivoWarehouseDb[slot] = null;
    this.saveData();
  }

  private store(slots: Slots, slot: number, goods: TypedStack): boolean {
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
