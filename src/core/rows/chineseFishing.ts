import type { Row } from './Row.ts';

/** Below 100 are fish, 100 is the bonus with tools, above 1000 lies junk. */
export interface ChineseFish extends Row {
  readonly Name: string;
  /** Yuan for 500 g; -1 for a tagged fish, 0 for what nobody buys. */
  readonly Price: number;
  /** Between these depths it swims: 0 is the surface, 1 the ground. */
  readonly DepthUp: number;
  readonly DepthDown: number;
  /** How many of them a level has. */
  readonly Num: number;
  /** Grams. */
  readonly MinWeight: number;
  readonly MaxWeight: number;
}

export interface ChineseLevel {
  readonly Level: number;
  /** The ticket, in yuan; 0 for a free trip. */
  readonly Price: number;
  readonly FishIds: readonly number[];
  /** Yuan for a trip on which a tagged fish was landed. */
  readonly TargetReward: number;
  readonly Info: string;
}

export interface ChineseProp extends Row {
  /** What it changes: 2 the dark water, 3 the clock, 4 the fish, 5 the line, 6 the hook, 7 the boat. */
  readonly Type: number;
  readonly Value: number;
  readonly level: number;
  readonly Icon: string;
  readonly Name: string;
  readonly Info: string;
}
