import type { Row } from './Row.ts';

/** Ids below 100 are fish, 100 is the bonus with tools, and ids above 1000 are junk. */
export interface ChineseFish extends Row {
  readonly Name: string;
  /** Price in yuan per 500 g. 0: it can't be sold, -1: a tagged fish, which earns the reward of the lake. */
  readonly Price: number;
  /** Smallest depth at which the fish lives. 0: the surface, 1: the bottom. */
  readonly DepthUp: number;
  /** Largest depth at which the fish lives. 0: the surface, 1: the bottom. */
  readonly DepthDown: number;
  /** Number of these fish in a lake. */
  readonly Num: number;
  /** Minimum of the random weight, in grams. */
  readonly MinWeight: number;
  /** Maximum of the random weight, in grams. */
  readonly MaxWeight: number;
}

/** A lake where the player can fish. */
export interface ChineseLevel {
  /** Number of the lake, from 1. */
  readonly Level: number;
  /** Price of a trip in yuan; 0 if it is free. */
  readonly Price: number;
  /** The fish and junk in this lake. */
  readonly FishIds: readonly number[];
  /** Reward in yuan if the player catches a tagged fish during the trip. */
  readonly TargetReward: number;
  /** Description for the player. */
  readonly Info: string;
}

/** A tool that the player can receive for a trip. */
export interface ChineseProp extends Row {
  /**
   * Effect of the tool. 2: better sight, 3: more time, 4: slower fish, 5: faster line, 6: better hook, 7: faster boat.
   */
  readonly Type: number;
  /** Strength of the effect as a fraction: 0.5 means 50 %. */
  readonly Value: number;
  /** Level of the tool. Higher levels have a stronger effect. */
  readonly level: number;
  readonly Icon: string;
  readonly Name: string;
  /** Description for the player. */
  readonly Info: string;
}
