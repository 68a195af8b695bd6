import type { Row } from './Row.ts';

export interface MiningOre extends Row {
  readonly Name: string;
  readonly Price: number;
  readonly Hp: number;
  readonly Icon: string;
  /** The first and the last line of the mine in which it lies. */
  readonly UpLine: number;
  readonly DownLine: number;
  readonly MapId: number;
}

export interface MiningTool extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** 1 a tool, 2 a pass to a mine; a pass has none of the columns of a swing. */
  readonly Type: number;
  /** 1 coins, 2 a video. */
  readonly PayType: number;
  readonly Price: number;
  readonly Atk?: number;
  /** Cells. */
  readonly AtkRadius?: number;
  readonly Scale?: number;
  readonly Transition?: number;
  readonly Sound?: string;
}
