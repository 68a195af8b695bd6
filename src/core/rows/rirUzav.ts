import type { Row } from './Row.ts';

/** A flat list of ids and amounts: [id, amount, id, amount …]. */
type Requirements = readonly number[];

export interface RirUzavFish extends Row {
  readonly Name: string;
  readonly Quality: number;
  readonly Price: number;
  /** Random hit points of a hooked fish: at least `Hp1` and less than `Hp2`. */
  readonly Hp1: number;
  readonly Hp2: number;
}

export interface RirUzavRod extends Row {
  readonly Name: string;
  readonly Icon: string;
  readonly Quality: number;
  /** Attack per level. `Coin` is the price of each level. */
  readonly Atk: number;
  readonly Coin: number;
  /** Initial strength of the line. `Line2` is added per level. */
  readonly Line1: number;
  readonly Line2: number;
  readonly MaxLevel: number;
  readonly UnlockFish: Requirements;
}

export interface RirUzavSkill extends Row {
  readonly Name: string;
  readonly Icon: string;
  readonly type: number;
  /** Cooldown in seconds. */
  readonly CD: number;
  readonly Duration: number;
  /** Initial strength of the skill. `Atk2` is added per level. */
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
  /** First and last id of the common fish. */
  readonly Fish1: readonly [first: number, last: number];
  /** Ids of the rare fish. */
  readonly Fish2: readonly number[];
}

export interface RirUzavSkin extends Row {
  readonly Name: string;
  /** Bonus as a fraction. */
  readonly atk: number;
}

export interface RirUzavRealm extends Row {
  readonly Name: string;
}
