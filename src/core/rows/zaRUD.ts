import type { Row } from './Row.ts';

/** What the role is on a level. */
export interface ZaRUDRole {
  readonly Lv: number;
  readonly Hp: number;
  readonly Atk: number;
  /** What leads to the next level; none on the last one. */
  readonly UpExp?: number;
  /** The figure that shows it. */
  readonly Icon: string;
  /** Heard when it takes this level, and at each of its blows. */
  readonly Sound: string;
  readonly AtkSound: string;
  readonly Width: number;
  readonly Height: number;
}

export interface ZaRUDPet extends Row {
  readonly Icon: string;
  readonly Quality: number;
  /** Percent. */
  readonly AddAtk: number;
  /** In the draw of an egg. */
  readonly Weight: number;
  /** The chance that is told, in percent. */
  readonly Rate: number;
  readonly Sell: number;
}

export interface ZaRUDMonster extends Row {
  readonly Name: string;
  readonly Icon: string;
  readonly Hp: number;
  /** What it takes from whoever hits it. */
  readonly Atk: number;
  readonly Coin: number;
  readonly Exp: number;
  readonly DeathSound?: string;
  readonly Time: number;
}
