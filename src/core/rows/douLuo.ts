import type { Row } from './Row.ts';

/** A soul: what it adds to whoever uses it. */
export interface DLhun extends Row {
  readonly Icon: string;
  readonly Hp: number;
  readonly Atk: number;
  readonly Hun: number;
}

/** A kind of monster. It leaves the soul with its own id. */
export interface DLguai extends Row {
  /** The place where it rises, from 0 to 8. */
  readonly MapId: number;
  readonly Name: string;
  readonly Icon: string;
  readonly Hp: number;
  /** What each of its hits takes. */
  readonly Atk: number;
  readonly Coin: number;
}

/** What the shop sells: a weapon, or something that heals. */
export interface DLweapon extends Row {
  readonly Name: string;
  readonly Icon: string;
  readonly Price: number;
  /** Got for a video instead. */
  readonly Video: boolean;
  /** Of `DlGoodsType`. */
  readonly Type: number;
  /** Seconds from one blow to the next. */
  readonly CD: number;
  /** The part that a weapon adds to the damage, or that a potion heals of all life. */
  readonly Result: number;
  readonly Info: string;
}
