import type { SavedPlayer } from '../SavedPlayer.ts';
import { duoPlayer, singlePlayer } from '../SavedPlayer.ts';

/** Tells a window which of two players it is for. The single-player mode passes no index. */
export interface RoleData {
  /** 0 or 1. */
  readonly roleIndex?: number;
}

export const playerOf = (data: RoleData | null): SavedPlayer =>
  data?.roleIndex === undefined ? singlePlayer : duoPlayer(data.roleIndex);
