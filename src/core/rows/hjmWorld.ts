import type { IdAndCount, Row } from './Row.ts';

export interface HjmWorldOre extends Row {
  readonly Name: string;
  readonly Resource: IdAndCount;
  readonly Hp: number;
  readonly Icon: string;
  /** First and last row of the world that contain the ore. */
  readonly UpLine: number;
  readonly DownLine: number;
  readonly MapId: number;
}

/** An item in a player's bag. */
export interface HjmWorldTool extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** 1 placeable, 2 ore, 3 crafted weapon, 4 food, 5 bought weapon. */
  readonly Type: number;
  readonly Hp: number;
  readonly Atk: number;
  /** In cells. */
  readonly AtkRadius: number;
  readonly Price: number;
  readonly Material?: readonly IdAndCount[];
  /** Price: coins for crafting, or diamonds for buying. */
  readonly MaterialCoin?: number;
  readonly WpIndex?: number;
  readonly Sound?: string;
  readonly MapItemId?: number;
  readonly Transition?: number;
}

/** An object on the map. Entrances to mines have none of the optional values. */
export interface HjmWorldMapItem extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** Whether the object appears in groups. */
  readonly More?: boolean;
  readonly Level?: number;
  /** 1 scenery, 2 monster, 3 boss, 4 mine. */
  readonly Type: number;
  /** Whether damage is visible in several stages. */
  readonly IsOre?: boolean;
  readonly Hp?: number;
  readonly Atk?: number;
  readonly Drop?: readonly IdAndCount[];
  readonly Coin?: number;
  readonly Exp?: number;
  readonly Sound?: string;
}
