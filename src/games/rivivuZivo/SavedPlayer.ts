/*
 * Offers the saved data of a player through one interface, so that callers needn't know which mode
 * is being played. Apart from `playerCount`, the objects store nothing themselves: their accessors
 * and methods pass every call on to `GameData.inst`. In the two-player mode, calls for a player's
 * own data include `roleIndex`, while calls for shared data leave it out.
 */
import { GameData } from '#savedata/GameData';
import type { TypedStack } from '#savedata/stacks';
import { WAREHOUSE_SLOT_COUNT } from './constants.ts';

/**
 * Saved data of a player, with the same members in both modes. Two players share cash, diamonds, warehouse and owned
 * skins. Each of them has their own bag, weapon, level and worn skin.
 */
export interface SavedPlayer {
  /** The same number as in `rivivuZivoModel`. */
  readonly playerCount: 1 | 2;
  /**
   * Assigning replaces the whole amount. With 100 stored, `player.cash -= 30` reads 100 and writes
   * 70. The setters below pass the number on unchecked, so the caller has to compare it with the
   * price first.
   */
  cash: number;
  diamonds: number;
  level: number;
  wornSkinId: number;
  /** 0 if the player holds no weapon. */
  heldWeaponId: number;

  /**
   * Typed as read-only, so changes go through the methods below.
   */
  readonly bag: readonly TypedStack[];
  countInBag(id: number): number;
  addToBag(goods: Readonly<TypedStack>): void;
  /**
   * Takes no count, unlike `takeFromBag`: it removes the goods with this id altogether.
   */
  removeStackFromBag(id: number): void;
  takeFromBag(id: number, count: number): void;
  emptyBag(): void;

  /**
   * Slots count from 0. Null stands for an empty slot, which `warehouseStacks` drops: the slots A,
   * null, B become A, B, so a position in that result is not a slot number.
   */
  warehouseStackAt(slot: number): TypedStack | null;
  /** Returns false if the slot contains other goods. */
  storeInWarehouse(goods: Readonly<TypedStack>, slot: number): boolean;
  clearWarehouseSlot(slot: number): void;

  ownsSkin(id: number): boolean;
  addSkin(id: number): void;
}

/** The filled slots of the warehouse, in order. */
export const warehouseStacks = (player: SavedPlayer): TypedStack[] =>
  Array.from({ length: WAREHOUSE_SLOT_COUNT }, (_, slot) => player.warehouseStackAt(slot) ?? []).flat();

/** The player of the single-player mode. */
export const singlePlayer: SavedPlayer = {
  playerCount: 1,
  // An accessor and not a copied value, so each read gets the current number, and `GameData.inst`
  // isn't needed until then.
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
  get wornSkinId() {
    return GameData.inst.RivivuZivoRoleSkin;
  },
  set wornSkinId(skinId) {
    GameData.inst.RivivuZivoRoleSkin = skinId;
  },
  get heldWeaponId() {
    return GameData.inst.RivivuZivoWeapon;
  },
  set heldWeaponId(weaponId) {
    GameData.inst.RivivuZivoWeapon = weaponId;
  },

  get bag() {
    return GameData.inst.getRivivuZivoBag();
  },
  countInBag: (id) => GameData.inst.getRivivuZivoBagId(id),
  // Splits the stack into separate arguments: `{ id: 7, num: 3, type: 2 }` becomes the call with
  // 7, 3, 2.
  addToBag: ({ id, num, type }) => GameData.inst.addRivivuZivoBag(id, num, type),
  removeStackFromBag: (id) => GameData.inst.delRivivuZivoBagId(id),
  takeFromBag: (id, count) => GameData.inst.removeRivivuZivoBag(id, count),
  emptyBag: () => GameData.inst.clearRivivuZivoBag(),

  warehouseStackAt: (slot) => GameData.inst.getRivivuZivoWarehouseIndex(slot),
  // The slot moves to the end of the arguments. The result has to be passed back, since it tells
  // the caller whether the goods were stored.
  storeInWarehouse: ({ id, num, type }, slot) => GameData.inst.addRivivuZivoWarehouse(id, num, type, slot),
  clearWarehouseSlot: (slot) => GameData.inst.delRivivuZivoWarehouseIndex(slot),

  ownsSkin: (id) => GameData.inst.hasRivivuZivoRoleSkin(id),
  addSkin: (id) => GameData.inst.addRivivuZivoRoleSkin(id),
};

/** Returns the first (0) or the second (1) player of the two-player mode. */
export const duoPlayer = (roleIndex: number): SavedPlayer => ({
  playerCount: 2,
  // No `roleIndex` here, so what one player spends is also gone for the other. The single-player
  // cash is a separate member.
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
  // `roleIndex` is fixed when `duoPlayer` is called, so the object keeps addressing the same
  // player.
  get level() {
    return GameData.inst.getRivivuZivoRoleLevelDb(roleIndex);
  },
  set level(level) {
    GameData.inst.setRivivuZivoRoleLevelDb(roleIndex, level);
  },
  get wornSkinId() {
    return GameData.inst.getRivivuZivoRoleSkinDb(roleIndex);
  },
  set wornSkinId(skinId) {
    GameData.inst.setRivivuZivoRoleSkinDb(roleIndex, skinId);
  },
  get heldWeaponId() {
    return GameData.inst.getRivivuZivoWeaponDb(roleIndex);
  },
  set heldWeaponId(weaponId) {
    GameData.inst.setRivivuZivoWeaponDb(roleIndex, weaponId);
  },

  get bag() {
    return GameData.inst.getRivivuZivoBagDb(roleIndex);
  },
  countInBag: (id) => GameData.inst.getRivivuZivoBagIdDb(roleIndex, id),
  // The role comes before the goods in the bag calls. Swapping the numbers would still compile if
  // they are all plain numbers, so keep this order.
  addToBag: ({ id, num, type }) => GameData.inst.addRivivuZivoBagDb(roleIndex, id, num, type),
  removeStackFromBag: (id) => GameData.inst.delRivivuZivoBagIdDb(roleIndex, id),
  takeFromBag: (id, count) => GameData.inst.removeRivivuZivoBagDb(roleIndex, id, count),
  emptyBag: () => GameData.inst.clearRivivuZivoBagDb(roleIndex),

  // The warehouse is shared, so slot 0 is the same slot for both players.
  warehouseStackAt: (slot) => GameData.inst.getRivivuZivoWarehouseIndexDb(slot),
  storeInWarehouse: ({ id, num, type }, slot) => GameData.inst.addRivivuZivoWarehouseDb(id, num, type, slot),
  clearWarehouseSlot: (slot) => GameData.inst.delRivivuZivoWarehouseIndexDb(slot),

  ownsSkin: (id) => GameData.inst.hasRivivuZivoRoleSkinDb(id),
  // A skin added through one player is owned by both, but `wornSkinId` changes only for the player
  // it is set on.
  addSkin: (id) => GameData.inst.addRivivuZivoRoleSkinDb(id),
});
