import type { IdAndCount, Row } from './Row.ts';

export interface HjmWorldOre extends Row {
  readonly Name: string;
  readonly Resource: IdAndCount;
  readonly Hp: number;
  readonly Icon: string;
  /** The first and the last line in which it lies. */
  readonly UpLine: number;
  readonly DownLine: number;
  readonly MapId: number;
}

/** What a role can hold, place, craft, buy, eat or sell. */
export interface HjmWorldTool extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** 1 placeable, 2 ore, 3 crafted weapon, 4 food, 5 bought weapon. */
  readonly Type: number;
  readonly Hp: number;
  readonly Atk: number;
  /** Cells. */
  readonly AtkRadius: number;
  readonly Price: number;
  readonly Material?: readonly IdAndCount[];
  /** Coins to craft it, diamonds to buy it. */
  readonly MaterialCoin?: number;
  readonly WpIndex?: number;
  readonly Sound?: string;
  readonly MapItemId?: number;
  readonly Transition?: number;
}

/** What can stand in the world. A mine's entrance has none of the numbers. */
export interface HjmWorldMapItem extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** Grows in clusters. */
  readonly More?: boolean;
  readonly Level?: number;
  /** 1 scenery, 2 monster, 3 boss, 4 mine. */
  readonly Type: number;
  /** Shows its wear in stages. */
  readonly IsOre?: boolean;
  readonly Hp?: number;
  readonly Atk?: number;
  readonly Drop?: readonly IdAndCount[];
  readonly Coin?: number;
  readonly Exp?: number;
  readonly Sound?: string;
}
