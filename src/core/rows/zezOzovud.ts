import type { Row } from './Row.ts';

/** What the shops sell: priced in one of the five coin types. */
export interface Ware extends Row {
  readonly Name: string;
  readonly icon: string;
  readonly CoinType: number;
  readonly CoinNum: number;
}

/** What strikes: a weapon in hand, or a pet. */
export interface Striking extends Ware {
  readonly Atk: number;
  /** Pixels. */
  readonly AtkDis: number;
  /** Seconds. */
  readonly CD: number;
}
export type Weapon = Striking;
export type GodPet = Striking;

export interface Food extends Ware {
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
export interface Exchange extends Ware {
  readonly GetCoinType: number;
  readonly GetCoinNum: number;
}
