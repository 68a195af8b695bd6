import type { Row } from './Row.ts';

/** A kind of block in a mine. */
export interface MiningOre extends Row {
  readonly Name: string;
  /** Coins for selling one piece. */
  readonly Price: number;
  /** Damage that destroys the block. */
  readonly Hp: number;
  readonly Icon: string;
  /** Smallest depth of these blocks in the mine. 1: just below the surface. */
  readonly UpLine: number;
  /** Largest depth of these blocks in the mine, counted in blocks from the surface. */
  readonly DownLine: number;
  /** Number of the mine that contains these blocks: 1, 2 or 3. */
  readonly MapId: number;
}

export interface MiningTool extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** 1: a tool, 2: a pass to a mine. A pass has none of the optional values. */
  readonly Type: number;
  /** How the player pays. 1: with coins, 2: by watching a video. */
  readonly PayType: number;
  /** Price in coins. 0 if a video pays for it. */
  readonly Price: number;
  /** Damage per hit. */
  readonly Atk?: number;
  /** Range of the tool, in blocks. */
  readonly AtkRadius?: number;
  /** Size of the tool in the player's hands: 1 is the original size of its picture. */
  readonly Scale?: number;
  /** How the miner uses the tool. 0: swings it, 1: thrusts it. */
  readonly Transition?: number;
  /** Sound of a hit. */
  readonly Sound?: string;
}
