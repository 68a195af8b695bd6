import type { SavedPlayer } from '../SavedPlayer.ts';
import { duoPlayer, singlePlayer } from '../SavedPlayer.ts';

/** Passed to a window to say which of two players it is for. In the single-player mode, there is no index. */
export interface RoleData {
  /** 0 or 1. */
  readonly roleIndex?: number;
}

export const playerOf = (data: RoleData | null): SavedPlayer =>
  data?.roleIndex === undefined ? singlePlayer : duoPlayer(data.roleIndex);
