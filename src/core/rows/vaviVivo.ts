import type { Row } from './Row.ts';

export interface Fish extends Row {
  readonly Name: string;
  readonly icon: string;
  /** In jin. */
  readonly MinWeight: number;
  readonly MaxWeight: number;
}

export interface FishMap extends Row {
  readonly Name: string;
  /** The power at which the map is announced. */
  readonly Power: number;
  /** The ids of its fish, "1,2,3". */
  readonly Fish: string;
  /** The page of its picture. */
  readonly MapId: number;
}

export interface FishMethod extends Row {
  readonly Name: string;
  readonly Desc: string;
  readonly Coin: number;
  /** The symbols of its combo, up to six of 0 to 5. */
  readonly order: readonly number[];
  /** Milliseconds. */
  readonly CD: number;
  readonly AtkTime: number;
  /** Damage factor. */
  readonly Attribute: number;
}

export interface FishRod extends Row {
  readonly Name: string;
  /** Factor added to 1. */
  readonly Power: number;
  /** Its price; 0 for what comes by video only. */
  readonly Coin: number;
}

export interface FishRole extends Row {
  readonly Name: string;
  readonly icon: string;
  /** Added to the player's own. */
  readonly Power: number;
  /** Its price; 0 for who comes by video only. */
  readonly Coin: number;
  readonly SkName: string;
}
