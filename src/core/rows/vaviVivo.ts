import type { Row } from './Row.ts';

export interface Fish extends Row {
  readonly Name: string;
  /** Number in the name of the picture. For fish with an id above 100, the name of their page in `m_size`, too. */
  readonly icon: string;
  /** Limits for the random weight, in jin (500 g). */
  readonly MinWeight: number;
  readonly MaxWeight: number;
}

export interface FishMap extends Row {
  readonly Name: string;
  /** The map is recommended from this power of the player. */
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
  /** The combo that starts the method, of up to six symbols: 0 left, 1 right, 2 up, 3 down, 4 circle, 5 flash. */
  readonly order: readonly number[];
  /** Cooldown in milliseconds, after the method has ended. */
  readonly CD: number;
  /** How long the method lasts, in milliseconds. */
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
  /** Name of the figure. */
  readonly SkName: string;
}
