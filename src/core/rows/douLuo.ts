import type { Row } from './Row.ts';

/** A soul. A player who absorbs it receives its attributes for good. */
export interface DLhun extends Row {
  readonly Icon: string;
  /** Hit points that the soul gives to the player. */
  readonly Hp: number;
  /** Attack that the soul gives to the player. */
  readonly Atk: number;
  /** Soul power that the soul gives to the player. */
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
  /** 0: weapon, 1: potion. Same as `DlGoodsType`. */
  readonly Type: number;
  /** Cooldown in seconds. */
  readonly CD: number;
  /** For a weapon, the fraction added to the damage. For a potion, the fraction of all hit points that it restores. */
  readonly Result: number;
  /** Description for the player. */
  readonly Info: string;
}
