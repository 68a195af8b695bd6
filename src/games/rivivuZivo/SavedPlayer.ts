import { GameData } from '#savedata/GameData';
import type { TypedStack } from '#savedata/stacks';
import { WAREHOUSE_SLOTS } from './constants.ts';

/**
 * Saved data of a player, with the same members in both modes. Two players share cash, diamonds, warehouse and owned
 * skins. Each of them has their own bag, weapon, level and worn skin.
 */
export interface SavedPlayer {
  /** The same number as in `rivivuZivoModel`. */
  readonly playerCount: 1 | 2;
  cash: number;
  diamonds: number;
  level: number;
  /** Id of the worn skin. */
  skin: number;
  /** Id of the held weapon, or 0 for none. */
  weapon: number;

  readonly bag: readonly TypedStack[];
  countInBag(id: number): number;
  addToBag(goods: Readonly<TypedStack>): void;
  /** Removes the whole stack. */
  removeFromBag(id: number): void;
  takeFromBag(id: number, num: number): void;
  emptyBag(): void;

  stackInSlot(slot: number): TypedStack | null;
  /** Returns false if the slot contains other goods. */
  storeInSlot(goods: Readonly<TypedStack>, slot: number): boolean;
  clearSlot(slot: number): void;

  hasSkin(id: number): boolean;
  addSkin(id: number): void;
}

/** The filled slots of the warehouse, in order. */
export const warehouseStacks = (player: SavedPlayer): TypedStack[] =>
  Array.from({ length: WAREHOUSE_SLOTS }, (_, slot) => player.stackInSlot(slot) ?? []).flat();

/** The player of the single-player mode. */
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

/** Returns the first (0) or the second (1) player of the two-player mode. */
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
