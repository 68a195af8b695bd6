import type { Row } from './Row.ts';

/** What must be paid to unlock something, as a flat list: [fish, count, fish, count …]. Fish 0 stands for coins. */
type Requirements = readonly number[];

export interface RirUzavFish extends Row {
  readonly Name: string;
  /** Quality grade from 0. */
  readonly Quality: number;
  readonly Price: number;
  /** Minimum of the random hit points of a hooked fish. */
  readonly Hp1: number;
  /** Limit of the random hit points of a hooked fish, which are always lower. */
  readonly Hp2: number;
}

export interface RirUzavRod extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** Quality grade from 0. */
  readonly Quality: number;
  /** Attack that the rod gains per level. */
  readonly Atk: number;
  /** Basic price of a level. Each level costs 20 % of it more than the previous one. */
  readonly Coin: number;
  /** Strength of the fishing line at level 0. */
  readonly Line1: number;
  /** Strength that the fishing line gains per level. */
  readonly Line2: number;
  readonly MaxLevel: number;
  /** Fish that the player gives for the rod: [id, count, id, count …]. */
  readonly UnlockFish: Requirements;
}

export interface RirUzavSkill extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** Group in the skill menu. 1: meteors, 2: lightning, 3: swords, 4: sea creatures. */
  readonly type: number;
  /** Cooldown in seconds. */
  readonly CD: number;
  /** How long the skill hits the fish, in seconds. */
  readonly Duration: number;
  /** Damage at level 0, as a multiple of the player's attack. */
  readonly Atk1: number;
  /** Damage that the skill gains per level, as a multiple of the player's attack. */
  readonly Atk2: number;
  /** The next level costs this many coins times the current level. */
  readonly Coin: number;
  readonly MaxLevel: number;
  /** Fish that the player gives for the skill: [id, count, id, count …]. Id 0 stands for coins. */
  readonly Unlock: Requirements;
  readonly Sound: string;
  /** Name of the figure that appears when the skill is used. */
  readonly sk: string;
  /** Size of the figure that appears: 1 is its original size. */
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
  /** Attack bonus as a fraction. */
  readonly atk: number;
}

/** A rank of the player. */
export interface RirUzavRealm extends Row {
  readonly Name: string;
}
