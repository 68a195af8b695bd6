import { GameData } from '#savedata/GameData';
import type { MapItem } from '#savedata/parts/HjmWorld';
import type { Stack } from '#savedata/stacks';

/**
 * The possessions and progress of a player. Screens use this interface, so that they work for one player and for two.
 * In the two-player world, both players share coins, diamonds, the warehouse and placed items; everything else belongs
 * to one of them.
 */
export interface Belongings {
  coins: number;
  diamonds: number;
  level: number;
  exp: number;
  /** 0 if the player holds nothing. */
  heldItemId: number;
  /** Remaining time of doubled attack. */
  attackBoostSeconds: number;
  /** Remaining time of doubled health. */
  hpBoostSeconds: number;

  readonly bag: readonly Stack[];
  /** Items that two players store for each other. Null for a single player. */
  readonly sharedWarehouse: readonly Stack[] | null;
  countInBag(itemId: number): number;
  addToBag(itemId: number, count: number): void;
  removeFromBag(itemId: number, count: number): void;

  /** Items that the player has placed in the world. */
  readonly placedItems: readonly MapItem[];
  addPlacedItem(item: MapItem): void;
  removePlacedItem(item: MapItem): void;
}

export const soloBelongings: Belongings = {
  get coins() {
    return GameData.inst.HjmwCoin;
  },
  set coins(coins) {
    GameData.inst.HjmwCoin = coins;
  },
  get diamonds() {
    return GameData.inst.HjmwDiamond;
  },
  set diamonds(diamonds) {
    GameData.inst.HjmwDiamond = diamonds;
  },
  get level() {
    return GameData.inst.HjmRoleLevel;
  },
  set level(level) {
    GameData.inst.HjmRoleLevel = level;
  },
  get exp() {
    return GameData.inst.HjmRoleExp;
  },
  set exp(exp) {
    GameData.inst.HjmRoleExp = exp;
  },
  get heldItemId() {
    return GameData.inst.HjmwHandItemId;
  },
  set heldItemId(id) {
    GameData.inst.HjmwHandItemId = id;
  },
  get attackBoostSeconds() {
    return GameData.inst.hjmDbAtkTime;
  },
  set attackBoostSeconds(seconds) {
    GameData.inst.hjmDbAtkTime = seconds;
  },
  get hpBoostSeconds() {
    return GameData.inst.hjmDbHpTime;
  },
  set hpBoostSeconds(seconds) {
    GameData.inst.hjmDbHpTime = seconds;
  },

  get bag() {
    return GameData.inst.HjmwBagItems;
  },
  sharedWarehouse: null,
  countInBag: (itemId) => GameData.inst.getHjmwBagItemNum(itemId),
  addToBag: (itemId, count) => GameData.inst.addHjmwBagItem(itemId, count),
  removeFromBag: (itemId, count) => GameData.inst.removeHjmwBagItem(itemId, count),

  get placedItems() {
    return GameData.inst.HjmwMapItem;
  },
  addPlacedItem: ({ id, x, y }) => GameData.inst.addHjmwMapItem(id, x, y),
  removePlacedItem: ({ id, x, y }) => GameData.inst.removeHjmwMapItem(id, x, y),
};

/** Returns the belongings of the first (0) or the second (1) of two players. */
export const duoBelongings = (roleIndex: number): Belongings => ({
  get coins() {
    return GameData.inst.HjmwDbCoin;
  },
  set coins(coins) {
    GameData.inst.HjmwDbCoin = coins;
  },
  get diamonds() {
    return GameData.inst.HjmwDbDiamond;
  },
  set diamonds(diamonds) {
    GameData.inst.HjmwDbDiamond = diamonds;
  },
  get level() {
    return GameData.inst.getHjmDbRoleLevel(roleIndex);
  },
  set level(level) {
    GameData.inst.setHjmDbRoleLevel(roleIndex, level);
  },
  get exp() {
    return GameData.inst.getHjmDbRoleExp(roleIndex);
  },
  set exp(exp) {
    GameData.inst.setHjmDbRoleExp(roleIndex, exp);
  },
  get heldItemId() {
    return GameData.inst.getHjmwDbHandItemId(roleIndex);
  },
  set heldItemId(id) {
    GameData.inst.setHjmwDbHandItemId(roleIndex, id);
  },
  get attackBoostSeconds() {
    return GameData.inst.hjmDbDbAtkTime[roleIndex]!;
  },
  set attackBoostSeconds(seconds) {
    GameData.inst.hjmDbDbAtkTime[roleIndex] = seconds;
  },
  get hpBoostSeconds() {
    return GameData.inst.hjmDbDbHpTime[roleIndex]!;
  },
  set hpBoostSeconds(seconds) {
    GameData.inst.hjmDbDbHpTime[roleIndex] = seconds;
  },

  get bag() {
    return GameData.inst.getHjmwDbBagItems(roleIndex);
  },
  get sharedWarehouse() {
    return GameData.inst.getHjmwDbWarehouse();
  },
  countInBag: (itemId) => GameData.inst.getHjmwDbBagItemNum(roleIndex, itemId),
  addToBag: (itemId, count) => GameData.inst.addHjmwDbBagItem(roleIndex, itemId, count),
  removeFromBag: (itemId, count) => GameData.inst.removeHjmwDbBagItem(roleIndex, itemId, count),

  get placedItems() {
    return GameData.inst.HjmwDbMapItem;
  },
  addPlacedItem: ({ id, x, y }) => GameData.inst.addHjmwDbMapItem(id, x, y),
  removePlacedItem: ({ id, x, y }) => GameData.inst.removeHjmwDbMapItem(id, x, y),
});
