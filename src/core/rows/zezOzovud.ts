import type { Row } from './Row.ts';

/** What the shops sell: priced in one of the five coin types. */
interface Ware extends Row {
  readonly Name: string;
  readonly icon: string;
  readonly CoinType: number;
  readonly CoinNum: number;
}

export interface Weapon extends Ware {
  readonly Atk: number;
  /** Pixels. */
  readonly AtkDis: number;
  /** Seconds. */
  readonly CD: number;
}

export interface Food extends Ware {
  /** Added to the maximum. */
  readonly Hp: number;
}

export interface GodPet extends Ware {
  readonly Atk: number;
}
