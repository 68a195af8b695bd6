import type { Row } from './Row.ts';

export interface Fish extends Row {
  readonly Name: string;
  readonly icon: string;
  /** In jin (500 g). */
  readonly MinWeight: number;
  readonly MaxWeight: number;
}

export interface FishMap extends Row {
  readonly Name: string;
  /** Player's power at which the map is announced. */
  readonly Power: number;
  /** Ids of the fish in this map, such as "1,2,3". */
  readonly Fish: string;
  /** Page of the controller that shows the map's picture. */
  readonly MapId: number;
}

export interface FishMethod extends Row {
  readonly Name: string;
  readonly Desc: string;
  readonly Coin: number;
  /** The combo: up to six symbols from 0 to 5. */
  readonly order: readonly number[];
  /** Cooldown in milliseconds. */
  readonly CD: number;
  readonly AtkTime: number;
  /** Damage factor. */
  readonly Attribute: number;
}

export interface FishRod extends Row {
  readonly Name: string;
  /** Bonus factor: 0.2 means 20 % more power. */
  readonly Power: number;
  /** Price in coins; 0 if only a video unlocks it. */
  readonly Coin: number;
}

export interface FishRole extends Row {
  readonly Name: string;
  readonly icon: string;
  /** Added to the player's power. */
  readonly Power: number;
  /** Price in coins; 0 if only a video unlocks the role. */
  readonly Coin: number;
  readonly SkName: string;
}
