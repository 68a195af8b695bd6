import type { Row } from './Row.ts';

/** An item in a shop. */
export interface ItemRow extends Row {
  readonly Name: string;
  readonly icon: string;
  /** Kind of coins that the player pays. 0: copper, 1: silver, 2: gold, 3: jade, 4: crystal. */
  readonly CoinType: number;
  /** Number of coins that the player pays. */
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
  /** Number that is added to the player's maximum hit points. */
  readonly Hp: number;
}

/** A rock that the player mines. It is whole again as soon as it has broken. */
export interface Mineral extends Row {
  /** Damage that breaks the mineral. */
  readonly Hp: number;
  /** Hit points that the mineral regains per second. */
  readonly HpAdd: number;
  /** Number of coins that the player receives each time the mineral breaks. */
  readonly Coin: number;
  /** Kind of coins that the player receives. 0: copper, 1: silver, 2: gold, 3: jade, 4: crystal. */
  readonly CoinType: number;
}

/** Exchanges one kind of coins for another. */
export interface Exchange extends ItemRow {
  /** Kind of coins that the player receives. 0: copper, 1: silver, 2: gold, 3: jade, 4: crystal. */
  readonly GetCoinType: number;
  /** Number of coins that the player receives. */
  readonly GetCoinNum: number;
}
