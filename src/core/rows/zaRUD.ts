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
  /** Sound when this level is reached. */
  readonly Sound: string;
  /** Sound of each attack. */
  readonly AtkSound: string;
  /** Size of the player in pixels. */
  readonly Width: number;
  readonly Height: number;
}

export interface ZaRUDPet extends Row {
  readonly Icon: string;
  /** Quality grade from 1. */
  readonly Quality: number;
  /** Attack bonus in percent. */
  readonly AddAtk: number;
  /** Weight of this pet when an egg is opened. */
  readonly Weight: number;
  /** The same probability in percent, as the player sees it. */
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
  readonly Coin: number;
  readonly Exp: number;
  readonly DeathSound?: string;
  /** Not used. */
  readonly Time: number;
}
