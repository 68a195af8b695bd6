import type { Row } from './Row.ts';

export interface Fish extends Row {
  readonly Name: string;
  /**
   * Number in the name of the picture. For giant fish (with ids above 100), the controller `m_size` also has a page
   * with this name, which sets the size of the picture.
   */
  readonly icon: string;
  /** Minimum of the random weight, in units of 500 g. */
  readonly MinWeight: number;
  /** Maximum of the random weight, in units of 500 g. */
  readonly MaxWeight: number;
}

export interface FishMap extends Row {
  readonly Name: string;
  /** The game recommends the map to players with at least this power. */
  readonly Power: number;
  /** Ids of the fish on this map, such as "1,2,3". */
  readonly Fish: string;
  /** Index of the page that shows the map's picture. */
  readonly MapId: number;
}

/** A fishing method. The player starts it by entering a combo of symbols. */
export interface FishMethod extends Row {
  readonly Name: string;
  /** Description for the player. */
  readonly Desc: string;
  /** Price in coins. */
  readonly Coin: number;
  /**
   * The combo that starts the fishing method, with up to six symbols. 0: left, 1: right, 2: up, 3: down, 4: circle, 5:
   * flash.
   */
  readonly order: readonly number[];
  /** Cooldown in milliseconds, after the fishing method has ended. */
  readonly CD: number;
  /** Duration of the fishing method, in milliseconds. */
  readonly AtkTime: number;
  /** Damage factor while the fishing method lasts. */
  readonly Attribute: number;
}

export interface FishRod extends Row {
  readonly Name: string;
  /** Additional power as a fraction: 0.2 means 20 % more. */
  readonly Power: number;
  /** Price in coins. 0: only a video unlocks the rod. */
  readonly Coin: number;
}

export interface FishRole extends Row {
  readonly Name: string;
  /** Name of the picture. */
  readonly icon: string;
  /** Number that is added to the player's power. */
  readonly Power: number;
  /** Price in coins. 0: only a video unlocks the role. */
  readonly Coin: number;
  /** Name of the figure. */
  readonly SkName: string;
}
