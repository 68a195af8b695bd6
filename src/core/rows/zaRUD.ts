import type { Row } from './Row.ts';

/** A level of the player. */
export interface ZaRUDRole {
  readonly Lv: number;
  readonly Hp: number;
  readonly Atk: number;
  /** Experience needed for the next level. Missing in the last level. */
  readonly UpExp?: number;
  /** Name of the figure. */
  readonly Icon: string;
  /** Sound when this level is reached. `AtkSound` is the sound of each attack. */
  readonly Sound: string;
  readonly AtkSound: string;
  readonly Width: number;
  readonly Height: number;
}

export interface ZaRUDPet extends Row {
  readonly Icon: string;
  readonly Quality: number;
  /** Attack bonus in percent. */
  readonly AddAtk: number;
  /** Weight of this pet when an egg is opened. */
  readonly Weight: number;
  /** Probability that the player sees, in percent. */
  readonly Rate: number;
  readonly Sell: number;
}

export interface ZaRUDMonster extends Row {
  readonly Name: string;
  readonly Icon: string;
  readonly Hp: number;
  /** Damage to a player who hits the monster. */
  readonly Atk: number;
  readonly Coin: number;
  readonly Exp: number;
  readonly DeathSound?: string;
  readonly Time: number;
}
