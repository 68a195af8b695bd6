import type { Row } from './Row.ts';

export interface MiningOre extends Row {
  readonly Name: string;
  /** Coins for selling one piece. */
  readonly Price: number;
  readonly Hp: number;
  readonly Icon: string;
  /** First line of the mine that contains the ore. Line 1 is the one below the surface. */
  readonly UpLine: number;
  /** Last line of the mine that contains the ore. */
  readonly DownLine: number;
  /** The mine that contains the ore: 1, 2 or 3. */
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
  /** Range in blocks. */
  readonly AtkRadius?: number;
  /** Size of the tool in the player's hands: 1 is the original size of its picture. */
  readonly Scale?: number;
  /** How the tool is held and swung: 0 or 1. */
  readonly Transition?: number;
  readonly Sound?: string;
}
