import type { Row } from './Row.ts';

export interface SchoolGoods extends Row {
  /** 0: gun, 1: dress, 2: medicine, 3: goods to sell, 4: other goods. Guns and dresses can't be stacked. */
  readonly Type: number;
  /** Name of the picture. */
  readonly Res: string;
  readonly Name: string;
  /** Quality grade, 1 or higher. */
  readonly Quality: number;
  readonly Price: number;
  /** For guns: damage per hit. */
  readonly Atk?: number;
  /** For guns: seconds between two shots. */
  readonly CD?: number;
  /** For dresses: reduces the damage of each hit by this number. */
  readonly Def?: number;
  /** For dresses: skin of the player's figure. */
  readonly skSkinString?: string;
  /** For medicines: the fraction of all hit points that they restore. */
  readonly Hp?: number;
}

export interface SchoolMap extends Row {
  /** 0: home, 1: hallway, 2 to 5: rooms. Same as `SchoolMapType`. */
  readonly Type: number;
  /** Name of the map's component. */
  readonly Res: string;
}

export interface SchoolMonster extends Row {
  /** Name of the figure. */
  readonly Res: string;
  readonly Hp: number;
  /** Width of the monster in pixels. */
  readonly W: number;
  /** Height of the monster in pixels. */
  readonly H: number;
  /** Damage per attack. */
  readonly AtkValue: number;
  /** Milliseconds between attacks. */
  readonly AtkTime: number;
}
