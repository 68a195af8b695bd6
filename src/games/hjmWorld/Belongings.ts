import { GameData } from '#savedata/GameData';
import type { MapItem } from '#savedata/parts/HjmWorld';
import type { Stack } from '#savedata/stacks';

/**
 * What somebody owns, so that every screen serves one player and two. Two share the purse and what they have built;
 * bag, hand, level and boosts are each one's own.
 */
export interface Belongings {
  coins: number;
  diamonds: number;
  level: number;
  exp: number;
  /** What is in the hand; 0 is nothing. */
  hand: number;
  /** Seconds left of doubled attack and of doubled life. */
  attackTime: number;
  hpTime: number;

  readonly bag: readonly Stack[];
  /** What two have put away for each other; who plays alone has no such place. */
  readonly stored: readonly Stack[] | null;
  countOf(id: number): number;
  add(id: number, num: number): void;
  remove(id: number, num: number): void;

  /** What has been put up in the world. */
  readonly built: readonly MapItem[];
  build(item: MapItem): void;
  unbuild(item: MapItem): void;
}

export const ofOne: Belongings = {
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
  get hand() {
    return GameData.inst.HjmwHandItemId;
  },
  set hand(id) {
    GameData.inst.HjmwHandItemId = id;
  },
  get attackTime() {
    return GameData.inst.hjmDbAtkTime;
  },
  set attackTime(seconds) {
    GameData.inst.hjmDbAtkTime = seconds;
  },
  get hpTime() {
    return GameData.inst.hjmDbHpTime;
  },
  set hpTime(seconds) {
    GameData.inst.hjmDbHpTime = seconds;
  },

  get bag() {
    return GameData.inst.HjmwBagItems;
  },
  stored: null,
  countOf: (id) => GameData.inst.getHjmwBagItemNum(id),
  add: (id, num) => GameData.inst.addHjmwBagItem(id, num),
  remove: (id, num) => GameData.inst.removeHjmwBagItem(id, num),

  get built() {
    return GameData.inst.HjmwMapItem;
  },
  build: ({ id, x, y }) => GameData.inst.addHjmwMapItem(id, x, y),
  unbuild: ({ id, x, y }) => GameData.inst.removeHjmwMapItem(id, x, y),
};

/** Of the first (0) or the second (1) of two. */
export const ofTwo = (role: number): Belongings => ({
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
    return GameData.inst.getHjmDbRoleLevel(role);
  },
  set level(level) {
    GameData.inst.setHjmDbRoleLevel(role, level);
  },
  get exp() {
    return GameData.inst.getHjmDbRoleExp(role);
  },
  set exp(exp) {
    GameData.inst.setHjmDbRoleExp(role, exp);
  },
  get hand() {
    return GameData.inst.getHjmwDbHandItemId(role);
  },
  set hand(id) {
    GameData.inst.setHjmwDbHandItemId(role, id);
  },
  get attackTime() {
    return GameData.inst.hjmDbDbAtkTime[role]!;
  },
  set attackTime(seconds) {
    GameData.inst.hjmDbDbAtkTime[role] = seconds;
  },
  get hpTime() {
    return GameData.inst.hjmDbDbHpTime[role]!;
  },
  set hpTime(seconds) {
    GameData.inst.hjmDbDbHpTime[role] = seconds;
  },

  get bag() {
    return GameData.inst.getHjmwDbBagItems(role);
  },
  get stored() {
    return GameData.inst.getHjmwDbWarehouse();
  },
  countOf: (id) => GameData.inst.getHjmwDbBagItemNum(role, id),
  add: (id, num) => GameData.inst.addHjmwDbBagItem(role, id, num),
  remove: (id, num) => GameData.inst.removeHjmwDbBagItem(role, id, num),

  get built() {
    return GameData.inst.HjmwDbMapItem;
  },
  build: ({ id, x, y }) => GameData.inst.addHjmwDbMapItem(id, x, y),
  unbuild: ({ id, x, y }) => GameData.inst.removeHjmwDbMapItem(id, x, y),
});
