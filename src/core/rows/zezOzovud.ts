import type { Row } from './Row.ts';

/** An item in a shop. */
export interface ItemRow extends Row {
  readonly Name: string;
  readonly icon: string;
  /** Kind of coins that the player pays: 0 copper, 1 silver, 2 gold, 3 jade, 4 crystal. */
  readonly CoinType: number;
  /** Price in these coins. */
  readonly CoinNum: number;
}

/** Columns of everything that attacks: weapons and pets. */
export interface AttackerRow extends ItemRow {
  /** Damage per attack. */
  readonly Atk: number;
  /** Attack range in pixels. */
  readonly AtkDis: number;
  /** Cooldown in seconds. */
  readonly CD: number;
}
export type Weapon = AttackerRow;
export type GodPet = AttackerRow;

export interface Food extends ItemRow {
  /** Added to the player's maximum hit points. */
  readonly Hp: number;
}

export interface Mineral extends Row {
  readonly Hp: number;
  /** Hit points that are restored per second. */
  readonly HpAdd: number;
  /** Reward each time the mineral breaks. */
  readonly Coin: number;
  /** Kind of the reward, as in `ItemRow`. */
  readonly CoinType: number;
}

/** Exchanges one kind of coins for another. */
export interface Exchange extends ItemRow {
  /** Kind of coins that the player receives, as in `ItemRow`. */
  readonly GetCoinType: number;
  /** Number of coins that the player receives. */
  readonly GetCoinNum: number;
}
