import type { Row } from './Row.ts';

/** Pairs of an id and an amount, one after the other. */
type Requirements = readonly number[];

export interface RirUzavFish extends Row {
  readonly Name: string;
  readonly Quality: number;
  readonly Price: number;
  /** A hooked fish has hit points from the first up to, not including, the second. */
  readonly Hp1: number;
  readonly Hp2: number;
}

export interface RirUzavRod extends Row {
  readonly Name: string;
  readonly Icon: string;
  readonly Quality: number;
  /** Per level, as the coins that a level costs. */
  readonly Atk: number;
  readonly Coin: number;
  /** The line's strength: at first, and what a level adds. */
  readonly Line1: number;
  readonly Line2: number;
  readonly MaxLevel: number;
  readonly UnlockFish: Requirements;
}

export interface RirUzavSkill extends Row {
  readonly Name: string;
  readonly Icon: string;
  readonly type: number;
  /** Seconds. */
  readonly CD: number;
  readonly Duration: number;
  /** The skill's value: at first, and what a level adds. */
  readonly Atk1: number;
  readonly Atk2: number;
  readonly Coin: number;
  readonly MaxLevel: number;
  readonly Unlock: Requirements;
  readonly Sound: string;
  readonly sk: string;
  readonly skScale: number;
}

export interface RirUzavMap extends Row {
  readonly Name: string;
  /** The first and the last of its common fish. */
  readonly Fish1: readonly [first: number, last: number];
  /** Its rare fish. */
  readonly Fish2: readonly number[];
}

export interface RirUzavSkin extends Row {
  readonly Name: string;
  /** A fraction. */
  readonly atk: number;
}

export interface RirUzavRealm extends Row {
  readonly Name: string;
}
