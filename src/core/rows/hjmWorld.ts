import type { IdAndCount, Row } from './Row.ts';

export interface HjmWorldOre extends Row {
  readonly Name: string;
  /** The item that the player receives for each block, and how many. */
  readonly Resource: IdAndCount;
  readonly Hp: number;
  readonly Icon: string;
  /** First line of the mine that contains the ore. Line 1 is the one below the surface. */
  readonly UpLine: number;
  /** Last line of the mine that contains the ore. */
  readonly DownLine: number;
  /** The mine that contains the ore: 1, 2 or 3. */
  readonly MapId: number;
}

/** An item in a player's bag. */
export interface HjmWorldTool extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** 1 placeable, 2 ore, 3 crafted weapon, 4 food, 5 bought weapon. */
  readonly Type: number;
  /** Hit points that food restores. */
  readonly Hp: number;
  readonly Atk: number;
  /** Attack range in a mine, in blocks. */
  readonly AtkRadius: number;
  /**
   * What the player receives for selling one piece: diamonds for a bought weapon, otherwise coins. 0 if it can't be
   * sold.
   */
  readonly Price: number;
  /** Items needed to craft it. */
  readonly Material?: readonly IdAndCount[];
  /** Price: coins for crafting it, or diamonds for buying it. */
  readonly MaterialCoin?: number;
  /** How a weapon is held outside of mines: 0 or 1. */
  readonly WpIndex?: number;
  readonly Sound?: string;
  /** The object on the map that appears when the player places the item. */
  readonly MapItemId?: number;
  /** Animation of an attack: 0 or 1. */
  readonly Transition?: number;
}

/** An object on the map. Entrances to mines have none of the optional values. */
export interface HjmWorldMapItem extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** Whether the object is small and scattered over the map, such as flowers. Players walk through it. */
  readonly More?: boolean;
  /** For monsters and bosses. Those with a higher level live farther from home. */
  readonly Level?: number;
  /** 1 scenery, 2 monster, 3 boss, 4 mine. */
  readonly Type: number;
  /** Whether damage is visible in several stages. */
  readonly IsOre?: boolean;
  readonly Hp?: number;
  readonly Atk?: number;
  /** Items that appear when the object is destroyed. */
  readonly Drop?: readonly IdAndCount[];
  readonly Coin?: number;
  readonly Exp?: number;
  /** Sound when a monster dies. */
  readonly Sound?: string;
}
