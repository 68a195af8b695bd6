import type { Row } from './Row.ts';

export interface SchoolGoods extends Row {
  /** Goods of type 0 and 1 can't be stacked. */
  readonly Type: number;
  readonly Res: string;
  readonly Name: string;
  /** Quality grade, 1 or higher. */
  readonly Quality: number;
  readonly Price: number;
  /** For guns: damage per hit. `CD` is the time between two shots in seconds. */
  readonly Atk?: number;
  readonly CD?: number;
  /** For dresses: reduces the damage of each hit. `skSkinString` is the skin of the player's figure. */
  readonly Def?: number;
  readonly skSkinString?: string;
  /** For medicines: the fraction of all hit points that they restore. */
  readonly Hp?: number;
}

export interface SchoolMap extends Row {
  readonly Type: number;
  /** Name of the map's component. */
  readonly Res: string;
}

export interface SchoolMonster extends Row {
  /** File name of the figure. */
  readonly Res: string;
  readonly Hp: number;
  readonly W: number;
  readonly H: number;
  readonly AtkValue: number;
  /** Milliseconds between attacks. */
  readonly AtkTime: number;
}
