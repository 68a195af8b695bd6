import type { Row } from './Row.ts';

export interface Fish extends Row {
  readonly Name: string;
  readonly icon: string;
  /** In jin. */
  readonly MinWeight: number;
  readonly MaxWeight: number;
}

export interface FishMap extends Row {
  /** The power at which the map is announced. */
  readonly Power: number;
  /** The ids of its fish, "1,2,3". */
  readonly Fish: string;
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
}

export interface FishRole extends Row {
  readonly Name: string;
  readonly icon: string;
  readonly Power: number;
  readonly SkName: string;
}
