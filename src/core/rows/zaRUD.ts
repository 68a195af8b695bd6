import type { Row } from './Row.ts';

export interface ZaRUDRole {
  readonly Lv: number;
}

export interface ZaRUDPet extends Row {
  readonly Icon: string;
  readonly Weight: number;
  /** Percent. */
  readonly AddAtk: number;
}

export interface ZaRUDMonster extends Row {
  readonly Name: string;
  readonly Icon: string;
  readonly Hp: number;
  readonly Atk: number;
  readonly Coin: number;
  readonly Exp: number;
  readonly DeathSound?: string;
  readonly Time: number;
}
