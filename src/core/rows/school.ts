import type { Row } from './Row.ts';

export interface SchoolGoods extends Row {
  /** Goods of type 0 and 1 are kept one by one, others in stacks. */
  readonly Type: number;
  readonly Res: string;
  readonly Name: string;
  /** From 1 on. */
  readonly Quality: number;
  readonly Price: number;
  /** Guns: what a hit takes, and the seconds between two shots. */
  readonly Atk?: number;
  readonly CD?: number;
  /** Dresses: what they take off each blow, and the skin of the player's figure. */
  readonly Def?: number;
  readonly skSkinString?: string;
  /** Drugs: what they give back, as a part of all hit points. */
  readonly Hp?: number;
}

export interface SchoolMap extends Row {
  readonly Type: number;
  /** The component that shows it. */
  readonly Res: string;
}

export interface SchoolMonster extends Row {
  /** The figure's name in its folder. */
  readonly Res: string;
  readonly Hp: number;
  readonly W: number;
  readonly H: number;
  readonly AtkValue: number;
  /** Milliseconds from blow to blow. */
  readonly AtkTime: number;
}
