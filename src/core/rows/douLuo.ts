import type { Row } from './Row.ts';

/** A soul and the bonuses that it gives to the player. */
export interface DLhun extends Row {
  readonly Icon: string;
  readonly Hp: number;
  readonly Atk: number;
  /** Soul power. */
  readonly Hun: number;
}

/** A kind of monster. It drops the soul with the same id. */
export interface DLguai extends Row {
  /** Index of the area where the monster appears, from 0 to 8. */
  readonly MapId: number;
  readonly Name: string;
  readonly Icon: string;
  readonly Hp: number;
  /** Damage per hit. */
  readonly Atk: number;
  /** Coins for defeating the monster. */
  readonly Coin: number;
}

/** An item in the shop: a weapon or a potion. */
export interface DLweapon extends Row {
  readonly Name: string;
  readonly Icon: string;
  readonly Price: number;
  /** Whether a video pays for it instead of coins. */
  readonly Video: boolean;
  /** A `DlGoodsType`: 0 for a weapon, 1 for a potion. */
  readonly Type: number;
  /** Cooldown in seconds. */
  readonly CD: number;
  /** For a weapon, the fraction added to the damage. For a potion, the fraction of all hit points that it restores. */
  readonly Result: number;
  readonly Info: string;
}
