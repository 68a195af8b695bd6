import type { Row } from './Row.ts';

/** A level of the player. */
export interface ZaRUDRole {
  /** Number of the level, from 1. */
  readonly Lv: number;
  readonly Hp: number;
  /** Damage per hit. */
  readonly Atk: number;
  /** Experience needed for the next level. Missing in the last level. */
  readonly UpExp?: number;
  /** Name of the figure. */
  readonly Icon: string;
  /** Sound when this level is reached. */
  readonly Sound: string;
  /** Sound of each attack. */
  readonly AtkSound: string;
  /** Width of the player in pixels. */
  readonly Width: number;
  /** Height of the player in pixels. */
  readonly Height: number;
}

export interface ZaRUDPet extends Row {
  readonly Icon: string;
  /** Quality grade from 1. */
  readonly Quality: number;
  /** Attack bonus in percent. */
  readonly AddAtk: number;
  /** How often eggs contain this pet: a pet with twice the weight appears twice as often. */
  readonly Weight: number;
  /** Probability in percent that an egg contains this pet, as shown to the player. */
  readonly Rate: number;
  /** Coins for selling the pet. */
  readonly Sell: number;
}

export interface ZaRUDMonster extends Row {
  readonly Name: string;
  readonly Icon: string;
  readonly Hp: number;
  /** Damage to a player who hits the monster. */
  readonly Atk: number;
  /** Coins for defeating the monster. */
  readonly Coin: number;
  /** Experience for defeating the monster. */
  readonly Exp: number;
  readonly DeathSound?: string;
  /** Not used. */
  readonly Time: number;
}
