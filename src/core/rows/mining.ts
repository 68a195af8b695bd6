import type { Row } from './Row.ts';

export interface MiningOre extends Row {
  readonly Name: string;
  readonly Price: number;
  readonly Hp: number;
  readonly Icon: string;
  /** First and last row of the mine that contain the ore. */
  readonly UpLine: number;
  readonly DownLine: number;
  readonly MapId: number;
}

export interface MiningTool extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** 1 for a tool, 2 for a pass to a mine. A pass has none of the optional values. */
  readonly Type: number;
  /** How the player pays: 1 for coins, 2 for a video. */
  readonly PayType: number;
  readonly Price: number;
  readonly Atk?: number;
  /** In cells. */
  readonly AtkRadius?: number;
  readonly Scale?: number;
  readonly Transition?: number;
  readonly Sound?: string;
}
