import type { Row } from './Row.ts';

/** An item in a shop. `CoinType` is one of the five kinds of coins. */
export interface ItemRow extends Row {
  readonly Name: string;
  readonly icon: string;
  readonly CoinType: number;
  readonly CoinNum: number;
}

/** Columns of everything that attacks: weapons and pets. */
export interface AttackerRow extends ItemRow {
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
  readonly CoinType: number;
}

/** Exchanges one kind of coins for another. */
export interface Exchange extends ItemRow {
  readonly GetCoinType: number;
  readonly GetCoinNum: number;
}
