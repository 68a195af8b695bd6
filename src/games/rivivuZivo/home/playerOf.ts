import type { SavedPlayer } from '../SavedPlayer.ts';
import { duoPlayer, singlePlayer } from '../SavedPlayer.ts';

/** For whom of two a window is opened. Whoever plays alone is not named. */
export interface RoleData {
  /** 0 or 1. */
  readonly roleIndex?: number;
}

export const playerOf = (data: RoleData | null): SavedPlayer =>
  data?.roleIndex === undefined ? singlePlayer : duoPlayer(data.roleIndex);
