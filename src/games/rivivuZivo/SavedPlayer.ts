import { GameData } from '#savedata/GameData';
import type { TypedStack } from '#savedata/stacks';
import { WAREHOUSE_SLOTS } from './constants.ts';

/**
 * What somebody owns between two runs, so that every screen serves both modes. Two who play together share the
 * purse, the warehouse and the skins; bag, weapon, degree and the skin they wear are each one's own.
 */
export interface SavedPlayer {
  /** As `rivivuZivoModel` counts them. */
  readonly playerCount: 1 | 2;
  cash: number;
  diamonds: number;
  level: number;
  /** The one that is worn. */
  skin: number;
  /** The one in the hand; 0 is none. */
  weapon: number;

  readonly bag: readonly TypedStack[];
  countInBag(id: number): number;
  addToBag(goods: Readonly<TypedStack>): void;
  /** Takes all of it out of the bag. */
  removeFromBag(id: number): void;
  takeFromBag(id: number, num: number): void;
  emptyBag(): void;

  stackInSlot(slot: number): TypedStack | null;
  /** False when other goods lie in the slot. */
  storeInSlot(goods: Readonly<TypedStack>, slot: number): boolean;
  clearSlot(slot: number): void;

  hasSkin(id: number): boolean;
  addSkin(id: number): void;
}

/** What lies in the warehouse, slot by slot. */
export const warehouseStacks = (player: SavedPlayer): TypedStack[] =>
  Array.from({ length: WAREHOUSE_SLOTS }, (_, slot) => player.stackInSlot(slot) ?? []).flat();

export const singlePlayer: SavedPlayer = {
  playerCount: 1,
  get cash() {
    return GameData.inst.RivivuZivoCoin;
  },
  set cash(cash) {
    GameData.inst.RivivuZivoCoin = cash;
  },
  get diamonds() {
    return GameData.inst.RivivuZivoDiamond;
  },
  set diamonds(diamonds) {
    GameData.inst.RivivuZivoDiamond = diamonds;
  },
  get level() {
    return GameData.inst.RivivuZivoRoleLevel;
  },
  set level(level) {
    GameData.inst.RivivuZivoRoleLevel = level;
  },
  get skin() {
    return GameData.inst.RivivuZivoRoleSkin;
  },
  set skin(skin) {
    GameData.inst.RivivuZivoRoleSkin = skin;
  },
  get weapon() {
    return GameData.inst.RivivuZivoWeapon;
  },
  set weapon(weapon) {
    GameData.inst.RivivuZivoWeapon = weapon;
  },

  get bag() {
    return GameData.inst.getRivivuZivoBag();
  },
  countInBag: (id) => GameData.inst.getRivivuZivoBagId(id),
  addToBag: ({ id, num, type }) => GameData.inst.addRivivuZivoBag(id, num, type),
  removeFromBag: (id) => GameData.inst.delRivivuZivoBagId(id),
  takeFromBag: (id, num) => GameData.inst.removeRivivuZivoBag(id, num),
  emptyBag: () => GameData.inst.clearRivivuZivoBag(),

  stackInSlot: (slot) => GameData.inst.getRivivuZivoWarehouseIndex(slot),
  storeInSlot: ({ id, num, type }, slot) => GameData.inst.addRivivuZivoWarehouse(id, num, type, slot),
  clearSlot: (slot) => GameData.inst.delRivivuZivoWarehouseIndex(slot),

  hasSkin: (id) => GameData.inst.hasRivivuZivoRoleSkin(id),
  addSkin: (id) => GameData.inst.addRivivuZivoRoleSkin(id),
};

/** Of the first (0) or the second (1) of two. */
export const duoPlayer = (role: number): SavedPlayer => ({
  playerCount: 2,
  get cash() {
    return GameData.inst.RivivuZivoCoinDb;
  },
  set cash(cash) {
    GameData.inst.RivivuZivoCoinDb = cash;
  },
  get diamonds() {
    return GameData.inst.RivivuZivoDiamondDb;
  },
  set diamonds(diamonds) {
    GameData.inst.RivivuZivoDiamondDb = diamonds;
  },
  get level() {
    return GameData.inst.getRivivuZivoRoleLevelDb(role);
  },
  set level(level) {
    GameData.inst.setRivivuZivoRoleLevelDb(role, level);
  },
  get skin() {
    return GameData.inst.getRivivuZivoRoleSkinDb(role);
  },
  set skin(skin) {
    GameData.inst.setRivivuZivoRoleSkinDb(role, skin);
  },
  get weapon() {
    return GameData.inst.getRivivuZivoWeaponDb(role);
  },
  set weapon(weapon) {
    GameData.inst.setRivivuZivoWeaponDb(role, weapon);
  },

  get bag() {
    return GameData.inst.getRivivuZivoBagDb(role);
  },
  countInBag: (id) => GameData.inst.getRivivuZivoBagIdDb(role, id),
  addToBag: ({ id, num, type }) => GameData.inst.addRivivuZivoBagDb(role, id, num, type),
  removeFromBag: (id) => GameData.inst.delRivivuZivoBagIdDb(role, id),
  takeFromBag: (id, num) => GameData.inst.removeRivivuZivoBagDb(role, id, num),
  emptyBag: () => GameData.inst.clearRivivuZivoBagDb(role),

  stackInSlot: (slot) => GameData.inst.getRivivuZivoWarehouseIndexDb(slot),
  storeInSlot: ({ id, num, type }, slot) => GameData.inst.addRivivuZivoWarehouseDb(id, num, type, slot),
  clearSlot: (slot) => GameData.inst.delRivivuZivoWarehouseIndexDb(slot),

  hasSkin: (id) => GameData.inst.hasRivivuZivoRoleSkinDb(id),
  addSkin: (id) => GameData.inst.addRivivuZivoRoleSkinDb(id),
});
