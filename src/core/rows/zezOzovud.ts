import type { Row } from './Row.ts';

/** What the shops sell: priced in one of the five coin types. */
export interface ItemRow extends Row {
  readonly Name: string;
  readonly icon: string;
  readonly CoinType: number;
  readonly CoinNum: number;
}

/** What strikes: a weapon in hand, or a pet. */
export interface AttackerRow extends ItemRow {
  readonly Atk: number;
  /** Pixels. */
  readonly AtkDis: number;
  /** Seconds. */
  readonly CD: number;
}
export type Weapon = AttackerRow;
export type GodPet = AttackerRow;

export interface Food extends ItemRow {
  /** Added to the maximum. */
  readonly Hp: number;
}

export interface Mineral extends Row {
  readonly Hp: number;
  /** What it regains in a second. */
  readonly HpAdd: number;
  /** Paid each time it breaks. */
  readonly Coin: number;
  readonly CoinType: number;
}

/** Coins of one type for those of another. */
export interface Exchange extends ItemRow {
  readonly GetCoinType: number;
  readonly GetCoinNum: number;
}
