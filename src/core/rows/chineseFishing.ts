import type { Row } from './Row.ts';

/** Ids below 100 are fish, 100 is the bonus with tools, and ids above 1000 are junk. */
export interface ChineseFish extends Row {
  readonly Name: string;
  /** Yuan per 500 g; -1 for a tagged fish, 0 if it can't be sold. */
  readonly Price: number;
  /** Smallest and largest depth where the fish lives: 0 is the surface, 1 the bottom. */
  readonly DepthUp: number;
  readonly DepthDown: number;
  /** Number of these fish in a level. */
  readonly Num: number;
  /** Limits for the random weight, in grams. */
  readonly MinWeight: number;
  readonly MaxWeight: number;
}

export interface ChineseLevel {
  readonly Level: number;
  /** Price of a trip in yuan; 0 if it is free. */
  readonly Price: number;
  /** The fish and junk in this lake. */
  readonly FishIds: readonly number[];
  /** Reward in yuan for a trip with a tagged fish. */
  readonly TargetReward: number;
  readonly Info: string;
}

export interface ChineseProp extends Row {
  /** What the tool improves: 2 sight, 3 time, 4 slower fish, 5 line speed, 6 hook, 7 boat speed. */
  readonly Type: number;
  /** Strength of the effect as a fraction: 0.5 means 50 %. */
  readonly Value: number;
  readonly level: number;
  readonly Icon: string;
  readonly Name: string;
  readonly Info: string;
}
